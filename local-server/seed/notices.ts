/*
 * Holds the announcements and the visa terms as records with their texts in nine languages.
 * `textFields` turns a field name and a set of translations into fields that are spread straight
 * into the record, so one record can carry a title and a description side by side. The text about
 * the time to decide is shared by the visa announcement and the first term, so both change
 * together. Its number of days is written out in each translation, in Khmer with Khmer digits, so
 * a new number must be entered nine times. The constant stands above both lists because they read
 * it while the module loads.
 */
import { textFields, type SeedRecord } from './records';

/** People must read this before they pay, because nobody gets the money back when the visa comes too late. */
const TIME_TO_DECIDE = {
  en: 'Most visas are decided within 3 working days. If a document is missing, we ask you in the chat.',
  kh: 'ទិដ្ឋាការភាគច្រើនត្រូវបានសម្រេចក្នុងរយៈពេល ៣ ថ្ងៃនៃថ្ងៃធ្វើការ។ ប្រសិនបើខ្វះឯកសារ យើងនឹងសួរអ្នកក្នុងការជជែក។',
  ch: '大多数签证在3个工作日内作出决定。如缺少材料，我们会在聊天中与您联系。',
  japan: 'ほとんどのビザは3営業日以内に決定します。書類が足りない場合はチャットでご連絡します。',
  korea: '대부분의 비자는 영업일 기준 3일 이내에 결정됩니다. 서류가 부족하면 채팅으로 알려 드립니다.',
  thai: 'วีซ่าส่วนใหญ่ทราบผลภายใน 3 วันทำการ หากเอกสารไม่ครบ เราจะแจ้งทางแชต',
  viet: 'Hầu hết visa có kết quả trong 3 ngày làm việc. Nếu thiếu giấy tờ, chúng tôi sẽ hỏi bạn qua trò chuyện.',
  fr: 'La plupart des visas sont décidés en 3 jours ouvrés. S’il manque un document, nous vous écrivons dans la discussion.',
  es: 'La mayoría de las visas se deciden en 3 días laborables. Si falta un documento, se lo pedimos en el chat.',
};

/**
 * The key becomes the last part of the document's path, as in
 * "settings/eform/announcements/home_announcement", so it must be unique within its list and a
 * reader may depend on it. These records have no `order` field, while the visa terms number
 * themselves from 1 to 5; a term put in between needs the later numbers moved up. The loader also
 * gives each record a time 2 ms after the one before it, so the place in the list matters too. It
 * fills a database only once, so a changed text here does not reach a database that is already
 * seeded.
 */
export const announcements: SeedRecord[] = [
  {
    key: 'home_announcement',
    ...textFields('description', {
      en: 'Your QR code also opens offline.',
      kh: 'កូដ QR របស់អ្នកបើកបាន ទោះគ្មានអ៊ីនធឺណិត។',
      ch: '没有网络也能打开您的二维码。',
      japan: 'QRコードはオフラインでも表示できます。',
      korea: 'QR 코드는 오프라인에서도 열립니다.',
      thai: 'รหัส QR ของคุณเปิดได้แม้ไม่มีอินเทอร์เน็ต',
      viet: 'Mã QR của bạn mở được cả khi không có mạng.',
      fr: 'Votre code QR s’ouvre aussi hors ligne.',
      es: 'Su código QR se abre también sin conexión.',
    }),
  },
  {
    key: 'visa_announcement',
    ...textFields('title', {
      en: 'How long a visa takes',
      kh: 'រយៈពេលសម្រេចទិដ្ឋាការ',
      ch: '签证审批需要多久',
      japan: 'ビザの審査期間',
      korea: '비자 심사 기간',
      thai: 'ระยะเวลาพิจารณาวีซ่า',
      viet: 'Thời gian xét duyệt visa',
      fr: 'Délai d’obtention du visa',
      es: 'Cuánto tarda una visa',
    }),
    ...textFields('description', TIME_TO_DECIDE),
  },
];

