/*
 * Draws towns, monuments, riversides and workplaces as strings of SVG markup, following the same
 * scene contract as the temple pictures. Fragments are joined from the backdrop to the foreground,
 * since later ones cover earlier ones. Some buildings take their colours from the light and others
 * keep fixed ones. Scenes with a moment pass it to sky and water, and several also shift a boat
 * with it. Rows of houses, windows or plants are computed from an index, without randomness, so
 * drawing a scene again at another moment leaves them where they were.
 */
import type { Light } from './lights';
import { at, birds, boat, box, ground, hills, line, palace, palm, path, repeat, shape, sky, stiltHouse, stupa, sway, sugarPalm, water, wood } from './shapes';
import type { Scene } from './templeScenes';

/**
 * The side palaces come first so that the large one can overlap them. Each step adds a bush on
 * both sides, mirrored around x 450: 60 with 840 at first, 300 with 600 at last.
 */
const royalPalace: Scene = (light) =>
  [
    sky(light),
    at(170, 470, 0.62, palace(light)),
    at(740, 470, 0.62, palace(light)),
    at(450, 480, 1.4, palace(light)),
    ground(478, light.leaf),
    shape('M410 480H490L640 1600H260Z', light.sand),
    repeat(
      5,
      (index) =>
        path`<circle cx="${60 + index * 60}" cy="${500 + (index % 2) * 16}" r="22" fill="${light.darkLeaf}"/><circle cx="${840 - index * 60}" cy="${500 + (index % 2) * 16}" r="22" fill="${light.darkLeaf}"/>`,
    ),
  ].join('');

/**
 * The changed roof and gold go to this one palace call, so the sky, lawn and palms keep the
 * light's own colours.
 */
const redMuseum: Scene = (light) =>
  [
    sky(light, { clouds: 1 }),
    at(450, 460, 1.55, palace({ ...light, roof: '#b4513a', gold: '#8c3a2b' }, '#c9694c')),
    ground(458, light.leaf),
    box(250, 470, 400, 16, light.sand),
    at(130, 500, 1.1, palm(light.darkLeaf)),
    at(770, 500, 1.1, palm(light.darkLeaf)),
  ].join('');

/**
 * The bands across the dome shorten as they rise to follow its curve: the lowest runs from 272 to
 * 628 at y 356, the fifth from 376 to 524 at y 228. Stall roofs alternate between two colours of
 * the light.
 */
const marketDome: Scene = (light) =>
  [
    sky(light),
    box(60, 380, 780, 100, '#f6d37b'),
    repeat(16, (index) => box(80 + index * 48, 400, 26, 50, '#d79a3c', 3)),
    shape('M250 382C250 270 340 200 450 196C560 200 650 270 650 382Z', '#f9de94'),
    repeat(5, (row) => line(path`M${272 + row * 26} ${356 - row * 32}H${628 - row * 26}`, '#d79a3c', 9, 0.8)),
    box(436, 160, 28, 40, '#f6d37b'),
    ground(478, light.sand),
    repeat(7, (index) =>
      at(110 + index * 114, 560, 1, line('M0 0V-70', light.near, 5) + shape('M-56 -60L0 -104L56 -60Z', index % 2 ? light.roof : light.deepWater)),
    ),
  ].join('');

/**
 * The tiers are spread into the outer list because joining a nested array would put commas between
 * its items. They go from the bottom up, so each storey covers the middle of the eaves below it.
 */
