import type { E_FORM_TYPE } from '../forms/formChoices';
import type { Status } from '../statuses/statuses';
import type { DeviceLog } from './device';
import type { PassportTypeObj, VisaTypeObj } from './references';
import type { GroupLeader, TravellerDetail } from './traveller';
import type { Trip } from './trip';
import type { DayKey, KeyAndName, Stored, TimeValue } from './values';

type FormType = (typeof E_FORM_TYPE)[keyof typeof E_FORM_TYPE];

/**
 * The visa choice of a declaration or an application. When the traveller chose one of their earlier visa applications, the second part names that
 * application.
 */
export type VisaOptionObj = Stored<{
  key: string;
  type: unknown;
  order: number;
  code: string;
  showLength: boolean;
  is_has_visa: boolean;
  is_exemption: boolean;
  is_exception_country: boolean;
  text: string;
  note: string;
}> &
  Stored<{
    status: Status;
    invoice_id: string;
    visaHeaderKey: string;
    visaDetailKey: string;
    receipt_ref: string;
    /** The last day on which the granted visa is valid. */
    exp_visa_date_key: DayKey;
  }>;

/**
 * The fields that rows of declarations and of visa applications have in common. One submission consists of a header row and a row for each traveller,
 * joined by `headerKey`.
 */
export type Movement = TravellerDetail &
  Trip &
  Stored<{
    headerKey: string;
    isHeader: boolean;
    isDeleted: boolean;
    type: FormType;
    status: Status;
    created_at: TimeValue;
    created_by: string;
    updated_at: TimeValue;
    updated_by: string;
    keywords: string[];

    /** Only header rows have the following two fields. */
    groupName: string;
    groupLeader: GroupLeader;

    isConfirmed: boolean;
    is_accept_term_condition: boolean;

    visaOption: VisaOptionObj;
    visaType: VisaTypeObj;
    application_no: string;
    application_date: TimeValue;
    payment_option: KeyAndName;
    receipt_ref: string;
    receipt_amount: number;

    device_info: DeviceLog;
    is_counter: boolean;
    is_apply_at_airport: boolean;
    is_apply_with_web: boolean;
    is_apply_with_mobile: boolean;
    /** The server sets this key on rows that it has taken over. The app never writes such rows again. */
    post_key: string;
    passport_type: PassportTypeObj;
    date_key: DayKey;
  }> & { key: string };
