import { encodePolyline } from '@/shared/utilities/polyline';
import type { RequestHandler, ServerContext } from '../context';
import { sendJson } from '../http/exchange';

interface Point {
  latitude: number;
  longitude: number;
}

const isPoint = ({ latitude, longitude }: Point) => Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;

/** The rough distance in degrees, which is good enough to tell the nearest of several places. */
const distance = (a: Point, b: Point): number => Math.hypot(a.latitude - b.latitude, (a.longitude - b.longitude) * Math.cos((a.latitude * Math.PI) / 180));

interface Province {
  en_name: string;
  geoPoint?: Point;
}

/** "/reverse?lat=…&lon=…": the province whose middle is nearest to a point, unless all provinces are far away. */
export const reverseGeocode =
  ({ documents }: ServerContext): RequestHandler =>
  (_request, response, { searchParams }) => {
    const point = { latitude: Number(searchParams.get('lat') ?? NaN), longitude: Number(searchParams.get('lon') ?? NaN) };
    const provinces = (documents.find('geo_provinces') as unknown as Province[]).flatMap(({ en_name, geoPoint }) =>
      geoPoint ? [{ en_name, away: distance(point, geoPoint) }] : [],
    );
    const nearest = provinces.sort((a, b) => a.away - b.away)[0];
    const answer =
      isPoint(point) && nearest && nearest.away < 1
        ? {
            lat: String(point.latitude),
            lon: String(point.longitude),
            display_name: `${nearest.en_name}, Doreduru`,
            address: { state: nearest.en_name, country: 'Doreduru' },
          }
        : { error: 'Unable to geocode' };
    sendJson(response, 200, answer);
    return true;
  };

function readPoint(text: string | null): Point {
  const [latitude = NaN, longitude = NaN] = (text ?? '').split(',').map(Number);
  return { latitude, longitude };
}

/**
 * "/directions?origin=…&destination=…&key=…", each point as "latitude,longitude". The answer has the form of
 * map services, which also put refusals into `status`. This server knows no roads, so the route is a straight line.
 */
export const directions =
  ({ documents }: ServerContext): RequestHandler =>
  (_request, response, { searchParams }) => {
    const ends = ['origin', 'destination'].map((name) => readPoint(searchParams.get(name)));
    const key = documents.get('sys_apps/e_arrival')?.GOOGLE_API;
    if (!key || searchParams.get('key') !== key) sendJson(response, 200, { status: 'REQUEST_DENIED', routes: [] });
    else if (!ends.every(isPoint)) sendJson(response, 200, { status: 'INVALID_REQUEST', routes: [] });
    else sendJson(response, 200, { status: 'OK', routes: [{ overview_polyline: { points: encodePolyline(ends) } }] });
    return true;
  };
