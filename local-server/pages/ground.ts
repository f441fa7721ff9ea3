/*
 * Draws map tiles as SVG, reading zoom, column and row from the address.
 */
import type { RequestHandler } from '../context';
import { drawTile } from '../ground/tile';
import { sendText } from '../http/exchange';

export const GROUND = /^\/ground\/(\d{1,2})\/(\d+)\/(\d+)\.svg$/;

/** One tile of the browser's maps: "/ground/<zoom>/<column>/<row>.svg". */
export const ground: RequestHandler = (_request, response, { pathname }) => {
  // The match can't be null: index.ts calls this handler only for paths that GROUND matches.
  const [zoom, column, row] = GROUND.exec(pathname)!.slice(1).map(Number) as [number, number, number];
  response.setHeader('Cache-Control', 'public, max-age=604800');
  sendText(response, 200, drawTile(zoom, column, row), 'image/svg+xml; charset=utf-8');
  return true;
};
