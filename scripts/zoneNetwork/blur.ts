/** Blurs an image in one direction. A line has `count` pixels, and `step` is the distance between neighbouring pixels in the array. */
function blurAlong(source: Float32Array, kernel: Float32Array, count: number, step: number, lineStep: number): Float32Array {
  const result = new Float32Array(source.length);
  const reach = (kernel.length - 1) / 2;
  for (let line = 0; line < source.length / count; line += 1) {
    const start = line * lineStep;
    for (let place = 0; place < count; place += 1) {
      let value = 0;
      for (let index = Math.max(-reach, -place), last = Math.min(reach, count - 1 - place); index <= last; index += 1) {
        value += source[start + (place + index) * step] * kernel[index + reach];
      }
      result[start + place * step] = value;
    }
  }
  return result;
}

/** Blurs the ink, as a camera does that isn't in focus. */
export function blur(ink: Float32Array, width: number, height: number, deviation: number): Float32Array {
  const reach = Math.ceil(deviation * 2.2);
  const kernel = Float32Array.from({ length: 2 * reach + 1 }, (_, index) => Math.exp(-((index - reach) ** 2) / (2 * deviation ** 2 + 1e-9)));
  const sum = kernel.reduce((total, weight) => total + weight, 0);
  const even = kernel.map((weight) => weight / sum);
  return blurAlong(blurAlong(ink, even, width, 1, width), even, height, width, 1);
}
