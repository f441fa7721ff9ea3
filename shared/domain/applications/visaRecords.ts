/*
 * Turns one save of a visa form into the header, the traveller rows and the bill that belong
 * together. The stored rows are read first, because they decide the path: a single application
 * already handed in comes back as it was read, a form with members goes through groupRecords, and
 * any other through travellerRecords. Both paths share one VisaBuild, so their records agree on
 * header key, application number, server time and costs. For one traveller the bill is made before
 * the rows, which take its key and payment state; in a group the member rows come first, since
 * their dues make up the bill.
 */
import { formatFormDate, toDateKey } from '@/shared/utilities/dates';
import { doreduruDay } from '../doreduruDay';
import { E_FORM_TYPE } from '../forms/formChoices';
import { PAYMENT_OPTIONS } from '../visas/paymentOptions';
import { mapProfileToGroupLeader } from '../travellers/travellerShapes';
import { toKeyAndName } from '../forms/optionShapes';
import type { Invoice } from '../records/invoice';
import type { VisaMovement } from '../records/visa';
import { getTransactionStatus, getVisaStatus } from '../saves/statusRules';
import { isOneOf, type Status } from '../statuses/statuses';
import { toVisaOptionObj, toVisaTypeObj } from '../visas/visaShapes';
import { fullName } from '../travellers/travellerNames';
import { isHandedIn, isRefused } from '../visas/visaProgress';
import { costsIn, hasNothingToPay } from '../bills/amounts';
import { authorship, isMadeHere, undecided } from '../saves/authorship';
import type { FormSave } from '../saves/formSave';
import type { GroupMember } from '../forms/formValues';
import { uploadFormFiles } from '../saves/formUploads';
import { readGroupBills } from '../bills/groupBills';
import { splitMembers, visaRowToMember } from '../groups/groupMembers';
import { withdrawnBill, withPayment } from '../bills/invoices';
import { toTripFields } from '../saves/tripFields';
import { applicantRow } from './applicantRow';
import { declaredChoices } from './declaredChoice';
import { choiceOf, isFixed } from './fixedVisa';
import { arrivalLink, drawApplicationNumber, firstOf, type StoredRows, type VisaBuild, type VisaBuildServices, type VisaRecordSet } from './visaBuild';
import { readOwnBill } from '../bills/ownBill';
import { applicationBill, groupInvoice } from '../bills/visaInvoice';
import { rowStatus, memberRows } from './visaMembers';

/**
 * Without a header key nothing is queried, and the result is no header and an empty list, which
 * later steps treat as a first save.
 */
async function readStoredRows({ visaHeader }: FormSave, services: VisaBuildServices): Promise<StoredRows> {
  const rows = visaHeader?.headerKey ? await services.getVisaByHeaderKey(visaHeader.headerKey) : [];
  return { header: rows.find(({ isHeader }) => isHeader), travellers: rows.filter(({ isHeader }) => !isHeader) };
}

/**
 * Settles once whatever the header and the rows have in common. Files are uploaded before any
 * record exists, so a rejected upload call ends the save with no records made.
 */
