/** Whether the text is a web address, so that the file behind it is uploaded. */
export const checkUrl = (text: string | null | undefined): boolean => /^https?:\/\/[^\s/$.?#]\S+$/i.test(text ?? '');

/** Whether the value is the address of a file on this device. */
export const validFile = (value: unknown): boolean => typeof value === 'string' && /files?:\/\//i.test(value);

/** "photo" of "photo.jpg" */
export const splitFileName = (name: string): string => name.slice(0, Math.max(0, name.lastIndexOf('.')));

/** ".jpg" of "photo.jpg"; the empty text without a dot. */
export const splitExtension = (name: string): string => /\.[^.]*$/.exec(name)?.[0] ?? '';

/** The path without the dots in the file's name; the one before its extension stays. */
export const removeDotFromFilePath = (path: string): string => path.replace(/\.(?=[^/]*\.[^/]*$)/g, '');

/** The path of a local file without its scheme. */
export const removeStrFile = (address: string): string => address.replace('file://', '');

const FIRST_LETTERS = { JVBERi0: 'application/pdf', R0lGODdh: 'image/gif', R0lGODlh: 'image/gif', iVBORw0KGgo: 'image/png', '/9j/': 'image/jpeg' };

/** The kind of a file by the first letters of its base64 text; null for one that is not known. */
export const detectMimeType = (base64: string): string | null => Object.entries(FIRST_LETTERS).find(([letters]) => base64.startsWith(letters))?.[1] ?? null;
