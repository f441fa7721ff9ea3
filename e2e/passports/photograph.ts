import type { Page } from '@playwright/test';
import { rowsOf, type TravelDocument } from './documents';

/** How a document lies before the camera. `tilt` is in degrees, `blur` and `shake` are in pixels. The other values are shares or factors. */
export interface Conditions {
  tilt?: number;
  /** How much narrower the far edge is. */
  turn?: number;
  blur?: number;
  shake?: number;
  /** Strength of a lamp's reflection over the zone, and where it lies from left (0) to right (1). */
  glare?: number;
  glareAt?: number;
  light?: number;
  noise?: number;
  size?: number;
}

const FRAME = { width: 1280, height: 720 };

/** Draws pictures as a camera takes them of a document in a person's hand. Needs the font of travel documents. */
export async function photograph(page: Page, document: TravelDocument, conditions: Conditions, count: number, quality = 0.85): Promise<Buffer[]> {
  // tsx makes functions call this helper, which the page doesn't have.
  await page.evaluate('globalThis.__name = (made) => made');
  const pictures = await page.evaluate(drawPictures, { rows: rowsOf(document), document, conditions, count, quality, frame: FRAME });
  return pictures.map((picture) => Buffer.from(picture.slice(picture.indexOf(',') + 1), 'base64'));
}

interface Order {
  rows: string[];
  document: TravelDocument;
  conditions: Conditions;
  count: number;
  quality: number;
  frame: typeof FRAME;
}

/** This function runs in the browser, so it can't use anything from outside. */
function drawPictures({ rows, document: data, conditions, count, quality, frame }: Order): string[] {
  const { tilt = 0, turn = 0, blur = 0, shake = 0, glare = 0, glareAt = 0.5, light = 1, noise = 0.02, size = 1 } = conditions;
  const isCard = rows.length === 3;
  const [pageWidth, pageHeight] = isCard ? [85.6, 54] : [125, 88];
  const detail = isCard ? 14 : 10;
  const canvasOf = (width: number, height: number) => {
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    return { canvas, context: canvas.getContext('2d', { willReadFrequently: true })! };
  };

  const paper = canvasOf(pageWidth * detail, pageHeight * detail);
  const draw = paper.context;
  draw.scale(detail, detail);
  const hue = (data.country.charCodeAt(0) * 37 + data.number.charCodeAt(1) * 11) % 360;
  draw.fillStyle = `hsl(${hue} 40% 90%)`;
  draw.fillRect(0, 0, pageWidth, pageHeight);
  draw.lineWidth = 0.12;
  draw.strokeStyle = `hsl(${hue} 45% 70%)`;
  for (let wave = -20; wave < pageHeight + 20; wave += 1.3) {
    draw.beginPath();
    for (let x = 0; x <= pageWidth; x += 1) draw.lineTo(x, wave + 3 * Math.sin(x / 9 + wave / 5) + 1.5 * Math.sin(x / 3.1));
    draw.stroke();
  }
  draw.fillStyle = `hsl(${hue} 25% 55%)`;
  draw.fillRect(5, pageHeight * 0.16, pageWidth * 0.26, pageHeight * 0.5);
  draw.fillStyle = '#333';
  const lines = [`PASSPORT ${data.country}`, data.surname, data.givenNames, `${data.birth} ${data.sex}`, data.number, data.expiry];
  lines.forEach((line, index) => {
    draw.font = `${index ? 3.2 : 4}px sans-serif`;
    draw.fillText(line, pageWidth * 0.35, pageHeight * (0.12 + index * 0.1), pageWidth * 0.62);
  });

  const pitch = 2.54;
  const spacing = isCard ? 5.3 : 6.35;
  draw.font = `${pitch / 0.723}px "OCR B"`;
  // All its characters have the same width. The browser can't tell whether a system has a font, and draws with another one.
  if (draw.measureText('M').width !== draw.measureText('I').width) throw new Error('The font OCR B is missing');
  draw.fillStyle = '#1c1c22';
  rows.forEach((row, index) => {
    const y = pageHeight - (isCard ? 4.8 : 7.5) - (rows.length - 1 - index) * spacing;
    row.split('').forEach((character, place) => draw.fillText(character, (pageWidth - row.length * pitch) / 2 + place * pitch, y));
  });

  // Seen from one side, a page gets lower towards the other side. So it is drawn in upright slices of different heights.
  const width = 610 * size;
  const height = (width * pageHeight) / pageWidth;
  const seen = canvasOf(Math.ceil(width * 1.1), Math.ceil(height * 1.1));
  const slices = Math.ceil(width);
  for (let slice = 0, x = 0; slice < slices; slice += 1) {
    const scale = 1 - turn * (slice / slices - 0.5);
    const source = (slice / slices) * paper.canvas.width;
    seen.context.imageSmoothingQuality = 'high';
    seen.context.drawImage(
      paper.canvas,
      source,
      0,
      paper.canvas.width / slices,
      paper.canvas.height,
      x,
      (height * (1 - scale)) / 2,
      scale + 0.6,
      height * scale,
    );
    x += scale;
  }

  // People hold the zone into the frame on the screen, so the lower edge of a document is always at the same height.
  const bottom = isCard ? 668 : 643;
  return Array.from({ length: count }, () => {
    const { canvas, context } = canvasOf(frame.width, frame.height);
    const hand = () => Math.random() - 0.5;
    context.fillStyle = '#6b5a4c';
    context.fillRect(0, 0, frame.width, frame.height);
    const sharpness = blur + Math.abs(hand()) * 0.3;
    context.filter = `blur(${sharpness}px)`;
    const steps = Math.max(1, Math.round(shake * 2));
    const [x, y, angle] = [frame.width / 2 + hand() * 6, bottom - height / 2 + hand() * 6, ((tilt + hand() * 0.5) * Math.PI) / 180];
    for (let step = 0; step < steps; step += 1) {
      context.globalAlpha = 1 / (step + 1);
      context.setTransform(
        Math.cos(angle),
        Math.sin(angle),
        -Math.sin(angle),
        Math.cos(angle),
        x + (step / steps - 0.5) * shake,
        y + (step / steps - 0.5) * shake * 0.4,
      );
      context.drawImage(seen.canvas, -width / 2, -height / 2);
    }
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.globalAlpha = 1;
    context.filter = 'none';
    if (glare) {
      const [centreX, centreY] = [frame.width / 2 + (glareAt - 0.5) * width, 600 + hand() * 10];
      const lamp = context.createRadialGradient(centreX, centreY, 0, centreX, centreY, width * 0.22);
      lamp.addColorStop(0, `rgba(255,255,255,${glare})`);
      lamp.addColorStop(0.4, `rgba(255,255,255,${glare * 0.7})`);
      lamp.addColorStop(1, 'rgba(255,255,255,0)');
      context.fillStyle = lamp;
      context.fillRect(0, 0, frame.width, frame.height);
    }
    const image = context.getImageData(0, 0, frame.width, frame.height);
    for (let at = 0; at < image.data.length; at += 4) {
      const grain = (Math.random() + Math.random() + Math.random() - 1.5) * 2 * noise * 255;
      for (let colour = 0; colour < 3; colour += 1) image.data[at + colour] = image.data[at + colour] * light + grain;
    }
    context.putImageData(image, 0, 0);
    return canvas.toDataURL('image/jpeg', quality);
  });
}
