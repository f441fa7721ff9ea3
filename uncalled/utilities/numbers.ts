import { toKhmerDigits } from '@/shared/utilities/khmerDigits';
import { toNumber } from '@/shared/utilities/numbers';

/** A count in Khmer digits; null for 0 and for nothing. */
export const convertToKhmerNumber = (value: number | string | null | undefined): string | null => (value ? toKhmerDigits(String(value)) : null);

/** A number in Khmer digits, with a zero before it when it is shorter than the width. */
export const toLocaleNumber = (value: unknown, width = 0): string | null =>
  typeof value === 'number' && Number.isFinite(value) ? toKhmerDigits(String(value).length < width ? `0${value}` : String(value)) : null;

/** The messages that are not read yet. */
export const getTotalInboxNotify = (total: number, read: number): number => toNumber(total) - toNumber(read);

/** A duration as "m:ss", in whole seconds. */
export function fmtMSS(seconds: number): string {
  const whole = Math.floor(toNumber(seconds));
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

/** Whether the value is a finite number, or a text that is not empty. */
export const isValidNumber = (value: unknown): boolean => (typeof value === 'number' ? Number.isFinite(value) : Boolean(value));

/** "-1,234.50"; the marks and the number of decimals can be chosen. */
export function formatMoney(amount: unknown, decimals = 2, decimalMark = '.', groupMark = ','): string {
  const [whole = '', fraction] = toNumber(amount)
    .toFixed(Number.isNaN(decimals) ? 2 : Math.abs(decimals))
    .split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, groupMark);
  return fraction ? grouped + decimalMark + fraction : grouped;
}

const largestUnit = (amount: number, step: number, units: readonly string[]) =>
  Math.min(units.length - 1, Math.max(0, Math.floor(Math.log(amount) / Math.log(step) + 1e-9)));

/** "1.5k", "2M" */
export function nFormatter(value: unknown, digits = 1): string {
  const amount = toNumber(value);
  const units = ['', 'k', 'M', 'G', 'T', 'P', 'E'];
  const unit = amount > 0 ? largestUnit(amount, 1000, units) : 0;
  return `${Number((amount / 1000 ** unit).toFixed(digits))}${units[unit]}`;
}

const SIZES = ['Bytes', 'KB', 'MB', 'GB', 'TB'];

/** "900 Bytes", "1.5 KB" */
export function bytesToSize(bytes: number): string {
  if (!(bytes > 0)) return 'n/a';
  const unit = largestUnit(bytes, 1024, SIZES);
  return `${unit === 0 ? bytes : (bytes / 1024 ** unit).toFixed(1)} ${SIZES[unit]}`;
}

/** The same with two decimals; a unit begins at 901 of the one below. Null for nothing. */
export function fileSize(bytes: number | null | undefined): string | null {
  if (!bytes) return null;
  let size = bytes;
  let unit = 0;
  while (size > 900 && unit < SIZES.length - 1) {
    size /= 1024;
    unit += 1;
  }
  return `${Math.round(size * 100) / 100} ${SIZES[unit]}`;
}
