/*
 * Reads a declaration's travellers once from the local table, looks up the nationality for a code
 * through the query cache, and passes on three members of other modules under a second name.
 */
import { travellersOf } from '@/app/modules/declaration_detail/useDeclaration';
import { fetchMrzNationality } from '@/app/modules/profile/form/travellerRecords';
import { useQuery } from '@/services/queryCache';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';

/** Reads the travellers' records of a declaration from the local table, also deleted ones. Works without a connection. */
export const fetchSubmissionDetailLocal = (headerKey: string) => CamArrivalMovementDAO.get(travellersOf(headerKey));

/**
 * The code is part of the query key, so results for different codes are kept apart. With an empty
 * or left-out code the query is disabled, and no lookup starts.
 */
export const useMrzNationality = (code = '') =>
  useQuery({ queryKey: ['useMrzNationality', code], queryFn: () => fetchMrzNationality(code), enabled: code !== '' });

export { attachmentOf as mapDocumentPickerResponseToFileResponseType } from '@/app/modules/attachments/attachmentOf';
export { DetailSummitInformationScreen as DetailSummitInformationContainerComponents } from '@/app/modules/declaration_detail/DetailSummitInformationScreen';
export { ArrivalList as ArrivalTabPage } from '@/app/modules/declaration_lists/ArrivalList';
