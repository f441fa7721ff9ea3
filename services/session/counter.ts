import { getEdition } from '@/shared/edition';
import { accountKeyOf, type AuthStoreState, useAuthStore } from './store';

/** Whether the operator has made the device one of a counter, wherever it is. With a selector: `useAuthStore(isCounterDevice)`. */
export const isCounterDevice = ({ config }: Pick<AuthStoreState, 'config'> = useAuthStore.getState()): boolean => Boolean(config?.is_counter);

/** Whether the device serves as an airport's counter. With a selector: `useAuthStore(isAtCounter)`. */
export const isAtCounter = (state = useAuthStore.getState()): boolean => (getEdition() === 'global' ? state.isCounter : isCounterDevice(state));

/**
 * Whether a form is filled in at a counter, where people arrive today and pay in cash. A traveller's own
 * phone on the airport's network counts too, but only for new forms: a stored one keeps its day.
 */
export const isCountersForm = ({ headerKey }: { headerKey?: string | null }, state = useAuthStore.getState()): boolean =>
  isCounterDevice(state) || (isAtCounter(state) && !headerKey);

/** Whose records this device keeps and shows: the signed-in person's, and nobody's at a counter, which many travellers pass. */
export const ownAccountOf = (state = useAuthStore.getState()): string => (isCounterDevice(state) ? '' : accountKeyOf(state));
