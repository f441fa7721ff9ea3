import type { TextKey } from '@/shared/i18n/texts/en';

/** A choice that forms offer. Records keep the whole entry; `text` is also the message key of its label. */
export interface Choice {
  key: string;
  text: TextKey;
}

type ChoiceTable = Record<string, Choice>;

/** The kind of a declaration or visa application. */
export const E_FORM_TYPE = {
  GROUP: { key: 1, name: 'group' },
  INDIVIDUAL: { key: 2, name: 'individual' },
} as const;

/** The traveller category for which a form is opened. */
const FORM_TYPE_OBJ = {
  CAM: { key: 'CAM' },
  FOREIGN: { key: 'FOREIGN' },
} as const;

export type TravellerCategory = keyof typeof FORM_TYPE_OBJ;

/** A traveller's role in a declaration. */
export const PROFILE_TYPE = {
  LEADER: { key: 1, name: 'leader' },
  MEMBER: { key: 2, name: 'member' },
} as const;

export const ENUM_MODE_OF_TRAVEL = { AIR: 'AIR', LAND: 'LAND', SEA: 'SEA' } as const;

export type ModeOfTravel = keyof typeof ENUM_MODE_OF_TRAVEL;

export const TYPE_OF_TRANSPORT = {
  COMMERCIAL: { key: 'COMMERCIAL', text: 'Commercial' },
  PRIVATE: { key: 'PRIVATE', text: 'Private' },
} as const satisfies ChoiceTable;

/** Only the key, for comparisons. */
export const TYPE_OF_AIR_TRANSPORT_OBJECT = { PRIVATE: TYPE_OF_TRANSPORT.PRIVATE.key } as const;

export const VEHICLE_TYPE = {
  CAR: { key: 'CAR', text: 'Car' },
  BUS: { key: 'BUS', text: 'Bus' },
  LORRY: { key: 'LORRY', text: 'Lorry' },
  VAN: { key: 'VAN', text: 'Van' },
  RAIL: { key: 'RAIL', text: 'Rail' },
  MOTORCYCLE: { key: 'MOTORCYCLE', text: 'Motorcycle' },
} as const satisfies ChoiceTable;

export const VESSEL_TYPE = {
  FERRY: { key: 'FERRY', text: 'Ferry' },
  CRUISE: { key: 'CRUISE', text: 'Cruise' },
  PRIVATE_CRAFT: { key: 'PRIVATE_CRAFT', text: 'Private Craft' },
  COMMERCIAL_VESSEL: { key: 'COMMERCIAL_VESSEL', text: 'Commercial Vessel' },
} as const satisfies ChoiceTable;

export const TYPE_OF_ACCOMMODATION = {
  HOTEL: { key: 'HOTEL', text: 'Hotel' },
  PRIVATE_RESIDENTIAL: { key: 'PRIVATE_RESIDENTIAL', text: 'Private Residential' },
  DAY_TRIP: { key: 'DAY_TRIP', text: 'Day Trip' },
  TRANSIT: { key: 'TRANSIT', text: 'Transit' },
  OTHER: { key: 'OTHER', text: 'Other' },
} as const satisfies ChoiceTable;

/** Stands before the hotels of a list, for a hotel that isn't in the list. */
export const DUMMY_OTHER_HOTEL = { id: 99999, key: 'Others', name: 'Others', owner_id: 99999, province: null } as const;

/** The `order` of the entry "Other" in the lists of occupations and travel purposes. This entry asks for the traveller's own words. */
export const OTHER_ORDER = 999;

/** The occupation of somebody who typed it instead of choosing one from the list. */
export const OCCUPATION_OTHER = {
  key: 'TKMeDUR4OFLlO5RnAXsD',
  name_kh: 'ផ្សេងៗ',
  name_en: 'Other',
  order: OTHER_ORDER,
} as const;

/** A messenger app. The entry holds the picture's name, not the picture, so that the entry can be stored anywhere. */
export interface SocialOption {
  key: string;
  text: string;
  image: string;
}

export const SOCIAL_OPTIONS = {
  WHATSAPP: { key: 'WHATSAPP', text: 'WhatsApp', image: 'WHATSAPP' },
  LINE: { key: 'LINE', text: 'Line', image: 'LINE' },
  TELEGRAM: { key: 'TELEGRAM', text: 'Telegram', image: 'TELEGRAM' },
  KAKAO_TALK: { key: 'KAKAO_TALK', text: 'Kakao Talk', image: 'KAKAO_TALK' },
  WE_CHAT: { key: 'WE_CHAT', text: 'WeChat', image: 'WE_CHAT' },
} as const satisfies Record<string, SocialOption>;

/** `text` is the Khmer word, or the word that the form showed when the gender was chosen. */
export interface Gender {
  /** Female is 0: compare the key, and never write `if (key)`. */
  key: number;
  text: string;
  en_name: string;
  textTrans?: string;
}

export const GENDER_DATA_OBJ = {
  female: { key: 0, text: 'ស្រី', en_name: 'Female', textTrans: 'Female' },
  male: { key: 1, text: 'ប្រុស', en_name: 'Male', textTrans: 'Male' },
  other: { key: 2, text: 'ផ្សេងៗ', en_name: 'Other', textTrans: 'Other' },
} as const satisfies Record<string, Gender & { en_name: TextKey }>;

/** The genders of a traveller profile. */
export const GENDER_DATA_ARRAY = Object.values(GENDER_DATA_OBJ);

export interface YesNo {
  text: string;
  text_kh: string;
  textTrans: string;
  /** No is 0: compare the key, and never write `if (key)`. */
  key: number;
}

export const YES_NO_DECLARATION_DATA_OBJ = {
  YES: { text: 'Yes', text_kh: 'បាទ/ចាស', textTrans: 'Yes', key: 1 },
  NO: { text: 'No', text_kh: 'ទេ', textTrans: 'No', key: 0 },
} as const satisfies Record<string, YesNo & { text: TextKey }>;

export const YES_NO_DECLARATION_DATA_OBJ_ARRAY = Object.values(YES_NO_DECLARATION_DATA_OBJ);

const hasKey = (answer: unknown, { key }: YesNo): boolean => (answer as YesNo | null | undefined)?.key === key;

/** Some questions are answered with a text, which is neither yes nor no. */
export const isYes = (answer: unknown): boolean => hasKey(answer, YES_NO_DECLARATION_DATA_OBJ.YES);
export const isNo = (answer: unknown): boolean => hasKey(answer, YES_NO_DECLARATION_DATA_OBJ.NO);
