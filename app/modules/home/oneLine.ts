/** Chinese, Japanese, Khmer and Thai put no space between words. */
const UNSPACED = /(?<=[\u0e00-\u0e7f\u1780-\u17ff\u3040-\u9fff])\s*\n(?=[\u0e00-\u0e7f\u1780-\u17ff\u3040-\u9fff])/g;

/** The catalogue has line breaks in some labels, for narrower tiles than these. */
export const oneLine = (text: string): string => text.replace(UNSPACED, '').replace(/\s+/g, ' ');
