/** Whether the text is a web address. A file with such an address was already uploaded. */
export const checkUrl = (text: string | null | undefined): boolean => /^https?:\/\/[^\s/$.?#]\S+$/i.test(text ?? '');

/** "photo" of "photo.jpg" */
export const splitFileName = (name: string): string => name.slice(0, Math.max(0, name.lastIndexOf('.')));

/** ".jpg" of "photo.jpg"; the empty text without a dot. */
export const splitExtension = (name: string): string => /\.[^.]*$/.exec(name)?.[0] ?? '';
