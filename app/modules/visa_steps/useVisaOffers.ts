import { useMemo } from 'react';
import { useFormValues } from '@/app/modules/form';
import { useAuthStore } from '@/services/session/store';
import type { VisaType } from '@/shared/domain/records/references';
import { visaOffers } from './visaChoices';
import { useFetchVisaType, useVisaExceptions } from './visaReads';

export type VisaOffersResult = ReturnType<typeof useVisaOffers>;

const NONE: readonly VisaType[] = [];

/** Whether a first answer is on its way: what it brings would push away what is shown before. After a failure nobody waits. */
export const isExpected = ({ isLoading, failureCount }: { isLoading: boolean; failureCount: number }): boolean => isLoading && failureCount === 0;

/** What the form's traveller may choose, with what it is made from. */
export function useVisaOffers() {
  const { nationality, passportType } = useFormValues('nationality', 'passportType');
  const config = useAuthStore((state) => state.config);
  const types = useFetchVisaType();
  const exceptions = useVisaExceptions(nationality?.key ?? '', passportType?.key ?? '');
  const { data: allTypes = NONE } = types;
  const { data: exemption = null } = exceptions;
  const isExempt = exemption !== null;
  const offers = useMemo(() => visaOffers({ nationality, passportType, isExempt }, config, allTypes), [nationality, passportType, isExempt, config, allTypes]);
  return { ...offers, allTypes, exemption, isExpected: isExpected(types) || isExpected(exceptions) };
}
