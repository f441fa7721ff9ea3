/** On phones the system keeps the place of a screen reader, and typing begins when the person wants to. */
export const useKeyboardFocus = (_close?: () => void): boolean => false;
