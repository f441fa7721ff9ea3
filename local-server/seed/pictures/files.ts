import { draw, WHOLE, type Frame } from './draw';
import type { Hour } from './lights';
import { natureScenes } from './natureScenes';
import { templeScenes } from './templeScenes';
import { stationScenes, townScenes } from './townScenes';

export const scenes = { ...templeScenes, ...natureScenes, ...townScenes, ...stationScenes };

export type SceneName = keyof typeof scenes;

const OTHER_HOUR: Record<Hour, Hour> = { dawn: 'day', day: 'dusk', green: 'dawn', dusk: 'night', night: 'dusk' };

/** How a place is shown in its gallery: as on its cover, at another hour, and from nearer. */
export const VIEWS = {
  cover: (hour: Hour): [Hour, Frame] => [hour, WHOLE],
  later: (hour: Hour): [Hour, Frame] => [OTHER_HOUR[hour], WHOLE],
  near: (hour: Hour): [Hour, Frame] => [hour, [180, 170, 540, 360]],
};

export type View = keyof typeof VIEWS;

export const drawView = (scene: SceneName, hour: Hour, view: View) => draw(scenes[scene], ...VIEWS[view](hour));
