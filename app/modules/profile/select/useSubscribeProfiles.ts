import { useState } from 'react';
import { useEdition } from '@/shared/edition';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { ProfileDAO } from '@/storage/DBLocal';
import { useHookSnapshotProfiles } from '@/storage/sync/useSnapshotBackground';
import { useLiveList } from '@/storage/useLiveList';
import { profileQuery, type ProfileListFilter } from './profileQuery';

const PAGE = { global: 20, mainland: 15 };

/** The account's profiles, with the search text and the function that changes it. */
export function useSubscribeProfiles(filter: Omit<ProfileListFilter, 'uid' | 'search_text'>) {
  const [searchText, onChangeText] = useState('');
  const edition = useEdition();
  const uid = useAuthStore(ownAccountOf);
  const isHere = useHookSnapshotProfiles(uid) || !uid;
  const profiles = useLiveList(ProfileDAO, profileQuery({ ...filter, uid, search_text: searchText }, edition), PAGE[edition], isHere);
  return { ...profiles, search: { searchText, onChangeText } };
}
