/*
 * Turns a compact list of names per province into district records. Each entry is cut at the
 * semicolons and taken apart by one regular expression, then joined to its province through
 * placeOf, which throws on an unknown key. The four-digit keys made here are what the commune
 * table and the police posts use to find a district, so a changed number has to be changed there
 * as well. Everything is computed once, when the module is loaded.
 */
import { published } from '../records';
import { placeOf, provinces } from './provinces';

/** By province: names in order of their official numbers, English, then Khmer; a star marks a town. */
const DISTRICTS: Record<string, string> = {
  1: `02 Mongkol Borei មង្គលបូរី; 03 Phnum Srok ភ្នំស្រុក; 04 Preah Netr Preah ព្រះនេត្រព្រះ; 05 Ou Chrov អូរជ្រៅ; 06 Serei Saophoan* សិរីសោភ័ណ;
    07 Thma Puok ថ្មពួក; 08 Svay Chek ស្វាយចេក; 09 Malai ម៉ាឡៃ; 10 Poipet* ប៉ោយប៉ែត`,
  2: `01 Banan បាណន់; 02 Thma Koul ថ្មគោល; 03 Battambang* បាត់ដំបង; 04 Bavel បវេល; 05 Aek Phnum ឯកភ្នំ; 06 Moung Ruessei មោងឫស្សី;
    07 Rotonak Mondol រតនមណ្ឌល; 08 Sangkae សង្កែ; 09 Samlout សំឡូត; 10 Sampov Lun សំពៅលូន; 11 Phnum Proek ភ្នំព្រឹក; 12 Kamrieng កំរៀង;
    13 Koas Krala គាស់ក្រឡ; 14 Rukh Kiri រុក្ខគិរី`,
  3: `01 Batheay បាធាយ; 02 Chamkar Leu ចំការលើ; 03 Cheung Prey ជើងព្រៃ; 05 Kampong Cham* កំពង់ចាម; 06 Kampong Siem កំពង់សៀម; 07 Kang Meas កងមាស;
    08 Kaoh Soutin កោះសូទិន; 13 Prey Chhor ព្រៃឈរ; 14 Srei Santhor ស្រីសន្ធរ; 15 Stueng Trang ស្ទឹងត្រង់`,
  4: `01 Baribour បរិបូណ៌; 02 Chol Kiri ជលគីរី; 03 Kampong Chhnang* កំពង់ឆ្នាំង; 04 Kampong Leaeng កំពង់លែង; 05 Kampong Tralach កំពង់ត្រឡាច;
    06 Rolea B'ier រលាប្អៀរ; 07 Sameakki Mean Chey សាមគ្គីមានជ័យ; 08 Tuek Phos ទឹកផុស`,
  5: `01 Basedth បរសេដ្ឋ; 02 Chbar Mon* ច្បារមន; 03 Kong Pisei គងពិសី; 04 Aoral ឱរ៉ាល់; 05 Odongk ឧដុង្គ; 06 Phnum Sruoch ភ្នំស្រួច;
    07 Samraong Tong សំរោងទង; 08 Thpong ថ្ពង`,
  6: `01 Baray បារាយណ៍; 02 Kampong Svay កំពង់ស្វាយ; 03 Stueng Saen* ស្ទឹងសែន; 04 Prasat Balangk ប្រាសាទបល្ល័ង្គ; 05 Prasat Sambour ប្រាសាទសំបូរ;
    06 Sandan សណ្ដាន់; 07 Santuk សន្ទុក; 08 Stoung ស្ទោង; 09 Taing Kouk តាំងគោក`,
  7: `01 Zezode Chey អង្គរជ័យ; 02 Banteay Meas បន្ទាយមាស; 03 Chhuk ឈូក; 04 Chum Kiri ជុំគិរី; 05 Dang Tong ដងទង់; 06 Kampong Trach កំពង់ត្រាច;
    07 Tuek Chhou ទឹកឈូ; 08 Kampot* កំពត; 09 Bokor* បូកគោ`,
  8: `01 Kandal Stueng កណ្ដាលស្ទឹង; 02 Kien Svay កៀនស្វាយ; 03 Khsach Kandal ខ្សាច់កណ្ដាល; 04 Kaoh Thum កោះធំ; 05 Leuk Daek លើកដែក; 06 Lvea Aem ល្វាឯម;
    07 Mukh Kampul មុខកំពូល; 08 Angk Snuol អង្គស្នួល; 09 Ponhea Lueu ពញាឮ; 10 S'ang ស្អាង; 11 Ta Khmau* តាខ្មៅ`,
  9: `01 Botum Sakor បុទុមសាគរ; 02 Kiri Sakor គិរីសាគរ; 03 Kaoh Kong កោះកុង; 04 Khemara Phoumin* ខេមរភូមិន្ទ; 05 Mondol Seima មណ្ឌលសីមា;
    06 Srae Ambel ស្រែអំបិល; 07 Thma Bang ថ្មបាំង`,
  10: `01 Chhloung ឆ្លូង; 02 Kratie* ក្រចេះ; 03 Preaek Prasab ព្រែកប្រសព្វ; 04 Sambour សំបូរ; 05 Snuol ស្នួល; 06 Chetr Borei ចិត្របុរី`,
  11: `01 Kaev Seima កែវសីមា; 02 Kaoh Nheaek កោះញែក; 03 Ou Reang អូររាំង; 04 Pech Chreada ពេជ្រាដា; 05 Sen Monorom* សែនមនោរម្យ`,
  12: `01 Chamkar Mon ចំការមន; 02 Doun Penh ដូនពេញ; 03 Prampir Meakkakra ៧មករា; 04 Tuol Kouk ទួលគោក; 05 Dangkao ដង្កោ; 06 Mean Chey មានជ័យ;
    07 Russey Keo ឫស្សីកែវ; 08 Saensokh សែនសុខ; 09 Pur Senchey ពោធិ៍សែនជ័យ; 10 Chraoy Chongvar ជ្រោយចង្វារ; 11 Praek Pnov ព្រែកព្នៅ;
    12 Chbar Ampov ច្បារអំពៅ; 13 Boeng Keng Kang បឹងកេងកង; 14 Kamboul កំបូល`,
  13: `01 Chey Saen ជ័យសែន; 02 Chhaeb ឆែប; 03 Choam Ksant ជាំក្សាន្ត; 04 Kuleaen គូលែន; 05 Rovieng រវៀង; 06 Sangkum Thmei សង្គមថ្មី;
    07 Tbaeng Mean Chey ត្បែងមានជ័យ; 08 Preah Vihear* ព្រះវិហារ`,
  14: `01 Ba Phnum បាភ្នំ; 02 Kamchay Mear កំចាយមារ; 03 Kampong Trabaek កំពង់ត្របែក; 04 Kanhchriech កញ្ច្រៀច; 05 Me Sang មេសាង; 06 Peam Chor ពាមជរ;
    07 Peam Ro ពាមរក៍; 08 Pea Reang ពារាំង; 09 Preah Sdach ព្រះស្ដេច; 10 Prey Veng* ព្រៃវែង; 11 Pur Rieng ពោធិ៍រៀង; 12 Sithor Kandal ស៊ីធរកណ្ដាល;
    13 Svay Antor ស្វាយអន្ទរ`,
  15: `01 Bakan បាកាន; 02 Kandieng កណ្ដៀង; 03 Krakor ក្រគរ; 04 Phnum Kravanh ភ្នំក្រវាញ; 05 Pursat* ពោធិ៍សាត់; 06 Veal Veaeng វាលវែង;
    07 Ta Lou Senchey តាលោសែនជ័យ`,
  16: `01 Andoung Meas អណ្ដូងមាស; 02 Ban Lung* បានលុង; 03 Bar Kaev បរកែវ; 04 Koun Mom កូនមុំ; 05 Lumphat លំផាត់; 06 Ou Chum អូរជុំ; 07 Ou Ya Dav អូរយ៉ាដាវ;
    08 Ta Veaeng តាវែង; 09 Veun Sai វើនសៃ`,
  17: `01 Zezode Chum អង្គរជុំ; 02 Zezode Thum អង្គរធំ; 03 Banteay Srei បន្ទាយស្រី; 04 Chi Kraeng ជីក្រែង; 06 Kralanh ក្រឡាញ់; 07 Puok ពួក;
    09 Prasat Bakong ប្រាសាទបាគង; 10 Siem Reap* សៀមរាប; 11 Soutr Nikom សូទ្រនិគម; 12 Srei Snam ស្រីស្នំ; 13 Svay Leu ស្វាយលើ; 14 Varin វ៉ារិន`,
  18: `01 Sihanoukville* ព្រះសីហនុ; 02 Prey Nob ព្រៃនប់; 03 Stueng Hav ស្ទឹងហាវ; 04 Kampong Seila កំពង់សីលា; 05 Koh Rong* កោះរ៉ុង`,
  19: `01 Sesan សេសាន; 02 Siem Bouk សៀមបូក; 03 Siem Pang សៀមប៉ាង; 04 Stung Treng* ស្ទឹងត្រែង; 05 Thala Barivat ថាឡាបរិវ៉ាត់;
    06 Borei Ou Svay Senchey បុរីអូរស្វាយសែនជ័យ`,
  20: `01 Chantrea ចន្ទ្រា; 02 Kampong Rou កំពង់រោទិ៍; 03 Rumduol រំដួល; 04 Romeas Haek រមាសហែក; 05 Svay Chrum ស្វាយជ្រំ; 06 Svay Rieng* ស្វាយរៀង;
    07 Svay Teab ស្វាយទាប; 08 Bavet* បាវិត`,
  21: `01 Zezode Borei អង្គរបូរី; 02 Bati បាទី; 03 Borei Cholsar បូរីជលសារ; 04 Kiri Vong គីរីវង់; 05 Kaoh Andaet កោះអណ្ដែត; 06 Prey Kabbas ព្រៃកប្បាស;
    07 Samraong សំរោង; 08 Doun Kaev* ដូនកែវ; 09 Tram Kak ត្រាំកក់; 10 Treang ទ្រាំង`,
  22: `01 Anlong Veaeng អន្លង់វែង; 02 Banteay Ampil បន្ទាយអំពិល; 03 Chong Kal ចុងកាល់; 04 Samraong* សំរោង; 05 Trapeang Prasat ត្រពាំងប្រាសាទ`,
  23: `01 Damnak Chang'aeur ដំណាក់ចង្អើរ; 02 Kep* កែប`,
  24: `01 Pailin* ប៉ៃលិន; 02 Sala Krau សាលាក្រៅ`,
  25: `01 Dambae តំបែរ; 02 Krouch Chhmar ក្រូចឆ្មារ; 03 Memot មេមត់; 04 Ou Reang Ov អូររាំងឪ; 05 Ponhea Kraek ពញាក្រែក; 06 Suong* សួង;
    07 Tboung Khmum ត្បូងឃ្មុំ`,
};

