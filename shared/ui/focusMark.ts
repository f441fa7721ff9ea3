// Phones mark what has the focus by themselves.
export {};
