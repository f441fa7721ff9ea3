import { useMemo } from 'react';
import { useFormValues } from '@/app/modules/form';
import { useFetchVisaType, useVisaExceptions } from '@/services/queries';
import { useAuthStore } from '@/services/session/store';
import type { VisaType } from '@/shared/domain/records/references';
import { visaOffers } from './visaChoices';

export type VisaOffersResult = ReturnType<typeof useVisaOffers>;

const NONE: readonly VisaType[] = [];

/** What the form's traveller may choose, with what it is made from. */
export function useVisaOffers() {
  const { nationality, passportType } = useFormValues('nationality', 'passportType');
  const config = useAuthStore((state) => state.config);
  const { data: allTypes = NONE, isLoading } = useFetchVisaType();
  const { data: exemption = null } = useVisaExceptions(nationality?.key ?? '', passportType?.key ?? '');
  const isExempt = exemption !== null;
  const offers = useMemo(() => visaOffers({ nationality, passportType, isExempt }, config, allTypes), [nationality, passportType, isExempt, config, allTypes]);
  return { ...offers, allTypes, exemption, isLoading };
}
