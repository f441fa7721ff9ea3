/** A label as part of a sentence; the country keeps its capital. */
export const inSentence = (label: string): string => label.toLowerCase().replaceAll('doreduru', 'Doreduru');
