/** Some texts of the catalogue are broken for narrow tiles. */
export const oneLine = (text: string): string => text.replace(/\s+/g, ' ');
