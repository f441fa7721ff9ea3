import type { Status } from '../statuses/statuses';
import type { Movement } from './movement';
import type { DayKey, Stored, TimeValue } from './values';

/** A row of a visa application, `cam_visa_online_movement/<key>`. */
export type VisaMovement = Movement &
  Stored<{
    /** A text by which the app finds the application of a profile's traveller. */
    unique_ref_id: string;
    transaction_status: Status;
    invoice_id: string;
    /** The declaration that the application belongs to. */
    arrival_header_key: string;
    arrival_movement_key: string;
    qty: number;
    /** The amounts are in US dollars. `fee` is the processing charge. */
    price: number;
    fee: number;
    total_amount: number;

    /** Only the server writes the following fields. */
    issue_date: TimeValue;
    issue_date_key: DayKey;
    exp_visa_date: TimeValue;
    exp_visa_date_key: DayKey;
    isPaid: Status;
    paid_at: TimeValue;
    paid_amount: number;
    invoice_no: string;
  }>;
