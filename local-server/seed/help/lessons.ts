/*
 * Holds the help centre's lessons as plain data in English and Khmer. The help records take their
 * titles and addresses from it, the file handler draws a cover for each lesson, and the player
 * shows the steps.
 */
import type { PictogramName } from './pictograms';

/**
 * One screen of a lesson. The player picks the text by the property name "en" or "kh", so these
 * names must match the ones it chooses from.
 */
interface Step {
  /**
   * The type admits only names of drawn pictograms, so a misspelt one does not compile. The first
   * step's picture also serves as the lesson's cover.
   */
  picture: PictogramName;
  en: string;
  kh: string;
}

export interface Lesson {
  /**
   * Becomes part of addresses: "scan-passport" gives "/embed/scan-passport" and
   * "lesson-scan-passport.svg". It must be unique, because the player takes the first match.
   */
  key: string;
  /**
   * The lesson's title, used for the help record and as the title of the player's page.
   */
  en: string;
  kh: string;
  /** The four steps are shown one after the other. */
  steps: [Step, Step, Step, Step];
}

/** The help centre's video lessons. */
export const lessons: Lesson[] = [
  {
    key: 'send-e-arrival',
    en: 'Submit your e-Arrival',
    kh: 'ដាក់ស្នើសលាកបត្រចូលរបស់អ្នក',
    steps: [
      { picture: 'passport', en: 'Choose your profile, or scan your passport', kh: 'ជ្រើសរើសអ្នកដំណើរ ឬស្កេនលិខិតឆ្លងដែន' },
      { picture: 'form', en: 'Tell us about your trip', kh: 'ប្រាប់យើងអំពីដំណើររបស់អ្នក' },
      { picture: 'answers', en: 'Answer the health and customs questions', kh: 'ឆ្លើយសំណួរសុខភាព និងគយ' },
      { picture: 'code', en: 'Submit it, and keep the QR code ready', kh: 'ដាក់ស្នើ ហើយត្រៀមកូដ QR' },
    ],
  },
  {
    key: 'scan-passport',
    en: 'Scan your passport',
    kh: 'ស្កេនលិខិតឆ្លងដែនរបស់អ្នក',
    steps: [
      { picture: 'passport', en: 'Open the page with your photo', kh: 'បើកទំព័រដែលមានរូបថតរបស់អ្នក' },
      { picture: 'frame', en: 'Hold it flat, inside the frame', kh: 'ដាក់ឱ្យរាបស្មើ នៅក្នុងស៊ុម' },
      { picture: 'answers', en: 'Compare every field with the passport', kh: 'ផ្ទៀងផ្ទាត់ព័ត៌មាននីមួយៗជាមួយលិខិតឆ្លងដែន' },
      { picture: 'portrait', en: 'Add a clear photo of your face', kh: 'បន្ថែមរូបថតមុខឱ្យច្បាស់' },
    ],
  },
  {
    key: 'apply-e-visa',
    en: 'Apply for an e-Visa',
    kh: 'ស្នើសុំទិដ្ឋាការអនឡាញ',
    steps: [
      { picture: 'answers', en: 'Choose the visa that fits your stay', kh: 'ជ្រើសរើសទិដ្ឋាការដែលសមនឹងការស្នាក់នៅរបស់អ្នក' },
      { picture: 'portrait', en: 'Add your photo and the passport page', kh: 'បន្ថែមរូបថត និងទំព័រលិខិតឆ្លងដែន' },
      { picture: 'payment', en: 'Pay by card or wallet', kh: 'បង់ប្រាក់តាមកាត ឬកាបូបអេឡិចត្រូនិក' },
      { picture: 'chat', en: 'Follow it here, and ask our officers', kh: 'តាមដាននៅទីនេះ ហើយសួរមន្ត្រីរបស់យើង' },
    ],
  },
];
