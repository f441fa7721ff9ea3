/*
 * Builds pictures of temples as strings of SVG markup, each a list of fragments joined in painting
 * order. Later fragments cover earlier ones, so a scene starts with its sky and works forward to
 * the nearest trees or ground. Colours come mainly from the light passed in, and scenes that take
 * a moment hand it on to the parts that move. Towers are drawn around a foot at y 0, then moved
 * and scaled into place. Several shapes run far above 0 or below 600, so a taller frame still
 * finds them filled.
 */
import type { Light } from './lights';
import {
  at,
  birds,
  box,
  faceTower,
  ground,
  hills,
  line,
  mirrored,
  palm,
  path,
  pyramid,
  repeat,
  shape,
  sky,
  stupa,
  sway,
  sugarPalm,
  tower,
  water,
  wood,
} from './shapes';

/** Draws a place in a light. While `moment` goes from 0 to 1, some parts move and return to where they began. */
export type Scene = (light: Light, moment?: number) => string;

/**
 * The feet stand on y 0, so the caller chooses the ground line. Towers go from the outer pair
 * inwards, which lets the large middle one overlap its neighbours, and the terraces come last to
 * cover the feet. Positions mirror around x 450, as with 338 and 562.
 */
const fiveTowers = (light: Light) =>
  [
    at(240, 0, 0.62, tower(light)),
    at(660, 0, 0.62, tower(light)),
    at(338, 0, 0.86, tower(light)),
    at(562, 0, 0.86, tower(light)),
    at(450, 0, 1.2, tower(light)),
    box(160, -34, 580, 36, light.stone),
    box(120, -14, 660, 16, light.stone),
    line('M176 -24H724', light.carving, 4, 0.5),
  ].join('');

/**
 * The reflection is the same group flipped and squashed: a point 100 above the base lands at 436 +
 * 55 = 491. It has to follow the water, which would otherwise paint over it.
 */
const templeOverWater: Scene = (light, moment = 0) =>
  [
    sky(light, { moment, clouds: 1 }),
    hills(420, 70, 2, light.far),
    hills(430, 40, 5, light.middle),
    at(0, 430, 1, fiveTowers(light)),
    water(430, light, moment),
    path`<g transform="translate(0 436) scale(1 -.55)" opacity=".22">${fiveTowers(light)}</g>`,
    at(96, 452, 1, palm(light.darkLeaf)),
    mirrored(806, 456, 1.12, palm(light.darkLeaf)),
    birds(560 + sway(moment, 30), 110, 4, light.near),
  ].join('');

/**
 * The largest tower comes after the smaller ones to stand in front. The terrace reaches down to
 * 492 while the ground starts at 488, so no backdrop shows between them.
 */
const stoneFaces: Scene = (light) =>
  [
    sky(light),
    wood(400, 44, 1, light.middle),
    at(170, 440, 0.9, faceTower(light)),
    at(740, 440, 0.95, faceTower(light)),
    at(310, 450, 1.2, faceTower(light)),
    at(600, 450, 1.25, faceTower(light)),
    at(455, 470, 1.6, faceTower(light)),
    box(60, 452, 780, 40, light.stone),
    line('M80 470H820', light.carving, 4, 0.6),
    ground(488, light.near),
  ].join('');

/**
 * The root starts at y -400 and is painted over wall and door; the leaf band and circles follow,
 * hiding where it enters from above. Circle radii cycle through 40, 50 and 60 to keep the edge
 * uneven.
 */
