import { date, flag, json, number, required, text } from '../columns';
import { defineTable } from '../defineTable';

/** Tables that belong to the schema but stay empty, because chat rooms and notices are read directly from the server. */
export const unfilledTables = [
  defineTable()('contact_room_chat', {
    key: required(text),
    sync_at: required(date),
    updated_at: required(date),
    created_at: required(date),
    contact_keys: required(json),
    last_seen_at: date,
    last_message: json,
    isPin: flag,
    created_by_key: text,
    room_type_key: number,
    photoURL: text,
    total_notify: number,
    total_notify_remain: number,
    name: text,
    status_key: number,
  }),
  defineTable()('notification', {
    key: required(text),
    created_at: required(number),
    updated_at: required(number),
    page_key: required(number),
    date_key: required(number),
    detailKey: text,
    headerKey: text,
    parentKey: text,
    title: text,
    transactionKey: text,
    body: text,
    created_by: text,
    file: text,
    doc_type: text,
    keyword: text,
    notifyBy: text,
    notifyTo: text,
    notify_type: text,
    type: text,
  }),
];
