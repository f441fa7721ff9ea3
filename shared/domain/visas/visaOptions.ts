/*
 * Holds the table of visa options and the lookups that lead from a stored record or a visa type
 * code to a row of it. The table is the single source: the key type and the array derive from it,
 * and other modules build their sets and offers from its keys, codes and row objects. A record is
 * matched by `key` and a visa type by `code`, and both lookups fall back to what the caller passed
 * when no row fits. Nothing here changes after loading, so the functions depend only on their
 * arguments.
 */
import type { LanguageCode } from '@/shared/i18n/languages';
import type { VisaOptionObj } from '../records/movement';
import type { Nothing } from '../records/values';

/**
 * The ways in which a foreign traveller can enter: with a new visa, with a visa that they already have, or without a visa. Records keep a shorter
 * copy of the chosen row; every rule compares the `key`.
 */
export interface VisaOptionRow extends OptionTexts {
  /**
   * Has to equal the name of the row's property in `VISA_OPTIONS`. The type is a plain string, so
   * the compiler doesn't check this. The sets in visaOptionSets hold property names and compare
   * them with the `key` of a record: if the two differed, the option would be in no set and would
   * count as one that only the server knows. Stored records carry this value too, so renaming it
   * cuts them off from their row.
   */
  key: string;
  /** Options are sorted by this number. */
  order: number;
  /** The letter of the visa category, or a word such as "EXEMPTION". */
  code: string;
  /** For an exemption, the letter of the visa that it replaces. */
  code_ref?: string;
  /**
   * Set on the three exemptions and on visas A and B, and left out on all other rows. The flags of
   * a row have the type `true` instead of boolean, so a row either has the flag or omits it, and a
   * reader has to treat a missing flag as no.
   */
  showLength?: true;
  /** The traveller needs no visa. */
  is_exemption?: true;
  /** The traveller already holds a visa or obtains it at the counter. */
  is_has_visa?: true;
  /** The name of the picture that is drawn beside the title. */
  image?: 'E_VISA';
}

/**
 * Each language that remains here adds two required fields to every row, for example `text_fr` and
 * `note_fr`. A new code in `LanguageCode` therefore fails the type check until all rows have a
 * title and a note in it. To give Spanish fields of its own, take it out of this exclusion and out
 * of the condition in `visaOptionText` as well: if that condition stayed, the new texts would be
 * ignored.
 */
type OtherLanguage = Exclude<LanguageCode, 'en' | 'es'>;

/** The plain fields hold English. They also serve the languages that have no field of their own. */
type OptionTexts = { text: string; note: string } & Record<`text_${OtherLanguage}` | `note_${OtherLanguage}`, string>;

/**
 * The position of a row matters as well as its `order`. Eight rows share the number 2, and sorting
 * is stable, so they keep the order in which they reach the sort: an ordinary passport gets T, E,
 * K as they stand here. `findVisaOption` takes the first row whose code is part of the type's
 * code, so a row for a longer code such as "TS" would have to stand above visa T to be found. A
 * new row also needs an entry in the table of meanings in visaOptionSets.
 */
