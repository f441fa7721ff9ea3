import type { Hour } from '../pictures/lights';
import { draw } from '../pictures/draw';
import { type SceneName, scenes } from '../pictures/files';
import { sway } from '../pictures/shapes';

export interface Film {
  key: string;
  name: string;
  category: string;
  /** The text that is sent along when somebody shares the film. */
  message: string;
  scene: SceneName;
  hour: Hour;
  /** Left edge of the upright part of the scene that the film shows. */
  left: number;
}

/** The short films of the tourism page. `npx tsx local-server/seed/films/render.ts` draws their files. */
export const films: Film[] = [
  {
    key: 'neak-pean',
    name: 'The shrine in the lake',
    category: 'Temples',
    message: 'Neak Pean: a small temple on a round island, best in the last light.',
    scene: 'islandShrine',
    hour: 'dusk',
    left: 180,
  },
  {
    key: 'ream',
    name: 'Where the river meets the sea',
    category: 'Nature',
    message: 'Ream at dawn: the fishermen are back before you are up.',
    scene: 'riverMouth',
    hour: 'dawn',
    left: 180,
  },
  {
    key: 'peam-krasop',
    name: 'A walk above the mangroves',
    category: 'Nature',
    message: 'Peam Krasop: one kilometre of boards over the roots of the mangroves.',
    scene: 'mangroves',
    hour: 'green',
    left: 180,
  },
  {
    key: 'kampot',
    name: 'Kampot after dark',
    category: 'Towns',
    message: 'Kampot by night, when the boats go out to the fireflies.',
    scene: 'riverTown',
    hour: 'night',
    left: 120,
  },
  {
    key: 'cardamom',
    name: 'Up the river by canoe',
    category: 'Nature',
    message: 'The Cardamom Mountains: a canoe, a river and nobody else.',
    scene: 'mountainRiver',
    hour: 'green',
    left: 190,
  },
  {
    key: 'phnom-sampov',
    name: 'Millions of bats',
    category: 'Nature',
    message: 'Phnom Sampov: at half past five the bats fly out, every evening.',
    scene: 'batsAtDusk',
    hour: 'dusk',
    left: 150,
  },
  {
    key: 'kampi',
    name: 'The dolphins of the Mekong',
    category: 'Animals',
    message: 'Kampi: river dolphins, and boats that turn their engines off for them.',
    scene: 'riverDolphins',
    hour: 'dawn',
    left: 170,
  },
  {
    key: 'riverside',
    name: 'Sunset on the Tonle Sap',
    category: 'Towns',
    message: 'Phnom Penh from the water, while the sun goes down behind the palace.',
    scene: 'riverside',
    hour: 'dusk',
    left: 110,
  },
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

/** The film's width and height, in the units of the scene. */
export const UPRIGHT = [540, 960] as const;
/** How far the camera moves to either side. */
const DRIFT = 30;

/** Draws one picture of a film. `moment` goes from 0 to 1, where the film begins again. */
export const drawFilm = ({ scene, hour, left }: Film, moment = 0) => draw(scenes[scene], hour, [left + sway(moment, DRIFT), -240, ...UPRIGHT], moment);
