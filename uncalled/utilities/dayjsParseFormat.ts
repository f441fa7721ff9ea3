import customParseFormat from 'dayjs/plugin/customParseFormat';
import duration from 'dayjs/plugin/duration';
import utc from 'dayjs/plugin/utc';
import { dayjs } from '@/shared/utilities/dayjs';

for (const plugin of [customParseFormat, duration, utc]) dayjs.extend(plugin);

/** The date library itself, which then also reads texts by a pattern and knows durations and universal time. */
export const dayjsParseFormat = (): typeof dayjs => dayjs;
