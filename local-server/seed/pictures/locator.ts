/*
 * Draws a map as SVG text: the outline of the country, a pin at a given latitude and longitude,
 * and a name beside it. The outline is computed once on import and shared by all maps, while
 * `drawLocator` adds the pin and the label for each call. Both go through `place`, so the pin fits
 * the outline only as long as they share that one conversion.
 */
import country from 'world-countries/data/khm.geo.json';

/**
 * The scale and offsets in `place` are fitted to this size; changing the size alone would not
 * rescale the map.
 */
const WIDTH = 900;
const HEIGHT = 760;

/** Degrees to points, with the country filling the picture. */
const place = (longitude: number, latitude: number) => [(longitude - 102) * 145 + 10, (14.95 - latitude) * 148] as const;

/**
 * Takes the first ring of each polygon, which in GeoJSON is its outer edge, and joins them into
 * one path. GeoJSON puts longitude before latitude, the reverse of the arguments of `drawLocator`.
 */
const outline = country.features[0].geometry.coordinates
  .map(([ring]) => `M${ring.map(([longitude, latitude]) => place(longitude, latitude).map(Math.round).join(' ')).join('L')}Z`)
  .join('');

/**
 * Turns `&` into `&#38;`, and `<` and `>` likewise, so a name cannot break the markup. One pass
 * handles all three signs, so the `&` of a new reference is not escaped again. Quotes stay as they
 * are, which suits text between tags but not an attribute.
 */
const escape = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** A map of the country with one pin, for pages that frame a map. */
export function drawLocator(latitude: number, longitude: number, name: string) {
  // Longitude 105 and latitude 12 give x 3 × 145 + 10 = 445 and y 2.95 × 148 = 436.6, rounded to
  // 437. The tip of the pin is at its own 0 0, so it touches exactly this point.
  const [x, y] = place(longitude, latitude).map(Math.round);
  // The label goes to the right of pins left of x 540 and to the left of the others, so a long
  // name has the wider side to run into. At x 445 the text starts at 485; at x 600 it ends at 560.
  const onRight = x < WIDTH * 0.6;
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" font-family="sans-serif">`,
    `<rect width="${WIDTH}" height="${HEIGHT}" fill="#d7ecfb"/><path d="${outline}" fill="#f7f9f2" stroke="#8fb7d4" stroke-width="3" stroke-linejoin="round"/>`,
    `<path transform="translate(${x} ${y})" d="M0 0C-8 -16 -26 -28 -26 -50A26 26 0 1 1 26 -50C26 -28 8 -16 0 0Z" fill="#1a73e8"/><circle cx="${x}" cy="${y - 50}" r="10" fill="#fff"/>`,
    `<text x="${x + (onRight ? 40 : -40)}" y="${y - 38}" font-size="34" font-weight="600" fill="#1b2b3a" text-anchor="${onRight ? 'start' : 'end'}">${escape(name)}</text></svg>`,
  ].join('');
}
