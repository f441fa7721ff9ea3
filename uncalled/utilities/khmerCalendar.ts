import { getHour } from '@/shared/utilities/dateTexts';
import { formatFormDate, readTime } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';
import { toKhmerDigits } from '@/shared/utilities/khmerDigits';

// Khmer names of months and weekdays, and dates with these names. The text is empty when the value contains no date.

const ENGLISH_MONTHS = 'january february march april may june july august september october november december'.split(' ');
/** The months in ordinary dates. In official dates the operator spells March as the date library does. */
const MONTHS = 'មករា កុម្ភៈ មិនា មេសា ឧសភា មិថុនា កក្កដា សីហា កញ្ញា តុលា វិច្ឆិកា ធ្នូ'.split(' ');

const ENGLISH_WEEKDAYS = 'Sunday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' ');
const WEEKDAYS = 'អាទិត្យ ច័ន្ទ អង្គារ ពុធ ព្រហស្បតិ៍ សុក្រ សៅរ៍'.split(' ');
const SHORT_WEEKDAYS = 'អា ច អ ពុ ព្រ សុ សៅ'.split(' ');

export const getKhmerMonth = (englishName: string): string => MONTHS[ENGLISH_MONTHS.indexOf(englishName.toLowerCase())] ?? '';

/** January is 0. */
export const getKhmerMonthByNumber = (month: number): string => MONTHS[month] ?? '';

/** Changes a text to lower case, and its English weekdays to Khmer. */
export const getKhmerDayByString = (text: string): string =>
  ENGLISH_WEEKDAYS.reduce((result, name, day) => result.replaceAll(name.toLowerCase(), WEEKDAYS[day]!), text.toLowerCase());

export const convertToKhDay = (englishName: string): string =>
  WEEKDAYS[ENGLISH_WEEKDAYS.findIndex((name) => name.toLowerCase() === englishName.toLowerCase())] ?? '';

/** Monday is 1, Sunday 0 or 7. */
export const getKhmerDay = (day: number, isShort = false): string => (isShort ? SHORT_WEEKDAYS : WEEKDAYS)[day === 7 ? 0 : day] ?? '';

/** Monday is 1, Sunday 7. */
export const getDayByNumber = (day: number): string => (day > 0 && day <= 7 && ENGLISH_WEEKDAYS[day % 7]) || '';

/** Writes a date with Khmer or English names. The digits are always Latin. */
function write(value: unknown, pattern: string, khmer = true): string {
  const date = readTime(value);
  return date
    ? dayjs(date)
        .locale(khmer ? 'km' : 'en')
        .format(pattern)
    : '';
}

/** Like `write`, but with the Khmer month as in ordinary dates. */
function writeRunning(value: unknown, pattern: string, khmer: boolean): string {
  const month = khmer && getKhmerMonthByNumber(readTime(value)?.getMonth() ?? 0);
  return write(value, month ? pattern.replace('MMMM', `[${month}]`) : pattern, khmer);
}

const withTime = (text: string, value: unknown) => text && `${text} ${getHour(value)}`;

export const toMonthKh = (value: unknown): string => write(value, 'MMMM');

/** "05 មិនា 2024" */
export const getKhmerDate = (value: unknown, khmer = false): string => writeRunning(value, 'DD MMMM YYYY', khmer);

export const dailyDate = (value: unknown): string => getKhmerDate(value, true);

/** "05" */
export const getNumberOfDayFromDate = (value: unknown): string => write(value, 'DD');

export const getKhmerDayFromDate = (value: unknown, khmer = false): string => write(value, 'dddd', khmer);

export const convertDateToKhDay = (value: unknown): string => getKhmerDayFromDate(value, true);

/** "អង្គារ, 05 មិនា 2024" */
export const getKhmerDayDate = (value: unknown, khmer = true): string => writeRunning(value, 'dddd, DD MMMM YYYY', khmer);

/** "05 មិនា 2024 2:05 PM" */
export const getLogDate = (value: unknown, khmer = false): string => withTime(getKhmerDate(value, khmer), value);

/** "05 មិនា" */
export const getLogDateV2 = (value: unknown, khmer = false): string => writeRunning(value, 'DD MMMM', khmer);

/** "05 មិនា 2:05 PM" */
export const getLogDateTime = (value: unknown, khmer = false): string => withTime(getLogDateV2(value, khmer), value);

export const getKhmerDateObj = (value: unknown) => ({
  day: write(value, 'DD'),
  month: write(value, 'MMMM', false),
  khmerMonth: writeRunning(value, 'MMMM', true),
  year: write(value, 'YYYY'),
  time: write(value, 'h:mm A', false),
});

export const toDateKh_V3 = (value: unknown): string => write(value, '[ថ្ងៃទី]D [ខែ]MMMM [ឆ្នាំ]YYYY');

export const getTimeV3 = (value: unknown): string => withTime(write(value, '[វេលាម៉ោង]'), value);

export const toDateKh_V2 = (value: unknown, isLong = false): string =>
  isLong ? `${toDateKh_V3(value)} ${getTimeV3(value)}`.trim() : write(value, 'D/MMMM/YYYY');

/** The weekday, the day, the month and the time. The year follows if it isn't the current one. */
export function formatKhmerDateLL(value: unknown): string {
  const year = write(value, 'YYYY');
  const text = withTime(`${write(value, 'dddd [ទី]')}${toKhmerDigits(write(value, 'D'))}${writeRunning(value, ' [ខែ]MMMM', true)}`, value);
  return year === String(new Date().getFullYear()) || !year ? text : `${text} ឆ្នាំ${toKhmerDigits(year)}`;
}

/** Writes today as the time, an earlier day as its weekday, and a later day as its date. */
export function telegramDate(value: unknown): string {
  const date = readTime(value);
  if (!date || dayjs(date).isSame(undefined, 'day')) return write(date, 'h:mm A', false);
  return write(date, date < new Date() ? 'dddd' : 'DD/MM');
}

/** Writes days, hours and minutes, each with its Khmer word. A part that is 0 is left out, but its space stays. */
function writeDuration(milliseconds: number, separator: string): string {
  const minutes = Math.floor(milliseconds / 60_000);
  const parts = [
    [Math.floor(minutes / 1440), 'ថ្ងៃ'],
    [Math.floor(minutes / 60) % 24, 'ម៉ោង'],
    [minutes % 60, 'នាទី'],
  ] as const;
  return parts.map(([count, unit]) => (count > 0 ? `${count}${separator}${unit}` : '')).join(' ');
}

export function durationBtwStartAndEnd(start: unknown, end: unknown): string {
  const [from, to] = [formatFormDate(start), formatFormDate(end)];
  return from && to ? writeDuration(Math.max(0, to.getTime() - from.getTime()), ' ') : '';
}

const OVER = 'ការប្រជ៉ំផុតកំណត់';

/** Says how long it is until a meeting begins, or that it has begun or is over. */
export function getRemainTimeLeft(start: unknown, end: unknown): string {
  const [from, to] = [formatFormDate(start)?.getTime(), formatFormDate(end)?.getTime()];
  if (!from || !to) return OVER;
  const wait = writeDuration(Math.max(0, from - Date.now()), '');
  if (wait.trim()) return wait;
  return to > Date.now() ? 'កំពុងប្រជ៉ំ' : OVER;
}
