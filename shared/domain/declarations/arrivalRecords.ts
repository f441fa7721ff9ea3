import { keysOf } from '@/shared/utilities/fields';
import { billName, declarationBill } from '../bills/arrivalInvoice';
import { withdrawnBill } from '../bills/invoices';
import { typedCarrier } from '../forms/choiceTexts';
import type { ArrivalMovement } from '../records/arrival';
import { type Trip, VISA_TRIP } from '../records/trip';
import type { VisaMovement } from '../records/visa';
import { undecided } from '../saves/authorship';
import type { FormRows, FormSave } from '../saves/formSave';
import { getTransactionStatus, getVisaStatus } from '../statuses/statusRules';
import type { BuildServices } from '../saves/buildServices';
import type { ArrivalMovementSet } from './arrivalBuild';
import { arrivalHeaderRow, arrivalTravellerRow, travellerAmounts, visaHeaderRow, visaTravellerRow } from './arrivalRows';
import { readStored, startArrivalBuild } from './arrivalStart';
import { arrivalStatus, findApplication, linkTo } from './arrivalVisa';

/** Turns the values of one traveller's declaration form into the records of one save. This function stores nothing except the form's files. */
export async function mapStateToArrival(save: FormSave, services: BuildServices): Promise<ArrivalMovementSet> {
  const { isFinal } = save;
  const stored = await readStored(save, services);
  const previous = stored.find(({ isHeader }) => !isHeader) ?? save.arrivalDetail;
  const { bill, givenUp, choice, ...application } = await findApplication(save, previous, services);
  const form = { ...save.form, ...choice };
  const build = await startArrivalBuild({ ...save, form }, stored, application, false, services);
  const { isPosted, isVisaPosted, headerKey, visaHeaderKey, files } = build;

  const { detail: visa } = application;
  const key = (!isPosted && previous?.key) || services.createId();
  const visaKey = visaHeaderKey && ((!isVisaPosted && visa?.key) || services.createId());
  const status = arrivalStatus(previous, { visa, visaKey }, form, isFinal);
  const passenger = { ...form, ...files };

  const detail = arrivalTravellerRow(passenger, { key, status, visaKey, previous }, build);
  const arrivalHeader = arrivalHeaderRow(detail, status, visaKey, build);
  const rows = { arrivalHeader, arrivalDetail: detail };
  const records = { ...rows, removed: givenUp.map((visa_key) => ({ visa_key })), values: files };
  const retry: FormRows = { arrivalHeader: undecided(arrivalHeader, build.header), arrivalDetail: undecided(detail, previous) };

  if (application.isLeftAlone || !visaHeaderKey || !visaKey) {
    const visaLinks = [...linkTo(application.header, headerKey, application, build), ...linkTo(visa, key, application, build)];
    // The next save recognises the declaration's own application by this key. A chosen application doesn't get the key, since the traveller may give
    // it up again.
    const belonging = form.visaOption?.visaHeaderKey ? {} : { arrival_header_key: headerKey };
    const visas = {
      visaHeader: application.header && { ...application.header, ...belonging },
      visaDetail: visa && { ...visa, ...belonging },
    };
    const bills = { invoiceMovement: null, withdrawnBill: withdrawnBill(bill, null, build.stamp) };
    return { ...records, ...visas, ...bills, visaLinks, next: { ...rows, ...visas }, retry: { ...retry, ...visas } };
  }

  const statuses = {
    status: getVisaStatus(visa, form, isFinal),
    transaction_status: getTransactionStatus(visa, form, isFinal),
  };
  const invoiceMovement = declarationBill(bill, travellerAmounts(form, build), statuses, build);
  const visaHeader = {
    ...visaHeaderRow(detail, statuses, { headerKey: visaHeaderKey, arrivalKey: key, previous: application.header }, build),
    ...(invoiceMovement && { invoice_id: invoiceMovement.key }),
  };
  const visaPlace = { key: visaKey, headerKey: visaHeaderKey, arrivalKey: key, previous: visa };
  const visaDetail = { ...visaTravellerRow(passenger, statuses, visaPlace, build), ...billName(invoiceMovement, build) };
  return {
    ...records,
    visaHeader,
    visaDetail,
    invoiceMovement,
    withdrawnBill: withdrawnBill(bill, invoiceMovement, build.stamp),
    visaLinks: [],
    next: { ...rows, visaHeader, visaDetail },
    retry: { ...retry, visaHeader: undecided(visaHeader, application.header), visaDetail: undecided(visaDetail, visa) },
  };
}

/** The fields for which the declaration's answer wins over the application's. */
const OF_ARRIVAL: readonly (keyof Trip)[] = ['typeOfAirTransport', 'carrierCode', 'carrierName', 'flightNumber', 'vehicleType'];

/** The journey of an application that the traveller has just chosen, for the values of the declaration form. */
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
