import type { VisaMovement } from '@/shared/domain/records/visa';
import { useIsOffline } from '@/shared/ui/useIsOffline';
import { useSubscribeSelectedVisa } from './liveRecords';
import { useSubscribeVisaDetails } from './localRecords';

/** One traveller's application: from the device, which needs no connection, else from the server. Undefined until it is known whether there is one. */
export function useVisa(key: string): VisaMovement | null | undefined {
  const own = useSubscribeVisaDetails(key);
  const distant = useSubscribeSelectedVisa(own === null ? key : null);
  const isOffline = useIsOffline();
  // That there is none, nobody can say without a connection.
  const visa = own ?? (distant || !isOffline ? distant : undefined);
  return !key || visa?.isDeleted ? null : visa;
}
