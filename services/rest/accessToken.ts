/** A token is renewed this many seconds before it runs out. */
const RESERVE = 300;

/** Whether a token must be renewed before it is used. One that can't be read counts as expired. */
export function isExpired(token: string): boolean {
  try {
    const payload = token.split('.')[1] ?? '';
    const { exp } = JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/'))) as { exp?: unknown };
    return typeof exp !== 'number' || Date.now() >= (exp - RESERVE) * 1000;
  } catch {
    return true;
  }
}
