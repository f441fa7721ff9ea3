import type { Status } from '../statuses/statuses';
import type { DeviceLog } from './device';
import type { VisaTypeObj } from './references';
import type { DayKey, KeyAndName, Stored, TimeValue } from './values';

/** A bill of a visa application, `invoice/<key>`. The app makes the bill; every later change comes from the payment side. Amounts are in US dollars. */
export type Invoice = Stored<{
  created_at: TimeValue;
  created_by: string;
  updated_at: TimeValue;
  updated_by: string;
  date_key: DayKey;
  /** The status of the application for which the bill was made. */
  status: Status;
  /** Only invoices spell the name without a final "d". */
  isDelete: boolean;
  qty: number;
  /** The price without the processing charge. Bills of a group don't have it. */
  price: number;
  fee: number;
  total_amount: number;
  /** The application's header row. Where no row names an invoice, the newest one of the header counts. */
  visaHeaderKey: string;
  device_info: DeviceLog;
  payment_option: KeyAndName;
  visaType: VisaTypeObj;
  isPaid: Status;
  transaction_status: Status;
  invoice_no: string;
  paid_at: TimeValue;
  paid_at_key: DayKey;
  paid_by: unknown;
  paid_name: string;
  paid_online: boolean;
  paid_bank: unknown;
  paid_remark: string;
  paid_amount: number;
}> & { key: string };
