import { useAuthStore } from '@/services/session/store';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';

/** Where the operator's terms stand. Undefined while the configuration is on its way: until then it is empty. */
export function useTermsLink(): string | undefined {
  const isOffline = useIsOffline();
  return useAuthStore(({ config }) => {
    const isComing = !isOffline && Object.keys(config ?? {}).length === 0;
    return config?.termsAndConditions ?? (isComing ? undefined : '');
  });
}
