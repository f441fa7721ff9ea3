import type { Light } from './lights';

/**
 * Shapes for pictures 900 wide and 600 high. The sky and the ground go on far above and
 * below the picture, because an upright film shows more of the same place.
 */
const SKY_TOP = -800;
const GROUND_END = 1600;

const round = (value: number) => Math.round(value * 10) / 10;

/** Writes the text of a path with rounded numbers, which keeps the text short. */
export const path = (strings: TemplateStringsArray, ...values: (number | string)[]) =>
  String.raw({ raw: strings }, ...values.map((value) => (typeof value === 'number' ? round(value) : value)));

/** Draws a shape `size` times as large, with its point 0 0 at the given place. */
export const at = (x: number, y: number, size: number, content: string) => path`<g transform="translate(${x} ${y}) scale(${size.toFixed(2)})">${content}</g>`;

export const mirrored = (x: number, y: number, size: number, content: string) =>
  path`<g transform="translate(${x} ${y}) scale(${(-size).toFixed(2)} ${size.toFixed(2)})">${content}</g>`;

export const repeat = (count: number, draw: (index: number) => string) => Array.from({ length: count }, (_, index) => draw(index)).join('');

export const box = (x: number, y: number, width: number, height: number, fill: string, rounding = 0) =>
  path`<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" rx="${rounding}"/>`;

