/*
 * Provides the provinces, the top level of the seeded places, and the lookup with which other
 * lists refer to a place. The text table becomes records with numbers and a GeoPoint. Districts,
 * communes, homes and stations then call placeOf while they load, so a wrong reference fails at
 * once. The stations also scatter their positions around the coordinates given here.
 */
import { GeoPoint } from '../../documents/geoPoint';
import { published, table } from '../records';

/**
 * Keys have no leading zero. They are compared as strings, so "1" finds a province and "01" does
 * not.
 */
const ROWS = `
  1  | Banteay Meanchey | បន្ទាយមានជ័យ  | 13.5859 | 102.9737
  2  | Battambang       | បាត់ដំបង      | 13.1027 | 103.1982
  3  | Kampong Cham     | កំពង់ចាម      | 11.9934 | 105.4635
  4  | Kampong Chhnang  | កំពង់ឆ្នាំង     | 12.2500 | 104.6667
  5  | Kampong Speu     | កំពង់ស្ពឺ       | 11.4533 | 104.5208
  6  | Kampong Thom     | កំពង់ធំ        | 12.7111 | 104.8887
  7  | Kampot           | កំពត         | 10.6104 | 104.1815
  8  | Kandal           | កណ្ដាល       | 11.4833 | 104.9500
  9  | Koh Kong         | កោះកុង        | 11.6153 | 102.9838
  10 | Kratie           | ក្រចេះ        | 12.4881 | 106.0188
  11 | Mondulkiri       | មណ្ឌលគិរី      | 12.4558 | 107.1881
  12 | Phnom Penh       | ភ្នំពេញ       | 11.5687 | 104.9211
  13 | Preah Vihear     | ព្រះវិហារ      | 13.8073 | 104.9804
  14 | Prey Veng        | ព្រៃវែង       | 11.4868 | 105.3253
  15 | Pursat           | ពោធិ៍សាត់      | 12.5388 | 103.9192
  16 | Ratanakiri       | រតនគិរី       | 13.7394 | 106.9873
  17 | Siem Reap        | សៀមរាប       | 13.3618 | 103.8606
  18 | Preah Sihanouk   | ព្រះសីហនុ      | 10.6275 | 103.5221
  19 | Stung Treng      | ស្ទឹងត្រែង      | 13.5259 | 105.9683
  20 | Svay Rieng       | ស្វាយរៀង      | 11.0879 | 105.7994
  21 | Takeo            | តាកែវ        | 10.9908 | 104.7850
  22 | Oddar Meanchey   | ឧត្ដរមានជ័យ    | 14.1811 | 103.5178
  23 | Kep              | កែប          | 10.4829 | 104.3167
  24 | Pailin           | ប៉ៃលិន        | 12.8489 | 102.6093
  25 | Tboung Khmum     | ត្បូងឃ្មុំ       | 11.9119 | 105.6585
`;

export const provinces = published(
  table(['key', 'en_name', 'name', 'latitude', 'longitude'], ROWS).map(({ key, en_name, name, latitude, longitude }) => ({
    key,
    geo_id: Number(key),
    geo_prefix: en_name === 'Phnom Penh' ? 'រាជធានី' : 'ខេត្ត',
    name,
    en_name,
    geoPoint: new GeoPoint(Number(latitude), Number(longitude)),
  })),
);

/**
 * The short form in which one record carries another: enough to show its name in Khmer or English
 * and to look up the full record by key.
 */
export interface Place {
  key: string;
  name: string;
  en_name: string;
}

/** Finds the place to which another record refers. */
export function placeOf(places: Place[], key: string): Place {
  const place = places.find((candidate) => candidate.key === key);
  // Throwing keeps a record with a dangling reference from ever being built.
  if (!place) throw new Error(`There is no place ${key}`);
  // Copies just these three fields, so that the place's own parent, coordinates and order are not
  // repeated in every record that refers to it.
  return { key, name: place.name, en_name: place.en_name };
}
