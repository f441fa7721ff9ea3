import { toNumber } from './numbers';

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

const STEPS = { decimal: ['Bytes', 'kB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'], binary: ['Bytes', 'KiB', 'MiB', 'GiB', 'TiB', 'PiB', 'EiB', 'ZiB', 'YiB'] };

/** "999 Bytes", "1.5 kB"; in steps of 1024 "1.5 KiB". */
export function getFileSize(bytes: number | null | undefined, isDecimal = true, decimals = 1): string {
  const step = isDecimal ? 1000 : 1024;
  const units = STEPS[isDecimal ? 'decimal' : 'binary'];
  let size = Math.max(0, Number(bytes) || 0);
  let unit = 0;
  // What is rounded up to a whole step counts in the next unit.
  while (unit < units.length - 1 && Number(size.toFixed(unit && decimals)) >= step) {
    size /= step;
    unit += 1;
  }
  return `${unit ? size.toFixed(decimals) : size} ${units[unit]}`;
}
