import land from './land.json';
import { type Line, lineOf, type Point, project } from './lines';

/**
 * Outlines from Natural Earth (naturalearthdata.com, public domain), with fewer points. Each outline is one
 * list of steps, east and north in turn, in thousandths of a degree. A step leads from one point to the next.
 */
const read = (outlines: number[][]): Line[] =>
  outlines.map((steps) => {
    let [east, north] = [0, 0];
    const points: Point[] = [];
    for (let index = 0; index < steps.length; index += 2) {
      east += steps[index]!;
      north += steps[index + 1]!;
      points.push(project(north / 1000, east / 1000));
    }
    return lineOf(points);
  });

export const provinces = read(land.home);
export const neighbours = read(land.abroad);
