const DIGITS = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';
const HASH = /^[\w#$%*+,\-.:;=?@[\]^{|}~]{6,}$/;

/** Whether a text can be drawn as a blurred preview. The text comes from the picture's record, and drawing a wrong text throws an error. */
export function isBlurHash(text: unknown): text is string {
  if (typeof text !== 'string' || !HASH.test(text)) return false;
  // The first digit says how many details the preview has horizontally and vertically. Each detail needs two digits.
  const size = DIGITS.indexOf(text.charAt(0));
  return text.length === 4 + 2 * ((size % 9) + 1) * (Math.floor(size / 9) + 1);
}
