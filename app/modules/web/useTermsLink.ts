import { useAuthStore } from '@/services/session/store';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';

/** The address of the operator's terms; undefined while the configuration is still being loaded. */
export function useTermsLink(): string | undefined {
  const isOffline = useIsOffline();
  return useAuthStore(({ config }) => {
    const isComing = !isOffline && Object.keys(config ?? {}).length === 0;
    return config?.termsAndConditions ?? (isComing ? undefined : '');
  });
}
