import { keysOf } from '@/shared/utilities/fields';
import { typedCarrier } from '../forms/choiceTexts';
import type { ArrivalMovement } from '../records/arrival';
import { type Trip, VISA_TRIP } from '../records/trip';
import type { VisaMovement } from '../records/visa';
import { getTransactionStatus, getVisaStatus } from '../statuses/statusRules';
import type { ArrivalBuildServices, ArrivalMovementSet } from './arrivalBuild';
import { billName, earlierBill, travellerInvoice } from '../bills/arrivalInvoice';
import { arrivalHeaderRow, arrivalTravellerRow, travellerAmounts, visaHeaderRow, visaTravellerRow } from './arrivalRows';
import { startArrivalBuild } from './arrivalStart';
import { arrivalStatus, findApplication, linkTo, withoutLostReview } from './arrivalVisa';
import { undecided } from '../saves/authorship';
import type { FormRows, FormSave } from '../saves/formSave';
import { withPayment } from '../bills/invoices';

/**
 * Turns the state of one traveller's declaration form into the records of one
 * save. Nothing is stored here but the form's files.
 */
export async function mapStateToArrival(save: FormSave, services: ArrivalBuildServices): Promise<ArrivalMovementSet> {
  const { form, arrivalDetail = null, isFinal } = save;
  const application = await findApplication(save, services);
  const build = await startArrivalBuild(save, application, false, services);
  const { stored, isPosted, isVisaPosted, headerKey, visaHeaderKey, files } = build;

  const previous = stored.find(({ isHeader }) => !isHeader) ?? arrivalDetail;
  const bill = await earlierBill(application, build);
  const visa = withPayment(withoutLostReview(application.detail, previous, save), bill);
  const key = (!isPosted && previous?.key) || services.createId();
  const visaKey = visaHeaderKey && ((!isVisaPosted && application.detail?.key) || services.createId());
  const status = arrivalStatus(previous, { visa, visaKey }, form, isFinal);
  const passenger = { ...form, ...files };

  const detail = arrivalTravellerRow(passenger, { key, status, visaKey, previous }, build);
  const arrivalHeader = arrivalHeaderRow(detail, status, visaKey, build);
  const rows = { arrivalHeader, arrivalDetail: detail };
  const records = { ...rows, removed: [], values: files };
  const retry: FormRows = { arrivalHeader: undecided(arrivalHeader, build.header), arrivalDetail: undecided(detail, previous) };

  if (application.isLeftAlone || !visaHeaderKey || !visaKey) {
    const visaLinks = [...linkTo(application.header, headerKey, build), ...linkTo(application.detail, key, build)];
    // The next save knows the declaration's own application by this; a chosen one may be given up again.
    const belonging = form.visaOption?.visaHeaderKey ? {} : { arrival_header_key: headerKey };
    const visas = {
      visaHeader: application.header && { ...application.header, ...belonging },
      visaDetail: application.detail && { ...application.detail, ...belonging },
    };
    return { ...records, ...visas, invoiceMovement: null, visaLinks, next: { ...rows, ...visas }, retry: { ...retry, ...visas } };
  }

  const statuses = {
    status: getVisaStatus(visa, form, isFinal),
    transaction_status: getTransactionStatus(visa, form, isFinal),
  };
  const invoiceMovement = travellerInvoice(bill, travellerAmounts(form, build), statuses, build);
  const visaHeader = {
    ...visaHeaderRow(detail, statuses, { headerKey: visaHeaderKey, arrivalKey: key, previous: application.header }, build),
    ...(invoiceMovement && { invoice_id: invoiceMovement.key }),
  };
  const visaPlace = { key: visaKey, headerKey: visaHeaderKey, arrivalKey: key, previous: application.detail };
  const visaDetail = { ...visaTravellerRow(passenger, statuses, visaPlace, build), ...billName(invoiceMovement, build) };
  return {
    ...records,
    visaHeader,
    visaDetail,
    invoiceMovement,
    visaLinks: [],
    next: { ...rows, visaHeader, visaDetail },
    retry: { ...retry, visaHeader: undecided(visaHeader, application.header), visaDetail: undecided(visaDetail, application.detail) },
  };
}

/** What the declaration knows better. */
const OF_ARRIVAL: readonly (keyof Trip)[] = ['typeOfAirTransport', 'carrierCode', 'carrierName', 'flightNumber', 'vehicleType'];

/** The journey of an application that the traveller has just chosen, to lay over the declaration form's values. */
export function patchVisaToArrival(
  visaDetail: VisaMovement | null | undefined,
  arrivalDetail: Partial<ArrivalMovement> | null | undefined,
): Partial<ArrivalMovement> {
  if (!visaDetail) return {};
  const valueOf = (field: keyof Trip) => {
    const [first, second] = OF_ARRIVAL.includes(field) ? [arrivalDetail, visaDetail] : [visaDetail, arrivalDetail];
    return first?.[field] ?? second?.[field] ?? null;
  };
  const journey: Trip = Object.fromEntries(keysOf(VISA_TRIP).map((field) => [field, valueOf(field)]));
  return { ...journey, carrierName: typedCarrier(journey) };
}