const lotusMonument: Scene = (light) =>
  [
    sky(light),
    wood(440, 30, 2, light.middle),
    ...[0, 1, 2, 3, 4].map((tier) => {
      // Half the nominal width, shrinking from 120 to 32. The walls use 0.8 of it and the eaves
      // reach 16 beyond it.
      const half = 120 - tier * 22;
      // Storeys are 60 high but rise by 58, so neighbours overlap by 2 and leave no gap. The fifth
      // starts at 168, just under the spire's base at 170.
      const top = 400 - tier * 58;
      return (
        box(450 - half * 0.8, top, half * 1.6, 60, '#a8452f') +
        shape(path`M${450 - half - 16} ${top - 8}L${450 - half * 0.8} ${top + 8}H${450 + half * 0.8}L${450 + half + 16} ${top - 8}Z`, '#c4593d')
      );
    }),
    shape('M420 170L450 90L480 170Z', '#c4593d'),
    shape('M410 460V400C410 370 490 370 490 400V460Z', light.darkLeaf),
    box(300, 456, 300, 20, '#8f3a28'),
    ground(474, light.leaf),
    path`<ellipse cx="450" cy="540" rx="380" ry="40" fill="${light.sand}"/><ellipse cx="450" cy="528" rx="270" ry="26" fill="${light.leaf}"/>`,
  ].join('');

/**
 * The y is the street line on which the row stands. Nine houses of 100 fill a width of 900. A
 * light with stars turns the walls to stone colour and the windows to gold.
 */
const shophouses = (y: number, light: Light, count = 9) =>
  repeat(count, (index) => {
    // Uneven but repeatable heights: the first houses are 96, 133, 126 and 119 high, and the
    // remainder keeps every height between 96 and 139. At 96 the windows still end 18 above the
    // shopfront, so a much lower minimum would make them collide.
    const height = 96 + ((index * 37) % 44);
    // The four colours repeat from the fifth house on.
    const wall = ['#f6d9a0', '#f2c08f', '#e8e0c9', '#f7e7b5'][index % 4];
    // Walls are 98 wide on a pitch of 100, while each roof runs from 2 before the house to 100
    // after its start, closing the gap between neighbours at roof height.
    const x = index * 100;
    return (
      box(x, y - height, 98, height, light.stars ? light.stone : wall) +
      box(x - 2, y - height - 10, 102, 14, light.roof) +
      repeat(3, (window) => box(x + 14 + window * 27, y - height + 18, 15, 26, light.stars ? light.gold : light.near, 6)) +
      box(x + 8, y - 34, 82, 34, light.near)
    );
  });

/**
 * One boat adds its sway and the other subtracts it, so they drift in opposite directions. The
 * quay is painted after the houses and covers the line where they stand.
 */
const riverTown: Scene = (light, moment = 0) =>
  [
    sky(light, { moment }),
    hills(330, 100, 4, light.far),
    hills(360, 50, 1, light.middle),
    shophouses(420, light),
    box(0, 418, 900, 14, light.sand),
    water(430, light, moment),
    at(300 + sway(moment, 30), 500, 1, boat(light.near, light.gold)),
    at(650 - sway(moment, 24), 552, 1.2, boat(light.darkLeaf)),
  ].join('');

/**
 * The towers' tops vary between 255 and 330. All are 300 high and so reach below the bank, which
 * hides their lower ends together with the water. The boat's roof and posts belong to the same
 * placed group, so they sway and scale with the hull.
 */
const riverside: Scene = (light, moment = 0) =>
  [
    sky(light, { moment, clouds: 1 }),
    repeat(7, (index) => box(470 + index * 60, 330 - ((index * 67) % 130), 52, 300, index % 2 ? light.far : light.middle)),
    box(0, 380, 900, 26, light.sand),
    at(160, 384, 0.8, palace(light)),
    repeat(5, (index) => at(350 + index * 120, 384, 0.66, palm(light.darkLeaf))),
    water(404, light, moment),
    at(380 + sway(moment, 36), 490, 1.5, boat(light.near) + box(-50, -66, 100, 8, light.gold, 4) + line('M-42 -60V-20M42 -60V-20M0 -60V-16', light.near, 4)),
  ].join('');

/**
 * Every second house stands 26 lower and is a fifth larger, which makes it look nearer. The colour
 * list has exactly one entry per house, so a higher count needs more colours.
 */
