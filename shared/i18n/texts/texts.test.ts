/*
 * Holds the text tables of all languages against the English one and against lists written down
 * here. The English table decides which rows exist. For each language, the same tests compare the
 * rows, the line breaks, a set of fixed wordings and the numbers, and then check that two longer
 * texts still quote the labels they refer to. The tables are imported directly, so no stored
 * language or loading plays a part. Whoever changes a text on purpose may have to change `BROKEN`
 * or `AGREED` with it.
 */
import { describe, expect, it } from 'vitest';
import type { LanguageCode } from '../languages';
import { ch } from './ch';
import { en, type TextKey, type Texts } from './en';
import { es } from './es';
import { fr } from './fr';
import { japan } from './japan';
import { kh } from './kh';
import { korea } from './korea';
import { thai } from './thai';
import { viet } from './viet';

/**
 * The `Record` types here, in `BROKEN` and in `AGREED` demand an entry for every `LanguageCode`,
 * so the type checker points to all three when a language is added.
 */
const TABLES: Record<LanguageCode, Texts> = { en, kh, ch, japan, korea, thai, viet, fr, es };
/**
 * In the order of the English table. Most tests walk this list and not the table's own keys, so
 * only the comparison of the rows notices a row that English lacks.
 */
const KEYS = Object.keys(en) as TextKey[];

/** The rows of two lines; every other row is one line. */
const BROKEN: Record<LanguageCode, { '\r\n'?: TextKey[]; '\n': TextKey[] }> = {
  en: {
    '\r\n': ['DoredurunCitizen', 'IndividualSubmission', 'GroupSubmission', 'copyRight', 'SubmittedDeclarations', 'viewProfile'],
    '\n': ['homeDravelin', 'editEArrival', 'updateEArrival', 'ViewProfiles', 'Checkvisaconfirmation'],
  },
  kh: {
    '\n': [
      'DoredurunCitizen',
      'ForeignVisitor',
      'IndividualSubmission',
      'GroupSubmission',
      'SubmittedDeclarations',
      'viewProfile',
      'homeDravelin',
      'editEArrival',
      'updateEArrival',
      'ViewProfiles',
    ],
  },
  ch: { '\r\n': ['SubmittedDeclarations'], '\n': ['viewProfile', 'homeDravelin', 'editEArrival', 'ViewProfiles', 'Checkvisaconfirmation'] },
  korea: { '\r\n': ['copyRight', 'SubmittedDeclarations'], '\n': ['homeDravelin', 'editEArrival'] },
  japan: { '\r\n': ['SubmittedDeclarations', 'viewProfile'], '\n': ['homeDravelin', 'editEArrival'] },
  thai: {
    '\r\n': [
      'DoredurunCitizen',
      'ForeignVisitor',
      'copyRight',
      'SubmittedDeclarations',
      'viewProfile',
      'periodTravelMode',
      'backWarn',
      'saveSuccessfulPleaseCheckProfile',
      'checkConnectSubTitle',
      'visa-type-k',
    ],
    '\n': ['homeDravelin', 'editEArrival'],
  },
  viet: { '\r\n': ['SubmittedDeclarations'], '\n': ['homeDravelin', 'editEArrival', 'updateEArrival'] },
  fr: {
    '\r\n': ['DoredurunCitizen', 'ForeignVisitor', 'IndividualSubmission', 'GroupSubmission', 'copyRight', 'SubmittedDeclarations', 'viewProfile'],
    '\n': ['homeDravelin', 'editEArrival', 'ViewProfiles'],
  },
  es: {
    '\r\n': ['DoredurunCitizen', 'IndividualSubmission', 'GroupSubmission', 'copyRight', 'SubmittedDeclarations', 'viewProfile'],
    '\n': ['homeDravelin', 'editEArrival', 'updateEArrival', 'ViewProfiles', 'Checkvisaconfirmation'],
  },
};

