/*
 * Builds the records that one save of a visa application consists of: a header, the row of one
 * traveller or the rows of a group, and the bill if there is one. `mapStateToVisaOnline` first
 * reads what is stored, then `startBuild` collects the keys, files, time stamp and common fields
 * in one `VisaBuild` that the later steps read. The status is settled before the bill, and the
 * bill before the rows, because each goes into the next. Keys and numbers are carried over from
 * earlier rows wherever possible, so that saving again updates the same records.
 */
import { formatFormDate, toDateKey } from '@/shared/utilities/dates';
import { E_FORM_TYPE } from '../formChoices';
import { PAYMENT_OPTIONS } from '../paymentOptions';
import { mapProfileToGroupLeader, toKeyAndName } from '../recordMappers';
import type { Invoice } from '../records/invoice';
import type { VisaMovement } from '../records/visa';
import { getTransactionStatus, getVisaStatus } from '../statusRules';
import { isOneOf, type Status, VISA_STATUS_OBJ } from '../statuses';
import { toVisaOptionObj, toVisaTypeObj } from '../storedShapes';
import { mapFormToDetail } from '../travellerForms';
import { hasNothingToPay, isFeeWaived, visaAmounts } from './amounts';
import { authorship, undecided } from './authorship';
import { uploadFormFiles } from './formUploads';
import { getUniqueRefId, travellerKeywords } from './travellerReference';
import { toTripFields } from './tripFields';
import {
  arrivalLink,
  drawApplicationNumber,
  firstOf,
  type StoredRows,
  type VisaBuild,
  type VisaBuildServices,
  type VisaRecordSet,
  type VisaSave,
} from './visaBuild';
import { visaInvoice } from './visaInvoice';
import { groupStatus, memberRows } from './visaMembers';

/** The mainland edition goes by the rows of the form alone. */
async function readStoredRows({ edition, header }: VisaSave, services: VisaBuildServices): Promise<StoredRows> {
  // With no rows read, both results are undefined, and the later steps fall back on the `header`
  // and `detail` that the save brought along.
  const rows = edition === 'global' && header?.headerKey ? await services.getVisaByHeaderKey(header.headerKey) : [];
  return { header: rows.find(({ isHeader }) => isHeader), detail: rows.find(({ isHeader }) => !isHeader) };
}

async function startBuild(save: VisaSave, stored: StoredRows, services: VisaBuildServices): Promise<VisaBuild> {
  const { edition, form, uid, isCounter, header, detail, groupMembers, isFinal } = save;
  const [serverTime, device] = await Promise.all([services.getServerTime(), services.getDeviceLog()]);
  // Uploaded once here, so that the header and the traveller's row refer to the same files.
  const files = await uploadFormFiles(form, services.uploadMultiFile);

  const isPosted = Boolean(stored.header?.post_key || stored.detail?.post_key);
  // Emptying this list renews the key, the application number and the date together. Example: with
  // a stored header H1 numbered N1, the save keeps both; if either stored row has a `post_key`,
  // nothing is found, and a new key is created. Otherwise the stored header goes before the one of
  // the save.
  const headers = isPosted ? [] : [stored.header, header];
  // A draft in the global edition gets no number or date of its own yet, though it keeps those
  // that an earlier header has. A mainland draft draws a number at once, and may go on without one
  // if none is given out.
  const isNumbered = isFinal || edition === 'mainland';
  const payment_option = toKeyAndName(form.payment_option) ?? stored.detail?.payment_option ?? null;
  const isCash = isOneOf(payment_option, PAYMENT_OPTIONS.CASH);

  // `isFeeWaived` is given the resolved payment option, so a choice that only the stored row has
  // counts too. The two counter flags stay set once the stored header has them, even when a later
  // save isn't made at the counter.
  return {
    save,
    stored,
    services,
    stamp: { uid, dayKey: toDateKey(serverTime)!, marker: services.serverTimestamp(), device },
    files,
    headerKey: firstOf('key', ...headers) ?? services.createId(),
    isFeeWaived: isFeeWaived({ ...save, payment_option }),
    isPosted,
    isGroupHandedIn: isFinal && groupMembers.length > 0 && (isCash || hasNothingToPay(groupMembers)),
    shared: {
      isDeleted: false,
      application_no: firstOf('application_no', ...headers) ?? (isNumbered ? await drawApplicationNumber(save, services) : null),
      application_date: formatFormDate(firstOf('application_date', ...headers)) ?? (isNumbered ? serverTime : null),
      type: groupMembers.length > 0 ? E_FORM_TYPE.GROUP : E_FORM_TYPE.INDIVIDUAL,
      visaOption: edition === 'global' ? (form.visaOption ?? null) : toVisaOptionObj(form.visaOption, edition),
      visaType: toVisaTypeObj(form.visaType, edition),
      ...toTripFields(form, files, formatFormDate(form.intendedDateOfEntry)),
      receipt_ref: firstOf('receipt_ref', stored.detail, detail),
      receipt_amount: firstOf('receipt_amount', stored.detail, detail),
      payment_option,
      email: form.email || '',
      passportType: form.passportType ?? null,
      ...(edition === 'global' && {
        device_info: device,
        photo: files.photo,
        passport: files.passport,
        is_counter: stored.header?.is_counter || isCounter,
        is_apply_with_web: stored.header?.is_apply_with_web ?? false,
        is_apply_at_airport: stored.header?.is_apply_at_airport || isCounter,
        is_apply_with_mobile: true,
      }),
    },
  };
}

