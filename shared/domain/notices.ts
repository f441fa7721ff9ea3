/** The kind of a notice that a saved application sends to the officers. */
export const NOTIFY_TYPE_OBJ = {
  eArrival: { key: 'e-Arrival', text: 'e-Arrival' },
} as const;

/** The kinds of document that offices exchange. */
export const DOCUMENT_TYPE_OBJECT = { REPORT: { key: 4 } } as const;