/** Wordings that are agreed to the letter. */
const AGREED: Record<LanguageCode, Partial<Texts>> = {
  en: {
    edit: '  Edit',
    Rejected: 'Refused',
    'Private Craft': 'Private craft',
    SubmittedDeclarations: 'Submitted\r\ne-Arrival',
    updateEArrival: 'Update \ne-Arrival',
  },
  kh: {
    DeleteVisaOnline: 'លុបទិដ្ឋាការ',
    DeleteVisaOnlineDes: 'តើអ្នកប្រាកដថាចង់លុបទិដ្ឋាការនេះមែនឬទេ?',
    Cancel: 'បោះបង់',
    ok: 'យល់ព្រម',
    confirm: 'ជ្រើសយក',
    areYouSureToDelete: 'តើអ្នកប្រាកដថាចង់លុបមែនដែរឬទេ?',
    Delete: 'លុប',
    Submission: 'សលាកបត្រចូល',
    khmerCitizen: 'អ្នកដំណើរខ្មែរ',
    ForeignerCitien: 'អ្នកដំណើរបរទេស',
    temporarilyDisable: 'បានបិទជាបណ្តោះអាសន្ន',
    edit: '  កែប្រែ',
    IndividualSubmission: 'សលាកបត្រចូល\nផ្ទាល់ខ្លួន',
    ForeignVisitor: 'សម្រាប់អ្នកដំណើរ\nបរទេស',
    EnteringDepartingDoreduru: 'ចូល\u200bនិង\u200bចេញ\u200bពី\u200bកម្ពុជា',
    visitCountry: 'បានទៅលេងប្រទេសក្នុងរយៈពេល ១៤ ថ្ងៃចុងក្រោយ',
    mrzHow: 'របៀបស្កេន MRZ លើលិខិតឆ្លងដែន',
  },
  ch: {
    DeleteVisaOnline: '删除签证在线',
    DeleteVisaOnlineDes: '您确实要在线删除此签证吗？',
    Cancel: '取消',
    ok: '好的',
    confirm: '确认',
    areYouSureToDelete: '您确定要删除此提交吗？',
    Delete: '删除',
    Submission: '提交',
    khmerCitizen: '柬埔寨公民',
    ForeignerCitien: '外国公民',
    temporarilyDisable: '暂时禁用',
    edit: '  编辑',
    SubmittedDeclarations: '已提交\r\ne-到达',
    Checkvisaconfirmation: '检查签证\n确认',
    applyEArrival: '提交 e-Arrival',
    customsDeclaration2: '您携带的外币或货币工具是否超过10000美元或其等值？',
  },
  korea: {
    DeleteVisaOnline: '비자 온라인 삭제',
    DeleteVisaOnlineDes: '이 비자를 온라인으로 삭제하시겠습니까?',
    Cancel: '취소',
    ok: '확인',
    confirm: '확인',
    areYouSureToDelete: '이 제출을 삭제하시겠습니까?',
    Delete: '삭제',
    Submission: '제출',
    khmerCitizen: '캄보디아 시민',
    ForeignerCitien: '외국인',
    temporarilyDisable: '일시적으로 비활성화',
    edit: '편집',
    SubmittedDeclarations: '제출\r\ne-도착',
    editEArrival: '편집\n귀하의 e-Arrival',
    mrzHow: '여권 MRZ 스캔 방법',
    welcomeTo: '…에 환영합니다.',
    customsDeclaration2: '미화 10,000달러 또는 이에 상응하는 금액이 넘는 외화 또는 화폐 수단을 소지하고 계십니까?',
  },
  japan: {
    DeleteVisaOnline: 'ビザオンラインを削除',
    DeleteVisaOnlineDes: 'このビザをオンラインで削除してもよろしいですか?',
    Cancel: 'キャンセル',
    ok: 'OK',
    confirm: '確認',
    areYouSureToDelete: 'この提出を削除してもよろしいですか？',
    Delete: '削除',
    Submission: '提出',
    khmerCitizen: 'クメール人市民',
    ForeignerCitien: '外国人市民',
    temporarilyDisable: '一時的に無効にする',
    edit: '編集',
    viewProfile: 'プロフィールを\r\n表示',
    editEArrival: '編集\nあなたのe-Arrival',
    ApplyforeVOA: 'eVOAを申請する',
    'visa-type-t': '観光ビザ（T）：単一入国目的で観光。',
    doYouHaveVisa: 'ビザはもうお持ちですか？',
  },
  thai: {
    DeleteVisaOnline: 'ลบวีซ่าออนไลน์',
    DeleteVisaOnlineDes: 'คุณแน่ใจหรือไม่ว่าต้องการลบวีซ่านี้ทางออนไลน์',
    Cancel: 'ยกเลิก',
    ok: 'ตกลง',
    confirm: 'ยืนยัน',
    areYouSureToDelete: 'คุณแน่ใจหรือไม่ว่าต้องการลบการส่งนี้',
    Delete: 'ลบ',
    Submission: 'การส่ง',
    khmerCitizen: 'พลเมืองกัมพูชา',
    ForeignerCitien: 'ชาวต่างชาติ',
    temporarilyDisable: 'ปิดใช้งานชั่วคราว',
    ForeignVisitor: 'นักท่องเที่ยว\r\nต่างประเทศ',
    periodTravelMode: 'การสำแดงสามารถทำได้เพียงภายใน 7 วันก่อนวันมาถึง \r\n(รวมถึงวันที่เดินทางมาถึง) ประเทศกัมพูชาเท่านั้น',
    IndividualApply: 'รายบุคคล สมัคร',
    toCreateProfile: 'ปุ่มเพื่อสร้างโปรไฟล์ใหม่',
  },
  viet: {
    DeleteVisaOnline: 'Xóa Visa trực tuyến',
    DeleteVisaOnlineDes: 'Bạn có chắc chắn muốn xóa thị thực này trực tuyến?',
    Cancel: 'Hủy bỏ',
    ok: 'OK',
    confirm: 'Xác nhận',
    areYouSureToDelete: 'Bạn có chắc rằng bạn muốn xóa bỏ bản nộp này không?',
    Delete: 'Xóa bỏ',
    Submission: 'Bản nộp',
    khmerCitizen: 'Công dân Campuchia',
    ForeignerCitien: 'Công dân Nước Ngoài',
    temporarilyDisable: 'Tạm thời vô hiệu hóa',
    SubmittedDeclarations: 'Đã gửi\r\ne-Đến',
    updateEArrival: 'Chỉnh sửa\ne-Arrival',
    toCreateProfile: 'nút để tạo hồ sơ mới.',
    usingEnglishlanguageonly: 'chỉ sử dụng tiếng Anh',
    customsDeclaration2: 'Bạn có mang theo ngoại tệ hoặc công cụ tiền tệ có giá trị trên 10.000 USD hoặc tương đương không?',
  },
  fr: {
    DeleteVisaOnline: 'Supprimer le visa en ligne',
    DeleteVisaOnlineDes: 'Êtes-vous sûr de vouloir supprimer ce visa en ligne\u00a0?',
    Cancel: 'Annuler',
    ok: "D'accord",
    confirm: 'Confirmer',
    areYouSureToDelete: 'Êtes-vous sûr de vouloir supprimer cette soumission ?',
    Delete: 'Supprimer',
    Submission: 'Soumission',
    khmerCitizen: 'Citoyen Khmer',
    ForeignerCitien: 'Citoyen étranger',
    temporarilyDisable: 'Désactiver temporairement',
    ForeignVisitor: 'Étranger\r\nVisiteur',
    Haveaquestion: 'Avez-vous une question\u00a0?',
    customsDeclaration2: "Transportez-vous des devises ou des instruments monétaires d'une valeur supérieure à 10 000 $ US ou son équivalent ?",
    bigFileError: 'Votre fichier dépasse la limite de taille de 10 Mo. Veuillez réduire la taille du fichier et réessayer.',
  },
  es: {
    DeleteVisaOnline: 'Eliminar visa en línea',
    DeleteVisaOnlineDes: '¿Está seguro de que desea eliminar esta visa en línea?',
    Cancel: 'Cancelar',
    ok: 'OK',
    confirm: 'Confirmar',
    areYouSureToDelete: '¿Está seguro de que desea eliminar este envío?',
    Delete: 'Eliminar',
    Submission: 'Presentación',
    khmerCitizen: 'Ciudadano jemer',
    ForeignerCitien: 'Ciudadano extranjero',
    temporarilyDisable: 'Deshabilitar temporalmente',
    IndividualSubmission: 'Envío\r\nindividual',
    updateEArrival: 'Actualizar \ne-Arrival',
    edit: ' Editar',
    customsDeclaration2: '¿Lleva moneda extranjera o instrumentos monetarios por un valor superior a US$10 000 o su equivalente?',
    bigFileError: 'Su archivo excede el límite de tamaño de 10 MB. Reduzca el tamaño del archivo e intente nuevamente.',
  },
};

