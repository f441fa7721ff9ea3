/** "open": the question was closed without an answer, and can be asked again. */
export type CameraAccess = 'ready' | 'missing' | 'refused' | 'open';
