import type { Conditions } from './photograph';

/** Ways in which people hold a passport, from calm to hopeless. */
export const CONDITIONS = {
  calm: {},
  'tilted 3°': { tilt: 3 },
  'tilted -7°': { tilt: -7 },
  'from the side': { turn: 0.07, tilt: 1.5 },
  'far away': { size: 0.86 },
  'out of focus': { blur: 1.3 },
  'very blurred': { blur: 2.2 },
  'hand shakes': { shake: 3.5 },
  'in the dark': { light: 0.3, noise: 0.05 },
  'lamp on the names': { glare: 0.75, glareAt: 0.25 },
  'lamp hides a part': { glare: 1, glareAt: 0.75 },
} satisfies Record<string, Conditions>;
