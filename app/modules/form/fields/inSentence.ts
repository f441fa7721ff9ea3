/** A label as part of a sentence: in small letters, except for the name of the country. */
export const inSentence = (label: string): string => label.toLowerCase().replaceAll('doreduru', 'Doreduru');
