/** Brightness of an image, row by row: 0 is black, 255 white. */
export interface GrayImage {
  width: number;
  height: number;
  data: Uint8ClampedArray | Float32Array;
}

/** Red, green, blue and opacity of each pixel, as a canvas gives them. */
export type ColourImage = Pick<ImageData, 'width' | 'height'> & { data: Uint8ClampedArray };

export function grayOf({ width, height, data }: ColourImage): GrayImage {
  const gray = new Uint8ClampedArray(width * height);
  for (let pixel = 0; pixel < gray.length; pixel += 1) {
    const at = pixel * 4;
    gray[pixel] = 0.299 * data[at] + 0.587 * data[at + 1] + 0.114 * data[at + 2];
  }
  return { width, height, data: gray };
}

/** The brightness at a place between pixels. Outside the image it is that of the nearest edge. */
export function sample({ width, height, data }: GrayImage, x: number, y: number): number {
  const left = Math.min(Math.max(x, 0), width - 1.001);
  const top = Math.min(Math.max(y, 0), height - 1.001);
  const column = Math.floor(left);
  const row = Math.floor(top);
  const right = left - column;
  const below = top - row;
  const at = row * width + column;
  return (data[at] * (1 - right) + data[at + 1] * right) * (1 - below) + (data[at + width] * (1 - right) + data[at + width + 1] * right) * below;
}