export const VISA_OPTIONS = {
  VISA_EXEMPTION: {
    key: 'VISA_EXEMPTION',
    order: 1,
    code: 'EXEMPTION',
    showLength: true,
    is_exemption: true,
    text: 'Visa exemption (Free visa)',
    text_kh: 'ទិដ្ឋាការលើកលែង (មិនគិតថ្លៃទិដ្ឋាការ)',
    text_ch: '免签证 (免费签证)',
    text_japan: 'ビザ免除 (無料ビザ)',
    text_korea: '비자 면제 (무료 비자)',
    text_thai: 'ได้รับการยกเว้นวีซ่า (วีซ่าฟรี)',
    text_viet: 'Miễn thị thực (Visa miễn phí)',
    text_fr: 'Dispense de visa (Visa gratuit)',
    note: 'For holding ASEAN Passport or MOU countries',
    note_kh: 'សម្រាប់អ្នកកាន់លិខិតឆ្លងដែនរបស់ប្រទេសអាស៊ាន ឬប្រទេសដែលមានអនុស្សរណៈនៃការយោគយល់គ្នា។',
    note_ch: '适用于持有东盟国家或已签署谅解备忘录国家护照的旅客。',
    note_japan: 'ASEAN加盟国または覚書を締結した国のパスポートをお持ちの方が対象です。',
    note_korea: '아세안 국가 또는 양해각서를 체결한 국가의 여권 소지자를 위한 옵션입니다.',
    note_thai: 'สำหรับผู้ถือหนังสือเดินทางของประเทศอาเซียนหรือประเทศที่มีบันทึกความเข้าใจ',
    note_viet: 'Dành cho người mang hộ chiếu của nước ASEAN hoặc của nước có bản ghi nhớ.',
    note_fr: 'Pour les titulaires d’un passeport d’un pays de l’ASEAN ou d’un pays ayant signé un protocole d’accord.',
  },
  VISA_EXEMPTION_A: {
    key: 'VISA_EXEMPTION_A',
    order: 2,
    code: 'EXEMPTION A',
    code_ref: 'A',
    showLength: true,
    is_exemption: true,
    text: 'Visa A exemption (Free visa)',
    text_kh: 'ទិដ្ឋាការ A លើកលែង (មិនគិតថ្លៃទិដ្ឋាការ)',
    text_ch: '签证A豁免（免费签证）',
    text_japan: 'ビザA免除（無料ビザ）',
    text_korea: '비자 A 면제 (무료 비자)',
    text_thai: 'การยกเว้นวีซ่า A (วีซ่าฟรี)',
    text_viet: 'Miễn thị thực A (Visa miễn phí)',
    text_fr: 'Exemption de visa A (Visa gratuit)',
    note: 'For foreigners holding diplomatic passports.',
    note_kh: 'សម្រាប់ជនបរទេសដែលកាន់លិខិតឆ្លងដែនការទូត។',
    note_ch: '适用于持有外交护照的外国人。',
    note_japan: '外交パスポートをお持ちの外国人の方が対象です。',
    note_korea: '외교관 여권을 소지한 외국인을 위한 옵션입니다.',
    note_thai: 'สำหรับชาวต่างชาติที่ถือหนังสือเดินทางทูต',
    note_viet: 'Dành cho người nước ngoài mang hộ chiếu ngoại giao.',
    note_fr: 'Pour les étrangers titulaires d’un passeport diplomatique.',
  },
  VISA_EXEMPTION_B: {
    key: 'VISA_EXEMPTION_B',
    order: 2,
    code: 'EXEMPTION B',
    code_ref: 'B',
    showLength: true,
    is_exemption: true,
    text: 'Visa B exemption (Free visa)',
    text_kh: 'ទិដ្ឋាការ B លើកលែង (មិនគិតថ្លៃទិដ្ឋាការ)',
    text_ch: '签证B豁免（免费签证）',
    text_japan: 'ビザB免除（無料ビザ）',
    text_korea: '비자 B 면제 (무료 비자)',
    text_thai: 'การยกเว้นวีซ่า B (วีซ่าฟรี)',
    text_viet: 'Miễn thị thực B (Visa miễn phí)',
    text_fr: 'Exemption de visa B (Visa gratuit)',
    note: 'For official passport holders on a mission from their governments or organizations that has entered into an MoU with Ministry of Foreign Affair.',
    note_kh: 'សម្រាប់អ្នកកាន់លិខិតឆ្លងដែនផ្លូវការ ដែលបំពេញបេសកកម្មជូនរដ្ឋាភិបាល ឬអង្គការដែលមានអនុស្សរណៈនៃការយោគយល់គ្នាជាមួយក្រសួងការបរទេស។',
    note_ch: '适用于持公务护照、为与外交部签有谅解备忘录的政府或组织执行任务的旅客。',
    note_japan: '外務省と覚書を締結した政府または機関の任務で渡航する、公用パスポートをお持ちの方が対象です。',
    note_korea: '외교부와 양해각서를 체결한 정부 또는 기관의 임무를 수행하는 관용 여권 소지자를 위한 옵션입니다.',
    note_thai: 'สำหรับผู้ถือหนังสือเดินทางราชการที่ปฏิบัติภารกิจให้รัฐบาลหรือองค์กรที่มีบันทึกความเข้าใจกับกระทรวงการต่างประเทศ',
    note_viet: 'Dành cho người mang hộ chiếu công vụ đi công tác cho chính phủ hoặc tổ chức có bản ghi nhớ với Bộ Ngoại giao.',
    note_fr:
      'Pour les titulaires d’un passeport officiel en mission pour un gouvernement ou un organisme lié au ministère des Affaires étrangères par un protocole d’accord.',
  },
  VISA_T: {
    key: 'VISA_T',
    order: 2,
    code: 'T',
    text: 'Apply visa T',
    text_kh: 'ស្នើសុំទិដ្ឋាការ T',
    text_ch: '申请T签证',
    text_japan: 'ビザTを申請する',
    text_korea: 'T 비자 신청',
    text_thai: 'ยื่นวีซ่า T',
    text_viet: 'Xin visa T',
    text_fr: 'Demander le visa T',
    note: 'For tourism purpose as a one-time entry.',
    note_kh: 'សម្រាប់អ្នកដំណើរមកទេសចរណ៍ មានសុពលភាពចូលម្តង។',
    note_ch: '适用于前来旅游的旅客，限入境一次。',
    note_japan: '観光で渡航する方が対象で、入国は1回限りです。',
    note_korea: '관광 목적의 여행자를 위한 1회 입국 비자입니다.',
    note_thai: 'สำหรับผู้เดินทางมาท่องเที่ยว เข้าประเทศได้หนึ่งครั้ง',
    note_viet: 'Dành cho khách du lịch, nhập cảnh một lần.',
    note_fr: 'Pour les voyageurs qui viennent en touristes, valable pour une entrée.',
  },
  VISA_E: {
    key: 'VISA_E',
    order: 2,
    code: 'E',
    text: 'Apply visa E',
    text_kh: 'ស្នើសុំទិដ្ឋាការ E',
    text_ch: '申请E签证',
    text_japan: 'ビザEを申請する',
    text_korea: 'E 비자 신청',
    text_thai: 'ยื่นวีซ่า E',
    text_viet: 'Xin visa E',
    text_fr: 'Demander le visa E',
    note: 'For foreigners not eligible for other types of Visas as a one-time entry.',
    note_kh: 'សម្រាប់ជនបរទេសដែលមិនមានសិទ្ធិស្នើសុំទិដ្ឋាការប្រភេទផ្សេង មានសុពលភាពចូលម្តង។',
    note_ch: '适用于不符合其他签证类型条件的外国人，限入境一次。',
    note_japan: '他の種類のビザの対象とならない外国人の方が対象で、入国は1回限りです。',
    note_korea: '다른 비자 유형에 해당하지 않는 외국인을 위한 1회 입국 비자입니다.',
    note_thai: 'สำหรับชาวต่างชาติที่ไม่มีสิทธิ์ขอวีซ่าประเภทอื่น เข้าประเทศได้หนึ่งครั้ง',
    note_viet: 'Dành cho người nước ngoài không đủ điều kiện xin loại visa khác, nhập cảnh một lần.',
    note_fr: 'Pour les étrangers qui n’ont droit à aucun autre type de visa, valable pour une entrée.',
  },
  VISA_K: {
    key: 'VISA_K',
    order: 2,
    code: 'K',
    text: 'Apply visa K',
    text_kh: 'ស្នើសុំទិដ្ឋាការ K',
    text_ch: '申请K签证',
    text_japan: 'ビザKを申請する',
    text_korea: 'K비자 신청',
    text_thai: 'สมัครวีซ่า K',
    text_viet: 'Xin visa K',
    text_fr: 'Demander le visa K',
    note: 'Doredurun Born travelers holding foreign passports or travel documents.',
    note_kh: 'សម្រាប់អ្នកដំណើរកើតនៅកម្ពុជា ដែលកាន់លិខិតឆ្លងដែន ឬលិខិតធ្វើដំណើរបរទេស។',
    note_ch: '适用于在柬埔寨出生、持有外国护照或旅行证件的旅客。',
    note_japan: 'ドレドゥル生まれで、外国のパスポートまたは渡航文書をお持ちの方が対象です。',
    note_korea: '캄보디아에서 태어나 외국 여권 또는 여행 증명서를 소지한 여행자를 위한 비자입니다.',
    note_thai: 'สำหรับผู้เดินทางที่เกิดในกัมพูชาและถือหนังสือเดินทางหรือเอกสารเดินทางต่างประเทศ',
    note_viet: 'Dành cho khách sinh tại Campuchia mang hộ chiếu hoặc giấy thông hành nước ngoài.',
    note_fr: 'Pour les voyageurs nés à Doreduru, titulaires d’un passeport ou d’un titre de voyage étranger.',
  },
  VISA_A: {
    key: 'VISA_A',
    order: 2,
    code: 'A',
    showLength: true,
    text: 'Apply visa A',
    text_kh: 'ស្នើសុំទិដ្ឋាការ A',
    text_ch: '申请A签证',
    text_japan: 'ビザAを申請する',
    text_korea: '비자 A를 신청하세요',
    text_thai: 'ยื่นวีซ่า ก',
    text_viet: 'Xin thị thực A',
    text_fr: 'Demander le visa A',
    note: 'For foreigners holding diplomatic passports.',
    note_kh: 'សម្រាប់ជនបរទេសដែលកាន់លិខិតឆ្លងដែនការទូត។',
    note_ch: '适用于持有外交护照的外国人。',
    note_japan: '外交パスポートをお持ちの外国人の方が対象です。',
    note_korea: '외교관 여권을 소지한 외국인을 위한 옵션입니다.',
    note_thai: 'สำหรับชาวต่างชาติที่ถือหนังสือเดินทางทูต',
    note_viet: 'Dành cho người nước ngoài mang hộ chiếu ngoại giao.',
    note_fr: 'Pour les étrangers titulaires d’un passeport diplomatique.',
  },
  VISA_B: {
    key: 'VISA_B',
    order: 2,
    code: 'B',
    showLength: true,
    text: 'Apply visa B',
    text_kh: 'ស្នើសុំទិដ្ឋាការ B',
    text_ch: '申请B签证',
    text_japan: 'ビザBを申請する',
    text_korea: '비자 B를 신청하세요',
    text_thai: 'สมัครวีซ่า B',
    text_viet: 'Xin thị thực B',
    text_fr: 'Demander le visa B',
    note: 'For official passport holders on a mission from their governments or organizations that has entered into an MoU with Ministry of Foreign Affair.',
    note_kh: 'សម្រាប់អ្នកកាន់លិខិតឆ្លងដែនផ្លូវការ ដែលបំពេញបេសកកម្មជូនរដ្ឋាភិបាល ឬអង្គការដែលមានអនុស្សរណៈនៃការយោគយល់គ្នាជាមួយក្រសួងការបរទេស។',
    note_ch: '适用于持公务护照、为与外交部签有谅解备忘录的政府或组织执行任务的旅客。',
    note_japan: '外務省と覚書を締結した政府または機関の任務で渡航する、公用パスポートをお持ちの方が対象です。',
    note_korea: '외교부와 양해각서를 체결한 정부 또는 기관의 임무를 수행하는 관용 여권 소지자를 위한 옵션입니다.',
    note_thai: 'สำหรับผู้ถือหนังสือเดินทางราชการที่ปฏิบัติภารกิจให้รัฐบาลหรือองค์กรที่มีบันทึกความเข้าใจกับกระทรวงการต่างประเทศ',
    note_viet: 'Dành cho người mang hộ chiếu công vụ đi công tác cho chính phủ hoặc tổ chức có bản ghi nhớ với Bộ Ngoại giao.',
    note_fr:
      'Pour les titulaires d’un passeport officiel en mission pour un gouvernement ou un organisme lié au ministère des Affaires étrangères par un protocole d’accord.',
  },
  VISA_C: {
    key: 'VISA_C',
    order: 2,
    code: 'C',
    text: 'Apply visa C',
    text_kh: 'ស្នើសុំទិដ្ឋាការ C',
    text_ch: '申请C签证',
    text_japan: 'ビザCを申請する',
    text_korea: '비자 C를 신청하세요',
    text_thai: 'สมัครวีซ่า C',
    text_viet: 'Xin visa C',
    text_fr: 'Demander le visa C',
    note: 'Offered as a courtesy to foreigners and their family members from the Ministry Foreign Affair or other Ministries.',
    note_kh: 'ទិដ្ឋាការសម្រាប់ជនបរទេស និងគ្រួសារ ដែលផ្តល់ជូនដោយក្រសួងការបរទេស ឬក្រសួងផ្សេងទៀត។',
    note_ch: '由外交部或其他部委给予外国人及其家属的礼遇签证。',
    note_japan: '外務省またはその他の省庁が外国人とその家族に発給する儀礼ビザです。',
    note_korea: '외교부 또는 다른 부처가 외국인과 그 가족에게 제공하는 예우 비자입니다.',
    note_thai: 'วีซ่าอัธยาศัยไมตรีสำหรับชาวต่างชาติและครอบครัวที่ออกให้โดยกระทรวงการต่างประเทศหรือกระทรวงอื่น',
    note_viet: 'Visa ưu đãi dành cho người nước ngoài và gia đình, do Bộ Ngoại giao hoặc bộ khác cấp.',
    note_fr: 'Un visa de courtoisie pour les étrangers et leur famille, offert par le ministère des Affaires étrangères ou un autre ministère.',
  },
  VISA_D: {
    key: 'VISA_D',
    order: 8,
    code: 'D',
    text: 'Apply visa D',
    text_kh: 'ស្នើសុំទិដ្ឋាការ D',
    text_ch: '申请D签证',
    text_japan: 'ビザDを申請する',
    text_korea: '비자 D를 신청하세요',
    text_thai: 'สมัครวีซ่า D',
    text_viet: 'Xin thị thực D',
    text_fr: 'Demander le visa D',
    note: 'For foreigners transiting in Doreduru, pilots, staff, employees, and workers on vehicles, trains, ships, and airplanes.',
    note_kh: 'សម្រាប់អ្នកដំណើរឆ្លងកាត់ និងនាវិក បុគ្គលិកយានយន្ត រថភ្លើង និងយន្តហោះ។',
    note_ch: '适用于过境旅客以及车辆、火车、船舶和飞机的乘务人员。',
    note_japan: '乗り継ぎの旅行者、および車両・列車・船舶・航空機の乗務員が対象です。',
    note_korea: '환승 여행자와 차량, 열차, 선박, 항공기의 승무원을 위한 비자입니다.',
    note_thai: 'สำหรับผู้เดินทางผ่านและลูกเรือหรือพนักงานประจำยานพาหนะ รถไฟ เรือ และเครื่องบิน',
    note_viet: 'Dành cho khách quá cảnh và nhân viên của xe, tàu hỏa, tàu thủy và máy bay.',
    note_fr: 'Pour les voyageurs en transit et les équipages de véhicules, trains, navires et avions.',
  },
  VISA_EXTENSION: {
    key: 'VISA_EXTENSION',
    order: 5,
    code: 'EXTENSION',
    is_has_visa: true,
    text: 'Valid visa or stay permit',
    text_kh: 'ប្រើប្រាស់ទិដ្ឋាការពន្យារដែលមានសុពលភាព',
    text_ch: '有效签证或居留许可',
    text_japan: '有効なビザまたは滞在許可証',
    text_korea: '유효한 비자 또는 체류 허가',
    text_thai: 'วีซ่าที่ถูกต้องหรือใบอนุญาตการเข้าพัก',
    text_viet: 'Thị thực hợp lệ hoặc giấy phép lưu trú',
    text_fr: 'Visa ou permis de séjour valide',
    note: 'For travelers using a visa or stay permit issued by Ostrevane Doreduru.',
    note_kh: 'សម្រាប់អ្នកដំណើរដែលមានទិដ្ឋាការ ឬប័ណ្ណស្នាក់នៅ ដែលបានចេញដោយសេវាអន្តោប្រវេសន៍រួចហើយ។',
    note_ch: '适用于已持有柬埔寨移民部门签发的签证或居留许可的旅客。',
    note_japan: '入国管理当局が発給したビザまたは滞在許可証をすでにお持ちの方が対象です。',
    note_korea: '출입국 당국이 이미 발급한 비자 또는 체류 허가를 소지한 여행자를 위한 옵션입니다.',
    note_thai: 'สำหรับผู้เดินทางที่มีวีซ่าหรือใบอนุญาตพำนักซึ่งออกโดยสำนักงานตรวจคนเข้าเมืองของประเทศแล้ว',
    note_viet: 'Dành cho khách đã có visa hoặc giấy phép lưu trú do cơ quan xuất nhập cảnh cấp.',
    note_fr: 'Pour les voyageurs titulaires d’un visa ou d’un permis de séjour déjà délivré par le service d’immigration du pays.',
  },
  E_VISA: {
    key: 'E_VISA',
    order: 6,
    code: 'E_VISA',
    is_has_visa: true,
    image: 'E_VISA',
    text: 'Valid e-Visa',
    text_kh: 'ប្រើប្រាស់ទិដ្ឋាការតាមប្រព័ន្ធ e-Visa',
    text_ch: '有效电子签证',
    text_japan: '有効な電子ビザ',
    text_korea: '유효한 e비자',
    text_thai: 'วีซ่าอิเล็กทรอนิกส์ที่ถูกต้อง',
    text_viet: 'Visa điện tử hợp lệ',
    text_fr: 'Visa électronique valide',
    note: 'For foreigners has already applied visa through e-Visa website',
    note_kh: 'សម្រាប់ជនបរទេសដែលបានស្នើសុំតាមគេហទំព័រ e-Visa រួចហើយ។',
    note_ch: '适用于已通过电子签证网站申请的外国人。',
    note_japan: 'e-Visaのウェブサイトですでに申請した外国人の方が対象です。',
    note_korea: 'e-Visa 웹사이트를 통해 이미 신청한 외국인을 위한 옵션입니다.',
    note_thai: 'สำหรับชาวต่างชาติที่ยื่นขอผ่านเว็บไซต์ e-Visa แล้ว',
    note_viet: 'Dành cho người nước ngoài đã nộp đơn qua trang web e-Visa.',
    note_fr: 'Pour les étrangers qui ont déjà fait leur demande sur le site e-Visa.',
  },
  VOA: {
    key: 'VOA',
    order: 7,
    code: 'VOA',
    is_has_visa: true,
    text: 'Apply for visa at Visa on Arrival counter',
    text_kh: 'ស្នើសុំនៅការិយាល័យទិដ្ឋាការពេលមកដល់',
    text_ch: '在落地签证柜台申请签证',
    text_japan: '到着ビザカウンターでビザを申請する',
    text_korea: '도착 비자 카운터에서 비자 신청',
    text_thai: 'ยื่นขอวีซ่าที่เคาน์เตอร์ Visa on Arrival',
    text_viet: 'Nộp đơn xin thị thực tại quầy Visa tại sân bay',
    text_fr: "Demander un visa au comptoir Visa à l'arrivée",
    note: 'For anyone needing assistance with visa applications or seeking more details with officers at the counter.',
    note_kh: 'សម្រាប់អ្នកដំណើរដែលចង់បានជំនួយក្នុងការស្នើសុំ ឬព័ត៌មានលម្អិតពីមន្ត្រីនៅបញ្ជរ។',
    note_ch: '适用于希望由柜台官员协助申请或了解更多详情的旅客。',
    note_japan: '申請の手伝いや詳しい説明をカウンターの担当官に求める方が対象です。',
    note_korea: '카운터 담당관에게 신청 도움이나 자세한 안내를 받고 싶은 여행자를 위한 옵션입니다.',
    note_thai: 'สำหรับผู้เดินทางที่ต้องการให้เจ้าหน้าที่ที่เคาน์เตอร์ช่วยยื่นคำขอหรือให้รายละเอียดเพิ่มเติม',
    note_viet: 'Dành cho khách muốn được cán bộ tại quầy giúp làm đơn hoặc giải thích thêm.',
    note_fr: 'Pour les voyageurs qui souhaitent l’aide des agents du comptoir pour leur demande, ou plus de détails.',
  },
} as const satisfies Record<string, VisaOptionRow>;

