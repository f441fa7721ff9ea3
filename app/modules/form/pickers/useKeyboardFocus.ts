/** Phones need nothing here: the system remembers the position of a screen reader, and the keyboard opens only when the person touches a field. */
export const useKeyboardFocus = (_close?: () => void): boolean => false;
