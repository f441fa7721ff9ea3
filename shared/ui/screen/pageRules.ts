// Phones mark what has the focus, and break lines, by themselves.
export {};
