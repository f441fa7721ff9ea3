import { pickTruthy } from '@/shared/utilities/fields';
import { choiceOf, isFixed, type VisaChoice } from '../applications/fixedVisa';
import { withPayment } from '../bills/invoices';
import type { GroupMember } from '../forms/formValues';
import type { ArrivalMovement } from '../records/arrival';
import type { Invoice } from '../records/invoice';
import type { VisaOptionObj } from '../records/movement';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import type { BuildServices } from '../saves/buildServices';
import { isOneOf, STATUS_OBJ_V2 } from '../statuses/statuses';
import { isForOtherPassport } from '../travellers/travellerReference';
import { isPaidAtCounter } from '../visas/counterVisa';
import { choseEarlier, counter_options, isApplication, isVisaOptionIn } from '../visas/visaOptionSets';
import { isDraft, isHandedIn, isRefused } from '../visas/visaProgress';

/** Who travels with which visa: for each traveller of a declaration, whether alone or in a group. */

/** How far the visa has come that the traveller has so far. An application counts only for the passport that it names. */
type Progress =
  /** There is no application. */
  | 'none'
  | 'draft'
  /** Paid for, with the officers, or granted. Also the visa with which the traveller was declared, or that they were declared without one. */
  | 'settled'
  /** The officers issue it at the counter, and nobody has paid for it yet. The traveller may have got another visa since. */
  | 'atCounter'
  | 'refused'
  /** The row only says that no visa was needed. */
  | 'notNeeded';

/** What the traveller wants now. */
type Wish =
  /** The visa that they have so far, or they haven't chosen yet. */
  | 'same'
  /** Another visa, or to enter without one. */
  | 'other'
  /** An application that they made before. */
  | 'earlier';

/** What happens to the application. Whoever begins another one, or takes an earlier one, gives up a draft that they have. */
type Outcome = 'stays' | 'changes' | 'another begins' | 'the earlier one is taken';

const OUTCOMES: Record<Progress, Record<Wish, Outcome>> = {
  none: { same: 'another begins', other: 'another begins', earlier: 'the earlier one is taken' },
  draft: { same: 'changes', other: 'changes', earlier: 'the earlier one is taken' },
  settled: { same: 'stays', other: 'stays', earlier: 'stays' },
  atCounter: { same: 'stays', other: 'stays', earlier: 'the earlier one is taken' },
  refused: { same: 'stays', other: 'another begins', earlier: 'the earlier one is taken' },
  notNeeded: { same: 'stays', other: 'another begins', earlier: 'the earlier one is taken' },
};

/** The rows of an application that concern one traveller: the header, and the traveller's own row. */
export interface VisaRows {
  header: VisaMovement | null;
  /** Null when the save makes a new application. */
  detail: VisaMovement | null;
}

export const NO_ROWS: VisaRows = { header: null, detail: null };

/** A traveller of a declaration, with everything that is stored about their visa. */
export interface Traveller {
  /** The answers of the form: the traveller's own, or those of a member. */
  answers: GroupMember;
  /** The traveller's stored row of the declaration. */
  previous: ArrivalMovement | Nothing;
  /** The application that was made with the declaration. */
  own: VisaRows;
  /** The bill of that application. */
  bill?: Invoice | Nothing;
}

export interface DeclaredVisa extends VisaRows {
  /** The declaration changes nothing in the application. */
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

interface VisaSoFar extends VisaRows {
  progress: Progress;
  choice: VisaChoice;
}

const { ACTIVE, ARRIVED, IN_REVIEW } = STATUS_OBJ_V2;

const settledAs = (visa: VisaMovement): Progress => (isPaidAtCounter(visa) ? 'atCounter' : 'settled');

/** The visa that a traveller has so far. The application's own record decides: the declaration only has a copy, made by its last save. */
async function visaSoFar({ answers, previous, own, bill }: Traveller, services: Pick<BuildServices, 'getVisaByHeaderKey'>): Promise<VisaSoFar> {
  const { detail } = own;
  const isOther = isHandedIn(detail) && !isRefused(detail) && isForOtherPassport(detail!, answers);
  if (!isOther && isFixed(detail, bill)) return { ...own, progress: settledAs(detail!), choice: choiceOf(detail!) };

  if (previous?.visaOption) {
    const choice = choiceOf(previous);
    const isDeclared = isOneOf(previous.status, ACTIVE, ARRIVED, IN_REVIEW);
    const chosen = choseEarlier(previous) ? await chosenApplication(previous.visaOption, services) : NO_ROWS;
    // A save that was cut off may have made another application already.
    if (isRefused(chosen.detail) && !isDraft(detail)) return { ...chosen, progress: 'refused', choice };
    if (isDeclared && chosen.detail) return { ...chosen, progress: settledAs(chosen.detail), choice };
    // While nobody can apply online, only the declaration says that the visa is issued at the counter.
    if (isDeclared && !isHandedIn(detail) && isVisaOptionIn(choice.visaOption, counter_options)) return { ...NO_ROWS, progress: 'atCounter', choice };
    // A form that was open elsewhere may say that somebody needs a visa who was declared without one.
    if (isDeclared && !isApplication(choice)) return { ...own, progress: 'settled', choice };
  }
  if (!detail || isOther) return { ...NO_ROWS, progress: 'none', choice: {} };
  if (!isHandedIn(detail)) return { ...own, progress: 'draft', choice: choiceOf(detail) };
  return { ...own, progress: isRefused(detail) ? 'refused' : 'notNeeded', choice: choiceOf(detail) };
}

function wishOf(answers: GroupMember, { choice, detail }: VisaSoFar): Wish {
  const { visaOption } = answers;
  if (!visaOption) return 'same';
  if (choseEarlier({ visaOption })) return 'earlier';
  // With another passport, the same kind of visa is another visa.
  const isSame = visaOption.key === choice.visaOption?.key && !choseEarlier(choice) && !(detail && isForOtherPassport(detail, answers));
  return isSame ? 'same' : 'other';
}

/** Decides with which visa a traveller of a declaration continues. */
export async function visaOfTraveller(traveller: Traveller, services: Pick<BuildServices, 'getVisaByHeaderKey'>): Promise<DeclaredVisa> {
  const { answers, own, bill } = traveller;
  const paid = withPayment(own.detail, bill);
  const soFar = await visaSoFar({ ...traveller, own: { ...own, detail: paid } }, services);
  const { progress, header, detail } = soFar;
  const outcome = OUTCOMES[progress][wishOf(answers, soFar)];
  const payment = outcome === 'stays' && paid !== own.detail ? pickTruthy(paid, 'status', 'transaction_status') : {};
  if (outcome === 'stays') return { header, detail, isLeftAlone: true, isGivenUp: false, choice: soFar.choice, payment };
  if (outcome === 'changes') return { header, detail, isLeftAlone: false, isGivenUp: false, choice: choiceOf(answers), payment };
  const isGivenUp = progress === 'draft' || progress === 'notNeeded';
  const rows = outcome === 'another begins' ? NO_ROWS : await chosenApplication(answers.visaOption!, services);
  return { ...rows, isLeftAlone: outcome !== 'another begins', isGivenUp, choice: choiceOf(answers), payment };
}
