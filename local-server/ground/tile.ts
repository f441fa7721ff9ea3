import { neighbours, provinces } from './land';
import type { Line, Point } from './lines';
import { namesAt, townAreas } from './places';
import { lake, rivers, roads } from './scenery';

const SIZE = 256;
/** The way around the earth at the country's latitude. */
const EARTH_IN_METRES = 40_075_017 * Math.cos((12.5 * Math.PI) / 180);
/** In pixels: how far a name may reach beyond its place. */
const NAME_REACH = 90;

const COLOURS = {
  water: '#D2E3FC',
  land: '#EFF5EC',
  abroad: '#F1F3F4',
  border: '#BDC1C6',
  town: '#FCFCFB',
  road: '#FFFFFF',
  roadSide: '#DFE5DC',
  dots: '#DDE3DA',
};
const NAMES = {
  town: 'font-size="13" font-weight="600" fill="#3C4043"',
  sight: 'font-size="11" fill="#0D652D"',
  quarter: 'font-size="11" fill="#5F6368"',
};

const written = (value: number) => String(Math.round(value * 10) / 10);

/** The sides of the tile beyond which a place lies, each as one bit; 0 for a place on the tile. */
function sidesBeyond([x, y]: Point, reach: number): number {
  return (x < -reach ? 1 : 0) | (x > SIZE + reach ? 2 : 0) | (y < -reach ? 4 : 0) | (y > SIZE + reach ? 8 : 0);
}

/** Draws one tile of a map's background: land, water, main roads and names, but no streets. */
export function drawTile(zoom: number, column: number, row: number): string {
  const scale = SIZE * 2 ** zoom;
  const metre = scale / EARTH_IN_METRES;
  const place = ([x, y]: Point): Point => [x * scale - column * SIZE, y * scale - row * SIZE];

  /** The part of the lines that this tile shows, without points that would make no visible difference. */
  function path(lines: readonly Line[], reach: number): string {
    return lines
      .filter(({ west, east, north, south }) => {
        const [[left, top], [right, bottom]] = [place([west, north]), place([east, south])];
        return left < SIZE + reach && right > -reach && top < SIZE + reach && bottom > -reach;
      })
      .map(({ points }) => {
        let last: Point | undefined;
        const kept = points.map(place).filter((point, index, all) => {
          const next = all[index + 1];
          const isNear = last && Math.abs(point[0] - last[0]) < 0.5 && Math.abs(point[1] - last[1]) < 0.5;
          const isOutside = last && next && sidesBeyond(last, reach) & sidesBeyond(point, reach) & sidesBeyond(next, reach);
          if (next && (isNear || isOutside)) return false;
          last = point;
          return true;
        });
        return `M${kept.map(([x, y]) => `${written(x)} ${written(y)}`).join('L')}`;
      })
      .join('');
  }

  const area = (lines: readonly Line[], colour: string, stroke = colour, width = 1) =>
    `<path d="${path(lines, width)}" fill="${colour}" stroke="${stroke}" stroke-width="${written(width)}"/>`;
  const stroke = (lines: readonly Line[], colour: string, width: number) =>
    `<path d="${path(lines, width)}" fill="none" stroke="${colour}" stroke-width="${written(width)}"/>`;

  const roadWidth = Math.max(1.5, Math.min(7, (zoom - 6) * 0.8));
  const parts = [
    // The neighbouring countries' outlines are coarser than the provinces'. A wide border closes the gaps between them.
    area(neighbours, COLOURS.abroad, COLOURS.abroad, Math.max(1, 900 * metre)),
    area(provinces, COLOURS.land, '#D5DDD0'),
    area([lake], COLOURS.water),
    ...rivers.map(({ line, width }) => stroke([line], COLOURS.water, Math.max(1.6, width * metre))),
    stroke(roads, COLOURS.roadSide, roadWidth + 1.5),
    stroke(roads, COLOURS.road, roadWidth),
    zoom > 9 ? area(townAreas, COLOURS.town, COLOURS.town, 1700 * metre) : '',
    // The towns' areas cover parts of the rivers, so the rivers are drawn again above them.
    zoom > 9 ? rivers.map(({ line, width }) => stroke([line], COLOURS.water, Math.max(1.6, width * metre))).join('') : '',
    zoom > 13
      ? `<pattern id="d" width="32" height="32" patternUnits="userSpaceOnUse"><circle cx="16" cy="16" r="1.2" fill="${COLOURS.dots}"/></pattern><rect width="256" height="256" fill="url(#d)"/>`
      : '',
    ...namesAt(zoom).flatMap(({ name, at, look }) => {
      const [x, y] = place(at);
      if (sidesBeyond([x, y], NAME_REACH)) return [];
      // The name stands below the place, because the foot of a pin covers the place itself.
      return `<text x="${written(x)}" y="${written(y + 16)}" ${NAMES[look]}>${name}</text>`;
    }),
  ];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}" width="${SIZE}" height="${SIZE}" stroke-linejoin="round" stroke-linecap="round" text-anchor="middle" font-family="system-ui, -apple-system, 'Segoe UI', Roboto, sans-serif"><rect width="${SIZE}" height="${SIZE}" fill="${COLOURS.water}"/>${parts.join('')}</svg>`;
}
