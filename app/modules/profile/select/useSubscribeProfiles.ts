import { useState } from 'react';
import { useEdition } from '@/shared/edition';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { ProfileDAO } from '@/storage/DBLocal';
import { useHookSnapshotProfiles } from '@/storage/sync/useSnapshotBackground';
import { useLiveList } from '@/storage/useLiveList';
import { useRow } from '@/storage/useRows';
import { profileQuery, type ProfileListFilter } from './profileQuery';

const PAGE = { global: 20, mainland: 15 };

/** The account's profiles, with the search text and the function that changes it. */
export function useSubscribeProfiles(filter: Omit<ProfileListFilter, 'uid' | 'search_text'>) {
  const [searchText, onChangeText] = useState('');
  const edition = useEdition();
  const uid = useAuthStore(ownAccountOf);
  const isHere = useHookSnapshotProfiles(uid) || !uid;
  const query = (is_kh: boolean | undefined) => profileQuery({ ...filter, is_kh, uid, search_text: searchText }, edition);
  const profiles = useLiveList(ProfileDAO, query(filter.is_kh), PAGE[edition], isHere);
  // Whether the list is empty only because it leaves out citizens, or visitors.
  const hidden = useRow(ProfileDAO, filter.is_kh !== undefined && profiles.rows.length === 0 ? query(!filter.is_kh) : null);
  return {
    ...profiles,
    hasOnlyOthers: Boolean(hidden),
    search: { searchText, onChangeText },
  };
}
