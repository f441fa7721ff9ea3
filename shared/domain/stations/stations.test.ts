/*
 * Covers the titles and logos of stations, the search for the nearest one, and the choice of a
 * text by language. Each part leaves out names, positions or translations on purpose, to pin down
 * what is used in their place.
 */
import { expect, it } from 'vitest';
import { distanceText, findClosestStation, getDistance, sortClosestData } from '@/shared/utilities/distance';
import { generateLanguageName, switchLangText } from '../languageTexts';
import { getStationTitle, renderLogo, type TitledStation } from './stations';

it('titles a station by its own words, or by its kind and place', () => {
  // Each row holds a station, its English title and its Khmer title. In the second row the village
  // has no English name, so English moves on to the commune while Khmer keeps the village. A
  // station without a place keeps the trailing space.
  const cases: [TitledStation, string, string][] = [
    [{ description: 'Riverside post' }, 'Riverside post', 'Riverside post'],
    [{ type: { key: 3 }, station_type_key: 2, village: { name: 'ភូមិ' }, commune: { en_name: 'Chrouy' } }, 'Inspector\u200b Chrouy', 'អធិការ\u200b ភូមិ'],
    [{ type: { key: 3 } }, 'Police Station\u200b ', 'ប៉ុស្តិ៍នគរបាល\u200b\u200b '],
    [{ type: { key: 1 }, province: { name: 'ខេត្ត', en_name: 'Kep' } }, 'Hospital Kep', 'មន្ទីរពេទ្យ ខេត្ត'],
    [{ type: { key: 2 }, district: { en_name: 'Tuol' } }, 'Fire Station Tuol', 'ស្ថា\u200bនី\u200bយ៏\u200bអគ្គីភ័យ '],
  ];
  for (const [station, english, khmer] of cases) expect([getStationTitle(station, 'en'), getStationTitle(station, 'kh')]).toEqual([english, khmer]);
  expect([3, 1, 2].map((key) => renderLogo({ type: { key } }))).toEqual(['BRASK', 'HOSPITAL_LOGO', 'FIRE_FIGHTER_LOGO']);
});

it('finds the nearest station, the one at the very place too', () => {
  const here = { latitude: 0, longitude: 0 };
  const stations = [{ id: 'far', map: { latitude: 0, longitude: 1 } }, { id: 'lost' }, { id: 'here', map: here }];
  // The fallback of -1 keeps a missing distance apart from a real 0. One degree of longitude at
  // the equator is 6371 × π / 180, about 111 km.
  expect(sortClosestData(here, stations).map(({ id, distance }) => [id, Math.round(distance ?? -1)])).toEqual([
    ['here', 0],
    ['far', 111],
  ]);
  expect([findClosestStation(here, stations)?.id, findClosestStation(here, [{ id: 'lost' } as (typeof stations)[0]])]).toEqual(['here', undefined]);
  expect(sortClosestData(null, stations)).toEqual(stations);
  expect(getDistance(90, 0, -90, 0)).toBeCloseTo(Math.PI * 6371);
  // The unit depends on the rounded value: 0.996 would round to 1000 m, so it reads 1.0 km, and
  // 9.96 loses its decimal as 10 km.
  expect([0.123, 0.996, 9.94, 9.96, 190.4].map(distanceText)).toEqual(['120 m', '1.0 km', '9.9 km', '10 km', '190 km']);
});

it('gives the texts of a record in the language', () => {
  const option = { name_en: 'Business', name_kh: 'ជំនួញ', name_ch: '商务' };
  expect((['en', 'kh', 'ch', 'es', 'fr'] as const).map((code) => generateLanguageName(code, option))).toEqual([
    'Business',
    'ជំនួញ',
    '商务',
    'Business',
    'Business',
  ]);
  // The empty French text counts as missing, so French gets the plain field, which holds the
  // Khmer.
  const help = { question: 'សំណួរ', question_en: 'Question', question_fr: '' };
  expect((['kh', 'en', 'fr'] as const).map((code) => switchLangText(code, help, 'question'))).toEqual(['សំណួរ', 'Question', 'សំណួរ']);
});
