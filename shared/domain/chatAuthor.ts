/*
 * Reduces a user to the three fields that a chat record keeps, with fallbacks so a missing user
 * still gives an object.
 */
import type { Nothing, Stored } from './records/values';

/** The author of a chat record. */
export const toCreateBy = (user: Stored<{ key: string; displayName: string; file: Stored<{ downloadUrl: string }> }> | Nothing) => ({
  key: user?.key || '',
  displayName: user?.displayName || null,
  photoURL: user?.file?.downloadUrl || null,
});

export type CreateByObj = ReturnType<typeof toCreateBy>;
