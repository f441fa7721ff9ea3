/** The colours of one hour: far things pale, near things dark, one warm light. */
export interface Light {
  /**
   * Upper colour first, then the one near the horizon; `sky` blends them from y -60 to y 420, and
   * beyond those heights the end colours simply go on.
   */
  sky: [string, string];
  sun: string;
  /** Centre of the sun or the moon. */
  sunAt: [number, number];
  far: string;
  middle: string;
  near: string;
  /**
   * Default fill of towers and pyramids, and also the colour of the elephants, so a change here
   * reaches more than buildings.
   */
  stone: string;
  carving: string;
  leaf: string;
  darkLeaf: string;
  water: string;
  /**
   * Lower end of the water gradient, reached 240 below the water line, where `water` is the upper
   * end.
   */
  deepWater: string;
  sand: string;
  roof: string;
  gold: string;
  /**
   * When true, `sky` draws 40 stars and leaves out the clouds, whatever number of clouds a scene
   * asks for. Left out, it counts as false.
   */
  stars?: boolean;
}

/**
 * `satisfies` checks each entry against `Light` but keeps the exact names of the hours, which a
 * plain `Record<string, Light>` type would widen to any string.
 */
export const LIGHTS = {
  dawn: {
    sky: ['#0b3f93', '#4b95f2'],
    sun: '#ffe9c2',
    sunAt: [450, 330],
    far: '#6ba6ee',
    middle: '#3f78cf',
    near: '#123a78',
    stone: '#173f82',
    carving: '#5d86c4',
    leaf: '#12386f',
    darkLeaf: '#0a2754',
    water: '#d9b48a',
    deepWater: '#2a62b8',
    sand: '#c9a681',
    roof: '#1d4a94',
    gold: '#ffc56b',
  },
  day: {
    sky: ['#9fd2ff', '#e2f3ff'],
    sun: '#fff3d6',
    sunAt: [700, 130],
    far: '#b5d9ec',
    middle: '#7fbfa9',
    near: '#2f7f68',
    stone: '#a89f93',
    carving: '#7c7468',
    leaf: '#1f8062',
    darkLeaf: '#0f5a46',
    water: '#5fb0f4',
    deepWater: '#2b8be6',
    sand: '#ffe0b0',
    roof: '#d9772f',
    gold: '#ffb648',
  },
  dusk: {
    sky: ['#2b2f77', '#f7a56b'],
    sun: '#ffe2ae',
    sunAt: [640, 330],
    far: '#c97f86',
    middle: '#7c5587',
    near: '#3b2f66',
    stone: '#4a3868',
    carving: '#a9778a',
    leaf: '#33305f',
    darkLeaf: '#211f49',
    water: '#e79a72',
    deepWater: '#5b4885',
    sand: '#c58a7a',
    roof: '#6a3f6b',
    gold: '#ffc56b',
  },
  green: {
    sky: ['#bfe0dd', '#eff7ee'],
    sun: '#fffbe6',
    sunAt: [250, 120],
    far: '#a9d1bd',
    middle: '#6aac88',
    near: '#24694f',
    stone: '#8f9a8b',
    carving: '#66725f',
    leaf: '#2b7d58',
    darkLeaf: '#13503a',
    water: '#8fd0d6',
    deepWater: '#3d9cae',
    sand: '#d8c79b',
    roof: '#b8673a',
    gold: '#f3b24c',
  },
  night: {
    sky: ['#071f45', '#1a5bbd'],
    sun: '#f4f7ff',
    sunAt: [700, 130],
    far: '#2c62b0',
    middle: '#1b468c',
    near: '#0b2a5c',
    stone: '#163a74',
    carving: '#5d86c4',
    leaf: '#0e3163',
    darkLeaf: '#071f45',
    water: '#2c66ba',
    deepWater: '#123f85',
    sand: '#38608f',
    roof: '#1c4a8e',
    gold: '#ffb648',
    stars: true,
  },
} satisfies Record<string, Light>;

/**
 * Follows the keys of `LIGHTS`, so a new hour there also needs an entry in each `Record<Hour, …>`,
 * such as the one that pairs an hour with another for the gallery.
 */
export type Hour = keyof typeof LIGHTS;
