const IN_A_PAGE = /^(https?|about|blob|data):/i;

/** Android's "intent:" links name the scheme of the app at their end. */
const INTENT = /^intent:(.*?)#Intent;(?:.*;)?scheme=([\w.+-]+);.*$/s;

/** The address with which another app opens, such as a bank's app for a payment; undefined when a page can show the address. */
export function outsideAddress(address: string): string | undefined {
  if (IN_A_PAGE.test(address)) return undefined;
  return address.replace(INTENT, '$2:$1');
}
