import { TempleDAO } from '@/storage/DBLocal';
import { useHookFetchSyncTemple } from '@/storage/sync/useSnapshotBackground';
import { useLiveList } from '@/storage/useLiveList';
import { templesWith } from './templeQuery';

const PAGE_SIZE = 30;

/** The sights on this device. They are kept in step with the server while the list is open. */
export const useFetchListTemple = (searchText?: string) => useLiveList(TempleDAO, templesWith(searchText), PAGE_SIZE, useHookFetchSyncTemple());
