/** The largest width of photos, and their quality. */
export const SMALL = { width: 720, quality: 0.5 };
export const LARGE = { width: 1280, quality: 0.5 };
