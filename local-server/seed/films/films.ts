import type { Hour } from '../pictures/lights';
import type { SceneName } from '../pictures/files';

export interface Film {
  key: string;
  name: string;
  category: string;
  /** What goes along when the film is shared. */
  message: string;
  scene: SceneName;
  hour: Hour;
  /** Left edge of the upright part of the scene that the film shows. */
  left: number;
}

/** The short films of the tourism page. `npx tsx local-server/seed/films/render.ts` draws their files. */
export const films: Film[] = [
  {
    key: 'bou-sra',
    name: 'Listen to Bou Sra',
    category: 'Waterfalls',
    message: 'Bou Sra, the highest waterfall of Doreduru.',
    scene: 'oneFall',
    hour: 'green',
    left: 175,
  },
  {
    key: 'koh-rong',
    name: 'First light on Koh Rong',
    category: 'Islands',
    message: 'Koh Rong: white sand, and a sail that takes its time.',
    scene: 'beachWithSail',
    hour: 'dawn',
    left: 130,
  },
  {
    key: 'kampong-phluk',
    name: 'Evening on the great lake',
    category: 'Villages',
    message: 'Kampong Phluk, where the houses stand above the water.',
    scene: 'floatingVillage',
    hour: 'dusk',
    left: 120,
  },
  {
    key: 'zezode-wat',
    name: 'Sunrise at Zezode Wat',
    category: 'Temples',
    message: 'Zezode Wat at sunrise. It is worth getting up for.',
    scene: 'templeOverWater',
    hour: 'dawn',
    left: 180,
  },
];

/** Width and height in the scene's own measure. */
export const UPRIGHT = [540, 960] as const;
