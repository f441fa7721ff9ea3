import { memo, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEdition } from '@/shared/edition';
import type { CardMenuRow } from '@/shared/domain/menus';
import type { Profile } from '@/shared/domain/records/traveller';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { isUnlikeMembers, useSelectProfile } from '../group/multiSelection';
import { profileLines } from './profileLines';
import { ProfileCardMenu } from './ProfileCardMenu';
import { SelectionMark } from './SelectionMark';
import { useSelection, useSelectProfileContext } from './selection';
import { TravellerSummary } from './TravellerSummary';

interface ProfileItemProps {
  item: Profile;
  onPress: (item: Profile) => void;
  /** Called for the menu on the right. Without this function there is no menu. */
  onMenu?: (action: CardMenuRow['key'], item: Profile) => void;
  /** Whether the profile can't be chosen. */
  disabled?: boolean;
  /** Whether this is a member of a group, who is shown in fewer lines. */
  isMember?: boolean;
}

/** One traveller in a list. */
export const ProfileItem = memo(({ item, onPress, onMenu, disabled, isMember = false }: ProfileItemProps) => {
  const { language } = useHookLanguage();
  const edition = useEdition();
  const refused = useSelectProfile((selection) => isMember && isUnlikeMembers(selection, item));
  return (
    <View style={[STYLES.section, styles.card, disabled && styles.disabled, refused && styles.refused]}>
      <Touchable profileKey={item.key} disabled={disabled} onPress={() => onPress(item)}>
        <SelectionMark profileKey={item.key} />
        <TravellerSummary traveller={item} lines={profileLines(item, language, edition, isMember)} />
      </Touchable>
      {onMenu && (
        <OutsideEdit>
          <ProfileCardMenu profile={item} onMenu={(action) => onMenu(action, item)} />
        </OutsideEdit>
      )}
    </View>
  );
});

/** While profiles are being ticked, a touch ticks this profile. The content of the card isn't drawn again for that. */
function Touchable({ profileKey, disabled, onPress, children }: PropsWithChildren<{ profileKey: string; disabled?: boolean; onPress: () => void }>) {
  const { onSelectedItem } = useSelectProfileContext();
  const isEdit = useSelection((selection) => selection.isEdit);
  const isTicked = useSelection(({ selectedItemKeys }) => selectedItemKeys.includes(profileKey));
  return (
    <PressableScale
      accessibilityRole={isEdit ? 'checkbox' : 'button'}
      {...(isEdit && { 'aria-checked': isTicked })}
      disabled={disabled}
      onPress={isEdit ? () => onSelectedItem(profileKey) : onPress}
      style={styles.touchable}
    >
      {children}
    </PressableScale>
  );
}

/** Hides a part of the card while profiles are being ticked. */
const OutsideEdit = ({ children }: PropsWithChildren) => (useSelection(({ isEdit }) => isEdit) ? null : children);

const styles = StyleSheet.create({
  card: STYLES.rows,
  disabled: { opacity: 0.5 },
  refused: { pointerEvents: 'none' },
  touchable: { ...STYLES.rows, flex: 1, padding: 12 },
});
