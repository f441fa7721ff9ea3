import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Draws a view into a PNG picture and gives its address. In the browser, a view is an element of the page. */
export async function captureView(view: RefObject<View | null>): Promise<string> {
  const { domToBlob } = await import('modern-screenshot');
  const blob = await domToBlob(view.current as unknown as HTMLElement, { scale: Math.max(2, window.devicePixelRatio) });
  return URL.createObjectURL(blob);
}
