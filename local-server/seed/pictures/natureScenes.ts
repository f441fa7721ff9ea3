/*
 * Composes landscapes as SVG text, each a function from the light of an hour, and often a moment,
 * to a string of shapes. The order in each list is the order of painting: the sky comes first
 * because it fills the whole area, and later shapes cover earlier ones, from far to near. Movement
 * depends only on `moment` and comes back to its start at 1, so a film can loop without a jump.
 * `sky` and `water` define gradients with fixed ids, so a scene calls each of them at most once.
 * Land that reaches the lower edge is drawn down to 1600 for upright films.
 */
import { at, birds, boat, box, ground, hills, line, mirrored, palm, path, repeat, sailingBoat, shape, sky, sway, water, wood } from './shapes';
import type { Scene } from './templeScenes';

/** Water falling from `top` to `foot`, with threads that run down once while `moment` goes from 0 to 1. */
const fall = (x: number, width: number, top: number, foot: number, moment: number) => {
  // About one thread for every 16 of width: a fall 230 wide gets 14, the last of them 218 from its
  // left edge.
  const threads = repeat(Math.round(width / 16), (index) => {
    // Multiplying by 61 scatters the starting points, 0, 0.61, 0.22 and so on, without randomness,
    // so the same moment gives the same picture. The final remainder sends a thread back to the
    // top: 0.61 at moment 0.5 becomes 0.11.
    const offset = (((index * 61) % 100) / 100 + moment) % 1;
    const length = (foot - top) * 0.3;
    // The length is taken off the distance travelled, so a thread never hangs below the foot. In a
    // fall from 212 to 470 a thread is 77.4 long and, at offset 0.61, starts at about 322.
    const start = top + offset * (foot - top - length);
    // The opacity is 0 at both ends of the way and 0.7 in the middle, which hides the jump from
    // foot to top.
    return line(path`M${x + 10 + index * 16} ${start}v${length}`, '#9fd0ee', 4, 0.7 * Math.sin(offset * Math.PI));
  });
  // The foam is painted after the threads and is one and a half times as wide as the fall, so it
  // covers their lower ends.
  return (
    box(x, top, width, foot - top, '#f3fbff', 8) +
    threads +
    path`<ellipse cx="${x + width / 2}" cy="${foot}" rx="${width * 0.75}" ry="16" fill="#f3fbff" opacity=".85"/>`
  );
};

/**
 * Steps are painted in the given order, so a lower step listed last lies over the foam of the
 * upper ones. The pool begins at the lowest foot and would hide half of the foam there; that is
 * why a second, slightly smaller ellipse follows for each step after the water. At least one step
 * is needed, because the maximum of an empty list is -Infinity.
 */
const waterfall =
  (steps: [x: number, width: number, top: number, foot: number][]): Scene =>
  (light, moment = 0) =>
    [
      sky(light, { moment, clouds: 1 }),
      wood(210, 60, 3, light.middle),
      shape('M0 230C160 190 300 210 450 214C620 206 760 190 900 236V1600H0Z', light.near),
      ...steps.map(([x, width, top, foot]) => fall(x, width, top, foot, moment)),
      water(Math.max(...steps.map(([, , , foot]) => foot)), light, moment),
      ...steps.map(([x, width, , foot]) => path`<ellipse cx="${x + width / 2}" cy="${foot}" rx="${width * 0.7}" ry="14" fill="#f3fbff" opacity=".9"/>`),
      shape('M0 470C90 460 130 520 150 620V1600H0ZM900 450C800 460 770 520 750 620V1600H900Z', light.darkLeaf),
      at(60, 520, 1.2, palm(light.darkLeaf)),
    ].join('');

/**
 * The boat drifts 26 to either side once while it bobs 3 up and down twice. The factor on `moment`
 * must stay a whole number, or the boat would jump when the film starts again. The white line is
 * the edge of the sand moved up by 6, so the two curves have to be changed together.
 */
const beachWithSail: Scene = (light, moment = 0) =>
  [
    sky(light, { moment }),
    hills(330, 34, 3, light.far),
    water(322, light, moment),
    at(560 + sway(moment, 26), 352 + sway(moment * 2, 3), 1, sailingBoat(light)),
    shape('M0 500C220 430 430 450 620 510C740 546 840 530 900 510V1600H0Z', light.sand),
    line('M0 494C220 424 430 444 620 504C740 540 840 524 900 504', '#fff', 8, 0.6),
    at(150, 540, 1.35, palm(light.leaf)),
    at(70, 560, 1, palm(light.darkLeaf)),
  ].join('');

