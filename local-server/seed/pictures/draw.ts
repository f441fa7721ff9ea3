import { LIGHTS, type Hour } from './lights';
import type { Scene } from './templeScenes';

/** The part of the picture that is shown: left, top, width, height. */
export type Frame = [number, number, number, number];

export const WHOLE: Frame = [0, 0, 900, 600];

export const draw = (scene: Scene, hour: Hour, frame = WHOLE, moment = 0) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${frame.join(' ')}" width="${frame[2]}" height="${frame[3]}">${scene(LIGHTS[hour], moment)}</svg>`;
