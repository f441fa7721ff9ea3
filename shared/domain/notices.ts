/** The kind of notice that the officers get when an application is saved. */
export const NOTIFY_TYPE_OBJ = {
  eArrival: { key: 'e-Arrival', text: 'e-Arrival' },
} as const;