/**
 * The jetty is a plank from x 120 to 420 on seven posts, 44 apart. The remainders by 2 and by 3
 * vary colour, height and size of the palms at different rhythms, so neighbours do not look alike.
 */
const islandBay: Scene = (light, moment = 0) =>
  [
    sky(light, { moment }),
    shape('M520 330C600 250 700 230 780 250C840 264 880 300 900 320V340H520Z', light.middle),
    water(330, light, moment),
    shape('M900 380C700 360 420 420 380 500C350 570 560 600 900 620Z', light.sand),
    wood(640, 10, 1, light.sand),
    repeat(4, (index) => at(620 + index * 78, 430 + (index % 2) * 26, 0.8 + (index % 3) * 0.15, palm(index % 2 ? light.leaf : light.darkLeaf))),
    box(120, 420, 300, 9, light.near),
    repeat(7, (index) => box(130 + index * 44, 426, 6, 40, light.near)),
    at(200, 506, 0.9, boat(light.near)),
  ].join('');

/**
 * The two banks end at x 420 and x 540, and the gap between them is the mouth. The round crowns
 * shrink from radius 52 to 28 towards the middle, which makes the left bank recede.
 */
const riverMouth: Scene = (light, moment = 0) =>
  [
    sky(light, { moment }),
    hills(320, 60, 5, light.far),
    water(330, light, moment),
    shape('M0 360C180 340 360 380 420 420C300 450 160 460 0 470ZM900 380C760 360 600 400 540 440C660 480 780 480 900 500Z', light.sand),
    repeat(
      5,
      (index) => path`<circle cx="${20 + index * 62}" cy="${350 + index * 8}" r="${52 - index * 6}" fill="${index % 2 ? light.leaf : light.darkLeaf}"/>`,
    ),
    repeat(4, (index) => at(880 - index * 74, 420 + (index % 2) * 20, 0.9, palm(index % 2 ? light.leaf : light.darkLeaf))),
    at(440, 540, 1.3, boat(light.near, light.gold)),
    birds(380, 170, 5, light.near),
  ].join('');

/**
 * Pole, canopy and lounger are drawn around the foot of the pole at 0 0, so `at` moves them as
 * one. The middle parasol stands 40 higher and is pale, with a golden one on each side.
 */
const parasols: Scene = (light, moment = 0) =>
  [
    sky(light, { moment }),
    water(300, light, moment),
    at(700, 326, 0.6, sailingBoat(light)),
    shape('M0 420C300 390 600 440 900 410V1600H0Z', light.sand),
    line('M0 414C300 384 600 434 900 404', '#fff', 8, 0.6),
    repeat(3, (index) =>
      at(
        210 + index * 240,
        540 - (index % 2) * 40,
        1,
        line('M0 0L-8 -130', light.near, 7) +
          shape('M-100 -104C-80 -170 60 -180 84 -118C50 -130 24 -126 -6 -118C-40 -118 -70 -114 -100 -104Z', index === 1 ? '#f7f3e6' : light.gold) +
          box(20, -14, 90, 12, light.near, 5) +
          line('M30 -14L16 -44', light.near, 8),
      ),
    ),
  ].join('');

const mangroves: Scene = (light, moment = 0) => {
  // Built once and placed eight times. The roots end close to y 0, so the height given to `at` is
  // the water line of the tree.
  const tree =
    shape('M-70 -110C-80 -170 -30 -200 0 -196C40 -200 84 -164 72 -110C40 -96 -40 -96 -70 -110Z', light.leaf) +
    line('M0 -110V-60M0 -70C-20 -40 -40 -20 -44 6M0 -70C20 -40 40 -20 46 6M0 -60C-6 -30 -14 -10 -14 8M0 -60C8 -30 16 -10 18 8', light.darkLeaf, 7);
  // Both rows come forward from the back: each tree is 34 lower, 0.16 larger and further from the
  // middle or nearer to it by a fixed step. The walkway widens from 28 to 220, and its planks grow
  // by 18 each, from 36 to 180, to follow that perspective.
  return [
    sky(light, { moment }),
    wood(300, 36, 2, light.middle),
    water(340, light, moment),
    repeat(4, (index) => at(90 + index * 70, 400 + index * 34, 0.8 + index * 0.16, tree)),
    repeat(4, (index) => at(830 - index * 66, 400 + index * 34, 0.8 + index * 0.16, tree)),
    shape('M436 352H464L560 620H340Z', light.sand),
    repeat(9, (index) => line(path`M${432 - index * 9} ${372 + index * 28}H${468 + index * 9}`, light.carving, 4, 0.6)),
    line('M430 330L320 600M470 330L580 600', light.near, 7),
  ].join('');
};

