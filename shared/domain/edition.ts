/** Travellers inside mainland China use the mainland edition, everybody else the global one. */
export type Edition = 'global' | 'mainland';
