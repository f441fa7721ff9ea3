import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';
import { dayjs } from './dayjs';

dayjs.extend(utc);
dayjs.extend(timezone);

const READING = 'YYYY-MM-DDTHH:mm:ss';

/** The moment at which this device's clock shows what the zone's clock shows at the given one. */
export const changeDateToTimezone = (date = new Date(), zone?: string): Date =>
  zone ? dayjs(dayjs(date).tz(zone).format(READING)).toDate() : date;

/** The moment at which the zone's clock shows what this device's clock shows at the given one. */
export const changeTimezone = (date = new Date(), zone?: string): Date =>
  zone ? dayjs.tz(dayjs(date).format(READING), zone).toDate() : date;

/** The device's time zone; the offset is minutes west of UTC. */
export function getCurrentTimezone() {
  const zone = dayjs.tz.guess();
  const now = dayjs().tz(zone);
  return {
    name: zone.replaceAll('_', ' ').replaceAll('/', ', '),
    offset: new Date().getTimezoneOffset(),
    offsetString: `${now.offsetName('short')} ${now.format('Z')}`,
    timezoneString: zone,
  };
}
