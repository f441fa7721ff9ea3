/** The fields of a message; the operator writes "title", "body", "key" and "outuid". */
export type PushMessage = Record<string, string | undefined>;
