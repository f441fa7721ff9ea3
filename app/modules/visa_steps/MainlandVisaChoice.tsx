/*
 * Accepts the offers as its props and draws nothing.
 */
import type { useVisaOffers } from './useVisaOffers';

export const MainlandVisaChoice = (_offers: ReturnType<typeof useVisaOffers>) => null;
