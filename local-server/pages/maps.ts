/*
 * Shows one place in the middle of a map. The coordinates from the query are checked, turned into
 * a fractional tile position and surrounded by a square of tile images, whose offsets count from
 * the centre of the screen. The tip of the pin stands at that centre too. `TILE` has to match the
 * size at which the images are drawn, and `ZOOM` serves both the arithmetic and the image paths,
 * so neither can change in one place alone.
 */
import { Html, html, sendPage } from './html';
import type { RequestHandler, ServerContext } from '../context';

const TILE = 256;
const ZOOM = 10;
/** The number of tiles on each side of the middle tile. That many fill a tablet's screen. */
const AROUND = 3;

/** Where a place lies on the whole map, counted in tiles. */
function tileAt(latitude: number, longitude: number): [column: number, row: number] {
  // Web Mercator: columns grow to the east and rows to the south. At zoom 10 the map is 1024 tiles
  // wide, so longitude 104.9317 gives (0.29148 + 0.5) * 1024 = 810.47.
  const sine = Math.sin((latitude * Math.PI) / 180);
  const across = 2 ** ZOOM;
  return [(longitude / 360 + 0.5) * across, (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * across];
}

const styles = `
  body { max-width: none; padding: 0; overflow: hidden; background: #eff5ec; }
  .ground { position: absolute; left: 50%; top: 50%; }
  .ground img { position: absolute; width: ${TILE}px; height: ${TILE}px; }
  .ground svg { position: absolute; left: -20px; top: -48px; }
  .way { position: absolute; left: 16px; right: 16px; top: 16px; margin: 0 auto; max-width: 480px; box-shadow: 0 2px 12px #0003; }
`;

const pin = new Html(
  '<svg width="40" height="50" viewBox="0 0 40 50"><path d="M20 49C15 39 3 32 3 19a17 17 0 0 1 34 0c0 13-12 20-17 30Z" fill="#1a73e8" stroke="#fff" stroke-width="2"/><circle cx="20" cy="19" r="6.5" fill="#fff"/></svg>',
);

interface Place {
  short_title?: string;
  geo_point?: { latitude: number; longitude: number };
}

/**
 * Takes the place of a maps site: "/maps?saddr=My+Location&daddr=<latitude>,<longitude>" shows the way
 * to a place, and "/maps?q=<latitude>,<longitude>" shows a place inside another page.
 */
export const maps =
  ({ documents }: ServerContext): RequestHandler =>
  (_request, response, { searchParams }) => {
    const destination = searchParams.get('daddr');
    const [latitude = NaN, longitude = NaN] = (destination ?? searchParams.get('q') ?? '').split(',').map(Number);
    // The test is negated because NaN fails every comparison, so missing or unreadable numbers are
    // refused as well. Rows run off to infinity towards the poles, hence the limit for the
    // latitude.
    if (!(Math.abs(latitude) < 85 && Math.abs(longitude) <= 180)) {
      sendPage(response, 'Maps', html`<p class="card">This place is not on the map.</p>`, { status: 400 });
      return true;
    }
    const [x, y] = tileAt(latitude, longitude);
    const steps = Array.from({ length: 2 * AROUND + 1 }, (_, index) => index - AROUND);
    const tiles = steps.flatMap((down) =>
      steps.map((right) => {
        const [column, row] = [Math.floor(x) + right, Math.floor(y) + down];
        // The fraction of the position becomes the shift: for x = 810.472, column 810 starts at
        // -0.472 * 256, about 121 pixels left of the centre.
        const place = `left: ${Math.round((column - x) * TILE)}px; top: ${Math.round((row - y) * TILE)}px`;
        return html`<img alt="" src="/ground/${ZOOM}/${column}/${row}.svg" style="${place}" />`;
      }),
    );
    const known = (documents.find('temple') as Place[]).find(({ geo_point: at }) => at?.latitude === latitude && at.longitude === longitude);
    const way = html`<div class="card way">
      <h1>${known?.short_title ?? `${latitude}, ${longitude}`}</h1>
      <p class="quiet">Directions from ${searchParams.get('saddr') ?? 'here'}</p>
    </div>`;
    sendPage(
      response,
      'Maps',
      html`<div class="ground">${tiles}${pin}</div>
        ${destination && way}`,
      { styles },
    );
    return true;
  };
