import { date, flag, json, number, required, text } from '../columns';

/** Columns that declarations and visa applications have in common, besides those for the traveller and the trip. */
export const movementColumns = {
  key: required(text),
  created_at: required(date),
  created_by: text,
  updated_at: required(date),
  updated_by: text,
  isDeleted: flag,
  isHeader: flag,
  headerKey: text,
  keywords: json,
  status: json,
  status_key: { ...number, from: 'status.key' },
  type: json,
  type_key: { ...number, from: 'type.key' },
  profile_key: text,
  groupName: text,
  groupLeader: json,
  visaOption: json,
  visaType: json,
  payment_option: json,
  is_apply_at_airport: flag,
  isConfirmed: flag,
};