const pines: Scene = (light) => {
  const pine = box(-5, -30, 10, 40, light.darkLeaf) + shape('M0 -230L44 -130H22L60 -74H28L74 -20H-74L-28 -74H-60L-22 -130H-44Z', light.leaf);
  // The row of eight is painted before the ground, which covers whatever reaches below 480; the
  // two large pines come after it and stand in front. Nothing here takes a moment, so the picture
  // is still.
  return [
    sky(light),
    hills(380, 110, 2, light.far),
    hills(440, 70, 5, light.middle),
    repeat(8, (index) => at(40 + index * 120, 460 + (index % 2) * 26, 0.7 + (index % 3) * 0.14, pine)),
    ground(480, light.near),
    shape('M400 486H440C470 530 360 560 330 620H520C560 560 520 520 470 486Z', light.sand),
    at(160, 620, 1.3, pine),
    at(770, 630, 1.5, pine),
  ].join('');
};

/**
 * Each range starts lower than the one before and covers its foot. The seeds differ so that the
 * crests do not run parallel.
 */
const greenWaves: Scene = (light) =>
  [
    sky(light, { clouds: 3 }),
    hills(350, 90, 1, light.far),
    hills(420, 90, 3.4, light.middle),
    hills(500, 110, 5.2, light.leaf),
    hills(590, 100, 0.6, light.near),
    line('M900 470C700 470 640 540 520 540C420 540 380 600 340 640', light.sand, 14),
    at(250, 500, 0.5, palm(light.darkLeaf)),
  ].join('');

/**
 * `water` would fill the full width down to the end, so the lake is two ellipses with glints of
 * its own. Adding a fifth of a turn per glint keeps them from swaying in step.
 */
const craterLake: Scene = (light, moment = 0) =>
  [
    sky(light, { moment }),
    wood(260, 56, 4, light.middle),
    shape('M0 300C200 250 700 250 900 300V1600H0Z', light.leaf),
    path`<ellipse cx="450" cy="420" rx="380" ry="112" fill="${light.deepWater}"/><ellipse cx="450" cy="414" rx="340" ry="92" fill="${light.water}" opacity=".55"/>`,
    repeat(6, (index) => line(path`M${250 + ((index * 140) % 400) + sway(moment + index / 5, 14)} ${370 + index * 18}h50`, '#fff', 3, 0.5)),
    box(424, 486, 60, 12, light.sand),
    box(440, 486, 26, 70, light.sand),
    wood(566, 44, 2, light.darkLeaf),
  ].join('');

const mountainRiver: Scene = (light, moment = 0) =>
  [
    sky(light, { moment }),
    shape('M0 400L160 210L280 320L430 160L600 330L740 220L900 380V1600H0Z', light.far),
    hills(430, 80, 2, light.middle),
    wood(440, 40, 5, light.near),
    shape('M470 440C520 460 380 490 420 520C470 560 300 580 240 640V1600H760V640C700 590 600 560 560 520C530 490 580 460 520 440Z', light.water),
    at(450, 560, 0.9, boat(light.darkLeaf, light.gold)),
    wood(640, 50, 1, light.darkLeaf),
  ].join('');

const riverDolphins: Scene = (light, moment = 0) => {
  const dolphin =
    shape('M-80 20C-60 -40 10 -70 60 -34C76 -24 84 -10 88 4C70 -2 56 0 40 6C0 0 -40 0 -80 20ZM-6 -50C-2 -66 10 -74 22 -74C18 -64 20 -56 24 -48Z', light.near) +
    `<circle cx="62" cy="-18" r="4" fill="${light.sky[1]}"/>`;
  // Added to one dolphin and taken from the other, so one rises as the other sinks: at moment 0.25
  // they are at 460 and 440. The pale ellipses do not move and are painted over their lower edges.
  const leap = sway(moment, 10);
  return [
    sky(light, { moment, clouds: 1 }),
    wood(330, 34, 3, light.middle),
    water(350, light, moment),
    at(330, 470 - leap, 1.25, dolphin),
    at(590, 430 + leap, 0.9, dolphin),
    path`<ellipse cx="330" cy="494" rx="140" ry="12" fill="#fff" opacity=".4"/><ellipse cx="590" cy="448" rx="100" ry="9" fill="#fff" opacity=".4"/>`,
    at(740, 540, 0.9, boat(light.darkLeaf, light.gold)),
  ].join('');
};

