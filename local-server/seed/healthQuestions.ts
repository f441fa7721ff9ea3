/*
 * Builds the health declaration's questions and the list of symptoms to choose from. `question`
 * turns a set of translations into one record, and the main questions carry their follow-up as a
 * nested record under `yes` or `no`. The follow-ups are constants above the list, because they
 * must exist when the list is built. They are not entries of the list themselves, so the seed
 * loader writes them only inside their parent question.
 */
import { LANGUAGES, published, textFields, type Texts } from './records';

/**
 * The whole object is copied by reference into each question, so a record carries both the number
 * and the text of its type.
 */
const YES_OR_NO = { key: 1, text: 'Yes or no' };
/**
 * It has the same shape as `YES_OR_NO`, which is why `question` accepts it although its parameter
 * is typed after the other constant.
 */
const FREE_TEXT = { key: 2, text: 'Text' };

/** Question texts are HTML. */
function question(key: string, question_type: typeof YES_OR_NO, texts: Texts) {
  // Wraps the text of each language in a paragraph, so "Which illness?" would become "<p>Which
  // illness?</p>". The texts go in unescaped, so a "<" or "&" in a translation must be written as
  // HTML. The cast is needed because `Object.fromEntries` forgets which keys it was given.
  const html = Object.fromEntries(LANGUAGES.map((language) => [language, `<p>${texts[language]}</p>`])) as Texts;
  // The plain `question` field holds the English text, unlike the help centre's records, where it
  // holds the Khmer one.
  return { key, question_type, question: html.en, ...textFields('question', html) };
}

/**
 * Asked after a yes to the question about symptoms. As free text it can take both the symptoms and
 * their beginning in one answer.
 */
const whichSymptoms = question('symptoms-which', FREE_TEXT, {
  en: 'Which symptoms, and since when?',
  kh: 'រោគសញ្ញាអ្វីខ្លះ ហើយចាប់តាំងពីពេលណា?',
  ch: '有哪些症状？从何时开始？',
  japan: 'どのような症状が、いつからありますか？',
  korea: '어떤 증상이 언제부터 있었습니까?',
  thai: 'มีอาการอะไรบ้าง และเริ่มตั้งแต่เมื่อใด',
  viet: 'Những triệu chứng nào, và từ khi nào?',
  fr: 'Quels symptômes, et depuis quand ?',
  es: '¿Qué síntomas y desde cuándo?',
});

/**
 * Asked after a yes to the question about contact, since the yes alone names neither illness nor
 * country.
 */
const whichIllness = question('contact-which', FREE_TEXT, {
  en: 'Which illness, and in which country?',
  kh: 'ជំងឺអ្វី ហើយនៅប្រទេសណា?',
  ch: '是什么疾病？在哪个国家？',
  japan: 'どのような病気で、どの国でのことですか？',
  korea: '어떤 질병이었으며 어느 나라에서였습니까?',
  thai: 'เป็นโรคอะไร และในประเทศใด',
  viet: 'Bệnh gì, và ở quốc gia nào?',
  fr: 'Quelle maladie, et dans quel pays ?',
  es: '¿Qué enfermedad y en qué país?',
});

/**
 * This follow-up is itself a yes-or-no question, but it has no `yes` or `no` field, so the chain
 * ends here whatever the answer is.
 */
const hasCertificate = question('yellow-fever-certificate', YES_OR_NO, {
  en: 'Do you carry a certificate of vaccination against yellow fever?',
  kh: 'តើអ្នកមានវិញ្ញាបនបត្រចាក់វ៉ាក់សាំងការពារជំងឺគ្រុនលឿងទេ?',
  ch: '您是否携带黄热病疫苗接种证书？',
  japan: '黄熱の予防接種証明書をお持ちですか？',
  korea: '황열 예방접종 증명서를 가지고 있습니까?',
  thai: 'คุณมีใบรับรองการฉีดวัคซีนป้องกันไข้เหลืองหรือไม่',
  viet: 'Bạn có mang theo giấy chứng nhận tiêm vắc-xin sốt vàng không?',
  fr: 'Avez-vous un certificat de vaccination contre la fièvre jaune ?',
  es: '¿Lleva un certificado de vacunación contra la fiebre amarilla?',
});

