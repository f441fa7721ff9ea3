import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Draws a view as it looks now into a PNG file. Gives the file's address, which is valid until the app ends. */
export async function captureView(view: RefObject<View | null>): Promise<string> {
  const path = await captureRef(view, { format: 'png' });
  return path.startsWith('/') ? `file://${path}` : path;
}
