import { useMemo } from 'react';
import { useFormValues } from '@/app/modules/form';
import { useAuthStore } from '@/services/session/store';
import type { CountryObj, PassportTypeObj, VisaType } from '@/shared/domain/records/references';
import { visaOffers } from './visaChoices';
import { useFetchVisaType } from '@/app/modules/visa';
import { useVisaExceptions } from './visaReads';

export type VisaOffersResult = ReturnType<typeof useTravellerOffers>;

const NONE: readonly VisaType[] = [];

/**
 * Whether the first answer is still on its way. The page waits for it, since the answer would move everything below. After a failure the page doesn't
 * wait.
 */
export const isExpected = ({ isLoading, failureCount }: { isLoading: boolean; failureCount: number }): boolean => isLoading && failureCount === 0;

/** The visas that a traveller with this passport can choose, with the lists from which they follow. */
export function useTravellerOffers(nationality: CountryObj | null | undefined, passportType: PassportTypeObj | null | undefined) {
  const config = useAuthStore((state) => state.config);
  const types = useFetchVisaType();
  const exceptions = useVisaExceptions(nationality?.key ?? '', passportType?.key ?? '');
  const { data: allTypes = NONE, fetchStatus, isError, refetch } = types;
  const { data: exemption = null } = exceptions;
  const isExempt = exemption !== null;
  const offers = useMemo(() => visaOffers({ nationality, passportType, isExempt }, config, allTypes), [nationality, passportType, isExempt, config, allTypes]);
  const missing = fetchStatus === 'paused' ? ('offline' as const) : isError ? ('failed' as const) : ('loading' as const);
  return {
    ...offers,
    allTypes,
    exemption,
    isExpected: isExpected(types) || isExpected(exceptions),
    /** Without the list of visas there is nothing to choose. */
    list: { state: types.data ? ('ready' as const) : missing, onRetry: () => void refetch() },
  };
}

/** The visas that the form's traveller can choose. */
export function useVisaOffers(): VisaOffersResult {
  const { nationality, passportType } = useFormValues('nationality', 'passportType');
  return useTravellerOffers(nationality, passportType);
}