/** The questions in `yes` and `no` are asked after that answer. */
export const healthQuestions = published([
  {
    ...question('symptoms', YES_OR_NO, {
      en: 'Do you have a fever, a cough, a rash, diarrhoea or difficulty in breathing?',
      kh: 'តើអ្នកមានគ្រុនក្ដៅ ក្អក កន្ទួលលើស្បែក រាក ឬពិបាកដកដង្ហើមទេ?',
      ch: '您是否有发烧、咳嗽、皮疹、腹泻或呼吸困难？',
      japan: '発熱、せき、発疹、下痢、息苦しさのいずれかがありますか？',
      korea: '발열, 기침, 발진, 설사 또는 호흡 곤란 증상이 있습니까?',
      thai: 'คุณมีไข้ ไอ ผื่น ท้องเสีย หรือหายใจลำบากหรือไม่',
      viet: 'Bạn có bị sốt, ho, phát ban, tiêu chảy hoặc khó thở không?',
      fr: 'Avez-vous de la fièvre, de la toux, une éruption, de la diarrhée ou du mal à respirer ?',
      es: '¿Tiene fiebre, tos, erupción cutánea, diarrea o dificultad para respirar?',
    }),
    yes: whichSymptoms,
    no: null,
  },
  {
    ...question('contact', YES_OR_NO, {
      en: 'In the last 14 days, were you close to someone with an infectious disease?',
      kh: 'ក្នុងរយៈពេល ១៤ ថ្ងៃចុងក្រោយ តើអ្នកបាននៅជិតអ្នកមានជំងឺឆ្លងទេ?',
      ch: '过去14天内，您是否与传染病患者有过密切接触？',
      japan: '過去14日間に、感染症の方と近くで接しましたか？',
      korea: '지난 14일 동안 감염병 환자와 가까이 접촉한 적이 있습니까?',
      thai: 'ใน 14 วันที่ผ่านมา คุณใกล้ชิดกับผู้ป่วยโรคติดต่อหรือไม่',
      viet: 'Trong 14 ngày qua, bạn có tiếp xúc gần với người mắc bệnh truyền nhiễm không?',
      fr: 'Au cours des 14 derniers jours, avez-vous côtoyé une personne atteinte d’une maladie contagieuse ?',
      es: 'En los últimos 14 días, ¿estuvo cerca de alguien con una enfermedad contagiosa?',
    }),
    yes: whichIllness,
    no: null,
  },
  {
    ...question('yellow-fever', YES_OR_NO, {
      en: 'In the last 14 days, were you in a country of Africa or South America where yellow fever occurs?',
      kh: 'ក្នុងរយៈពេល ១៤ ថ្ងៃចុងក្រោយ តើអ្នកបាននៅប្រទេសណាមួយក្នុងទ្វីបអាហ្វ្រិក ឬអាមេរិកខាងត្បូងដែលមានជំងឺគ្រុនលឿងទេ?',
      ch: '过去14天内，您是否到过非洲或南美洲有黄热病的国家？',
      japan: '過去14日間に、黄熱が発生しているアフリカまたは南米の国に滞在しましたか？',
      korea: '지난 14일 동안 황열이 발생하는 아프리카 또는 남아메리카 국가에 있었습니까?',
      thai: 'ใน 14 วันที่ผ่านมา คุณอยู่ในประเทศแถบแอฟริกาหรืออเมริกาใต้ที่มีไข้เหลืองหรือไม่',
      viet: 'Trong 14 ngày qua, bạn có ở quốc gia châu Phi hoặc Nam Mỹ có bệnh sốt vàng không?',
      fr: 'Au cours des 14 derniers jours, étiez-vous dans un pays d’Afrique ou d’Amérique du Sud où sévit la fièvre jaune ?',
      es: 'En los últimos 14 días, ¿estuvo en un país de África o de Sudamérica con fiebre amarilla?',
    }),
    yes: hasCertificate,
    no: null,
  },
]);

/**
 * The record keys are made from these texts. Rewording an entry therefore gives it a new key, and
 * two entries may not differ only in capitals.
 */
const SYMPTOMS = [
  'Fever',
  'Cough',
  'Sore throat',
  'Runny nose',
  'Difficulty in breathing',
  'Headache',
  'Muscle pain',
  'Tiredness',
  'Rash',
  'Vomiting',
  'Diarrhoea',
  'Loss of smell or taste',
];

export const symptoms = published(
  SYMPTOMS.map((text) => {
    // "Loss of smell or taste" becomes "loss-of-smell-or-taste". `replaceAll` is needed, because
    // `replace` with a string would change only the first space.
    const key = text.toLowerCase().replaceAll(' ', '-');
    return { key, text, textKey: key, isDelete: false };
  }),
);
