/** A token is renewed this many seconds before it runs out. */
const RESERVE = 300;

/**
 * Whether a token must be renewed before it is used. One that can't be read counts as expired.
 * Its age since it came is told by the device's clock alone, which may be hours off the service's.
 */
export function isExpired(token: string, cameAt?: number): boolean {
  try {
    const payload = token.split('.')[1] ?? '';
    const { exp, iat } = JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/'))) as { exp?: unknown; iat?: unknown };
    if (typeof exp !== 'number') return true;
    const end = cameAt !== undefined && typeof iat === 'number' ? cameAt + (exp - iat) * 1000 : exp * 1000;
    return Date.now() >= end - RESERVE * 1000;
  } catch {
    return true;
  }
}
