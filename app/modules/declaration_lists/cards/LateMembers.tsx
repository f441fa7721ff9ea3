/*
 * Picks out the group members who need attention and lists them on the group's card. `lateMembers`
 * keeps the order of entry and drops members who are ready, as well as those whose status equals
 * the group's, since the card's own status already tells that. The component then shows the first
 * few by name with their status, and the rest as a number.
 */
import { StyleSheet, View } from 'react-native';
import { inOrderOfEntry, isReady } from '@/shared/domain/travellers/groupTravellers';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { getArrivalStatusText } from '@/shared/domain/statuses/statusLabels';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { withColon } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { notReadySign } from '@/shared/ui/texts/notReady';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** The members of a group who are behind the others: refused, or not paid for. */
export const lateMembers = (members: readonly ArrivalMovement[], { status }: ArrivalMovement): ArrivalMovement[] =>
  inOrderOfEntry(members).filter((row) => !isReady(row) && row.status?.key !== status?.key);

/** The largest number of names. All names of a whole bus would fill the list. */
const NAMED = 3;

/**
 * With five members, three are named and the last line reads "+ 2"; with exactly three there is no
 * such line. The caller leaves the component out when the list is empty.
 */
export const LateMembers = ({ members }: { members: readonly ArrivalMovement[] }) => (
  <View style={styles.list}>
    {members.slice(0, NAMED).map((row) => {
      // The sign supplies the glyph's properties, and its colour is used again for the text, so
      // both match.
      const sign = notReadySign(row.status);
      return (
        <View key={row.key} style={styles.line}>
          <Glyph {...sign} size={THEME.FONT_H4} />
          <Text weight="semi" style={[styles.text, { color: sign.color }]}>
            {`${withColon(fullName(row))}${getArrivalStatusText(row.status)}`}
          </Text>
        </View>
      );
    })}
    {members.length > NAMED && <Text weight="semi" style={styles.text}>{`+ ${members.length - NAMED}`}</Text>}
  </View>
);

/**
 * `flexShrink` lets a long name wrap beside its glyph instead of running out of the card.
 */
const styles = StyleSheet.create({
  list: { width: '100%', gap: 4, paddingBottom: 8 },
  line: { ...STYLES.rows, gap: 6 },
  text: { flexShrink: 1, fontSize: THEME.FONT_H7 },
});
