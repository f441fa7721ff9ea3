const partsOf = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10) || 0);

/** Whether a version like "1.9.0" is older than the other. False when the other is missing. */
export function isOlderVersion(version: string, other: string | null | undefined): boolean {
  if (!other) return false;
  const [parts, others] = [partsOf(version), partsOf(other)];
  for (let at = 0; at < Math.max(parts.length, others.length); at += 1) {
    const difference = (parts[at] ?? 0) - (others[at] ?? 0);
    if (difference) return difference < 0;
  }
  return false;
}
