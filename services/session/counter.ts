import { getEdition } from '@/shared/edition';
import { accountKeyOf, type AuthStoreState, useAuthStore } from './store';

/** Whether the operator has made the device one of a counter, wherever it is. With a selector: `useAuthStore(isCounterDevice)`. */
export const isCounterDevice = ({ config }: Pick<AuthStoreState, 'config'> = useAuthStore.getState()): boolean => Boolean(config?.is_counter);

/** Whether the device serves as an airport's counter. With a selector: `useAuthStore(isAtCounter)`. */
export const isAtCounter = (state = useAuthStore.getState()): boolean => (getEdition() === 'global' ? state.isCounter : isCounterDevice(state));

/**
 * Whether a form is one of the counter, where people arrive today and pay in cash. On their own phone,
 * on an airport's network, that holds for what they begin there: what they stored before has its own day.
 */
export const isCountersForm = ({ headerKey }: { headerKey?: string | null }, state = useAuthStore.getState()): boolean =>
  isCounterDevice(state) || (isAtCounter(state) && !headerKey);

/** Whose records this device keeps and shows: the signed-in person's, and nobody's at a counter, which many travellers pass. */
export const ownAccountOf = (state = useAuthStore.getState()): string => (isCounterDevice(state) ? '' : accountKeyOf(state));