/**
 * The union of the 13 property names. It stays this narrow because the table is checked with
 * `satisfies`: an annotation such as `Record<string, VisaOptionRow>` would widen the keys to
 * string. The table of meanings in visaOptionSets is a record over this type, so the compiler
 * reports a row that has no meaning there. Keys read from records are plain strings and may lie
 * outside the union.
 */
export type VisaOptionKey = keyof typeof VISA_OPTIONS;

/**
 * Keeps the order of the table, since `Object.values` follows the order in which such property
 * names were written. `findVisaOption` relies on that order when several codes match. The elements
 * are the same objects as in `VISA_OPTIONS`, not copies, and visaOffers depends on this: it
 * compares rows by identity, as in `option === VOA`. Replacing the rows by copies here would make
 * those filters miss them without any type error. The element type is the general row, so optional
 * fields such as `code_ref` can be read on each one.
 */
export const VISA_OPTIONS_ARRAY: readonly VisaOptionRow[] = Object.values(VISA_OPTIONS);

/**
 * The option that a visa type belongs to: the first option in the table whose code is part of the type's code, so "T1" belongs to visa T. A type that
 * only the operator's server knows gets an option of its own, with its own key.
 */
export const findVisaOption = (visaTypeCode: string | Nothing): VisaOptionObj | undefined =>
  VISA_OPTIONS_ARRAY.find(({ code }) => visaTypeCode?.includes(code)) ??
  (visaTypeCode ? { key: `VISA_${visaTypeCode}`, code: visaTypeCode, text: `Apply visa ${visaTypeCode}` } : undefined);