const rootsOverDoor: Scene = (light) =>
  [
    sky(light, { clouds: 0 }),
    wood(250, 70, 3, light.middle),
    box(150, 280, 600, 220, light.stone, 4),
    repeat(5, (row) => line(path`M156 ${316 + row * 40}H744`, light.carving, 3, 0.5)),
    shape('M396 500V372L450 330L504 372V500Z', light.darkLeaf),
    line('M386 500V366L450 316L514 366V500', light.carving, 12),
    shape(
      'M520 -400C540 -100 560 120 560 250C620 250 690 270 700 330C706 400 720 460 760 510H716C690 460 676 390 660 350C640 400 650 460 640 510H606C612 440 604 380 596 340C570 400 560 450 566 510H528C520 420 530 360 520 320C470 300 380 290 340 330C310 380 316 450 300 510H262C270 430 280 330 340 290C400 260 470 262 500 250C490 120 470 -100 470 -400Z',
      light.near,
    ),
    wood(510, 26, 4, light.darkLeaf),
    box(0, -60, 900, 90, light.leaf),
    repeat(16, (index) => path`<circle cx="${index * 62}" cy="34" r="${40 + (index % 3) * 10}" fill="${light.leaf}"/>`),
  ].join('');

const roseTowers: Scene = (light) => {
  // A copy with two colours replaced, leaving the caller's light unchanged for the sky, trees and
  // water. These two stay the same in every light.
  const rose = { ...light, stone: '#c9785f', carving: '#f0b79c' };
  return [
    sky(light),
    wood(360, 50, 2, light.middle),
    at(290, 450, 0.82, tower(rose)),
    at(610, 450, 0.82, tower(rose)),
    at(450, 450, 1, tower(rose)),
    box(190, 430, 520, 30, rose.stone),
    box(160, 452, 580, 20, rose.stone),
    repeat(13, (index) => path`<circle cx="${198 + index * 42}" cy="445" r="6" fill="${rose.carving}"/>`),
    water(472, light),
    wood(590, 20, 1, light.darkLeaf),
  ].join('');
};

const gateWithGiants: Scene = (light) => {
  // Symmetric about x 0, so one drawing serves both sides of the causeway without mirroring.
  const giant = shape('M-16 0V-40C-16 -54 -10 -58 -6 -60A12 12 0 1 1 6 -60C10 -58 16 -54 16 -40V0Z', light.stone) + line('M-8 -74H8', light.carving, 4);
  // Each pair of giants is lower, larger and further apart: the first stands at x 392 and 508 with
  // scale 0.7, the fifth at 256 and 644 with scale 1.7. Painting them in that order puts near ones
  // over far ones, along the widening sand.
  return [
    sky(light),
    wood(360, 46, 5, light.middle),
    at(450, 420, 1.35, faceTower(light)),
    box(300, 330, 300, 94, light.stone),
    shape('M414 430V350L450 318L486 350V430Z', light.sky[1]),
    water(424, light),
    shape(path`M414 424H486L620 600V1600H280V600Z`, light.sand),
    repeat(5, (index) => at(392 - index * 34, 452 + index * 36, 0.7 + index * 0.25, giant) + at(508 + index * 34, 452 + index * 36, 0.7 + index * 0.25, giant)),
  ].join('');
};

/**
 * The six upper pillars start at 222 against 176 for the seven columns, with the same spacing of
 * 88, so each stands roughly over a gap. The beams are painted later and cover the ends they meet.
 */
const columnsInWood: Scene = (light) =>
  [
    sky(light, { clouds: 1 }),
    wood(300, 60, 1, light.middle),
    repeat(
      7,
      (index) => box(176 + index * 88, 330, 30, 160, light.stone, 6) + line(path`M${182 + index * 88} 350h18M${182 + index * 88} 470h18`, light.carving, 4),
    ),
    box(150, 300, 600, 34, light.stone),
    repeat(6, (index) => box(222 + index * 88, 220, 20, 80, light.stone, 4)),
    box(196, 196, 508, 26, light.stone),
    line('M160 318H740M206 210H694', light.carving, 4, 0.7),
    ground(488, light.near),
    wood(570, 30, 4, light.darkLeaf),
  ].join('');

/**
 * The three ellipses rise by 12 and shrink each time, forming steps, and the tower's foot at 418
 * rests on the highest. Only sky and water receive the moment.
 */