/** The remarks that the payment page and an application in review show. */
export const visaTerms: SeedRecord[] = [
  { key: 'time', order: 1, ...textFields('description', TIME_TO_DECIDE) },
  {
    key: 'passport',
    order: 2,
    ...textFields('description', {
      en: 'Your passport must be valid for at least 6 months from the day you enter.',
      kh: 'លិខិតឆ្លងដែនរបស់អ្នកត្រូវមានសុពលភាពយ៉ាងតិច ៦ ខែ គិតចាប់ពីថ្ងៃចូល។',
      ch: '护照自入境之日起须至少有6个月有效期。',
      japan: 'パスポートの有効期間が入国日から6か月以上残っている必要があります。',
      korea: '여권은 입국일로부터 6개월 이상 유효해야 합니다.',
      thai: 'หนังสือเดินทางต้องมีอายุเหลืออย่างน้อย 6 เดือนนับจากวันเข้าประเทศ',
      viet: 'Hộ chiếu phải còn hạn ít nhất 6 tháng kể từ ngày nhập cảnh.',
      fr: 'Votre passeport doit être valable au moins 6 mois à partir du jour de l’entrée.',
      es: 'El pasaporte debe ser válido al menos 6 meses desde el día de entrada.',
    }),
  },
  {
    key: 'refund',
    order: 3,
    ...textFields('description', {
      en: 'The visa fee and the processing charge are not refunded, also when a visa is refused.',
      kh: 'ថ្លៃទិដ្ឋាការ និងថ្លៃសេវាមិនត្រូវបានសងវិញទេ ទោះបីជាទិដ្ឋាការត្រូវបានបដិសេធក៏ដោយ។',
      ch: '签证费和手续费概不退还，签证被拒时亦同。',
      japan: 'ビザが発給されない場合も、ビザ料金と手数料は返金されません。',
      korea: '비자가 거부되더라도 비자 수수료와 처리 비용은 환불되지 않습니다.',
      thai: 'ค่าธรรมเนียมวีซ่าและค่าดำเนินการไม่คืนให้ แม้ในกรณีที่วีซ่าไม่ได้รับอนุมัติ',
      viet: 'Phí visa và phí xử lý không được hoàn lại, kể cả khi visa bị từ chối.',
      fr: 'Les frais de visa et de traitement ne sont pas remboursés, même en cas de refus.',
      es: 'La tasa de la visa y los gastos de tramitación no se devuelven, aunque se deniegue la visa.',
    }),
  },
  {
    key: 'entry',
    order: 4,
    ...textFields('description', {
      en: 'Enter before the expiry date on your visa. The stay is counted from the day you enter.',
      kh: 'សូមចូលមុនថ្ងៃទិដ្ឋាការផុតកំណត់។ រយៈពេលស្នាក់នៅគិតចាប់ពីថ្ងៃចូល។',
      ch: '请在签证到期日之前入境。停留期自入境之日起计算。',
      japan: 'ビザの有効期限までに入国してください。滞在期間は入国日から数えます。',
      korea: '비자 만료일 전에 입국하세요. 체류 기간은 입국일부터 계산합니다.',
      thai: 'กรุณาเข้าประเทศก่อนวันที่วีซ่าหมดอายุ ระยะเวลาพำนักนับจากวันเข้าประเทศ',
      viet: 'Hãy nhập cảnh trước ngày visa hết hạn. Thời gian lưu trú tính từ ngày nhập cảnh.',
      fr: 'Entrez avant la date d’expiration de votre visa. Le séjour est compté à partir du jour de l’entrée.',
      es: 'Entre antes de la fecha de vencimiento de su visa. La estadía se cuenta desde el día de entrada.',
    }),
  },
  {
    key: 'data',
    order: 5,
    ...textFields('description', {
      en: 'Names, passport number and dates must be exactly as in the passport; otherwise you can be refused at the border.',
      kh: 'ឈ្មោះ លេខលិខិតឆ្លងដែន និងកាលបរិច្ឆេទត្រូវដូចគ្នានឹងលិខិតឆ្លងដែន បើមិនដូច្នេះទេ អ្នកអាចត្រូវបានបដិសេធនៅព្រំដែន។',
      ch: '姓名、护照号码和日期必须与护照完全一致，否则可能在边境被拒绝入境。',
      japan: '氏名、パスポート番号、日付はパスポートと完全に一致している必要があります。異なる場合、入国を拒否されることがあります。',
      korea: '이름, 여권 번호, 날짜는 여권과 정확히 같아야 합니다. 다르면 국경에서 입국이 거부될 수 있습니다.',
      thai: 'ชื่อ หมายเลขหนังสือเดินทาง และวันที่ต้องตรงกับหนังสือเดินทางทุกประการ มิฉะนั้นอาจถูกปฏิเสธที่ด่าน',
      viet: 'Họ tên, số hộ chiếu và ngày tháng phải đúng như trong hộ chiếu; nếu không, bạn có thể bị từ chối tại cửa khẩu.',
      fr: 'Noms, numéro de passeport et dates doivent être exactement ceux du passeport, sinon l’entrée peut vous être refusée.',
      es: 'Nombres, número de pasaporte y fechas deben coincidir exactamente con el pasaporte; si no, pueden denegarle la entrada.',
    }),
  },
];
