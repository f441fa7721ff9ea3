/** "open": the person hasn't answered the question for the permission, so it can be asked again. */
export type CameraAccess = 'ready' | 'missing' | 'refused' | 'open';
