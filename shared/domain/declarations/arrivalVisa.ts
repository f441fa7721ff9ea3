import type { FormValues } from '../forms/formValues';
import type { ArrivalMovement } from '../records/arrival';
import type { Invoice } from '../records/invoice';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import type { FormSave } from '../saves/formSave';
import type { BuildServices } from '../saves/buildServices';
import { getArrivalStatus } from '../statuses/statusRules';
import { isOneOf, type Status, STATUS_OBJ_V2 } from '../statuses/statuses';
import { isDecided, isGranted, isHandedIn, isInReview, isRefused } from '../visas/visaProgress';
import type { ArrivalBuild, VisaLink } from './arrivalBuild';
import { type DeclaredVisa, visaOfTraveller } from './declaredVisa';

/** The application of a declaration, as its next save finds it. A group has no `detail`: its members have theirs. */
export interface Application extends Pick<DeclaredVisa, 'header' | 'detail' | 'isLeftAlone'> {
  /** A declaration without a visa application names none. */
  isStored: boolean;
}

interface FoundApplication extends Application, Pick<DeclaredVisa, 'choice' | 'payment'> {
  /** The keys of an application that the traveller no longer wants. */
  givenUp: readonly string[];
  /** The bill of the application that the declaration made itself. */
  bill: Invoice | null;
}

/**
 * The application that the declaration made itself. The save before may name another one, which the traveller had
 * chosen then; the stored row names it still where that save was lost. Whoever was refused applies with a new one.
 */
async function ownApplication({ arrivalHeader, visaHeader, visaDetail }: FormSave, previous: ArrivalMovement | Nothing, services: BuildServices) {
  const known = visaDetail ?? visaHeader;
  const chosenKey = previous?.visaOption?.visaHeaderKey;
  const isOwn = known?.headerKey && known.arrival_header_key === arrivalHeader?.key && known.headerKey !== chosenKey;
  const headerKey = isOwn ? known.headerKey : !chosenKey && previous?.visa_header_key;
  if (!headerKey) return { header: null, detail: null };
  const rows = await services.getVisaByHeaderKey(headerKey);
  const detail = rows.find(({ isHeader }) => !isHeader) ?? (isOwn ? visaDetail : null) ?? null;
  if (!isOwn && isRefused(detail)) return { header: null, detail: null };
  return { header: rows.find(({ isHeader }) => isHeader) ?? (isOwn ? visaHeader : null) ?? null, detail };
}

/** With which application one traveller's declaration goes on. `previous` is their row of it, as it is stored. */
export async function findApplication(save: FormSave, previous: ArrivalMovement | Nothing, services: BuildServices): Promise<FoundApplication> {
  const { form, config, isFinal } = save;
  const own = await ownApplication(save, previous, services);
  const named = own.detail?.invoice_id ?? own.header?.invoice_id;
  const headerKey = own.detail?.headerKey;
  const isBilled = headerKey && !isHandedIn(own.detail) && (isFinal || named);
  const bill = isBilled ? await services.currentInvoice(headerKey, named ?? headerKey) : null;
  const { isGivenUp, ...visa } = await visaOfTraveller(form, { previous, own, bill }, services);
  return {
    ...visa,
    isStored: visa.isLeftAlone || (!form.isKhmerCitizen && !config?.disable_visa_online),
    givenUp: isGivenUp ? [own.detail, own.header].flatMap((row) => row?.key ?? []) : [],
    bill,
  };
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
  const { ACTIVE, PENDING, IN_REVIEW, REJECTED } = STATUS_OBJ_V2;
  // The declaration waited for a decision that has come.
  if (isOneOf(previous?.status, IN_REVIEW) && isDecided(visa)) return isGranted(visa) ? ACTIVE : REJECTED;
  const isAnew = isOneOf(previous?.status, REJECTED) && (previous?.visa_key ?? null) !== visaKey;
  const status = getArrivalStatus(isAnew ? null : previous, visa, withDecision(form, visa), isFinal);
  return isFinal && isOneOf(status, PENDING) && isInReview(visa) ? IN_REVIEW : status;
}

/** Tells an application to which declaration it belongs, once that is confirmed, and of a payment that it hasn't heard of. */
export function linkTo(
  row: VisaMovement | null,
  arrival_movement_key: string,
  { payment }: Pick<DeclaredVisa, 'payment'>,
  { save, stamp, headerKey }: ArrivalBuild,
): VisaLink[] {
  const isDue = save.isFinal || save.edition === 'mainland' || payment.status;
  if (!row || !isDue) return [];
  return [{ key: row.key, arrival_header_key: headerKey, arrival_movement_key, ...payment, updated_at: stamp.marker, updated_by: stamp.uid }];
}
