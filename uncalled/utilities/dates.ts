import { formatFormDate } from '@/shared/utilities/dates';

/** As `formatFormDate`, but a number always counts milliseconds, as files have them. */
export const formatFormDateFileManager = (value: unknown): Date | null => formatFormDate(value, 'milliseconds');

/** The date that a text names: "2024-03-05" is the start of that day. */
export const formatStringDate = (text: unknown): Date | null => (typeof text === 'string' ? formatFormDate(text) : null);

export { formatStringDate as toDateCalendar, formatStringDate as toDateFormatSQL };
export { formatFormDate as formatFormDateV1, toDateKey as toDateKeyFromDate, toDateKey as toDateKeyV1 } from '@/shared/utilities/dates';
