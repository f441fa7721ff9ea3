import { lastDayOf } from './visaProgress';
import { pickTruthy } from '@/shared/utilities/fields';
import type { Edition } from '../edition';
import type { VisaOptionObj } from '../records/movement';
import type { StayLimit, VisaTypeObj } from '../records/references';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import { findVisaOption } from './visaOptions';

/** Visa options and types as records keep them. */

/** The mainland edition keeps fewer fields of the visa option and of the visa type. */
export function toVisaOptionObj(option: VisaOptionObj | Nothing, edition: Edition): VisaOptionObj | null {
  if (!option) return null;
  return edition === 'global'
    ? pickTruthy(option, 'key', 'type', 'order', 'code', 'showLength', 'is_has_visa', 'is_exemption', 'text', 'note')
    : pickTruthy(option, 'key', 'order', 'code', 'showLength', 'text', 'note');
}

/** The stored shape of a visa type. `stayLimit` is the limit of the traveller's visa exemption: it replaces the lengths of stay of the visa type. */
export function toVisaTypeObj(visaType: VisaTypeObj | Nothing, edition: Edition, stayLimit?: StayLimit | null): VisaTypeObj | null {
  if (!visaType) return null;
  const { limit_duration_of_stay, limit_duration_of_stay_type } = stayLimit ?? visaType;
  return {
    ...(edition === 'global' && pickTruthy(visaType, 'type')),
    ...pickTruthy(visaType, 'borderVisaTypeId', 'code', 'fee_usd', 'key', 'name', 'name_en', 'name_kh', 'entry_type', 'transaction_fee'),
    duration: (stayLimit ? limit_duration_of_stay : visaType.duration) || null,
    duration_type: (stayLimit ? limit_duration_of_stay_type : visaType.duration_type) || null,
    limit_duration_of_stay: limit_duration_of_stay || null,
    limit_duration_of_stay_type: limit_duration_of_stay_type || null,
  };
}

/** The visa option of a declaration whose traveller had applied for the visa before. The option names that application. */
export function toVisaObj(row: VisaMovement | Nothing, edition: Edition): VisaOptionObj | null {
  if (!row) return null;
  return {
    ...(edition === 'global' && pickTruthy(row, 'type')),
    ...pickTruthy(row, 'status', 'invoice_id'),
    visaHeaderKey: row.headerKey || null,
    visaDetailKey: row.key,
    ...pickTruthy(row, 'receipt_ref'),
    exp_visa_date_key: lastDayOf(row),
    ...toVisaOptionObj(findVisaOption(row.visaType?.code), edition),
  };
}