const islandShrine: Scene = (light, moment = 0) =>
  [
    sky(light, { moment }),
    wood(320, 52, 6, light.middle),
    water(350, light, moment),
    path`<ellipse cx="450" cy="440" rx="210" ry="38" fill="${light.carving}"/><ellipse cx="450" cy="428" rx="186" ry="32" fill="${light.stone}"/><ellipse cx="450" cy="416" rx="150" ry="24" fill="${light.carving}"/>`,
    at(450, 418, 0.8, tower(light)),
    at(130, 600, 1, palm(light.darkLeaf)),
  ].join('');

/**
 * Returns a scene that ignores the moment. The top is shifted vertically but not sideways, so it
 * must centre itself on x 450 and treat y 0 as the pyramid's summit: with height 190 that summit
 * lies at 480 - 190 = 290.
 */
const stepTemple =
  (height: number, steps: number, top: (light: Light) => string): Scene =>
  (light) =>
    [
      sky(light, { clouds: 1 }),
      hills(410, 60, 3, light.far),
      wood(430, 36, 2, light.middle),
      at(450, 480, 1, pyramid(640, height, steps, light)),
      at(0, 480 - height, 1, top(light)),
      ground(478, light.near),
      at(110, 500, 1.2, sugarPalm(light.darkLeaf)),
      at(800, 510, 1.35, sugarPalm(light.darkLeaf)),
    ].join('');

const brickTowers = (light: Light) => {
  // A light with stars keeps its own stone colour, while the carving colour is replaced in both
  // cases.
  const brick = { ...light, stone: light.stars ? light.stone : '#a2553d', carving: '#d99a78' };
  return at(370, 0, 0.42, tower(brick)) + at(530, 0, 0.42, tower(brick)) + at(450, 0, 0.6, tower(brick));
};

const brickInForest: Scene = (light) => {
  const brick = { ...light, stone: '#a2553d', carving: '#d99a78' };
  // Drawn with its foot at y 0. The callers pass 1 here and set the real scale in the surrounding
  // placement.
  const shrine = (size: number) =>
    at(
      0,
      0,
      size,
      shape('M-60 0V-150L-46 -162V-200L-30 -212V-240L0 -262L30 -240V-212L46 -200V-162L60 -150V0Z', brick.stone) +
        line('M-56 -148H56M-42 -200H42', brick.carving, 5) +
        shape('M-18 0V-70L0 -92L18 -70V0Z', light.darkLeaf),
    );
  // The three trunks run from -800 to 500, past the ground line at 480, and are painted after the
  // shrines to stand in front of them.
  return [
    sky(light, { clouds: 0 }),
    wood(220, 80, 2, light.far),
    wood(330, 60, 5, light.middle),
    at(230, 470, 0.9, shrine(1)),
    at(660, 470, 0.8, shrine(1)),
    at(440, 490, 1.35, shrine(1)),
    ground(480, light.near),
    [70, 320, 800].map((x) => box(x, -800, 26, 1300, light.darkLeaf)).join(''),
    wood(590, 26, 2, light.darkLeaf),
  ].join('');
};

/**
 * Building positions follow the cliff's upper edge, which passes through 420,268 and 640,262, so
 * changing that outline means moving them too. Both gabled roofs overhang their walls by 8 on each
 * side.
 */
const cliffTemple: Scene = (light) =>
  [
    sky(light, { clouds: 3 }),
    hills(420, 60, 1, light.far),
    hills(500, 60, 4, light.middle),
    shape('M0 340L180 300L420 268L640 262L690 300L676 380L720 470L700 600V1600H0Z', light.near),
    at(520, 268, 0.42, tower(light)),
    box(330, 226, 150, 40, light.stone),
    shape('M322 230L404 186L486 230Z', light.stone),
    box(200, 262, 110, 34, light.stone),
    shape('M192 264L255 228L318 264Z', light.stone),
    line('M336 236H474M206 272H304', light.carving, 4),
    line('M0 360L180 322L600 282', light.carving, 6, 0.5),
    wood(588, 24, 3, light.darkLeaf),
  ].join('');

/**
 * Each fallen block is centred on its own origin before being moved, so it turns in place, 23
 * degrees more than the one before. The ground at 520 then buries corners that hang lower.
 */
