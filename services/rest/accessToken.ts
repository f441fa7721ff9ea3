/** A token is renewed this many seconds before it expires. */
const RESERVE = 300;

/**
 * Whether a token must be renewed before it is used. A token that can't be read counts as expired.
 * `cameAt` is when the token arrived by the device's clock. With it, the result is right even when
 * this clock differs from the service's by hours.
 */
export function needsRenewal(token: string, cameAt?: number): boolean {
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
