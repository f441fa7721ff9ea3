import { pickTruthy } from '@/shared/utilities/fields';
import { choiceOf, isFixed, type VisaChoice } from '../applications/fixedVisa';
import { withPayment } from '../bills/invoices';
import type { ArrivalMovement } from '../records/arrival';
import type { Invoice } from '../records/invoice';
import type { VisaOptionObj } from '../records/movement';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import type { BuildServices } from '../saves/buildServices';
import { isOneOf, STATUS_OBJ_V2 } from '../statuses/statuses';
import { isApplication } from '../visas/visaOptionSets';
import { isHandedIn, isRefused } from '../visas/visaProgress';

/**
 * Which visa application belongs to a traveller in a declaration, and how far the application has come. The application's own record decides: the
 * declaration only has a copy, made by its last save.
 */

/** The rows of an application that concern one traveller: the header, and the traveller's own row. */
interface VisaRows {
  header: VisaMovement | null;
  /** Null when the save makes a new application. */
  detail: VisaMovement | null;
}

export interface DeclaredVisa extends VisaRows {
  /** The declaration changes nothing in the application: it was made elsewhere, the officers have it, or its bill is settled. */
  isLeftAlone: boolean;
  /** The traveller no longer wants the application that was made with the declaration. */
  isGivenUp: boolean;
  /** The visa that the declaration names from now on. */
  choice: VisaChoice;
  /** What the application's bill says about the payment, where the application's rows don't say so yet. */
  payment: Pick<VisaMovement, 'status' | 'transaction_status'>;
}

/** The application that the traveller had made before, and chose in the form. */
export async function chosenApplication(
  { visaHeaderKey, visaDetailKey }: VisaOptionObj,
  { getVisaByHeaderKey }: Pick<BuildServices, 'getVisaByHeaderKey'>,
): Promise<VisaRows> {
  const rows = await getVisaByHeaderKey(visaHeaderKey ?? '');
  const travellers = rows.filter(({ isHeader }) => !isHeader);
  return {
    header: rows.find(({ isHeader }) => isHeader) ?? null,
    detail: travellers.find(({ key }) => key === visaDetailKey) ?? travellers[0] ?? null,
  };
}

const { ACTIVE, ARRIVED, IN_REVIEW } = STATUS_OBJ_V2;

interface Known {
  /** The traveller's stored row of the declaration. */
  previous: ArrivalMovement | Nothing;
  /** The application that was made with the declaration. */
  own: VisaRows;
  /** The bill of that application. */
  bill?: Invoice | Nothing;
}

/** Decides with which application a traveller continues. `chosen` is the visa that the traveller chose in the form. */
export async function visaOfTraveller(
  chosen: VisaChoice,
  { previous, own: found, bill }: Known,
  services: Pick<BuildServices, 'getVisaByHeaderKey'>,
): Promise<DeclaredVisa> {
  const own = { ...found, detail: withPayment(found.detail, bill) };
  const { detail } = own;
  const standing = (rows: VisaRows, choice: VisaChoice, payment = {}): DeclaredVisa => ({ ...rows, isLeftAlone: true, isGivenUp: false, choice, payment });
  if (isFixed(detail, bill)) return standing(own, choiceOf(detail!), detail === found.detail ? {} : pickTruthy(detail, 'status', 'transaction_status'));

  const declared = previous?.visaOption ? choiceOf(previous) : null;
  const former = isOneOf(previous?.status, ACTIVE, ARRIVED, IN_REVIEW) ? declared : null;
  const handedInWith = former?.visaOption?.visaHeaderKey ? await chosenApplication(former.visaOption, services) : null;
  if (handedInWith?.detail && !isRefused(handedInWith.detail)) return standing(handedInWith, former!);

  // Somebody who was handed in without an application still needs none, even if a form that was open elsewhere says otherwise.
  const wanted = former && !isApplication(former) ? former : chosen;
  const { visaOption } = wanted;
  // A refused application stays as it is, whatever the traveller chooses next.
  const isGivenUp = detail !== null && !isRefused(detail);
  if (visaOption?.visaHeaderKey) return { ...(await chosenApplication(visaOption, services)), isLeftAlone: true, isGivenUp, choice: wanted, payment: {} };
  // A draft application follows the traveller's choice.
  if (detail && !isHandedIn(detail)) return { ...own, isLeftAlone: false, isGivenUp: false, choice: wanted, payment: {} };
  // A refused traveller who hasn't chosen another visa stays refused.
  if (detail && !visaOption) return standing(own, choiceOf(detail));
  if (!visaOption && declared?.visaOption?.visaHeaderKey) {
    const chosenBefore = await chosenApplication(declared.visaOption, services);
    if (isRefused(chosenBefore.detail)) return standing(chosenBefore, declared);
  }
  if (detail && detail.visaOption?.key === visaOption?.key) return standing(own, wanted);
  return { header: null, detail: null, isLeftAlone: false, isGivenUp, choice: wanted, payment: {} };
}
