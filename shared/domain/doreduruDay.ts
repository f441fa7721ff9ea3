import { settings } from '@/platform/settings';
import { toDayMoment } from '../utilities/dates';
import { changeDateToTimezone } from '../utilities/timeZones';

/** The day that it is in Doreduru at a moment, as a date that names the same day on this device. */
export const doreduruDay = (moment: Date): Date => toDayMoment(changeDateToTimezone(moment, settings.timeZone));
