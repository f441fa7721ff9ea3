import { getEdition } from '../edition/current';
import { useAuthStore } from './store';

/** Whether the device serves as an airport's counter. With a selector: `useAuthStore(isAtCounter)`. */
export const isAtCounter = ({ isCounter, config } = useAuthStore.getState()): boolean => (getEdition() === 'global' ? isCounter : Boolean(config?.is_counter));
