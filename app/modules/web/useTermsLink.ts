import { useAuthStore } from '@/services/session/store';
import { useIsOffline } from '@/shared/ui/useIsOffline';

/** Where the operator's terms stand. Undefined while the configuration is on its way; without a connection it isn't. */
export function useTermsLink(): string | undefined {
  const terms = useAuthStore(({ config }) => config?.termsAndConditions);
  const isOffline = useIsOffline();
  return terms ?? (isOffline ? '' : undefined);
}
