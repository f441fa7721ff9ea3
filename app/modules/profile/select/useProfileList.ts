/*
 * Turns the signed-in account, the edition, the caller's filter and a search text held here into
 * one query, and returns the live list of its rows together with what a search field needs.
 */
import { useState } from 'react';
import { useEdition } from '@/services/edition/current';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { ProfileDAO } from '@/storage/DBLocal';
import { useLiveList } from '@/storage/useLiveList';
import { profileQuery, type ProfileListFilter } from './profileQuery';

const PAGE = { global: 20, mainland: 15 };

/** The account's profiles, with the text by which they are searched. */
export function useProfileList(filter: Omit<ProfileListFilter, 'uid' | 'search_text'>) {
  const [search_text, onChangeText] = useState('');
  const edition = useEdition();
  const uid = useAuthStore(accountKeyOf);
  // The account and search text follow the spread filter, so nothing in it can replace them.
  const profiles = useLiveList(ProfileDAO, profileQuery({ ...filter, uid, search_text }, edition), PAGE[edition]);
  return { ...profiles, search: { searchText: search_text, onChangeText } };
}