const floatingVillage: Scene = (light, moment = 0) =>
  [
    sky(light, { moment }),
    wood(330, 26, 2, light.far),
    water(346, light, moment),
    repeat(5, (index) =>
      at(110 + index * 170, 380 + (index % 2) * 26, 1 + (index % 2) * 0.2, stiltHouse(light, ['#e7a15c', '#6fb6c8', '#e9d6a4', '#d98566', '#8fc0a0'][index])),
    ),
    at(330 + sway(moment, 40), 524, 1.2, boat(light.near, light.gold)),
  ].join('');

const crabPier: Scene = (light, moment = 0) => {
  // Built around its own origin, with the legs before the body so that their inner ends are
  // hidden, and the claws and eyes after it.
  const crab =
    line('M-30 0L-64 -20M-32 12L-66 10M-26 22L-54 38M30 0L64 -20M32 12L66 10M26 22L54 38', '#d9482b', 8) +
    path`<ellipse cx="0" cy="8" rx="44" ry="30" fill="#e8593a"/>` +
    line('M-24 -16C-40 -40 -60 -40 -56 -60M24 -16C40 -40 60 -40 56 -60', '#d9482b', 10) +
    '<circle cx="-13" cy="-22" r="6" fill="#fff"/><circle cx="13" cy="-22" r="6" fill="#fff"/>';
  // The crab and houses stay still; the moment reaches only the sky and the water. The deck ends
  // at 560, and the last post, at 514, stands within it.
  return [
    sky(light, { moment }),
    hills(340, 60, 2, light.far),
    water(340, light, moment),
    shape('M0 420H560V440H0Z', light.near),
    repeat(8, (index) => box(24 + index * 70, 436, 9, 90, light.near)),
    at(120, 420, 1, stiltHouse(light, '#e9d6a4')),
    at(300, 420, 0.9, stiltHouse(light, '#e7a15c')),
    at(710, 450, 1.5, crab),
  ].join('');
};

const pepperRows: Scene = (light) => {
  // The foot of the post is at y 0, so the same plant can be set on any row's ground line at any
  // scale.
  const vine =
    box(-4, -120, 8, 120, light.near) +
    shape('M-20 0C-34 -40 -26 -120 0 -134C26 -120 34 -40 20 0Z', light.leaf) +
    '<circle cx="-10" cy="-70" r="5" fill="#d9482b"/><circle cx="8" cy="-44" r="5" fill="#d9482b"/><circle cx="6" cy="-96" r="5" fill="#d9482b"/>';
  // Rows are painted from far to near, with fewer, larger and more widely spaced plants each time:
  // eleven at 0.55, eight at 0.9, six at 1.35. Reversing them would put distant plants in front.
  return [
    sky(light),
    hills(350, 90, 3, light.far),
    hills(380, 40, 1, light.middle),
    ground(390, '#b5714a'),
    repeat(11, (index) => at(30 + index * 84, 430, 0.55, vine)),
    repeat(8, (index) => at(50 + index * 116, 510, 0.9, vine)),
    repeat(6, (index) => at(60 + index * 160, 620, 1.35, vine)),
  ].join('');
};

/**
 * The mist is painted last at half opacity, so house and lawn show through it; any earlier and the
 * wall would cover it.
 */
const houseInMist: Scene = (light) =>
  [
    sky(light, { clouds: 4 }),
    hills(420, 80, 2, light.far),
    hills(480, 60, 5, light.middle),
    box(250, 290, 400, 170, '#c9a27a'),
    box(330, 230, 240, 70, '#c9a27a'),
    repeat(7, (index) => box(274 + index * 52, 330, 26, 44, light.near, 12) + box(274 + index * 52, 396, 26, 64, light.near, 3)),
    line('M250 318H650M330 256H570', '#8c6a4c', 5),
    ground(458, light.leaf),
    repeat(4, (index) => path`<ellipse cx="${120 + index * 230}" cy="${440 + (index % 2) * 40}" rx="210" ry="26" fill="#fff" opacity=".5"/>`),
  ].join('');

/**
 * Sleepers use the square of the index to suggest depth: the first lies at y 412 and is 36 wide,
 * the tenth at about 623 and 392 wide, with strokes growing from 4 to 13. The rails are painted
 * over them, then the car with its three passengers, who each take one colour from a list of
 * three.
 */
