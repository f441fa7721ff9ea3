import dayjs from 'dayjs';
import 'dayjs/locale/es';
import 'dayjs/locale/fr';
import 'dayjs/locale/ja';
import km from 'dayjs/locale/km';
import 'dayjs/locale/ko';
import 'dayjs/locale/th';
import 'dayjs/locale/vi';
import 'dayjs/locale/zh-cn';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';

// The date library, with the plugins and locales that the app needs. Its global locale stays English.
dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);

// The library's own Khmer locale says "morning" for the hour after noon.
const khmer = { ...km, meridiem: (hour: number) => (hour < 12 ? 'ព្រឹក' : 'ល្ងាច') };
dayjs.locale(khmer, undefined, true);

/** The locales that `useLocalDateCode` can give. */
export type DateLocale = 'en' | 'km' | 'zh-cn' | 'ja' | 'ko' | 'vi' | 'th' | 'fr' | 'es';

export { dayjs };
