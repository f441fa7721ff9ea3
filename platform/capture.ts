import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Draws a view as it stands into a PNG file and gives its address, which ends with the run. */
export async function captureView(view: RefObject<View | null>): Promise<string> {
  const path = await captureRef(view, { format: 'png' });
  return path.startsWith('/') ? `file://${path}` : path;
}