/** The numbers that a text names, whatever digits and thousands marks its language uses. */
function figures(text: string) {
  // Khmer digits follow one another in Unicode as 0 to 9 do, so the distance from '០' is the
  // value: '១៤' gives 1 and 4, thus "14". This step comes first because `\d` below matches only 0
  // to 9.
  const western = text.replace(/[០-៩]/g, (digit) => String(digit.charCodeAt(0) - '០'.charCodeAt(0)));
  // A space, point or comma goes only where exactly three digits follow it, so "10,000", "10.000"
  // and "10 000" all give "10000", while "1.5" stays two figures, "1" and "5". The lookahead
  // doesn't consume the three digits, so "1,000,000" loses both marks. The figures stay strings,
  // and a text without digits gives an empty list instead of null.
  return western.replace(/(\d)[ .,](?=\d{3}(?!\d))/g, '$1').match(/\d+/g) ?? [];
}

// English runs through the same tests. Compared with itself it can't fail on rows or figures, but
// its empty rows, line breaks, wordings and quoted labels are really tested.
describe.each(Object.keys(TABLES) as LanguageCode[])('The texts in %s', (code) => {
  const table = TABLES[code];

  it('hold every row, and only the two spare ones are empty', () => {
    // Sorting both sides makes the order of the rows irrelevant, while a missing row and an extra
    // one both fail. `KEYS` is copied first because `sort` changes an array in place, and the
    // other tests share it.
    expect(Object.keys(table).sort()).toEqual([...KEYS].sort());
    // This result isn't sorted, so the two keys must be named in the order of the English table. A
    // row of nothing but spaces doesn't count as empty.
    expect(KEYS.filter((key) => !table[key])).toEqual(['_EDIT', '_edit_']);
  });

  it('break into two lines where the tiles expect it', () => {
    // A language without a list for '\r\n', such as Khmer, may have no such break at all.
    const { '\r\n': long = [], '\n': short } = BROKEN[code];
    // The lists must be complete in both directions: a listed row that loses its break fails, and
    // so does an unlisted row that gains one. How many breaks a row has isn't checked.
    expect(KEYS.filter((key) => table[key].includes('\r\n')).sort()).toEqual([...long].sort());
    // Every '\r\n' also contains '\n', so the lookbehind keeps those rows out of this list.
    // 'Submitted\r\ne-Arrival' counts only above, 'Update \ne-Arrival' only here. A row with both
    // kinds would have to stand in both lists.
    expect(KEYS.filter((key) => /(?<!\r)\n/.test(table[key])).sort()).toEqual([...short].sort());
  });

  // Compares only the rows that `AGREED` lists, but these character by character: leading spaces,
  // line breaks, no-break spaces and the zero-width spaces in Khmer all count.
  it('keep the agreed wordings', () => expect(table).toMatchObject(AGREED[code]));

  it('name the figures of the English row', () => {
    // The figures of the translation may stand in another order, and it may have more of them. A
    // number that English writes in digits fails if the translation spells it out as a word. The
    // second argument names the row in the failure message, which would otherwise show only the
    // figures.
    for (const key of KEYS) expect(figures(table[key]), key).toEqual(expect.arrayContaining(figures(en[key])));
  });

  it('call the menu tab and its cache button by their labels', () => {
    // Lower case on both sides lets a label stand inside a sentence with another capital. Spaces
    // and line breaks must still match here.
    const description = table.cahesErrorDescription.toLowerCase();
    // Every string contains the empty string, so an empty label would pass. The test of the rows
    // rules that out, as neither label is one of the two spare rows.
    expect(description).toContain(table.menu.toLowerCase());
    expect(description).toContain(table.clearAllCaches.toLowerCase());
  });

  it('call the searches that help a guest by their labels', () => {
    // Labels may have a line break where the sentence has a space: '检查签证\n确认' becomes '检查签证确认',
    // and 'Update \ne-Arrival' becomes 'Updatee-Arrival'. So all white space goes, from both
    // sides. Straight and curly apostrophes count as the same.
    const plain = (text: string) => text.replaceAll(/\s/g, '').replaceAll("'", '’');
    // Capitals count here, unlike in the test above. Whoever rewords one of these two labels must
    // reword `guestComesBack` in the same language too.
    for (const label of [table.updateEArrival, table.Checkvisaconfirmation]) expect(plain(table.guestComesBack)).toContain(plain(label));
  });
});
