import type { Trip } from '@/shared/domain/records/trip';
import { getEdition } from '@/shared/edition';
import { accountKeyOf, type AuthStoreState, useAuthStore } from './store';

/** Whether the operator has set this device up for a counter, wherever it is now. In a component: `useAuthStore(isCounterDevice)`. */
export const isCounterDevice = ({ config }: Pick<AuthStoreState, 'config'> = useAuthStore.getState()): boolean => Boolean(config?.is_counter);

/** Whether the device is used at an airport's counter. In a component: `useAuthStore(isAtCounter)`. */
export const isAtCounter = (state = useAuthStore.getState()): boolean => (getEdition() === 'global' ? state.isCounter : isCounterDevice(state));

/**
 * Whether a form is filled in at a counter, where people arrive today and pay in cash. A traveller's own phone
 * on the airport's network counts too, but only for new forms: a stored form keeps its day of arrival.
 */
export const isCountersForm = ({ headerKey }: { headerKey?: string | null }, state = useAuthStore.getState()): boolean =>
  isCounterDevice(state) || (isAtCounter(state) && !headerKey);

/** Whether a form names the port at which this counter stands, so that nobody has to be asked for it. */
export const isAtCountersPort = ({ portOfEntry }: Pick<Trip, 'portOfEntry'>, { config }: Pick<AuthStoreState, 'config'> = useAuthStore.getState()): boolean =>
  Boolean(config?.is_counter && portOfEntry?.key && portOfEntry.key === config.port_of_entry_key);

/** The account whose records this device keeps and shows. At a counter this is nobody's, because many travellers use the device. */
export const ownAccountOf = (state = useAuthStore.getState()): string => (isCounterDevice(state) ? '' : accountKeyOf(state));
