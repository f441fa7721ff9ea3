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

/** The application of a declaration, as the next save finds it. For a group `detail` is empty, as each member has a row of their own. */
export interface Application extends Pick<DeclaredVisa, 'header' | 'detail' | 'isLeftAlone'> {
  /** Whether the declaration names the application: a declaration of somebody who needs no visa names none. */
  isStored: boolean;
}

interface FoundApplication extends Application, Pick<DeclaredVisa, 'choice' | 'payment'> {
  /** The keys of an application that the traveller no longer wants. */
  givenUp: readonly string[];
  /** The bill of the application that was made with the declaration. */
  bill: Invoice | null;
}

/**
 * The application that was made with the declaration. The stored declaration names it; a form that was open on another device may still know an
 * earlier application. Only where the stored one was refused, or was never saved, does the form's own application count.
 */
async function ownApplication({ arrivalHeader, visaHeader, visaDetail }: FormSave, previous: ArrivalMovement | Nothing, services: BuildServices) {
  const read = async (headerKey: string) => {
    const rows = await services.getVisaByHeaderKey(headerKey);
    return { header: rows.find(({ isHeader }) => isHeader) ?? null, detail: rows.find(({ isHeader }) => !isHeader) ?? null };
  };
  const chosenKey = previous?.visaOption?.visaHeaderKey;
  const stored = !chosenKey && previous?.visa_header_key ? await read(previous.visa_header_key) : null;
  if (stored?.detail && !isRefused(stored.detail)) return stored;

  const known = visaDetail ?? visaHeader;
  // The refused application may name a later declaration of the same journey, if the server had taken over this one before a correction.
  const refused = stored?.detail && known?.headerKey === previous?.visa_header_key ? stored : null;
  const isOwn = known?.headerKey && known.headerKey !== chosenKey && (refused || known.arrival_header_key === arrivalHeader?.key);
  if (!isOwn) return { header: null, detail: null };
  const found = refused ?? (await read(known.headerKey!));
  return { header: found.header ?? visaHeader ?? null, detail: found.detail ?? visaDetail ?? null };
}

/** Finds the application with which one traveller's declaration continues. `previous` is the stored row of the traveller in the declaration. */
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

/** The form with the officers' latest decision, which may have come after the traveller chose the application. */
const withDecision = (form: FormValues, visa: VisaMovement | null): FormValues =>
  form.visaOption?.visaHeaderKey && visa ? { ...form, visaOption: { ...form.visaOption, status: visa.status } } : form;

/**
 * The status of a traveller's declaration. A refused declaration starts again when the traveller has another visa. Where the visa was paid for before
 * the declaration is confirmed, the declaration waits only for the officers.
 */
export function arrivalStatus(
  previous: ArrivalMovement | null | undefined,
  { visa, visaKey }: { visa: VisaMovement | null; visaKey: string | null },
  form: FormValues,
  isFinal: boolean,
): Status {
  const { ACTIVE, PENDING, IN_REVIEW, REJECTED } = STATUS_OBJ_V2;
  // The declaration waited for the officers' decision, or its form was still open when they decided.
  const isAwaited = isOneOf(previous?.status, IN_REVIEW) || (isFinal && isOneOf(previous?.status, PENDING));
  if (isAwaited && isDecided(visa)) return isGranted(visa) ? ACTIVE : REJECTED;
  const isAnew = isOneOf(previous?.status, REJECTED) && (previous?.visa_key ?? null) !== visaKey;
  const status = getArrivalStatus(isAnew ? null : previous, visa, withDecision(form, visa), isFinal);
  return isFinal && isOneOf(status, PENDING) && isInReview(visa) ? IN_REVIEW : status;
}

/** Tells an application to which declaration it belongs, once the declaration is confirmed. Also tells it of a payment that so far only the bill names. */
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
