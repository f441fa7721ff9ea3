/** Officers date their papers by the day in their own country. */
const calendar = new Intl.DateTimeFormat('en-CA', { timeZone: 'Asia/Phnom_Penh', year: 'numeric', month: '2-digit', day: '2-digit' });

/** The day of a time as the whole number YYYYMMDD. */
export const dayKey = (time: Date): number => Number(calendar.format(time).replaceAll('-', ''));
