/*
 * Draws one month as a grid of radio buttons, with buttons and lists above it that change the
 * month and the year. It holds no date of its own: `value` decides which month is drawn and which
 * day is marked. A press, a key or a choice from a list ends in `onChange`, and the calendar moves
 * once the parent passes the new date back as `value`. Buttons, lists and keys send a signed step
 * through `go`, which applies the limits, while a pressed day goes out as it is.
 */
import { type KeyboardEvent, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { useLocalDateCode } from '@/shared/i18n/LanguageProvider';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text, useTextStyle } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { toFormDate } from '@/shared/utilities/dateTexts';
import { dayjs } from '@/shared/utilities/dayjs';
import { toKhmerDigits } from '@/shared/utilities/khmerDigits';
import type { DateChooserProps } from './DateChooser.types';
import { calendarMonth, moveDay, yearsBetween } from './calendar';

/** A calendar month in the app's language. The browser's own calendar only knows the browser's language. */
export function DateChooser({ value, minimumDate, maximumDate, onChange }: DateChooserProps) {
  const { code } = useLocalDateCode();
  const grid = useRef<View>(null);
  // True between a key press and the effect that follows it. Without this the focus would jump
  // into the grid on the first drawing, and also whenever the month list or a button changes the
  // date. A ref is enough, since nothing on the screen depends on it.
  const hasMoved = useRef(false);
  const limits = { minimumDate, maximumDate };
  // Carries the language for the names of the months. The list derives them with
  // `day.month(month)`, which Day.js holds within the month: from 31 January, month 1 gives the
  // last day of February and not a day in March.
  const day = dayjs(value).locale(code);
  // Khmer has digits of its own, and other languages keep the usual ones. This is for display
  // only: the value of an option stays a plain number.
  const digits = (text: string | number) => (code === 'km' ? toKhmerDigits(String(text)) : String(text));
  const weeks = calendarMonth(value, code, limits);
  // Steps count from the present `value`, also for the lists. Choosing March (2) while October (9)
  // is shown sends `-7, 'month'`, so the year stays the same.
  const go = (amount: number, unit: 'day' | 'month' | 'year') => onChange(moveDay(value, amount, unit, limits));

  // The focus follows the arrow keys from day to day.
  useEffect(() => {
    // The chosen day is the only one in the grid with `tabIndex` 0, so this finds it once the new
    // month is drawn. The cast is needed because the ref is typed as a native view, while in the
    // browser it holds an element of the page.
    if (hasMoved.current) (grid.current as unknown as HTMLElement).querySelector<HTMLElement>('[tabindex="0"]')?.focus();
    hasMoved.current = false;
  }, [value]);

  const press = (event: KeyboardEvent) => {
    // Tab, Enter and other keys without a step keep what the browser does with them.
    const step = KEYS[event.key];
    if (!step) return;
    // Arrow and page keys would scroll as well as move the day.
    event.preventDefault();
    // Set before `go`, so that it is in place when the effect runs for the new value.
    hasMoved.current = true;
    go(...step);
  };

  return (
    // A phone that is held sideways has no room for six weeks, so the month scrolls.
    <ScrollView style={styles.frame} contentContainerStyle={styles.calendar}>
      <View style={styles.month}>
        <IconButton icon="chevron-back" label={strings('previousMonth')} size={20} onPress={() => go(-1, 'month')} />
        <Choice label={strings('month')} value={day.month()} onChange={(month) => go(month - day.month(), 'month')}>
          {Array.from({ length: 12 }, (_, month) => (
            <option key={month} value={month}>
              {day.month(month).format('MMMM')}
            </option>
          ))}
        </Choice>
        <Choice label={strings('year')} value={day.year()} onChange={(year) => go(year - day.year(), 'year')}>
          {yearsBetween(value, limits).map((year) => (
            <option key={year} value={year}>
              {digits(year)}
            </option>
          ))}
        </Choice>
        <IconButton icon="chevron-forward" label={strings('nextMonth')} size={20} onPress={() => go(1, 'month')} />
      </View>
      <View ref={grid} role="radiogroup" {...{ onKeyDown: press }}>
        <View aria-hidden style={STYLES.rows}>
          {weeks[0]?.map(({ date }) => (
            <Text key={date.getDay()} style={styles.weekday}>
              {dayjs(date).locale(code).format('dd')}
            </Text>
          ))}
        </View>
        {weeks.map((week) => (
          <View key={week[0]?.date.getTime()} style={STYLES.rows}>
            {week.map(({ date, isOfMonth, isAllowed }) => {
              // Compares whole days, because `value` may carry another time of day than the date
              // of the cell.
              const isChosen = dayjs(date).isSame(value, 'day');
              return (
                <PressableScale
                  key={date.getTime()}
                  accessibilityRole="radio"
                  aria-checked={isChosen}
                  accessibilityLabel={toFormDate(date, code) ?? ''}
                  tabIndex={isChosen ? 0 : -1}
                  disabled={!isAllowed}
                  onPress={() => onChange(date)}
                  style={styles.cell}
                >
                  <View style={[styles.day, isChosen && styles.chosen]}>
                    <Text
                      weight={isChosen ? 'bold' : undefined}
                      style={[styles.number, !isOfMonth && styles.pale, !isAllowed && styles.barred, isChosen && styles.chosenNumber]}
                    >
                      {digits(date.getDate())}
                    </Text>
                  </View>
                </PressableScale>
              );
            })}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * Up and down move by 7 days, which is the same weekday one row away. `Partial` makes the type
 * admit that a key may be missing, so `press` has to check for it.
 */
const KEYS: Partial<Record<string, [amount: number, unit: 'day' | 'month']>> = {
  ArrowLeft: [-1, 'day'],
  ArrowRight: [1, 'day'],
  ArrowUp: [-7, 'day'],
  ArrowDown: [7, 'day'],
  PageUp: [-1, 'month'],
  PageDown: [1, 'month'],
};

interface ChoiceProps {
  label: string;
  value: number;
  /**
   * Gets the value of the option as a number, which the calendar turns into a step by subtracting
   * the present month or year.
   */
  onChange: (value: number) => void;
  children: React.ReactNode;
}

/** The browser's own list, which phones show as wheels. */
function Choice({ label, value, onChange, children }: ChoiceProps) {
  // A `select` is not drawn by `Text`, so it has to be given the app's font by hand.
  const { fontFamily } = useTextStyle({}, 'semi');
  // The browser reports the chosen value as text, so "2" becomes 2 before anybody calculates with
  // it.
  return (
    <select aria-label={label} value={value} onChange={(event) => onChange(Number(event.target.value))} style={{ ...select, fontFamily }}>
      {children}
    </select>
  );
}

/**
 * A plain object and not a part of `styles`, because it goes to an element of the browser, which
 * takes CSS such as `0 8px`.
 */
const select = { minHeight: 44, padding: '0 8px', border: 0, borderRadius: 8, background: THEME.SEARCH_BG, color: THEME.TEXT, fontSize: THEME.FONT_H6 };

/**
 * The whole cell can be pressed, while only the circle of 40 inside it is coloured. Where several
 * number styles apply, the later one in the cell's list wins: a barred day of a neighbouring month
 * gets the barred colour, and a chosen day is white in any case.
 */
const styles = StyleSheet.create({
  frame: { flexGrow: 0 },
  calendar: { padding: 12, gap: 8 },
  month: { ...STYLES.rows, justifyContent: 'center', gap: 8 },
  weekday: { flex: 1, textAlign: 'center', fontSize: THEME.FONT_P, color: THEME.SUB_TEXT },
  cell: { flex: 1, height: 44, ...STYLES.center },
  day: { width: 40, height: 40, borderRadius: 20, ...STYLES.center },
  chosen: { backgroundColor: THEME.LINK },
  number: { fontSize: THEME.FONT_H6 },
  pale: { color: THEME.SUB_TEXT },
  barred: { color: THEME.IN_ACTIVE },
  chosenNumber: { color: THEME.WHITE },
});
