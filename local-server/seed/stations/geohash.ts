const DIGITS = '0123456789bcdefghjkmnpqrstuvwxyz';

/** The geohash of a position: each bit halves the longitudes or the latitudes in turn. */
export function geohash(latitude: number, longitude: number, length = 10): string {
  const ranges = { longitude: [-180, 180], latitude: [-90, 90] };
  const position = { latitude, longitude };
  let text = '';
  let digit = 0;
  for (let bit = 0; text.length < length; bit++) {
    const axis = bit % 2 ? 'latitude' : 'longitude';
    const range = ranges[axis];
    const middle = (range[0] + range[1]) / 2;
    const upper = position[axis] >= middle;
    range[upper ? 0 : 1] = middle;
    digit = digit * 2 + Number(upper);
    if (bit % 5 === 4) {
      text += DIGITS[digit];
      digit = 0;
    }
  }
  return text;
}
