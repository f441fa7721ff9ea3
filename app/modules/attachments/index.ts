// Photos and documents that people attach: how they are chosen, shown and opened.
export { type AttachRequest, useAttach } from './useAttach';
export { AttachmentTab } from './screen/AttachmentTab';
export { FastImageWithViewing } from './FastImageWithViewing';
export { FilesInput } from './FilesInput';
export { PictureViewer } from './PictureViewer';
export { validateFilePath } from './localFiles';
export { openFilePath } from './openFiles';
export { takeLostPhoto } from './lostPhoto';
export { usePreparing } from './preparing';
