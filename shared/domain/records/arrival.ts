import type { PROFILE_TYPE, YesNo } from '../forms/formChoices';
import { dateText, file, flag, jsonOf, type RecordOf, text, yesNo } from './fields';
import type { AttachmentFile } from './files';
import type { Movement } from './movement';
import type { AnswerObj, CityObj, CountryObj } from './references';
import type { DayKey, Stored, TimeValue } from './values';

/** Goods of one kind to declare at customs. */
export interface GoodDeclaration {
  description: string | null;
  quantity: number;
  weight: number;
  unit: Stored<{ key: string; text: string; code: string }> | null;
  price: number;
  currency: Stored<{
    key: string;
    name: string;
    name_plural: string;
    code: string;
    symbol: string;
    rounding: number;
  }> | null;
}

/** A visa that the traveller already holds. */
export const HELD_VISA = { exist_visa_no: text, exist_visa_issue_date: dateText, exist_visa_expire_date: dateText, exist_visa_file: file };

export const HEALTH = { declarationAnswers: jsonOf<AnswerObj[]>() };

export const CUSTOMS = {
  confirmDeclaration: flag,
  overLimitMoney: yesNo,
  haveGoodToDeclare: yesNo,
  goodDeclarations: jsonOf<GoodDeclaration[]>(),
};

/** What all travellers declare for themselves, including each member of a group. */
export const DECLARED = { ...HELD_VISA, ...HEALTH, ...CUSTOMS };

/** A row of an arrival declaration, `cam_arrival_movement/<key>`. */
export type ArrivalMovement = Movement &
  RecordOf<typeof DECLARED> &
  Stored<{
    profile_type: (typeof PROFILE_TYPE)[keyof typeof PROFILE_TYPE];
    isKhmerCitizen: boolean;
    dateOfArrival: TimeValue;
    dateArrivalKey: DayKey;
    /** Whole seconds since 1970. */
    dateArrivalTimeStampKey: number;
    dateDoreduruDeparture: TimeValue;
    stay_duration: number;
    lastCity: CountryObj | CityObj;
    nextCity: CountryObj | CityObj;

    /** The key of a row of the visa application: on the declaration's header the application's header, on a traveller's row that traveller's row. */
    visa_key: string;
    visa_header_key: string;
    visa_detail_key: string;

    /** Whether the visa is issued at the border. */
    voa_option: YesNo;
    /** Whether the traveller already holds a visa. */
    is_already_exist_visa: boolean;
    eVisaNo: string;
    dateOfIssueEVisa: TimeValue;
    dateOfExpiryEVisa: TimeValue;
    visaDocRefPhoto: AttachmentFile;
    visaDocEVisaPhoto: AttachmentFile;

    hasSymptoms: boolean;
    selectedSymptoms: unknown[];
    selectedSymptomKeys: string[];
    countriesIn14Days: CountryObj[];
  }>;
