/*
 * Makes the seed list of places to stay from a small text table with one line per home. The cells
 * are split by table(), each province number is resolved to a short copy of the province, and
 * published() adds order and status.
 */
import { published, table } from '../records';
import { placeOf, provinces } from './provinces';

/** Places to stay. All of them are made up. */
const ROWS = `
  12 | Riverside Lotus Hotel       | សណ្ឋាគារផ្កាឈូកមាត់ទន្លេ
  12 | Four Faces Hotel            | សណ្ឋាគារចតុមុខ
  12 | Garden Street Guesthouse    | ផ្ទះសំណាក់ផ្លូវសួនច្បារ
  12 | Old Market Residence        | អាផាតមិនផ្សារចាស់
  17 | Stone Gate Hotel            | សណ្ឋាគារទ្វារថ្ម
  17 | Silk Farm Lodge             | ផ្ទះសំណាក់កសិដ្ឋានសូត្រ
  17 | Palm Sugar Boutique Hotel   | សណ្ឋាគារស្ករត្នោត
  17 | Moonlit Moat Hotel          | សណ្ឋាគារគូទឹកក្រោមពន្លឺព្រះចន្ទ
  18 | White Sand Beach Hotel      | សណ្ឋាគារឆ្នេរខ្សាច់ស
  18 | Fisherman's Bay Bungalows   | បឹងហ្គាឡូឈូងសមុទ្រអ្នកនេសាទ
  7  | Pepper Hill Retreat         | រមណីយដ្ឋានភ្នំម្រេច
  7  | Salt Field Guesthouse       | ផ្ទះសំណាក់វាលអំបិល
  23 | Crab Pier Hotel             | សណ្ឋាគារផែក្ដាម
  2  | Bamboo Train Hotel          | សណ្ឋាគាររថភ្លើងឫស្សី
  3  | Long Bridge Hotel           | សណ្ឋាគារស្ពានវែង
  9  | Mangrove Walk Lodge         | ផ្ទះសំណាក់ព្រៃកោងកាង
  10 | River Dolphin Guesthouse    | ផ្ទះសំណាក់ផ្សោតទន្លេ
  11 | Misty Pine Lodge            | ផ្ទះសំណាក់ព្រៃស្រល់
  16 | Volcano Lake Lodge          | ផ្ទះសំណាក់បឹងភ្នំភ្លើង
`;

/**
 * The key comes from the English name, with each run of characters other than a to z turned into
 * one hyphen: "Fisherman's Bay Bungalows" becomes fisherman-s-bay-bungalows. Digits are dropped
 * too, so two names that differ only in a number would share a key.
 */
export const homes = published(
  table(['province', 'en_name', 'name'], ROWS).map(({ province, en_name, name }) => ({
    key: en_name.toLowerCase().replace(/[^a-z]+/g, '-'),
    name,
    en_name,
    owner_id: null,
    province: placeOf(provinces, province),
  })),
);
