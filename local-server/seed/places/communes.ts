/*
 * Builds two seed lists, the communes of some towns and the numbered villages inside them, from
 * one compact table. The table is first flattened into pairs of a commune and its village count;
 * one list keeps the communes, the other expands the counts. Each key extends the key of the place
 * above it by two digits, and each record carries a short copy of that place. All this happens
 * while the module loads, so a key that matches no district stops the import.
 */
import { published, type SeedRecord } from '../records';
import { districts } from './districts';
import { placeOf } from './provinces';

/** The communes of the towns where most visitors stay, by district. Villages have numbers instead of names, so only their count is given. */
const COMMUNES: Record<string, { villages?: number; names: string }> = {
  '1201': { villages: 5, names: 'Tonle Basak ទន្លេបាសាក់; Tuol Tumpung 1 ទួលទំពូងទី១; Tuol Tumpung 2 ទួលទំពូងទី២; Boeng Trabaek បឹងត្របែក; Phsar Daeum Thkov ផ្សារដើមថ្កូវ' },
  '1202': {
    villages: 5,
    names: `Phsar Thmei 1 ផ្សារថ្មីទី១; Phsar Thmei 2 ផ្សារថ្មីទី២; Phsar Thmei 3 ផ្សារថ្មីទី៣; Boeng Reang បឹងរាំង; Phsar Kandal 1 ផ្សារកណ្ដាលទី១;
      Phsar Kandal 2 ផ្សារកណ្ដាលទី២; Chakto Mukh ចតុមុខ; Chey Chummeah ជ័យជំនះ; Phsar Chas ផ្សារចាស់; Srah Chak ស្រះចក; Wat Phnum វត្តភ្នំ`,
  },
  '1203': {
    villages: 5,
    names: `Ou Ruessei 1 អូរឫស្សីទី១; Ou Ruessei 2 អូរឫស្សីទី២; Ou Ruessei 3 អូរឫស្សីទី៣; Ou Ruessei 4 អូរឫស្សីទី៤; Monourom មនោរម្យ; Mittapheap មិត្តភាព;
      Veal Vong វាលវង់; Boeng Proluet បឹងព្រលឹត`,
  },
  '1204': {
    villages: 5,
    names: `Phsar Depou 1 ផ្សារដេប៉ូទី១; Phsar Depou 2 ផ្សារដេប៉ូទី២; Phsar Depou 3 ផ្សារដេប៉ូទី៣; Tuek L'ak 1 ទឹកល្អក់ទី១; Tuek L'ak 2 ទឹកល្អក់ទី២;
      Tuek L'ak 3 ទឹកល្អក់ទី៣; Boeng Kak 1 បឹងកក់ទី១; Boeng Kak 2 បឹងកក់ទី២; Phsar Daeum Kor ផ្សារដើមគរ; Boeng Salang បឹងសាឡាង`,
  },
  '1213': {
    villages: 5,
    names: `Boeng Keng Kang 1 បឹងកេងកងទី១; Boeng Keng Kang 2 បឹងកេងកងទី២; Boeng Keng Kang 3 បឹងកេងកងទី៣; Olympic អូឡាំពិក; Tumnob Tuek ទំនប់ទឹក;
      Tuol Svay Prey 1 ទួលស្វាយព្រៃទី១; Tuol Svay Prey 2 ទួលស្វាយព្រៃទី២`,
  },
  '1710': {
    names: `Sla Kram ស្លក្រាម; Svay Dankum ស្វាយដង្គំ; Kok Chak គោកចក; Sala Kamraeuk សាលាកំរើក; Nokor Thum នគរធំ; Chreav ជ្រាវ; Chong Khnies ចុងឃ្នៀស;
      Sambuor សំបួរ; Siem Reap សៀមរាប; Srangae ស្រង៉ែ; Krabei Riel ក្របីរៀល; Tuek Vil ទឹកវិល`,
  },
  '1801': { villages: 3, names: 'Sangkat 1 លេខ១; Sangkat 2 លេខ២; Sangkat 3 លេខ៣; Sangkat 4 លេខ៤' },
  '0203': {
    names: `Tuol Ta Aek ទួលតាឯក; Preaek Preah Sdach ព្រែកព្រះស្ដេច; Rotanak រតនៈ; Chamkar Samraong ចំការសំរោង; Sla Kaet ស្លាកែត;
      Kdol Doun Teav ក្ដុលដូនទាវ; Ou Mal អូរម៉ាល់; Wat Kor វត្តគរ; Ou Char អូរចារ; Svay Pao ស្វាយប៉ោ`,
  },
  '0708': { names: 'Kampong Kandal កំពង់កណ្ដាល; Krang Ampil ក្រាំងអំពិល; Kampong Bay កំពង់បាយ; Andoung Khmer អណ្ដូងខ្មែរ; Traeuy Kaoh ត្រើយកោះ' },
  '2302': { names: 'Kep កែប; Prey Thum ព្រៃធំ; Ou Krasar អូរក្រសារ' },
};

const khmerDigits = (number: number) => String(number).replace(/\d/g, (digit) => String.fromCodePoint(0x17e0 + Number(digit)));

/**
 * Object.entries yields keys that read as plain integers first, in ascending order, then those
 * with a leading zero. So 2302 comes before 0203 and 0708, and the `order` of the records follows
 * that.
 */
const listed = Object.entries(COMMUNES).flatMap(([district, { names, villages = 0 }]) =>
  names.split(';').map((entry, index) => {
    // The greedy first group runs to the last space, so "Tuol Tumpung 1" stays whole and the Khmer
    // name must not contain a space. An empty entry, as after a trailing semicolon, would not
    // match and would throw here.
    const [, en_name, name] = /^\s*(.+) (\S+)\s*$/.exec(entry)!;
    // The number is the position in the list: Wat Phnum, eleventh under 1202, becomes 120211.
    // Inserting a name shifts all later keys, and the police posts refer to communes by these
    // keys.
    const key = district + String(index + 1).padStart(2, '0');
    return { commune: { key, geo_id: Number(key), geo_prefix: 'សង្កាត់', name, en_name, district: placeOf(districts, district) }, villages };
  }),
);

export const communes = published(listed.map(({ commune }) => commune));

export const villages = published<SeedRecord>(
  listed.flatMap(({ commune, villages }) =>
    Array.from({ length: villages }, (_, index) => {
      // Commune 120101 with five villages gives the keys 12010101 to 12010105. A count of 0 gives
      // an empty array, hence no villages.
      const key = commune.key + String(index + 1).padStart(2, '0');
      return {
        key,
        geo_id: Number(key),
        geo_prefix: 'ភូមិ',
        name: `ភូមិ${khmerDigits(index + 1)}`,
        en_name: `Village ${index + 1}`,
        commune: placeOf(communes, commune.key),
      };
    }),
  ),
);