const bambooTrain: Scene = (light) =>
  [
    sky(light),
    hills(380, 30, 2, light.far),
    wood(390, 26, 1, light.middle),
    ground(400, light.leaf),
    shape('M436 400H464L720 1600H180Z', light.sand),
    repeat(10, (index) => line(path`M${432 - index * index * 2.2} ${412 + index * index * 2.6}H${468 + index * index * 2.2}`, '#7a5233', 4 + index)),
    line('M442 400L300 660M458 400L600 660', light.near, 9),
    at(
      450,
      500,
      1.2,
      box(-130, -20, 260, 18, '#c99a54', 6) +
        repeat(9, (index) => line(path`M${-118 + index * 29} -18v14`, '#7a5233', 3)) +
        '<circle cx="-92" cy="6" r="16" fill="#3b4a5c"/><circle cx="92" cy="6" r="16" fill="#3b4a5c"/>' +
        repeat(
          3,
          (index) =>
            path`<circle cx="${-50 + index * 50}" cy="-78" r="15" fill="#f0c49a"/>` +
            shape(
              path`M${-74 + index * 50} -20C${-74 + index * 50} -52 ${-64 + index * 50} -62 ${-50 + index * 50} -62C${-36 + index * 50} -62 ${-26 + index * 50} -52 ${-26 + index * 50} -20Z`,
              [light.deepWater, light.gold, '#d9654b'][index],
            ),
        ),
    ),
    at(90, 520, 1.3, sugarPalm(light.darkLeaf)),
    at(820, 500, 1.1, sugarPalm(light.darkLeaf)),
  ].join('');

/**
 * Each pair of legs starts 2.6 higher than the one before, following the rising deck, and is 2
 * shorter: 90 at the left, 44 at the right. If the deck's curve changes, these numbers must change
 * with it.
 */
const bambooBridge: Scene = (light, moment = 0) =>
  [
    sky(light, { moment }),
    wood(360, 28, 3, light.middle),
    water(380, light, moment),
    line('M0 470C260 430 640 430 900 400', '#d9a45a', 16),
    repeat(24, (index) =>
      line(path`M${10 + index * 38} ${466 - index * 2.6}l-16 ${90 - index * 2}M${10 + index * 38} ${466 - index * 2.6}l16 ${90 - index * 2}`, '#a8763a', 4),
    ),
    at(
      350,
      436,
      0.8,
      '<circle cx="-26" cy="-14" r="24" fill="none" stroke="#23324a" stroke-width="5"/><circle cx="40" cy="-14" r="24" fill="none" stroke="#23324a" stroke-width="5"/>' +
        line('M-26 -14L0 -50H30L40 -14M0 -50L12 -14H-26', '#23324a', 5) +
        `<circle cx="10" cy="-112" r="13" fill="#f0c49a"/>` +
        shape('M-10 -52C-10 -84 0 -96 10 -96C22 -96 28 -84 26 -52Z', light.gold),
    ),
  ].join('');

/**
 * Threads change colour in groups of three, so 0 to 2 share the first colour and 12 starts the
 * cycle again. The woven cloth comes afterwards and hides their lower ends at 420.
 */
const silkLoom: Scene = (light) =>
  [
    sky(light),
    wood(380, 32, 2, light.middle),
    water(410, light),
    shape('M0 470C300 440 600 440 900 470V1600H0Z', light.leaf),
    line('M190 520V240M710 520V240M190 250H710M190 420H710', '#8a5a34', 16),
    repeat(26, (index) => line(path`M${214 + index * 19} 258V420`, ['#ffb648', '#e8593a', '#2b8be6', '#f7e7b5'][Math.floor(index / 3) % 4], 9)),
    shape('M206 420H694V500C540 520 360 520 206 500Z', '#e8593a'),
    repeat(8, (index) => shape(path`M${236 + index * 60} 440l22 22l-22 22l-22 -22Z`, '#ffd27a')),
  ].join('');

