import type { Status } from '../statuses/statuses';
import type { DeviceLog } from './device';
import type { VisaTypeObj } from './references';
import type { DayKey, KeyAndName, Stored, TimeValue } from './values';

/**
 * A bill of a visa application, `invoice/<key>`. The application makes it; every
 * later change comes from the payment side. Amounts are US dollars.
 */
export type Invoice = Stored<{
  created_at: TimeValue;
  created_by: string;
  updated_at: TimeValue;
  updated_by: string;
  date_key: DayKey;
  /** The status of the application that it bills. */
  status: Status;
  /** Spelled so on invoices alone. */
  isDelete: boolean;
  qty: number;
  /** Not on the invoice of a group. */
  price: number;
  fee: number;
  total_amount: number;
  /** The application's header row; its newest invoice is the one that counts. */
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
