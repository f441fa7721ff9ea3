import type { VisaOptionObj } from '../records/movement';
import type { VisaMovement } from '../records/visa';
import type { ArrivalMovement } from '../records/arrival';
import { getArrivalStatus } from '../statuses/statusRules';
import { isOneOf, PAYMENT_STATUS, type Status, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '../statuses/statuses';
import { isHandedIn, isInReview } from '../visas/visaProgress';
import type { ArrivalBuild, VisaLink } from './arrivalBuild';
import type { BuildServices } from '../saves/buildServices';
import type { FormSave } from '../saves/formSave';
import type { FormValues } from '../forms/formValues';

/** A traveller's visa application, as far as a declaration has to do with it. */
export interface Application {
  header: VisaMovement | null;
  detail: VisaMovement | null;
  /** Applied for elsewhere, or in the officers' hands: the declaration changes nothing in it. */
  isLeftAlone: boolean;
  /** A declaration without a visa application names none. */
  isStored: boolean;
}

const isHeader = (row: VisaMovement) => row.isHeader === true;

/** The application that a traveller made before and chose in the form. */
export async function chosenApplication(option: VisaOptionObj, services: BuildServices): Promise<Application> {
  const rows = await services.getVisaByHeaderKey(option.visaHeaderKey ?? '');
  const travellers = rows.filter((row) => !isHeader(row));
  const detail = travellers.find(({ key }) => key === option.visaDetailKey) ?? travellers[0] ?? null;
  return { header: rows.find(isHeader) ?? null, detail, isLeftAlone: true, isStored: true };
}

/** In the global edition no save changes an application that the officers have. */
export const isLeftToOfficers = ({ edition }: FormSave, row: VisaMovement | null): boolean => edition === 'global' && isHandedIn(row);

/**
 * An application as its next save finds it. The mainland edition's server takes
 * applications before declarations: while the declaration is a draft, a review
 * that nobody has paid for is what a save left behind that was cut off between
 * the two. It counts for nothing, so that the traveller can still choose how to pay.
 */
export function withoutLostReview(visa: VisaMovement | null, arrival: ArrivalMovement | null | undefined, { edition }: FormSave): VisaMovement | null {
  const { ACTIVE, ARRIVED, IN_REVIEW, REJECTED } = STATUS_OBJ_V2;
  const isLost =
    edition === 'mainland' &&
    isInReview(visa) &&
    !isOneOf(visa?.isPaid, PAYMENT_STATUS.Paid) &&
    !isOneOf(arrival?.status, ACTIVE, ARRIVED, IN_REVIEW, REJECTED);
  return visa && isLost ? { ...visa, status: VISA_STATUS_OBJ.DRAFT, transaction_status: null } : visa;
}

/** The form as it stands now: officers may have decided since the traveller chose an application. */
const withDecision = (form: FormValues, visa: VisaMovement | null): FormValues =>
  form.visaOption?.visaHeaderKey && visa ? { ...form, visaOption: { ...form.visaOption, status: visa.status } } : form;

/**
 * The status of a traveller's declaration. One that was refused begins anew with another visa. A visa can
 * be paid for before the declaration is confirmed, which then waits for the officers alone.
 */
export function arrivalStatus(
  previous: ArrivalMovement | null | undefined,
  { visa, visaKey }: { visa: VisaMovement | null; visaKey: string | null },
  form: FormValues,
  isFinal: boolean,
): Status {
  const { PENDING, IN_REVIEW, REJECTED } = STATUS_OBJ_V2;
  const isAnew = isOneOf(previous?.status, REJECTED) && (previous?.visa_key ?? null) !== visaKey;
  const status = getArrivalStatus(isAnew ? null : previous, visa, withDecision(form, visa), isFinal);
  return isFinal && isOneOf(status, PENDING) && isInReview(visa) ? IN_REVIEW : status;
}

/** The application that one traveller's declaration chose, or makes itself. */
export async function findApplication(save: FormSave, services: BuildServices): Promise<Application> {
  const { form, config, arrivalHeader, visaHeader, visaDetail } = save;
  if (form.visaOption?.visaHeaderKey) return chosenApplication(form.visaOption, services);

  const none = { header: null, detail: null, isLeftAlone: false, isStored: !form.isKhmerCitizen && !config?.disable_visa_online };
  const previous = visaDetail ?? visaHeader;
  // The previous save's rows may be those of an application that was chosen then and no longer is.
  if (!previous?.headerKey || previous.arrival_header_key !== arrivalHeader?.key) return none;
  const rows = await services.getVisaByHeaderKey(previous.headerKey);
  const detail = rows.find((row) => !isHeader(row)) ?? visaDetail ?? null;
  // With another visa option the traveller makes another application.
  if (detail?.visaOption?.key !== form.visaOption?.key) return none;
  return { ...none, header: rows.find(isHeader) ?? visaHeader ?? null, detail, isLeftAlone: isLeftToOfficers(save, detail) };
}

/** Tells an application to which declaration it belongs, once that is confirmed. */
export function linkTo(row: VisaMovement | null, arrival_movement_key: string, { save, stamp, headerKey }: ArrivalBuild): VisaLink[] {
  const isDue = save.isFinal || save.edition === 'mainland';
  if (!row || !isDue) return [];
  return [{ key: row.key, arrival_header_key: headerKey, arrival_movement_key, updated_at: stamp.marker, updated_by: stamp.uid }];
}