async function startBuild(save: FormSave, members: readonly GroupMember[], stored: StoredRows, services: VisaBuildServices): Promise<VisaBuild> {
  const { edition, form, uid, isCounter, visaHeader, visaDetail, isFinal } = save;
  const [traveller] = stored.travellers;
  const [serverTime, device] = await Promise.all([services.getServerTime(), services.getDeviceLog()]);
  const files = await uploadFormFiles(form, services.uploadMultiFile);

  // A group keeps its application, since each member has a row in it.
  const isPosted = edition === 'global' && members.length === 0 && Boolean(stored.header?.post_key || traveller?.post_key);
  // For a posted application the list is empty, so neither the old key nor the old number or date
  // is found: the new application gets a key from createId and draws its own number. Otherwise the
  // stored header wins over the one the form holds.
  const headers = isPosted ? [] : [stored.header, visaHeader];
  // A global draft that has no number yet keeps null for both number and date; an earlier number
  // is kept in any case.
  const isNumbered = isFinal || edition === 'mainland';
  const payment_option = toKeyAndName(form.payment_option) ?? traveller?.payment_option ?? null;
  const isCash = isOneOf(payment_option, PAYMENT_OPTIONS.CASH);

  // Costs use the payment option worked out above, not the one in the save, so a choice stored
  // earlier still counts. For a visa type with fee_usd 30 and transaction_fee 6, cash in the
  // global edition gives a fee of 0 and a total of 30; the mainland edition gives 36, unless the
  // configuration waives the charge.
  return {
    save,
    members,
    stored,
    services,
    stamp: { uid, dayKey: toDateKey(doreduruDay(serverTime))!, marker: services.serverTimestamp(), device, now: serverTime },
    files,
    headerKey: firstOf('key', ...headers) ?? services.createId(),
    costs: costsIn({ ...save, payment_option }),
    isPosted,
    isGroupHandedIn: isFinal && members.length > 0 && (isCash || hasNothingToPay(members)),
    shared: {
      isDeleted: false,
      application_no:
        firstOf('application_no', ...headers) ?? (isNumbered ? await drawApplicationNumber(save, services, isPosted ? undefined : stored.header?.key) : null),
      application_date: formatFormDate(firstOf('application_date', ...headers)) ?? (isNumbered ? serverTime : null),
      type: members.length > 0 ? E_FORM_TYPE.GROUP : E_FORM_TYPE.INDIVIDUAL,
      visaOption: edition === 'global' ? (form.visaOption ?? null) : toVisaOptionObj(form.visaOption, edition),
      visaType: toVisaTypeObj(form.visaType, edition),
      ...toTripFields({ ...form, ...files }, formatFormDate(form.intendedDateOfEntry)),
      receipt_ref: firstOf('receipt_ref', traveller, visaDetail),
      receipt_amount: firstOf('receipt_amount', traveller, visaDetail),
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

/** The key of the bill stands on the header; only for one traveller's application in the mainland edition does it stand on the traveller's row. */
const isInvoiceOnHeader = ({ save, members }: VisaBuild) => save.edition === 'global' || members.length > 0;

function headerRow(status: Status, invoice: Invoice | null, build: VisaBuild): VisaMovement {
  const { save, members, stored, stamp, files, headerKey, shared } = build;
  const { form, visaHeader } = save;
  // A leader without a key counts as none. The first member then leads, or the form's own
  // traveller where there are no members.
  const leader = visaHeader?.groupLeader?.key ? visaHeader.groupLeader : null;
  return {
    ...shared,
    ...authorship(stored.header ?? visaHeader, stamp),
    key: headerKey,
    headerKey,
    isHeader: true,
    groupLeader: (members.length > 0 && leader) || mapProfileToGroupLeader(members[0] ?? { ...form, photo: files.photo }),
    groupName: form.groupName || fullName(form),
    status,
    ...arrivalLink(stored.header ?? visaHeader),
    ...(invoice && isInvoiceOnHeader(build) && { invoice_id: invoice.key }),
  };
}

function travellerRow(
  { status, transaction_status }: Pick<VisaMovement, 'status' | 'transaction_status'>,
  invoice: Invoice | null,
  build: VisaBuild,
): VisaMovement {
  const { save, stored, services, stamp, files, headerKey, costs, isPosted, shared } = build;
  const { form, visaDetail } = save;
  const rows = [stored.travellers[0], visaDetail];
  // A posted application needs a new row key too, yet its old row still serves as previous, from
  // which the arrival link is taken.
  const place = { key: (!isPosted && firstOf('key', ...rows)) || services.createId(), headerKey, previous: rows.find(Boolean) };
  return {
    ...applicantRow({ ...form, ...files, ...choiceOf(shared) }, place, costs.amountsOf(form), { shared, stamp, edition: save.edition }),
    status,
    transaction_status,
    ...arrivalLink(place.previous),
    ...(!isInvoiceOnHeader(build) && { invoice_id: invoice?.key ?? visaDetail?.invoice_id ?? null }),
  };
}

/** Turns the values of a visa form into the records of one save. This function stores nothing except the form's files. */
export async function mapStateToVisaOnline(save: FormSave, services: VisaBuildServices): Promise<VisaRecordSet> {
  const stored = await readStoredRows(save, services);
  const { members, removed } = splitMembers(save);
  const [traveller] = stored.travellers;
  // Returning here, before startBuild, means that no file is uploaded, no number drawn and no bill
  // touched. Groups pass on, because a member may still be added to one that was handed in.
  if (stored.header && members.length === 0 && isHandedIn(traveller)) {
    const rows = { visaHeader: stored.header, visaDetail: traveller };
    return { ...rows, invoiceMovement: null, removed: [], values: {}, next: rows, retry: rows };
  }

  if (members.length > 0) return groupRecords(removed, await startBuild(save, members, stored, services));

  // The bill has to be read before the build starts, since it helps decide whether the visa is
  // fixed. A fixed choice replaces the form's, and so reaches the shared fields, the costs and the
  // bill alike.
  const earlier = await readOwnBill({ header: stored.header ?? save.visaHeader, detail: traveller ?? save.visaDetail }, save, services);
  // Whoever has paid for a visa gets that visa, whatever the form says now.
  const form = traveller && isFixed(traveller, earlier) ? { ...save.form, ...choiceOf(traveller) } : save.form;
  return travellerRecords(earlier, await startBuild({ ...save, form }, members, stored, services));
}

/**
 * The status is settled in two steps: the form's answer goes into the bill, then the bill's
 * payment state can change that answer. Both rows must use the second result, or they could
 * contradict the bill.
 */
async function travellerRecords(earlier: Invoice | null, build: VisaBuild): Promise<VisaRecordSet> {
  const { form, visaHeader: header, visaDetail: detail, isFinal } = build.save;
  const decided = { status: getVisaStatus(detail, form, isFinal), transaction_status: getTransactionStatus(detail, form, isFinal) };
  const invoiceMovement = applicationBill(earlier, decided, build);
  const statuses = withPayment(decided, invoiceMovement);
  const visaHeader = headerRow(statuses.status, invoiceMovement, build);
  const visaDetail = travellerRow(statuses, invoiceMovement, build);
  return {
    visaHeader,
    visaDetail,
    invoiceMovement,
    // Whoever has to choose another visa owes nothing until then.
    withdrawnBill: form.visaType ? null : withdrawnBill(earlier, invoiceMovement, build.stamp),
    declared: await declaredChoices([visaHeader, visaDetail], build),
    removed: [],
    values: build.files,
    next: { visaHeader, visaDetail },
    retry: { visaHeader: undecided(visaHeader, header), visaDetail: undecided(visaDetail, detail) },
  };
}

/** A header that officers have, or that the server has taken over, stays as it is, up to its status. */
const withStatus = (header: VisaMovement, status: Status, { stamp }: VisaBuild): VisaMovement =>
  isOneOf(header.status, status) ? header : { ...header, status, updated_at: stamp.marker, updated_by: stamp.uid };

async function groupRecords(removed: readonly GroupMember[], build: VisaBuild): Promise<VisaRecordSet> {
  const { save, stored, services, headerKey } = build;
  const header = stored.header ?? save.visaHeader;
  // The header goes along so that the bill it names is read as well. If the bill with key H is
  // closed and H-2 doesn't exist, a new bill gets the key H-2; if that one is closed too, H-3. A
  // draft whose rows name no bill gets null, and then no bill is made below.
  const bills = await readGroupBills(headerKey, header ? [header, ...stored.travellers] : stored.travellers, save, services);
  const rows = await memberRows(bills, build);
  // Members without a due drop out here, so the bill covers only those who still owe something.
  const dues = rows.flatMap(({ due }) => due ?? []);
  const bill = bills?.billOf(header);
  // The bill of those who were refused says nothing about a group that applies again.
  const isOnBill = stored.travellers.some((row) => row.invoice_id === bill?.key && !isRefused(row));
  const memberDetails = rows.map(({ row }) => row);
  // Once the header is handed in, its status stays unless this save made at least one of the
  // member rows.
  const isLeftAlone = isHandedIn(stored.header) && !memberDetails.some(isMadeHere);
  // Only somebody who applies again opens an application that was refused.
  const status = isLeftAlone ? stored.header!.status! : rowStatus(isOnBill ? withPayment(header, bill) : header, build);
  const invoiceMovement = bills && dues.length > 0 ? groupInvoice(status, dues, bills, build) : null;
  // A header kept by withStatus takes none of the form's new values; only status, updated_at and
  // updated_by can change, and with an equal status the stored object itself is returned.
  const visaHeader = isLeftAlone || stored.header?.post_key ? withStatus(stored.header!, status, build) : headerRow(status, invoiceMovement, build);
  const groupMembers = memberDetails.map(visaRowToMember);
  // The removed members are missing from next but stand at the end of retry, so a repeated attempt
  // still knows about them.
  return {
    visaHeader,
    memberDetails,
    invoiceMovement,
    withdrawnBill: withdrawnBill(bills?.open, invoiceMovement, build.stamp),
    declared: await declaredChoices([visaHeader, ...memberDetails], build),
    removed,
    values: { ...build.files, members: groupMembers },
    next: { visaHeader, groupMembers },
    retry: { visaHeader: undecided(visaHeader, header), groupMembers: [...rows.map(({ retry }) => retry), ...removed] },
  };
}