export const shape = (d: string, fill: string, opacity = 1) => `<path d="${d}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

export const line = (d: string, stroke: string, width: number, opacity = 1) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

/** The position of something that sways by `width` to either side, once while `moment` goes from 0 to 1. */
export const sway = (moment: number, width: number) => Math.sin(moment * 2 * Math.PI) * width;

/** Sky, sun or moon, and clouds; `moment` from 0 to 1 lets the clouds sway once. */
export function sky(light: Light, { clouds = 2, moment = 0 } = {}) {
  const [x, y] = light.sunAt;
  const stars = light.stars
    ? repeat(
        40,
        (index) => path`<circle cx="${(index * 211) % 900}" cy="${((index * 137) % 900) - 560}" r="${1 + (index % 3) * 0.7}" fill="#fff" opacity=".8"/>`,
      )
    : '';
  const cloud = 'M0 0a22 22 0 0 1 22-22a34 34 0 0 1 62-8a26 26 0 0 1 40 14a18 18 0 0 1 6 16z';
  const drift = (index: number) => ((index * 420 + 520) % 1400) - 250 + sway(moment, 24 + index * 10);
  return [
    `<defs><linearGradient id="sky" gradientUnits="userSpaceOnUse" x1="0" y1="-60" x2="0" y2="420"><stop stop-color="${light.sky[0]}"/><stop offset="1" stop-color="${light.sky[1]}"/></linearGradient></defs>`,
    box(0, SKY_TOP, 900, GROUND_END - SKY_TOP, 'url(#sky)'),
    stars,
    path`<circle cx="${x}" cy="${y}" r="64" fill="${light.sun}"/>`,
    light.stars ? '' : repeat(clouds, (index) => at(drift(index), 110 + (index % 3) * 46, 1 + (index % 2) * 0.5, shape(cloud, '#fff', 0.45))),
  ].join('');
}

/** A range of hills whose line depends on `seed`, filled down to the ground's end. */
export function hills(y: number, height: number, seed: number, fill: string) {
  const points = Array.from({ length: 11 }, (_, index) => {
    const wave = Math.sin(index * 1.1 + seed) * 0.6 + Math.sin(index * 2.3 + seed * 1.7) * 0.4;
    return [index * 90, y - (wave * 0.5 + 0.5) * height] as const;
  });
  const curve = points.slice(1).map(([x, top], index) => {
    const [previousX, previousTop] = points[index];
    return path`C${previousX + 45} ${previousTop} ${x - 45} ${top} ${x} ${top}`;
  });
  return shape(path`M0 ${points[0][1]}${curve.join('')}V${GROUND_END}H0Z`, fill);
}

/** The crowns of a wood, as one dark edge. */
export function wood(y: number, size: number, seed: number, fill: string) {
  const crowns = repeat(Math.ceil(900 / size) + 2, (index) => {
    const radius = size * (0.72 + 0.28 * Math.sin(index * 2.1 + seed));
    return path`<circle cx="${index * size - size / 2}" cy="${y}" r="${radius}" fill="${fill}"/>`;
  });
  return crowns + box(0, y, 900, GROUND_END - y, fill);
}

export const ground = (y: number, fill: string) => box(0, y, 900, GROUND_END - y, fill);

/** Still water with light on it. The glints sway once while `moment` goes from 0 to 1. */
export function water(y: number, light: Light, moment = 0) {
  const glints = repeat(16, (index) => {
    const depth = 18 + ((index * 47) % 300) * (index < 8 ? 0.7 : 1.6);
    const x = ((index * 173 + 60) % 780) + sway(moment + index / 7, 26);
    return line(path`M${x} ${y + depth}h${40 + (index % 4) * 22}`, '#fff', 3, 0.35);
  });
  return [
    `<defs><linearGradient id="water" gradientUnits="userSpaceOnUse" x1="0" y1="${y}" x2="0" y2="${y + 240}"><stop stop-color="${light.water}"/><stop offset="1" stop-color="${light.deepWater}"/></linearGradient></defs>`,
    box(0, y, 900, GROUND_END - y, 'url(#water)'),
    glints,
  ].join('');
}

/** A coconut palm, 200 high, standing at 0 0. */
export function palm(fill: string) {
  const frond = (angle: number, length: number) =>
    path`<path transform="rotate(${angle})" d="M0 0C${length * 0.3} ${-length * 0.3} ${length * 0.8} ${-length * 0.22} ${length} ${length * 0.3}C${length * 0.72} ${length * 0.02} ${length * 0.4} ${-length * 0.04} 0 10Z"/>`;
  const half = frond(-46, 74) + frond(-12, 92) + frond(24, 84) + frond(56, 58);
  const crown = `<g fill="${fill}" transform="translate(26 -190)">${half}<g transform="scale(-1 1)">${half}</g></g>`;
  return shape('M-8 0C0 -70 6 -130 22 -190L31 -188C20 -130 12 -70 9 0Z', fill) + crown;
}

/** A sugar palm: a straight trunk under a round crown, 170 high. */
export const sugarPalm = (fill: string) =>
  box(-4, -130, 8, 130, fill) +
  repeat(11, (index) => path`<path transform="translate(0 -136) rotate(${index * 33})" d="M0 -4L38 -9L32 0L38 9L0 4Z" fill="${fill}"/>`);

/** A temple tower like a lotus bud, 100 wide and 300 high. */
export function tower(light: Light, fill = light.stone) {
  const tiers = [
    [-92, 44],
    [-128, 43],
    [-164, 38],
    [-198, 30],
    [-230, 21],
    [-260, 12],
  ];
  return [
    shape('M-50 0V-70H-46C-54 -150 -26 -235 0 -300C26 -235 54 -150 46 -70H50V0Z', fill),
    box(-60, -78, 120, 10, fill),
    box(-66, -10, 132, 10, fill),
    shape('M-15 0V-44L0 -60L15 -44V0Z', light.near, 0.55),
    ...tiers.map(([y, half]) => line(path`M${-half + 4} ${y}H${half - 4}`, light.carving, 4, 0.8)),
  ].join('');
}

/** A tower with a calm stone face, 140 wide and 260 high. */
export const faceTower = (light: Light) =>
  [
    shape('M-72 0V-60L-60 -66V-170C-60 -200 -42 -214 -30 -220L-18 -246L0 -262L18 -246L30 -220C42 -214 60 -200 60 -170V-66L72 -60V0Z', light.stone),
    line('M-52 -182C-30 -196 30 -196 52 -182', light.carving, 6),
    line('M-40 -206H40', light.carving, 5),
    line('M-42 -144C-34 -136 -20 -136 -12 -144M12 -144C20 -136 34 -136 42 -144', light.carving, 5),
    line('M-46 -162C-34 -170 -18 -168 -8 -160M8 -160C18 -168 34 -170 46 -162', light.carving, 4),
    line('M-3 -146L-9 -112C-4 -106 4 -106 9 -112', light.carving, 4),
    line('M-30 -92C-16 -80 16 -80 30 -92C16 -96 -16 -96 -30 -92', light.carving, 5),
    line('M-64 -54H64M-66 -28H66', light.carving, 4, 0.6),
  ].join('');

/** A stepped temple hill, `width` wide at its foot. */
export function pyramid(width: number, height: number, steps: number, light: Light, fill = light.stone) {
  const step = height / steps;
  const terraces = repeat(steps, (index) => {
    const half = (width / 2) * (1 - (index / steps) * 0.72);
    return box(-half, -step * (index + 1), half * 2, step + 1, fill) + line(path`M${-half + 4} ${-step * (index + 1) + 4}H${half - 4}`, light.carving, 4, 0.7);
  });
  return terraces + shape(path`M${-width * 0.07} 0L${-width * 0.035} ${-height}H${width * 0.035}L${width * 0.07} 0Z`, light.carving, 0.75);
}

/** A bell-shaped shrine with a long point, 100 wide and 250 high. */
export const stupa = (fill: string, trim: string) =>
  shape('M-50 0V-18H-42V-34H-36C-40 -80 -22 -96 -14 -108H-12V-122H-8L0 -250L8 -122H12V-108H14C22 -96 40 -80 36 -34H42V-18H50V0Z', fill) +
  line('M-40 -34H40M-13 -110H13M-6 -150H6M-4 -176H4', trim, 4);

/** A hall with tiered roofs and a golden spire, 320 wide and 260 high. */
export function palace(light: Light, wall = '#fff5e0') {
  const roof = (y: number, half: number, height: number) =>
    shape(
      path`M${-half - 22} ${y + 6}C${-half} ${y} ${-half + 8} ${y - 6} ${-half * 0.72} ${y - height}H${half * 0.72}C${half - 8} ${y - 6} ${half} ${y} ${half + 22} ${y + 6}Z`,
      light.roof,
    ) +
    line(
      path`M${-half - 22} ${y + 5}C${-half} ${y} ${-half + 8} ${y - 6} ${-half * 0.72} ${y - height}M${half + 22} ${y + 5}C${half} ${y} ${half - 8} ${y - 6} ${half * 0.72} ${y - height}`,
      light.gold,
      5,
    );
  return [
    box(-150, -76, 300, 76, wall),
    repeat(9, (index) => box(-134 + index * 32, -68, 10, 68, light.gold)),
    box(-160, -8, 320, 10, light.carving),
    roof(-74, 150, 42),
    roof(-112, 104, 34),
    shape('M-46 -144L0 -196L46 -144Z', light.roof),
    line('M-52 -140L0 -198L52 -140', light.gold, 5),
    shape('M-12 -190L-6 -214L0 -270L6 -214L12 -190Z', light.gold),
  ].join('');
}

/** A house on stilts above the water, 120 wide. */
export const stiltHouse = (light: Light, wall: string) =>
  repeat(4, (index) => box(-46 + index * 29, -60, 5, 84, light.near)) +
  box(-54, -104, 108, 48, wall) +
  shape('M-68 -100L-40 -140H40L68 -100Z', light.roof) +
  box(-12, -90, 24, 34, light.near, 2) +
  box(-60, -58, 120, 6, light.near);

/** A slender wooden boat, 170 long, floating at 0 0. */
export const boat = (fill: string, person?: string) =>
  (person
    ? `<circle cx="34" cy="-50" r="8" fill="${person}"/>${shape('M22 -14C22 -34 28 -42 34 -42C40 -42 46 -34 46 -14Z', person)}${line('M46 -34L84 6', person, 3)}`
    : '') + shape('M-90 -22C-60 -8 60 -8 92 -26C78 6 56 10 40 10H-46C-66 10 -80 0 -90 -22Z', fill);

export const sailingBoat = (light: Light) =>
  shape('M-4 -10V-110L58 -18Z', '#fff') + shape('M-12 -14V-86L-34 -18Z', '#fff', 0.9) + shape('M-54 -8H68L52 14H-40Z', light.near);

/** Flying birds or bats. */
export const birds = (x: number, y: number, count: number, colour: string, size = 1) =>
  repeat(count, (index) =>
    at(x + index * 34 * size, y + Math.sin(index * 1.7) * 20, size * (0.7 + (index % 3) * 0.2), line('M-12 -6C-6 -10 -2 -4 0 0C2 -4 6 -10 12 -6', colour, 3)),
  );
