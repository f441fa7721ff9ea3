// Photos and documents that people attach: how they are chosen, shown and opened.
export { type AttachRequest, useAttach } from './useAttach';
export { FastImageWithViewing } from './FastImageWithViewing';
export { FilesInput } from './FilesInput';
export { openFilePath, validateFilePath } from './openFiles';
export { useSelectedImages } from './selection';
