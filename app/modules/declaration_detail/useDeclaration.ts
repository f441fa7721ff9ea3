import { useMemo } from 'react';
import { getBackend } from '@/services/backend';
import { useQuery } from '@/services/queryCache';
import { useAuthStore } from '@/services/session/store';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { useEdition } from '@/shared/edition';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { useRows } from '@/storage/useRows';
import { useFetchVisaArrivalDetail, useSubscribeVisaDetails, useVisa } from '../visa';
import { mergeTravellers } from './travellers';

export const travellersOf = (headerKey: string) =>
  ({
    where: [
      ['headerKey', '=', headerKey],
      ['isHeader', '=', false],
    ],
  }) as const;

/** The travellers' records on the device. They follow every change, and need no connection. */
const useFetchSubmissionDetailLocal = (headerKey: string) => useRows(CamArrivalMovementDAO, travellersOf(headerKey));

const fetchSubmissionDetail = async (headerKey: string) => (await getBackend()).getArrivalsByHeaderKey(headerKey);

/** The travellers' records on the server. Somebody else's declaration, which was found by its passport, is only there. */
const useFetchSubmissionDetail = (headerKey: string) =>
  useQuery({
    queryKey: ['useFetchSubmission', headerKey],
    queryFn: () => fetchSubmissionDetail(headerKey),
    enabled: headerKey !== '',
  });

/** The travellers of a declaration; undefined until it is known whether there are any, and whether the wanted traveller is among them. */
export function useDeclaration(headerKey: string, wantedKey?: string): ArrivalMovement[] | undefined {
  const local = useFetchSubmissionDetailLocal(headerKey);
  const { data: distant, isFetching } = useFetchSubmissionDetail(headerKey);
  const travellers = useMemo(() => local && mergeTravellers(distant ?? [], local), [local, distant]);
  const isKnown = travellers?.some(({ key }) => !wantedKey || key === wantedKey);
  return isKnown || !isFetching ? travellers : undefined;
}

/** The visa application that belongs to a traveller's declaration. `isRead` says whether the device has been asked for it. */
export function useVisaOf(row: ArrivalMovement | undefined): { visa: VisaMovement | null | undefined; isRead: boolean } {
  const isGlobal = useEdition() === 'global';
  const isOff = useAuthStore(({ config }) => Boolean(config?.disable_visa_online));
  const key = (isGlobal && row?.visa_key) || '';
  const visa = useVisa(key);
  const isRead = useSubscribeVisaDetails(key) !== undefined;
  const ofDeclaration = useFetchVisaArrivalDetail(isGlobal || isOff ? null : row?.headerKey);
  if (isGlobal) return { visa, isRead: !key || isRead };
  const own = ofDeclaration?.[0];
  return { visa: own?.isDeleted ? null : own, isRead: ofDeclaration !== undefined };
}
