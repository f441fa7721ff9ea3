const STEPS = { decimal: ['Bytes', 'kB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'], binary: ['Bytes', 'KiB', 'MiB', 'GiB', 'TiB', 'PiB', 'EiB', 'ZiB', 'YiB'] };

/** "999 Bytes", "1.5 kB"; without `isDecimal`, in steps of 1024: "1.5 KiB". */
export function getFileSize(bytes: number | null | undefined, isDecimal = true, decimals = 1): string {
  const step = isDecimal ? 1000 : 1024;
  const units = STEPS[isDecimal ? 'decimal' : 'binary'];
  let size = Math.max(0, Number(bytes) || 0);
  let unit = 0;
  // Compare the rounded size, so that 999.99 kB becomes 1 MB and not 1000 kB.
  while (unit < units.length - 1 && Number(size.toFixed(unit && decimals)) >= step) {
    size /= step;
    unit += 1;
  }
  return `${unit ? size.toFixed(decimals) : size} ${units[unit]}`;
}
