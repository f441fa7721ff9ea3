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

/** Where the machine-readable zone has to lie in the camera's view. */
export function guideFrameOf({ width, height }: Size): Rectangle {
  // A flat view has no room for more than its lower half.
  const frameHeight = Math.min((width * 75) / (height || 1), Math.max(0, height - BELOW) / 2);
  return { x: 0, y: height - frameHeight - BELOW, width, height: frameHeight };
}

/** What the recogniser has to look at: a zone that begins in the guide frame may end below it, and lie aslant. */
export function wantedPart(view: Size): { top: number; bottom: number } {
  const { y, height } = guideFrameOf(view);
  return { top: Math.max(0, y - height / 2), bottom: Math.min(view.height, y + height * 1.5) };
}

/** The place of a text in the view, which the image fills in width and is centred in. */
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

/** The texts that begin within the guide frame. */
export function blocksInGuide({ blocks, size }: RecognisedFrame, view: Size): RecognisedFrame['blocks'] {
  const guide = guideFrameOf(view);
  return blocks.filter((block) => {
    const { y } = getPixelSizeForLayoutSize(view, size, block);
    return y > guide.y - TOLERANCE && y < guide.y + guide.height;
  });
}
