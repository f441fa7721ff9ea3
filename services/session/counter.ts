import { getEdition } from '../edition/current';
import { type AuthStoreState, useAuthStore } from './store';

/** Whether the operator has made the device one of a counter, wherever it is. With a selector: `useAuthStore(isCounterDevice)`. */
export const isCounterDevice = ({ config }: Pick<AuthStoreState, 'config'> = useAuthStore.getState()): boolean => Boolean(config?.is_counter);

/** Whether the device serves as an airport's counter. With a selector: `useAuthStore(isAtCounter)`. */
export const isAtCounter = (state = useAuthStore.getState()): boolean => (getEdition() === 'global' ? state.isCounter : isCounterDevice(state));
