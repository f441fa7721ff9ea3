import { settings } from '@/platform/settings';
import { formatDate } from '@/shared/utilities/dateTexts';
import { toNumber } from '@/shared/utilities/numbers';
import { changeDateToTimezone } from '@/shared/utilities/timeZones';
import type { GeneralSetting } from '../rest/general';

/** All devices count months in the same time zone. Otherwise, at the end of a month, each would restart the numbers for the others. */
const inOneZone = (date: Date, pattern: string) => formatDate(changeDateToTimezone(date, settings.timeZone), pattern);

export const toMonthReceiptKey = (date: Date): string => inOneZone(date, 'MM');
const toYearReceiptKey = (date: Date): string => inOneZone(date, 'YY');

export const applicationNumber = (date: Date, count: number): string => toYearReceiptKey(date) + toMonthReceiptKey(date) + String(count).padStart(7, '0');

/** The number for the next application, whoever makes it. Every month begins with 1. */
export const nextCount = (counter: GeneralSetting | null | undefined, date: Date): number =>
  counter?.payment_application_month_key === toMonthReceiptKey(date) ? toNumber(counter.payment_application_number) : 1;
