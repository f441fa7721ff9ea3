/** The unit of a visa's duration or of a stay; The app shows `name` unchanged. */
export interface TimeUnit {
  key: number;
  name: string;
}

export const DAY: TimeUnit = { key: 1, name: 'Day' };
export const MONTH: TimeUnit = { key: 2, name: 'Month' };
export const YEAR: TimeUnit = { key: 3, name: 'Year' };
