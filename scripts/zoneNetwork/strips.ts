import { cutCells } from '../../platform/zoneRecogniser/cells';
import { CHARACTERS, NOTHING } from '../../platform/zoneRecogniser/network';
import { blur } from './blur';
import { GLYPH_HEIGHT, GLYPH_WIDTH } from './glyphs';

const LENGTH = 12;
const FILLERS = 0.12;
const FILLER = CHARACTERS.indexOf('<');

const between = (low: number, high: number) => low + Math.random() * (high - low);
const around = (deviation: number) => deviation * Math.sqrt(-2 * Math.log(1 - Math.random())) * Math.cos(2 * Math.PI * Math.random());

/** Random numbers around zero. They are made once and used again, because an image needs thousands. */
const NOISE = Float32Array.from({ length: 1 << 16 }, () => around(1));

/** A lamp's reflection may cover the print. A character counts as visible above the first part of its print, and as hidden below the second. */
const VISIBLE = 0.3;
const HIDDEN = 0.12;

/** Chooses at random how a strip of paper lies before the camera. Lengths are in pixels of the image. */
function layStrip() {
  const pitch = between(9.5, 24);
  const slope = between(-0.12, 0.12);
  const [width, height] = [Math.ceil(pitch * (LENGTH + 2)), Math.ceil(pitch * 2.4 + Math.abs(slope) * pitch * LENGTH)];
  return {
    pitch,
    slope,
    width,
    height,
    length: Math.hypot(1, slope),
    left: pitch + Math.random(),
    top: height / 2 - (slope * pitch * LENGTH) / 2 + Math.random(),
  };
}

type Strip = ReturnType<typeof layStrip>;

/** Computes the ink in each pixel. The letters get a random slant and proportions, as if from different printers. */
function print({ pitch, slope, width, height, length, left, top }: Strip, glyphs: Float32Array[]): Float32Array {
  const [slant, narrowness, lowness] = [around(0.03), 1 + around(0.04), 1 + around(0.03)];
  const scale = GLYPH_WIDTH / pitch;
  const ink = new Float32Array(width * height);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      let sum = 0;
      // Measure four points of each pixel, because a camera's sensor sees the whole pixel.
      for (let part = 0; part < 4; part += 1) {
        const dx = x + (part & 1 ? 0.25 : -0.25) - left;
        const dy = y + (part & 2 ? 0.25 : -0.25) - top;
        const v = (dy - slope * dx) / length;
        const u = ((dx + slope * dy) / length + slant * v) * scale;
        const row = Math.round(v * scale * lowness + GLYPH_HEIGHT / 2);
        if (u < 0 || u >= LENGTH * GLYPH_WIDTH || row < 0 || row >= GLYPH_HEIGHT) continue;
        const cell = Math.floor(u / GLYPH_WIDTH);
        const column = Math.round((u - (cell + 0.5) * GLYPH_WIDTH) * narrowness + GLYPH_WIDTH / 2);
        if (column >= 0 && column < GLYPH_WIDTH) sum += glyphs[cell][row * GLYPH_WIDTH + column];
      }
      ink[y * width + x] = sum / 4;
    }
  }
  return blur(ink, width, height, pitch * between(0.01, 0.19));
}

/** Gives a function for the part of the print that a lamp's reflection leaves visible at a place. */
function reflect({ pitch, width }: Strip): (x: number) => number {
  const strength = Math.random() < 0.3 ? between(0.5, 1.3) : 0;
  const [middle, reach] = [between(0, width), pitch * between(1, 6)];
  return (x) => Math.max(0, 1 - strength * Math.exp(-(((x - middle) / reach) ** 2)));
}

/** Makes the image of the printed paper, with the paper's pattern, uneven light and the noise of the camera. */
function expose(ink: Float32Array, { pitch, width, height }: Strip, shows: (x: number) => number): Float32Array {
  const paper = between(90, 245);
  const contrast = paper * between(0.25, 0.95);
  const [noise, pattern, light] = [contrast * Math.random() ** 2 * 0.3, contrast * between(0, 0.12), contrast * around(0.02)];
  const [waveX, waveY, phase] = [between(-1.5, 1.5), between(-1.5, 1.5), between(0, 7)];
  const shown = Float32Array.from({ length: width }, (_, x) => shows(x));
  const data = new Float32Array(ink.length);
  let random = Math.floor(Math.random() * NOISE.length);
  for (let y = 0, at = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1, at += 1) {
      random = (random + 1) % NOISE.length;
      const ground = paper + (light * (x - width / 2)) / pitch + pattern * Math.sin(x * waveX + y * waveY + phase);
      data[at] = Math.min(255, Math.max(0, 255 - (255 - ground + contrast * ink[at]) * shown[x] + NOISE[random] * noise));
    }
  }
  return data;
}

/** Cuts out the cells slightly beside their right places, as also happens with real images. */
function cutLoosely(data: Float32Array, { pitch, slope, width, height, length, left, top }: Strip): Float32Array {
  const [right, down, stretch, tilt] = [around(0.035) * pitch, around(0.05) * pitch, 1 + around(0.012), slope + around(0.012)];
  const places = Array.from({ length: LENGTH }, (_, cell) => ((cell + 0.5) * pitch) / length);
  return cutCells(
    { width, height, data },
    {
      xs: places.map((place) => left + place + right + around(0.015) * pitch),
      ys: places.map((place) => top + place * slope + down),
      pitches: places.map(() => pitch * stretch),
      slope: tilt,
    },
  );
}

/**
 * Makes the cells of some random characters as a camera would see them, with the right answers. An answer is
 * undefined when nobody could read the character.
 */
export function photographStrip(hands: Float32Array[][]): { cells: Float32Array; labels: (number | undefined)[] } {
  const hand = hands[Math.floor(Math.random() * hands.length)];
  const printed = Array.from({ length: LENGTH }, () => (Math.random() < FILLERS ? FILLER : Math.floor(Math.random() * CHARACTERS.length)));
  const strip = layStrip();
  const shows = reflect(strip);
  const ink = print(
    strip,
    printed.map((character) => hand[character]),
  );
  const labels = printed.map((label, cell) => {
    const share = shows(strip.left + (cell + 0.5) * strip.pitch);
    return share > VISIBLE ? label : share < HIDDEN ? NOTHING : undefined;
  });
  return { cells: cutLoosely(expose(ink, strip, shows), strip), labels };
}
