import { PAYMENT_OPTIONS } from '../visas/paymentOptions';
import type { Stored } from '../records/values';
import { isOneOf, type Status, STATUS_OBJ_V2, TRANSACTION_STATUS, VISA_STATUS_OBJ } from '../statuses/statuses';
import { choseEarlier, isPaidInForm, isVisaOptionIn, no_application_options } from '../visas/visaOptionSets';
import { isGranted, isHandedIn, isInReview, isRefused } from '../visas/visaProgress';

/**
 * The status that a record gets when its form is saved. A save is a draft until the traveller confirms it on the last step. Once the officers have a
 * record, only they change its status.
 */

type StoredStatus = Stored<{ status: Status }> | null | undefined;
type StoredVisa = Stored<{ status: Status; transaction_status: Status }> | null | undefined;

export type StatusForm = Stored<{
  isKhmerCitizen: boolean;
  visaOption: Stored<{ key: string; is_exception_country: boolean; visaHeaderKey: string; status: Status }>;
  payment_option: Stored<{ key: string }>;
  visaType: Stored<{ code: string; fee_usd: number | string }>;
}>;

function readForm(form: StatusForm | null | undefined) {
  const { isKhmerCitizen, visaOption, payment_option, visaType } = form ?? {};
  const isExempt = isKhmerCitizen || visaOption?.is_exception_country;
  const hasVisa = isVisaOptionIn(visaOption, no_application_options);
  return {
    needsVisa: !isExempt && !hasVisa,
    /** Whether the traveller chose an application that they had made before. */
    hasApplication: choseEarlier({ visaOption }),
    application: visaOption,
    /** Whether nothing is paid online, so that the officers can begin at once. */
    paysAtReview: isOneOf(payment_option, PAYMENT_OPTIONS.CASH) || !isPaidInForm({ visaOption, visaType }),
  };
}

/** The status of a visa application. */
export function getVisaStatus(storedVisa: StoredVisa, form: StatusForm | null | undefined, isConfirmed = false): Status {
  const stored = storedVisa?.status;
  const { DRAFT, REVIEW, GRANTED } = VISA_STATUS_OBJ;
  if (stored && isHandedIn(storedVisa)) return stored;

  const { needsVisa, paysAtReview } = readForm(form);
  if (isConfirmed && !needsVisa) return GRANTED;
  if (isConfirmed && paysAtReview) return REVIEW;
  return stored ?? DRAFT;
}

/** The status of a visa application's payment; null while there is none. */
export function getTransactionStatus(storedVisa: StoredVisa, form: StatusForm | null | undefined, isConfirmed = false): Status | null {
  const stored = storedVisa?.transaction_status ?? null;
  const { REVIEW, APPROVED, REJECTED } = TRANSACTION_STATUS;
  if (!isConfirmed || isOneOf(stored, REVIEW, APPROVED, REJECTED)) return stored;

  const { needsVisa, hasApplication, application, paysAtReview } = readForm(form);
  if (needsVisa && !hasApplication) return paysAtReview ? REVIEW : stored;
  return isInReview(application) ? REVIEW : APPROVED;
}

/** The status of a declaration. `storedVisa` is the application that belongs to the declaration. */
export function getArrivalStatus(storedArrival: StoredStatus, storedVisa: StoredVisa, form: StatusForm | null | undefined, isConfirmed = false): Status {
  const stored = storedArrival?.status;
  const { ACTIVE, PENDING, IN_REVIEW, ARRIVED, REJECTED } = STATUS_OBJ_V2;
  if (stored && isOneOf(stored, IN_REVIEW, ACTIVE, ARRIVED, REJECTED)) return stored;
  if (!isConfirmed) return stored ?? VISA_STATUS_OBJ.DRAFT;

  const { needsVisa, hasApplication, application, paysAtReview } = readForm(form);
  if (needsVisa && !hasApplication && !isGranted(storedVisa)) {
    return paysAtReview ? IN_REVIEW : (stored ?? PENDING);
  }
  // Nobody enters with a refused visa.
  if (isRefused(application)) return REJECTED;
  return isInReview(application) ? IN_REVIEW : ACTIVE;
}
