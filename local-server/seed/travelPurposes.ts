/*
 * Turns a text table of travel purposes into seed records and joins each purpose to the visas that
 * suit it. `ROWS` holds a key and the names by language, `VISAS` holds visa keys, and the mapping
 * at the end brings both together by the purpose's key. A purpose without an entry in `VISAS` gets
 * all visa types that aren't private.
 */
import { OTHER } from './occupations';
import { LANGUAGES, published, searchTerms, table, textFields, type SeedRecord } from './records';
import { visaTypes } from './visaTypes';

/**
 * These keys must be spelt as in `visaTypes`; to the compiler they are plain strings.
 */
const TOURIST = ['T', 'T1', 'T2', 'T3'];
const ORDINARY = ['E', 'E1', 'E2', 'E3'];

const VISAS: Record<string, string[]> = {
  holiday: [...TOURIST, 'K'],
  visit: [...TOURIST, 'K'],
  business: ORDINARY,
  conference: [...ORDINARY, 'B', 'C'],
  work: ORDINARY,
  study: ORDINARY,
  medical: [...TOURIST, ...ORDINARY],
  mission: ['A', 'B', 'C'],
  transit: ['D', ...TOURIST],
  crew: ['D'],
};

/**
 * The cells are read as the key and then the names in the order of `LANGUAGES`, so a new language
 * needs its column at the same position in each row.
 */
const ROWS = `
  holiday    | Holiday                     | កម្សាន្ត                     | 度假       | 観光・休暇     | 휴가 및 관광      | ท่องเที่ยว            | Du lịch                  | Vacances                     | Vacaciones
  visit      | Visit to family or friends  | ទៅលេងគ្រួសារ ឬមិត្តភក្តិ        | 探亲访友    | 家族・友人の訪問 | 가족 또는 친구 방문  | เยี่ยมครอบครัวหรือเพื่อน  | Thăm gia đình, bạn bè      | Visite à la famille ou aux amis | Visita a familiares o amigos
  business   | Business                    | អាជីវកម្ម                    | 商务       | 商用          | 사업            | ธุรกิจ               | Kinh doanh               | Affaires                     | Negocios
  conference | Meeting or conference       | ប្រជុំ ឬសន្និសីទ                | 会议       | 会議・学会      | 회의 또는 학회      | ประชุมหรือสัมมนา       | Họp, hội nghị             | Réunion ou conférence        | Reunión o congreso
  work       | Employment                  | ការងារ                      | 工作       | 就労          | 취업            | ทำงาน               | Làm việc                 | Emploi                       | Trabajo
  study      | Study                       | ការសិក្សា                    | 学习       | 留学          | 유학            | ศึกษาต่อ              | Học tập                  | Études                       | Estudios
  medical    | Medical treatment           | ការព្យាបាលជំងឺ                 | 医疗       | 治療          | 치료            | รักษาพยาบาล          | Chữa bệnh                | Soins médicaux               | Tratamiento médico
  mission    | Official mission            | បេសកកម្មផ្លូវការ               | 公务       | 公務          | 공무            | ปฏิบัติราชการ          | Công vụ                  | Mission officielle           | Misión oficial
  transit    | Transit                     | ឆ្លងកាត់                      | 过境       | 乗り継ぎ・通過   | 경유            | เดินทางผ่าน           | Quá cảnh                 | Transit                      | Tránsito
  crew       | Crew duty                   | បំពេញការងារជាបុគ្គលិកយានយន្ត     | 机组或船员执勤 | 乗務          | 승무원 근무       | ปฏิบัติหน้าที่ลูกเรือ       | Nhiệm vụ tổ bay, thủy thủ   | Service d’équipage           | Servicio de tripulación
  other      | Other                       | ផ្សេងៗ                      | 其他       | その他         | 기타            | อื่น ๆ               | Khác                     | Autre                        | Otro
`;

/**
 * Exemptions are private, so `EXEMPTION_A` drops out here while the visa `A` stays.
 */
const allVisas = visaTypes.filter((visa) => !visa.is_private).map((visa) => visa.key);

/**
 * The code of a visa can be copied from its key, because only exemptions have a code that differs
 * from the key, and none of them gets here.
 */
export const travelPurposes = published<SeedRecord>(
  table(['key', ...LANGUAGES], ROWS).map(({ key, ...names }) => {
    // `transit` gives D, T, T1, T2 and T3. `other` has no entry and gets `allVisas`, as would a
    // purpose whose key is spelt differently in the two tables.
    const visaTypeKeys = VISAS[key] ?? allVisas;
    return {
      key,
      ...textFields('name', names),
      ...(key === 'other' && { order: OTHER }),
      visaTypeKeys,
      visaTypes: visaTypeKeys.map((visaKey) => ({ key: visaKey, code: visaKey })),
      keywords: searchTerms(...Object.values(names)),
    };
  }),
);
