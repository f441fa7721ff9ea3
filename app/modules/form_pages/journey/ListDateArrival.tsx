/*
 * Draws a short list of days as a radio group. It keeps no choice itself: the marked row follows
 * from dateOfArrival, and a press hands the day to onSelectedDate, so the mark moves once the
 * caller passes the new value back. Days are compared by the result of toDateKey.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalDateCode } from '@/shared/i18n/LanguageProvider';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { toDateKey } from '@/shared/utilities/dates';
import { toFormDate } from '@/shared/utilities/dateTexts';

interface ListDateArrivalProps {
  /**
   * The days must differ in their date keys, because these also serve as React keys of the rows.
   */
  listDays: readonly Date[];
  /** The chosen day in any shape of a time. */
  dateOfArrival?: unknown;
  /**
   * Receives the very Date from listDays. Bringing it into the shape to be stored is left to the
   * caller.
   */
  onSelectedDate: (day: Date) => void;
  label: string;
  /** Says what is wrong with the choice. */
  error?: string;
}

/** A few days, one of which must be chosen. */
export function ListDateArrival({ listDays, dateOfArrival, onSelectedDate, label, error }: ListDateArrivalProps) {
  const { code } = useLocalDateCode();
  // Links the error text to the group for screen readers. A generated id can't clash with that of
  // another list on the page.
  const noteId = useId();
  // Two Date objects are never equal by ===, even for the same day, so both sides are turned into
  // keys first. If the chosen day isn't in the list, no row is marked.
  const selected = toDateKey(dateOfArrival);
  return (
    <View
      role="radiogroup"
      aria-label={label}
      {...{ 'aria-required': true, 'aria-invalid': Boolean(error), 'aria-describedby': error && noteId }}
      style={styles.list}
    >
      {listDays.map((day, index) => {
        const isSelected = toDateKey(day) === selected;
        return (
          <PressableScale
            key={toDateKey(day)}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => onSelectedDate(day)}
            style={[styles.day, index < listDays.length - 1 && styles.line]}
          >
            <View style={[styles.mark, isSelected && styles.selectedMark]} />
            <Text weight={isSelected ? 'semi' : undefined} style={styles.date}>
              {toFormDate(day, code)}
            </Text>
          </PressableScale>
        );
      })}
      {!!error && (
        <Text nativeID={noteId} style={styles.wrong}>
          {error}
        </Text>
      )}
    </View>
  );
}

/**
 * The chosen mark keeps its size of 22 but gets a border of 7, which leaves an inner dot of 22 - 2
 * × 7 = 8.
 */
const styles = StyleSheet.create({
  list: { marginHorizontal: 16 },
  day: { ...STYLES.rows, gap: 12, minHeight: 48 },
  line: { borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  mark: { width: 22, height: 22, borderRadius: 11, borderWidth: 1, borderColor: THEME.SUB_TITLE },
  selectedMark: { borderWidth: 7, borderColor: THEME.PRIMARY },
  date: { flex: 1, fontSize: THEME.FONT_H6 },
  wrong: { fontSize: THEME.FONT_P, color: THEME.RED },
});
