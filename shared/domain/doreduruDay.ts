import { settings } from '@/platform/settings';
import { toDayMoment } from '../utilities/dates';
import { changeDateToTimezone } from '../utilities/timeZones';

/** The day in Doreduru at a given moment, as a date that falls on the same calendar day on this device. */
export const doreduruDay = (moment: Date): Date => toDayMoment(changeDateToTimezone(moment, settings.timeZone));
