import { accountKeyOf, useAuthStore } from '@/services/session/store';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { useSubscribeSelectedVisa } from './liveRecords';
import { useSubscribeVisaDetails } from './localRecords';

/** One traveller's application: from the device if it is there, else from the server. Undefined until it is known whether there is one. */
export function useVisa(key: string): VisaMovement | null | undefined {
  const isSignedIn = Boolean(useAuthStore(accountKeyOf));
  const own = useSubscribeVisaDetails(key);
  const distant = useSubscribeSelectedVisa(own === null ? key : null);
  const isOffline = useIsOffline();
  const visa = own ?? distant;
  if (!key || visa?.isDeleted || (own === null && !isSignedIn)) return null;
  // Without a connection nobody knows whether the server has the application.
  return visa === null && isOffline ? undefined : visa;
}
