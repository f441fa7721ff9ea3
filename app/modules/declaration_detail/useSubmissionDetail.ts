import { useQuery } from '@/services/queryCache';
import { useMemo } from 'react';
import { useFetchVisaArrivalDetail, useVisa } from '@/app/modules/visa';
import { getBackend } from '@/services/backend';
import { useEdition } from '@/shared/edition';
import { useAuthStore } from '@/services/session/store';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { useRows } from '@/storage/useRows';
import { mergeTravellers } from './travellers';

const travellersOf = (headerKey: string) =>
  ({
    where: [
      ['headerKey', '=', headerKey],
      ['isHeader', '=', false],
    ],
  }) as const;

/** The travellers' records as the device has them, deleted ones too, and without a connection. */
export const fetchSubmissionDetailLocal = (headerKey: string) => CamArrivalMovementDAO.get(travellersOf(headerKey));

/** The same, live. */
export const useFetchSubmissionDetailLocal = (headerKey: string) => useRows(CamArrivalMovementDAO, travellersOf(headerKey));

export const fetchSubmissionDetail = async (headerKey: string) => (await getBackend()).getArrivalsByHeaderKey(headerKey);

/** The same as the server had them last. Somebody else's declaration, which was found by its passport, is only there. */
export const useFetchSubmissionDetail = (headerKey: string) =>
  useQuery({
    queryKey: ['useFetchSubmission', headerKey],
    queryFn: () => fetchSubmissionDetail(headerKey),
    enabled: headerKey !== '',
  });

/** The travellers of a declaration; undefined until it is known whether there are any. */
export function useSubmissionDetail(headerKey: string): ArrivalMovement[] | undefined {
  const local = useFetchSubmissionDetailLocal(headerKey);
  const { data: distant, isLoading } = useFetchSubmissionDetail(headerKey);
  const travellers = useMemo(() => local && mergeTravellers(distant ?? [], local), [local, distant]);
  return travellers?.length === 0 && isLoading ? undefined : travellers;
}

/** The visa application that goes with a traveller's declaration, from the device if it is there. */
export function useVisaOf(row: ArrivalMovement | undefined): VisaMovement | null | undefined {
  const isGlobal = useEdition() === 'global';
  const isOff = useAuthStore(({ config }) => Boolean(config?.disable_visa_online));
  const own = useVisa((isGlobal && row?.visa_key) || '');
  const ofDeclaration = useFetchVisaArrivalDetail(isGlobal || isOff ? null : row?.headerKey)?.[0];
  if (isGlobal) return own;
  return ofDeclaration?.isDeleted ? null : ofDeclaration;
}
