/*
 * Joins the attractions of the four regional lists and turns each into a record of `temples`, the
 * form that clients read. Pictures are referred to by address only, and those addresses are built
 * from the attraction's key and the name of a view. Renaming a key therefore changes its picture
 * addresses too.
 */
import { GeoPoint } from '../../documents/geoPoint';
import { VIEWS, type View } from '../pictures/files';
import { placeOf, provinces } from '../places/provinces';
import { published, searchTerms } from '../records';
import { capital } from './capital';
import { coast } from './coast';
import { north } from './north';
import type { Attraction } from './types';
import { zezode } from './zezode';

export const attractions: Attraction[] = [...zezode, ...capital, ...coast, ...north];

export const TOURISM_DESK = { name: 'Doreduru Tourism Desk', profile: { key: 'tourism-desk', downloadUrl: '/seed-files/tourism-desk.svg' } };

/**
 * Shown in place of a reign or religion that an attraction leaves out.
 */
const NOT_KNOWN = '–';

/**
 * For the key "x" and the view "cover" this gives "/seed-files/x-cover.svg".
 */
const picture = (key: string, view: View) => ({
  key: `${key}-${view}`,
  downloadUrl: `/seed-files/${key}-${view}.svg`,
  name: `${key}-${view}.svg`,
  type: 'image',
});

/**
 * `at` is latitude first, and feeds the two number fields, the `GeoPoint` and the map address
 * alike: [13.5, 104] gives "/maps?q=13.5,104". `photo` has one picture for each view in `VIEWS`.
 */
export const temples = published(
  attractions.map(({ key, title, name, summary, history, date, reign, style, religion, tour, open, province, at }) => ({
    key,
    title,
    short_title: name,
    short_description: summary,
    description: history.map((paragraph) => `<p>${paragraph}</p>`).join(''),
    date,
    reign: reign ?? NOT_KNOWN,
    style,
    religion: religion ?? NOT_KNOWN,
    tour,
    open_hour: open,
    province: placeOf(provinces, province),
    latitude: at[0],
    longitude: at[1],
    geo_point: new GeoPoint(...at),
    urlMap: `/maps?q=${at.join()}`,
    thumbnail: picture(key, 'cover'),
    photo: (Object.keys(VIEWS) as View[]).map((view) => picture(key, view)),
    auther: TOURISM_DESK,
    keywords: searchTerms(title, name),
  })),
);
