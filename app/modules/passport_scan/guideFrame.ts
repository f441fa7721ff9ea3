import type { RecognisedFrame, RecognisedText } from '@/platform/recognisingCamera.types';

export interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

type Size = Pick<Rectangle, 'width' | 'height'>;

const BELOW = 45;
const TOLERANCE = 5;

/** The part of the camera's picture where the machine-readable zone should be. */
export function guideFrameOf({ width, height }: Size): Rectangle {
  // In a low picture the frame takes at most the lower half.
  const frameHeight = Math.min((width * 75) / (height || 1), Math.max(0, height - BELOW) / 2);
  return { x: 0, y: height - frameHeight - BELOW, width, height: frameHeight };
}

/**
 * The part of the picture that the recogniser has to read. It is larger than the guide frame, since a zone that begins there may end below it or be
 * tilted.
 */
export function wantedPart(view: Size): { top: number; bottom: number } {
  const { y, height } = guideFrameOf(view);
  return { top: Math.max(0, y - height / 2), bottom: Math.min(view.height, y + height * 1.5) };
}

/** The place of a text in the camera's picture. The image is as wide as the picture and is centred vertically. */
export function getPixelSizeForLayoutSize(view: Size, image: Size, { frame }: RecognisedText): Rectangle {
  const scale = view.width / image.width;
  const overflow = (image.height * scale - view.height) / 2;
  return {
    x: frame.origin.x * scale,
    y: frame.origin.y * scale - overflow,
    width: frame.size.width * scale,
    height: frame.size.height * scale,
  };
}

/** The texts that begin inside the guide frame. */
export function blocksInGuide({ blocks, size }: RecognisedFrame, view: Size): RecognisedFrame['blocks'] {
  const guide = guideFrameOf(view);
  return blocks.filter((block) => {
    const { y } = getPixelSizeForLayoutSize(view, size, block);
    return y > guide.y - TOLERANCE && y < guide.y + guide.height;
  });
}
