const IN_A_PAGE = /^(https?|about|blob|data):/i;

/** Android's own form of a link names the app's scheme at its end. */
const INTENT = /^intent:(.*?)#Intent;(?:.*;)?scheme=([\w.+-]+);.*$/s;

/** The address that another app opens, as for a payment; nothing for what a page can show. */
export function outsideAddress(address: string): string | undefined {
  if (IN_A_PAGE.test(address)) return undefined;
  return address.replace(INTENT, '$2:$1');
}
