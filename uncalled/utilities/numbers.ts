import { toKhmerDigits } from '@/shared/utilities/khmerDigits';
import { toNumber } from '@/shared/utilities/numbers';

/** Writes a number in Khmer digits; null for 0 and for a missing value. */
export const convertToKhmerNumber = (value: number | string | null | undefined): string | null => (value ? toKhmerDigits(String(value)) : null);

/** Writes a number in Khmer digits, with one zero before it when it has fewer digits than `width`. */
export const toLocaleNumber = (value: unknown, width = 0): string | null =>
  typeof value === 'number' && Number.isFinite(value) ? toKhmerDigits(String(value).length < width ? `0${value}` : String(value)) : null;

/** The number of messages that aren't read yet. */
export const getTotalInboxNotify = (total: number, read: number): number => toNumber(total) - toNumber(read);

/** Writes a duration in seconds as "m:ss". */
export function fmtMSS(seconds: number): string {
  const whole = Math.floor(toNumber(seconds));
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

/** Whether the value is a finite number, or a text that is not empty. */
export const isValidNumber = (value: unknown): boolean => (typeof value === 'number' ? Number.isFinite(value) : Boolean(value));

/** "-1,234.50" */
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

/** "900 Bytes", "0.88 KB": with up to two decimals, and with the next unit from 901 on. Null for 0 and for a missing value. */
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