/**
 * The monument is drawn upwards from y 0 and placed as one group, so its proportions hold at any
 * scale. Its stacked roofs overlap by 2 to avoid a seam.
 */
const memorial: Scene = (light) =>
  [
    sky(light),
    wood(420, 40, 2, light.middle),
    ground(440, light.leaf),
    shape('M414 450H486L560 1600H340Z', light.sand),
    at(
      450,
      452,
      1.4,
      box(-52, -150, 104, 150, '#f3efe4') +
        box(-34, -138, 68, 138, light.water) +
        shape('M-74 -148L-40 -186H40L74 -148Z', light.roof) +
        shape('M-46 -184L0 -238L46 -184Z', light.roof) +
        line('M0 -238V-262', light.gold, 5),
    ),
    repeat(
      3,
      (index) =>
        path`<circle cx="${130 + index * 56}" cy="470" r="26" fill="${light.darkLeaf}"/><circle cx="${770 - index * 56}" cy="470" r="26" fill="${light.darkLeaf}"/>`,
    ),
  ].join('');

/**
 * The stupa stands near the hilltop, and the smaller palace is painted later, lower on the slope,
 * to appear in front. Hill and ground cover the lower ends of the distant blocks.
 */
const hillPagoda: Scene = (light) =>
  [
    sky(light),
    repeat(9, (index) => box(index * 104, 350 - ((index * 53) % 90), 80, 200, light.far)),
    shape('M100 480C260 460 340 330 450 326C560 330 640 460 800 480V1600H100Z', light.leaf),
    at(450, 336, 0.85, stupa('#f6ead2', light.gold)),
    at(450, 404, 0.42, palace(light)),
    shape('M432 404H468L520 600H380Z', light.sand),
    ground(476, light.near),
    birds(610, 150, 4, light.near),
  ].join('');

/** The building of a police, health or fire station under its sign. */
const station =
  (sign: string, colour: string): Scene =>
  (light) =>
    [
      sky(light),
      wood(440, 34, 3, light.middle),
      box(190, 260, 520, 220, '#fbf6ea', 6),
      box(170, 236, 560, 34, colour, 6),
      repeat(4, (index) => box(226 + index * 126, 310, 70, 60, light.water, 6)),
      box(400, 390, 100, 90, light.near, 4),
      path`<circle cx="450" cy="200" r="58" fill="${colour}"/>`,
      at(450, 200, 1, sign),
      ground(478, light.leaf),
      shape('M400 480H500L600 1600H300Z', light.sand),
      at(110, 500, 1, palm(light.darkLeaf)),
    ].join('');

/**
 * Every entry can be called with a light alone, because the moving scenes default the moment to 0.
 */
export const townScenes = {
  royalPalace,
  redMuseum,
  marketDome,
  lotusMonument,
  riverTown,
  riverside,
  floatingVillage,
  crabPier,
  pepperRows,
  houseInMist,
  bambooTrain,
  bambooBridge,
  silkLoom,
  memorial,
  hillPagoda,
} satisfies Record<string, Scene>;

/**
 * Signs are drawn around 0,0, since the station places them unscaled at the centre of a disc with
 * radius 58. These reach about 38 from the centre, which leaves a coloured rim. The second
 * argument colours both that disc and the band over the wall.
 */
export const stationScenes = {
  hospital: station(shape('M-11 -34H11V-11H34V11H11V34H-11V11H-34V-11H-11Z', '#fff'), '#da2427'),
  fire: station(shape('M0 -38C26 -14 30 6 22 22C16 34 6 38 0 38C-6 38 -16 34 -22 22C-30 6 -14 0 -14 -16C-6 -12 -2 -24 0 -38Z', '#fff'), '#f07a1f'),
  police: station(shape('M0 -36L9 -12H35L14 4L22 30L0 14L-22 30L-14 4L-35 -12H-9Z', '#fff'), '#1a5bbd'),
} satisfies Record<string, Scene>;
