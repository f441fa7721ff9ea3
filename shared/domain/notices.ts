/** The kind of a notice that a saved application sends to the officers. */
export const NOTIFY_TYPE_OBJ = {
  eArrival: { key: 'e-Arrival', text: 'e-Arrival' },
} as const;