/** Named on the header, for one traveller's application in the mainland edition on the traveller's row. */
const isInvoiceOnHeader = ({ edition, groupMembers }: VisaSave) => edition === 'global' || groupMembers.length > 0;

function headerRow(status: Status, invoice: Invoice | null, build: VisaBuild): VisaMovement {
  const { save, stored, stamp, files, headerKey, shared } = build;
  const { form, header, groupMembers } = save;
  // `shared` comes first so that the header's own fields win. Without a typed group name the name
  // is built from the parts that exist: surname A and given name B give "A B", and A alone gives
  // "A" with no stray space. If there is no bill, `invoice_id` is left out altogether and not set
  // to null.
  return {
    ...shared,
    ...authorship(stored.header ?? header, stamp),
    key: headerKey,
    headerKey,
    isHeader: true,
    // The form of a group shows one of its members, who needn't be the leader.
    groupLeader: (groupMembers.length > 0 && header?.groupLeader) || mapProfileToGroupLeader({ ...form, photo: files.photo }),
    groupName: form.groupName || [form.surname, form.givenName].filter(Boolean).join(' '),
    status,
    ...arrivalLink(stored.header, header),
    ...(invoice && isInvoiceOnHeader(save) && { invoice_id: invoice.key }),
  };
}

function travellerRow(
  { status, transaction_status }: Pick<VisaMovement, 'status' | 'transaction_status'>,
  invoice: Invoice | null,
  build: VisaBuild,
): VisaMovement {
  const { save, stored, services, stamp, files, headerKey, isFeeWaived, isPosted, shared } = build;
  const { form, detail } = save;
  const rows = [stored.detail, detail];
  // The uploaded pictures must follow `mapFormToDetail` to replace those from the form. The
  // reference is computed from the earlier row when there is one, whereas the keywords follow the
  // current form. Where this row names the bill, a save without a new one keeps the earlier
  // `invoice_id`.
  return {
    ...shared,
    ...mapFormToDetail(form),
    photo: files.photo,
    passport: files.passport,
    ...authorship(stored.detail ?? detail, stamp),
    key: (!isPosted && firstOf('key', ...rows)) || services.createId(),
    headerKey,
    isHeader: false,
    unique_ref_id: getUniqueRefId(detail ?? form),
    keywords: travellerKeywords(form),
    status,
    transaction_status,
    ...arrivalLink(...rows),
    ...(!isInvoiceOnHeader(save) && { invoice_id: invoice?.key ?? detail?.invoice_id ?? null }),
    qty: 1,
    ...visaAmounts(form.visaType, isFeeWaived),
  };
}

/**
 * Turns the state of a visa form into the records of one save. Nothing is
 * stored here but the form's files. The next save gets the rows of this one;
 * when writing them fails, those of `retry`, so that it writes the same records.
 */
export async function mapStateToVisaOnline(save: VisaSave, services: VisaBuildServices): Promise<VisaRecordSet> {
  const stored = await readStoredRows(save, services);
  const { REVIEW, GRANTED } = VISA_STATUS_OBJ;
  // An application under review or granted goes back as stored. The check stands before
  // `startBuild`, which would already upload files and perhaps draw a number. It can't apply to
  // the mainland edition, for which no stored header is read.
  if (stored.header && isOneOf(stored.detail?.status, REVIEW, GRANTED)) {
    return { headerMovement: stored.header, detailMovement: stored.detail, invoiceMovement: null, retry: save };
  }

  const build = await startBuild(save, stored, services);
  const { form, header, detail, groupMembers, isFinal } = save;
  const isGroup = groupMembers.length > 0;
  // A group's status follows from its header, one traveller's from the earlier detail row and the
  // form.
  const status = isGroup ? groupStatus(header, build) : getVisaStatus(detail, form, isFinal);
  const transaction_status = getTransactionStatus(detail, form, isFinal);
  // The bill carries both statuses, and the rows below carry its key, so it has to be made between
  // them. For a draft it is null.
  const invoice = await visaInvoice(status, transaction_status, build);

  const headerMovement = headerRow(status, invoice, build);
  // Either `detailMovement` or `memberDetails` is set, never both. Without a bill the members
  // receive a null key and keep the `invoice_id` they had.
  const detailMovement = isGroup ? undefined : travellerRow({ status, transaction_status }, invoice, build);
  const memberDetails = isGroup ? await memberRows(invoice?.key ?? null, build) : undefined;
  return {
    headerMovement,
    detailMovement,
    memberDetails,
    invoiceMovement: invoice,
    uploadedFiles: build.files,
    retry: {
      header: undecided(headerMovement, header),
      detail: detailMovement ? undecided(detailMovement, detail) : null,
      groupMembers: memberDetails?.map((row, index) => undecided(row, groupMembers[index])) ?? [],
      invoiceKey: invoice?.key,
    },
  };
}