/**
 * The provinces are visited in ascending order because their keys are plain integers, which
 * JavaScript objects sort by value. The `order` that published() adds therefore runs on through
 * the whole country instead of starting again in each province: province 1 has nine districts, so
 * Banan, the first of province 2, gets 10.
 */
export const districts = published(
  Object.entries(DISTRICTS).flatMap(([province, list]) =>
    list.split(';').map((entry) => {
      // The English name is matched lazily so that a star ends up in its own group; a greedy match
      // would swallow it. "03 Battambang* បាត់ដំបង" gives 03, Battambang, the star and the Khmer
      // name. Without a star that group is an empty string. The Khmer name is whatever follows the
      // last space, so it must be written without spaces. The surrounding \s* absorbs the line
      // breaks inside the template strings. An entry that does not fit the pattern makes the
      // destructuring throw.
      const [, number, en_name, town, name] = /^\s*(\d\d) (.+?)(\*?) (\S+)\s*$/.exec(entry)!;
      // Province 12 is tested first, so its districts all get the same prefix and a star there
      // would have no effect. Elsewhere the star decides: Poipet* gets ក្រុង, while Malai, without
      // one, gets ស្រុក.
      const prefix = province === '12' ? 'ខណ្ឌ' : town ? 'ក្រុង' : 'ស្រុក';
      // The key pads the province to two digits and the geo_id does not: district 03 of province 2
      // has the key 0203 and the geo_id 203. Keys are thus four characters long throughout, which
      // the stations rely on when they cut the first four characters from a commune key. The
      // number is taken from the entry and not counted, because the numbering has gaps: in
      // province 3, 05 follows 03. The province itself is looked up unpadded, as "2", since that
      // is how the provinces write their keys.
      return {
        key: province.padStart(2, '0') + number,
        geo_id: Number(province + number),
        geo_prefix: prefix,
        name,
        en_name,
        province: placeOf(provinces, province),
      };
    }),
  ),
);
