import { windowSize } from '../screen/windowSize';

const { width, height } = windowSize();

/** The region that the map of tourist sights shows at first: the whole country, in the proportions of the window. */
export const INITIAL_REGION = {
  latitude: 11.5668645,
  longitude: 104.9136151,
  latitudeDelta: 11,
  longitudeDelta: (11 * width) / height,
};