const ruinInVines: Scene = (light) =>
  [
    sky(light, { clouds: 0 }),
    wood(250, 76, 1, light.far),
    wood(340, 50, 4, light.middle),
    shape('M170 490V300L230 280V220L300 240L330 300L420 260L470 310V250L560 230L600 330L700 300V490Z', light.stone),
    shape('M280 490V390L320 360L360 390V490ZM520 490V400L556 372L592 400V490Z', light.darkLeaf),
    repeat(
      9,
      (index) =>
        path`<rect transform="translate(${140 + index * 72} ${486 + (index % 2) * 18}) rotate(${index * 23})" x="-24" y="-16" width="48" height="32" rx="4" fill="${index % 2 ? light.stone : light.carving}"/>`,
    ),
    line('M236 222C250 300 210 360 240 440M560 232C590 320 540 380 566 470M440 280C430 340 460 400 440 470', light.leaf, 9),
    ground(520, light.near),
    wood(590, 30, 6, light.darkLeaf),
  ].join('');

/**
 * The middle stupa and the path below it share a fixed pale colour, while the side stupas follow
 * the light.
 */
const hillStupas: Scene = (light) =>
  [
    sky(light),
    hills(430, 60, 2, light.far),
    shape('M0 500C160 470 260 330 420 300C560 290 700 420 900 480V1600H0Z', light.middle),
    at(330, 340, 0.62, stupa(light.stone, light.carving)),
    at(450, 312, 0.95, stupa('#f6ead2', light.gold)),
    at(580, 350, 0.62, stupa(light.stone, light.carving)),
    line('M446 320C440 400 480 440 452 540', '#f6ead2', 12, 0.8),
    wood(560, 30, 3, light.near),
    at(90, 560, 1.2, sugarPalm(light.darkLeaf)),
  ].join('');

const templeOnHill =
  (towers: number): Scene =>
  (light) =>
    [
      sky(light),
      hills(430, 50, 6, light.far),
      shape('M60 560C250 520 330 250 450 240C570 250 650 520 840 560V1600H60Z', light.middle),
      repeat(towers, (index) => {
        // Signed distance from the centre: five towers give -2 to 2, one gives 0. An even count
        // gives halves, so no tower would count as the middle one.
        const fromMiddle = index - (towers - 1) / 2;
        // Each step outwards moves a tower 60 sideways and 26 down the slope; for five, the
        // heights are 320, 294, 268, 294 and 320. Zero is falsy, which gives the middle tower the
        // larger scale.
        return at(450 + fromMiddle * 60, 268 + Math.abs(fromMiddle) * 26, fromMiddle ? 0.34 : 0.5, tower(light));
      }),
      shape('M436 268H464L500 600H400Z', light.sand),
      repeat(12, (index) => line(path`M${434 - index * 2.6} ${290 + index * 26}H${466 + index * 2.6}`, light.carving, 3, 0.7)),
      wood(560, 32, 2, light.near),
    ].join('');

/**
 * The satisfies check requires each value to be a scene yet keeps the exact key names in the type.
 * Factory calls run once, on import. Tops placed at y 4 or 6 sink slightly into the summit, and
 * the great pyramid's top adds nothing.
 */
export const templeScenes = {
  templeOverWater,
  stoneFaces,
  rootsOverDoor,
  roseTowers,
  gateWithGiants,
  columnsInWood,
  islandShrine,
  sunsetTemple: stepTemple(190, 5, (light) => at(450, 6, 0.36, tower(light))),
  brickTemple: stepTemple(130, 3, brickTowers),
  greatPyramid: stepTemple(300, 7, () => ''),
  moatPyramid: stepTemple(170, 4, (light) => at(450, 4, 0.62, tower(light))),
  brickInForest,
  cliffTemple,
  ruinInVines,
  hillStupas,
  hillWithTemple: templeOnHill(1),
  hillWithTowers: templeOnHill(5),
} satisfies Record<string, Scene>;
