/*
 * Each save runs in a fixed order: find the visa application, start the build with it, settle the
 * keys, then make the rows. The traveller's row comes first because both header rows are derived
 * from it. From there the path splits: an application that is left alone is only linked to the
 * declaration, while another gets its own rows and perhaps a bill. Separately, a chosen
 * application's journey can be merged with the declaration's, field by field.
 */
import type { ArrivalMovement } from '../records/arrival';
import type { VisaMovement } from '../records/visa';
import { getArrivalStatus, getTransactionStatus, getVisaStatus } from '../statusRules';
import type { ArrivalBuildServices, ArrivalMovementSet, ArrivalSave } from './arrivalBuild';
import { arrivalInvoice } from './arrivalInvoice';
import { arrivalHeaderRow, arrivalTravellerRow, travellerAmounts, visaHeaderRow, visaTravellerRow } from './arrivalRows';
import { startArrivalBuild } from './arrivalStart';
import { findApplication, linkTo } from './arrivalVisa';
import { undecided } from './authorship';

/**
 * Turns the state of one traveller's declaration form into the records of one
 * save. Nothing is stored here but the form's files. The next save gets the
 * rows of this one; when writing them fails, those of `retry`.
 */
export async function mapStateToArrival(save: ArrivalSave, services: ArrivalBuildServices): Promise<ArrivalMovementSet> {
  const { form, arrivalDetail = null, isFinal } = save;
  const application = await findApplication(save, services);
  const build = await startArrivalBuild(save, application, false, services);
  const { stored, isPosted, isVisaPosted, headerKey, visaHeaderKey, files } = build;

  // The server's row wins over the one that the previous save handed on, which serves only when
  // `stored` has no traveller's row.
  const previous = stored.find(({ isHeader }) => !isHeader) ?? arrivalDetail;
  // A stored key is used again, so that saving twice changes one row. Once the rows are posted, or
  // when there is no earlier key, a new one is made.
  const key = (!isPosted && previous?.key) || services.createId();
  // Stays null without an application header, which leads to the branch below that writes no visa
  // rows.
  const visaKey = visaHeaderKey && ((!isVisaPosted && application.detail?.key) || services.createId());
  const status = getArrivalStatus(previous, application.detail, form, isFinal);
  const passenger = { person: form, files };

  const detail = arrivalTravellerRow(passenger, { key, status, visaKey, previous }, build);
  const arrivalHeader = arrivalHeaderRow(detail, status, visaKey, build);
  const rows = { arrivalHeader, arrivalDetail: detail, uploadedFiles: files };
  const retry = { arrivalHeader: undecided(arrivalHeader, build.header), arrivalDetail: undecided(detail, previous) };

  if (application.isLeftAlone || !visaHeaderKey || !visaKey) {
    // The application's header points to the declaration's header, its detail to the traveller's
    // row.
    const visaLinks = [...linkTo(application.header, headerKey, build), ...linkTo(application.detail, key, build)];
    // The next save knows the declaration's own application by this; a chosen one may be given up again.
    const belonging = form.visaOption?.visaHeaderKey ? {} : { arrival_header_key: headerKey };
    const visas = {
      visaHeader: application.header && { ...application.header, ...belonging },
      visaDetail: application.detail && { ...application.detail, ...belonging },
    };
    // The visa rows go into `retry` as they are, without `undecided`, since this save decides no
    // status for them.
    return { ...rows, ...visas, invoiceMovement: null, visaLinks, retry: { ...retry, ...visas } };
  }

  const statuses = {
    status: getVisaStatus(application.detail, form, isFinal),
    transaction_status: getTransactionStatus(application.detail, form, isFinal),
  };
  const visaHeader = visaHeaderRow(detail, statuses, { headerKey: visaHeaderKey, arrivalKey: key, previous: application.header }, build);
  const visaPlace = { key: visaKey, headerKey: visaHeaderKey, arrivalKey: key, previous: application.detail };
  const visaDetail = visaTravellerRow(passenger, statuses, visaPlace, build);
  // Null for a draft or when nothing is due. The `invoiceKey` in `retry` counts next time only if
  // the `visaHeader` beside it still has the key that the save uses.
  const invoiceMovement = await arrivalInvoice(travellerAmounts(form, build), statuses, application.detail?.invoice_id, build);
  return {
    ...rows,
    visaHeader,
    visaDetail,
    invoiceMovement,
    visaLinks: [],
    retry: {
      ...retry,
      visaHeader: undecided(visaHeader, application.header),
      visaDetail: undecided(visaDetail, application.detail),
      invoiceKey: invoiceMovement?.key,
    },
  };
}

/**
 * For these the application wins, and the declaration only fills gaps.
 */
const FROM_VISA = [
  'intendedDateOfEntry',
  'intendedDateOfEntryKey',
  'portOfEntry',
  'travelPurpose',
  'travelPurposeOption',
  'refOtherDocumentsFiles',
  'accommodationType',
  'accommodationTypeOptions',
  'accommodationHotel',
  'hotelName',
  'hotelNumber',
  'province',
  'district',
  'commune',
  'village',
  'homeNo',
  'streetNo',
  'hotelReservationDocumentFile',
  'modeOfTravel',
  'vehicleCompanyName',
  'vesselType',
  'vesselCompanyName',
  'flightTicketInOutFile',
] as const;

/**
 * Here the declaration wins: with flight number A1 in it and B2 in the application, A1 stays.
 */
const FROM_ARRIVAL = ['typeOfAirTransport', 'carrierCode', 'carrierName', 'flightNumber', 'vehicleType'] as const;

/** The journey of an application that the traveller has just chosen, to lay over the declaration form's state. */
export function patchVisaToArrival(visaDetail: VisaMovement | null | undefined, arrivalDetail: ArrivalMovement | null | undefined): Partial<ArrivalMovement> {
  if (!visaDetail) return {};
  // Only null and undefined count as gaps, so an empty string is kept. A field that both rows lack
  // becomes null and also overwrites what the form holds.
  return Object.fromEntries([
    ...FROM_VISA.map((field) => [field, visaDetail[field] ?? arrivalDetail?.[field] ?? null]),
    ...FROM_ARRIVAL.map((field) => [field, arrivalDetail?.[field] ?? visaDetail[field] ?? null]),
  ]) as Partial<ArrivalMovement>;
}