const elephants: Scene = (light) => {
  // The feet stand at y 0, so the two sizes, 1.25 and 0.72, can be set on the ground by their y
  // alone.
  const elephant = (fill: string) =>
    shape(
      'M-96 0V-70C-100 -130 -50 -150 0 -148C30 -150 44 -156 70 -156C104 -156 122 -130 122 -100C124 -60 122 -34 136 -18L124 -10C104 -28 104 -60 102 -84C92 -74 80 -72 72 -74V0H42V-52C14 -44 -20 -44 -56 -52V0Z',
      fill,
    ) +
    shape('M58 -146C36 -140 34 -100 54 -86C70 -84 78 -100 78 -120Z', light.darkLeaf, 0.5) +
    line('M-96 -96C-108 -80 -108 -64 -104 -50', fill, 6);
  return [
    sky(light),
    wood(300, 70, 2, light.far),
    wood(380, 50, 5, light.middle),
    ground(470, light.leaf),
    at(360, 520, 1.25, elephant(light.stone)),
    at(620, 510, 0.72, elephant(light.stone)),
    wood(600, 36, 1, light.darkLeaf),
    mirrored(830, 560, 1.5, palm(light.darkLeaf)),
  ].join('');
};

/**
 * With the even-odd rule the inner outline becomes a hole in the dark rectangle, whichever way it
 * is drawn. The rock must come after the landscape, which is then seen through the opening, and
 * before the stalagmites and birds, which would otherwise be hidden.
 */
const cave: Scene = (light) =>
  [
    sky(light, { clouds: 0 }),
    wood(420, 40, 2, light.middle),
    ground(440, light.leaf),
    line('M450 620C440 540 480 500 460 440', light.sand, 40),
    `<path fill-rule="evenodd" fill="${light.darkLeaf}" d="M0 -800H900V1600H0ZM150 620C130 420 160 250 260 190L290 250L330 160L380 230L430 130L470 220L520 140L560 230L620 180C740 250 780 430 750 620Z"/>`,
    shape('M260 620L280 540L300 620ZM600 620L624 520L650 620Z', light.near),
    birds(390, 300, 5, light.near),
  ].join('');

/**
 * Nine groups of four follow a sine curve from the cave mouth near x 600 to the left edge: the
 * fourth group is at its highest, about y 170, and the last at about y 424. Shifting each group by
 * a ninth of a turn makes the sway run along the swarm like a wave.
 */
const batsAtDusk: Scene = (light, moment = 0) =>
  [
    sky(light, { moment, clouds: 0 }),
    hills(470, 40, 3, light.far),
    shape('M420 480C470 340 520 230 600 210C640 150 720 150 760 220C840 260 880 400 900 470V1600H420Z', light.near),
    path`<ellipse cx="640" cy="330" rx="46" ry="30" fill="${light.darkLeaf}"/>`,
    repeat(9, (index) => birds(600 - index * 72 + sway(moment + index / 9, 8), 300 - Math.sin(index * 0.55) * 130, 4, light.darkLeaf, 0.8)),
    ground(480, light.middle),
    repeat(6, (index) => line(path`M0 ${506 + index * 20}H900`, light.far, 3, 0.4)),
    wood(600, 26, 1, light.darkLeaf),
  ].join('');

/**
 * These keys become part of `SceneName`. They must differ from the names in the other scene maps,
 * because the maps are spread into one object and a later map replaces an equal name without
 * notice. The numbers of a fall are x, width, top and foot; in `twinFalls` the third step starts
 * at 380, just below the feet of the first two at 360.
 */
export const natureScenes = {
  oneFall: waterfall([[330, 230, 212, 470]]),
  twinFalls: waterfall([
    [250, 130, 210, 360],
    [520, 130, 212, 360],
    [330, 240, 380, 500],
  ]),
  lowFalls: waterfall([
    [90, 190, 300, 400],
    [330, 240, 320, 430],
    [620, 200, 300, 410],
  ]),
  broadStep: waterfall([[130, 640, 330, 420]]),
  rapids: waterfall([
    [60, 110, 330, 430],
    [210, 90, 300, 390],
    [330, 170, 330, 440],
    [540, 90, 310, 400],
    [670, 130, 330, 450],
  ]),
  beachWithSail,
  islandBay,
  riverMouth,
  parasols,
  mangroves,
  pines,
  greenWaves,
  craterLake,
  mountainRiver,
  riverDolphins,
  elephants,
  cave,
  batsAtDusk,
} satisfies Record<string, Scene>;
