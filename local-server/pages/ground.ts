import type { RequestHandler } from '../context';
import { sendText } from '../http/exchange';

export const GROUND = /^\/ground\/(\d{1,2})\/(\d+)\/(\d+)\.svg$/;

/** One tile of the browser's maps: "/ground/<zoom>/<column>/<row>.svg". */
export const ground: RequestHandler = async (_request, response, { pathname }) => {
  const [zoom, column, row] = GROUND.exec(pathname)!.slice(1).map(Number) as [number, number, number];
  // Costs nothing until a map opens.
  const { drawTile } = await import('../ground/tile');
  response.setHeader('Cache-Control', 'public, max-age=604800');
  sendText(response, 200, drawTile(zoom, column, row), 'image/svg+xml; charset=utf-8');
  return true;
};
