/**
 * The state of a stored record. Records keep the whole entry, but only the `key` is compared. The order of the keys has a meaning, and a negative key
 * marks a record that is disabled or deleted.
 */
export interface Status {
  key: number;
  text: string;
}

type StatusTable = Record<string, Status>;

/** Declarations and traveller profiles. Note that ACTIVE (handed in) sorts below PENDING (a draft). */
export const STATUS_OBJ_V2 = {
  DISABLED: { key: -2, text: 'Disabled' },
  DELETED: { key: -1, text: 'Deleted' },
  ACTIVE: { key: 1, text: 'Active' },
  PENDING: { key: 2, text: 'Pending' },
  IN_REVIEW: { key: 3, text: 'In Review' },
  SUBMITTED: { key: 4, text: 'Submitted' },
  ARRIVED: { key: 5, text: 'Arrived' },
  REJECTED: { key: 10, text: 'Rejected' },
} as const satisfies StatusTable;

/** Visa applications, their travellers and their invoices. */
export const VISA_STATUS_OBJ = {
  DELETED: { key: -1, text: 'Deleted' },
  DRAFT: { key: 2, text: 'Draft' },
  REVIEW: { key: 3, text: 'In Review' },
  REJECTED: { key: 10, text: 'Rejected' },
  GRANTED: { key: 20, text: 'Granted' },
} as const satisfies StatusTable;

type VisaStatuses = Omit<typeof VISA_STATUS_OBJ, 'DELETED'>;

/** A table with one value for each status of an application, by the key of the status. The type check names every such table that lacks a new status. */
export type EachVisaStatus<Value> = Record<VisaStatuses[keyof VisaStatuses]['key'], Value>;

/** The states of chat messages, and of rows of reference lists. */
export const STATUS_OBJ = {
  DELETED: { key: -1, text: 'Deleted' },
  ACTIVE: { key: 1, text: 'Active' },
} as const satisfies StatusTable;

/** Whether an invoice is paid. Only the payment side ever sets the status "paid". */
export const PAYMENT_STATUS = {
  Paid: { key: 1, text: 'Paid' },
  Unpaid: { key: 2, text: 'Unpaid' },
} as const satisfies StatusTable;

/** The payment transaction of a visa. */
export const TRANSACTION_STATUS = {
  STOP_LIST: { key: 1, text: 'Stop List' },
  REVIEW: { key: 2, text: 'Review' },
  CHECKING: { key: 2.1, text: 'Checking Review Form' },
  APPROVED: { key: 20, text: 'Approved' },
  REJECTED: { key: 50, text: 'Rejected' },
} as const satisfies StatusTable;

/** Whether a stored entry has the same key as one of the given members. */
export function isOneOf<Key extends string | number>(entry: { key?: Key | null } | null | undefined, ...members: readonly { key: Key }[]): boolean {
  return members.some((member) => member.key === entry?.key);
}

type Traveller = { arrivalStatus?: Status | null; status?: Status | null };

/** Whether the traveller is past the border: a member of a group, or a row of the declaration. From then on nobody changes their declaration. */
export const hasArrived = (traveller: Traveller | null | undefined): boolean =>
  [traveller?.arrivalStatus, traveller?.status].some((status) => isOneOf(status, STATUS_OBJ_V2.ARRIVED));