/**
 * Loose enough for a row of the table, the shorter copy in a record, and an option that
 * `findVisaOption` made up for an unknown code, which has a title but no note. Every field may be
 * missing or null, so even an empty object is accepted and yields an empty text.
 */
type OptionLike = { key?: string | null; text?: string | null; note?: string | null };

/** The title or the note of an option. A stored option has only the English texts; the row of the table has all languages. */
export function visaOptionText(option: OptionLike, language: LanguageCode, field: 'text' | 'note' = 'text'): string {
  // Only the key decides, not the code or the stored title. The texts therefore come from the
  // table even where the record holds an older wording, and a corrected translation also shows for
  // visas that were stored before. A missing or null key matches no row, because every row has a
  // string there.
  const row = VISA_OPTIONS_ARRAY.find(({ key }) => key === option.key);
  // The suffixed name is put together from the two arguments: `note` and `fr` give `note_fr`.
  // Excluding both codes also narrows `language` to the languages that have such fields, which is
  // what lets the compiler accept the name. No fallback is needed in this branch, as the row type
  // requires each of these fields. For `en` and `es` there is no suffixed field, so they go on to
  // the plain ones below.
  if (row && language !== 'en' && language !== 'es') return row[`${field}_${language}`];
  // Reached for a known row in a language without its own field, and for any language when no row
  // matches. The row's plain text goes before the stored one, so the record's text is used only
  // for an option outside the table. An option made up for the code "X" thus has the title "Apply
  // visa X" in every language, and its missing note becomes an empty string, so callers never have
  // to handle null or undefined.
  return row?.[field] ?? option[field] ?? '';
}

/** The name of a passport type whose record has no name. */
export const PASSPORT_TYPE = { NORMAL: { key: 'NORMAL', name: 'Normal' } } as const;
