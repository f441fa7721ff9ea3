/*
 * Answers requests for the seeded pictures, films and lesson pages. While the module loads, it
 * fills one table from file name to drawing function out of the attractions, films and lessons, so
 * a new entry in those lists gets its picture without a change here. The handler gives embed paths
 * to the lesson player, returns false for paths outside its folder, and looks up other names first
 * among the pictures and then among the films.
 */
import { join } from 'node:path';
import type { ServiceFactory } from '../context';
import { sendText } from '../http/exchange';
import { sendFile } from '../http/sendFile';
import { attractions } from './attractions';
import { drawFilm, films } from './films/films';
import { lessons } from './help/lessons';
import { lessonCover } from './help/pictograms';
import { lessonPlayer } from './help/player';
import { draw } from './pictures/draw';
import { drawView, scenes, VIEWS, type View } from './pictures/files';

const FOLDER = '/seed-files/';

/** The pictures by file name. A picture is drawn when a client asks for it. */
const pictures: Record<string, () => string> = {
  'tourism-desk.svg': () => draw(scenes.templeOverWater, 'dawn', [300, 60, 300, 300]),
  'station-1.svg': () => drawView('hospital', 'day', 'cover'),
  'station-2.svg': () => drawView('fire', 'day', 'cover'),
  'station-3.svg': () => drawView('police', 'day', 'cover'),
};
// Each attraction gets one file per key of `VIEWS`, named key, hyphen, view. The arrow function
// delays the drawing until a request comes.
for (const { key, picture } of attractions) {
  for (const view of Object.keys(VIEWS) as View[]) pictures[`${key}-${view}.svg`] = () => drawView(...picture, view);
}

for (const film of films) pictures[`${film.key}-film.svg`] = () => drawFilm(film);
for (const { key, steps } of lessons) pictures[`lesson-${key}.svg`] = () => lessonCover(steps[0].picture);

/** Serves the pictures and films to which the published records refer. */
export const createSeedFiles: ServiceFactory = () => ({
  handle: async (request, response, url) => {
    const { pathname } = url;
    // This test must come before the folder test, which would turn the embed paths away.
    if (pathname.startsWith('/embed/')) return lessonPlayer(request, response, url);
    if (!pathname.startsWith(FOLDER)) return false;
    const name = pathname.slice(FOLDER.length);
    response.setHeader('Cache-Control', 'public, max-age=3600');
    // `Object.hasOwn` keeps inherited names such as "constructor" from counting as pictures.
    if (Object.hasOwn(pictures, name)) sendText(response, 200, pictures[name]!(), 'image/svg+xml; charset=utf-8');
    else if (films.some(({ key }) => name === `${key}.mp4`)) {
      response.setHeader('Content-Type', 'video/mp4');
      // The name has equalled a listed film's key plus ".mp4" by now, so no other name from a
      // request becomes part of this path.
      await sendFile(request, response, join(__dirname, 'films', name));
    } else sendText(response, 404, 'There is no such file.');
    return true;
  },
});
