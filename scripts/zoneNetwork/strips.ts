import { cutCells } from '../../platform/zoneRecogniser/cells';
import { CHARACTERS, NOTHING } from '../../platform/zoneRecogniser/network';
import { GLYPH_HEIGHT, GLYPH_WIDTH } from './glyphs';

const LENGTH = 12;
const FILLERS = 0.12;
const FILLER = CHARACTERS.indexOf('<');

const between = (low: number, high: number) => low + Math.random() * (high - low);
const around = (deviation: number) => deviation * Math.sqrt(-2 * Math.log(1 - Math.random())) * Math.cos(2 * Math.PI * Math.random());

/** Random numbers around zero, drawn once: an image needs thousands. */
const NOISE = Float32Array.from({ length: 1 << 16 }, () => around(1));

/** Blurs along one direction: `step` is the distance of neighbours, and `count` of them make a line. */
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

function blur(ink: Float32Array, width: number, height: number, deviation: number): Float32Array {
  const reach = Math.ceil(deviation * 2.2);
  const kernel = Float32Array.from({ length: 2 * reach + 1 }, (_, index) => Math.exp(-((index - reach) ** 2) / (2 * deviation ** 2 + 1e-9)));
  const sum = kernel.reduce((total, weight) => total + weight, 0);
  const even = kernel.map((weight) => weight / sum);
  return blurAlong(blurAlong(ink, even, width, 1, width), even, height, width, 1);
}

/** A lamp's reflection: how much of the print each cell still shows, and where it shows too little to say what it was. */
const VISIBLE = 0.3;
const HIDDEN = 0.12;

/** Some characters as a camera might see them, and what they are; undefined where nobody could tell. */
export function photographStrip(hands: Float32Array[][]): { cells: Float32Array; labels: (number | undefined)[] } {
  const hand = hands[Math.floor(Math.random() * hands.length)];
  const printed = Array.from({ length: LENGTH }, () => (Math.random() < FILLERS ? FILLER : Math.floor(Math.random() * CHARACTERS.length)));

  const pitch = between(9.5, 24);
  const slope = between(-0.12, 0.12);
  const [slant, narrowness, lowness] = [around(0.03), 1 + around(0.04), 1 + around(0.03)];
  const [width, height] = [Math.ceil(pitch * (LENGTH + 2)), Math.ceil(pitch * 2.4 + Math.abs(slope) * pitch * LENGTH)];
  const [left, top] = [pitch + Math.random(), height / 2 - (slope * pitch * LENGTH) / 2 + Math.random()];
  const scale = GLYPH_WIDTH / pitch;
  const length = Math.hypot(1, slope);

  const ink = new Float32Array(width * height);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      let sum = 0;
      // Four points of each pixel, as its sensor sees all of it.
      for (let part = 0; part < 4; part += 1) {
        const dx = x + (part & 1 ? 0.25 : -0.25) - left;
        const dy = y + (part & 2 ? 0.25 : -0.25) - top;
        const v = (dy - slope * dx) / length;
        const u = ((dx + slope * dy) / length + slant * v) * scale;
        const row = Math.round(v * scale * lowness + GLYPH_HEIGHT / 2);
        if (u < 0 || u >= LENGTH * GLYPH_WIDTH || row < 0 || row >= GLYPH_HEIGHT) continue;
        const cell = Math.floor(u / GLYPH_WIDTH);
        const column = Math.round((u - (cell + 0.5) * GLYPH_WIDTH) * narrowness + GLYPH_WIDTH / 2);
        if (column < 0 || column >= GLYPH_WIDTH) continue;
        sum += hand[printed[cell]][row * GLYPH_WIDTH + column];
      }
      ink[y * width + x] = sum / 4;
    }
  }

  const seen = blur(ink, width, height, pitch * between(0.01, 0.19));
  const paper = between(90, 245);
  const contrast = paper * between(0.25, 0.95);
  const [noise, pattern, light] = [contrast * Math.random() ** 2 * 0.3, contrast * between(0, 0.12), contrast * around(0.02)];
  const [waveX, waveY, phase] = [between(-1.5, 1.5), between(-1.5, 1.5), between(0, 7)];
  const lamp = Math.random() < 0.3 ? between(0.5, 1.3) : 0;
  const [lampAt, lampWidth] = [between(0, width), pitch * between(1, 6)];
  const shows = (x: number) => Math.max(0, 1 - lamp * Math.exp(-(((x - lampAt) / lampWidth) ** 2)));
  const shown = Float32Array.from({ length: width }, (_, x) => shows(x));

  // Something else may be printed close above or below.
  const edge = Math.random() < 0.08 ? Math.round(height / 2 + pitch * (Math.random() < 0.5 ? -0.68 : 0.68)) : -1;

  const data = new Float32Array(seen.length);
  let random = Math.floor(Math.random() * NOISE.length);
  for (let y = 0, at = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1, at += 1) {
      random = (random + 1) % NOISE.length;
      const ground = paper + (light * (x - width / 2)) / pitch + pattern * Math.sin(x * waveX + y * waveY + phase);
      const ink = y === edge ? 0.6 : seen[at];
      data[at] = Math.min(255, Math.max(0, 255 - (255 - ground + contrast * ink) * shown[x] + NOISE[random] * noise));
    }
  }

  const [offX, offY, stretch, tilt] = [around(0.045) * pitch, around(0.05) * pitch, 1 + around(0.012), slope + around(0.012)];
  const places = Array.from({ length: LENGTH }, (_, cell) => (cell + 0.5) * pitch);
  const cells = cutCells(
    { width, height, data },
    {
      xs: places.map((place) => left + place / length + offX + around(0.015) * pitch),
      ys: places.map((place) => top + (place / length) * slope + offY),
      pitches: places.map(() => pitch * stretch),
      slope: tilt,
    },
  );
  const labels = printed.map((label, cell) => {
    const share = shows(left + (cell + 0.5) * pitch);
    return share > VISIBLE ? label : share < HIDDEN ? NOTHING : undefined;
  });
  return { cells, labels };
}
