import { StyleSheet, View } from 'react-native';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { SUBMISSION_MENU, type CardMenuRow } from '@/shared/domain/menus';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { hasArrived, isOneOf } from '@/shared/domain/statuses/statuses';
import { strings } from '@/shared/i18n/catalogue';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { THEME } from '@/shared/ui/theme/theme';
import { DetailMenu } from './DetailMenu';

const { COPY_FOR_NEW_PROFILE, COPY, EDIT, SHARE, DELETE } = SUBMISSION_MENU;

/** A pale orange, so that the QR code stays the strongest thing on the page. */
const WARM = ['rgba(255, 168, 0, 0.2)', 'rgba(255, 111, 0, 0.2)'] as const;

interface ArrivalActionsProps {
  data: ArrivalMovement;
  expire: boolean;
  /** Whether the traveller needs a new declaration in place of this one. */
  isReplaced: boolean;
  isCounter: boolean;
  /** Whether there is a card that can be shared. */
  hasCard: boolean;
  onMenu: (action: CardMenuRow) => void;
}

/** The buttons for a declaration that was handed in. */
export function ArrivalActions({ data, expire, isReplaced, isCounter, hasCard, onMenu }: ArrivalActionsProps) {
  const isOver = hasArrived(data);
  const actions = [...(isCounter ? [] : [COPY]), ...(expire || isReplaced || isOver ? [] : [EDIT]), SHARE, ...(expire && !isOver ? [DELETE] : [])];
  // A group's declaration can't be copied.
  const isIdle = ({ key }: CardMenuRow) => (key === 'SHARE' && !hasCard) || (key === 'COPY' && isOneOf(data.type, E_FORM_TYPE.GROUP));
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        {actions.map((action) => (
          <DetailMenu key={action.key} title={strings(action.text)} icon={action.icon} disabled={isIdle(action)} onPress={() => onMenu(action)} />
        ))}
      </View>
      <DetailMenu
        row
        title={strings(COPY_FOR_NEW_PROFILE.text)}
        icon={COPY_FOR_NEW_PROFILE.icon}
        color={THEME.TEXT}
        bg_color_line={WARM}
        onPress={() => onMenu(COPY_FOR_NEW_PROFILE)}
      />
      <InfoComponent leftIcon="information-circle" text={strings('copyForNewProfileNote')} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 8, paddingHorizontal: 12 },
  row: { flexDirection: 'row', gap: 8 },
});
