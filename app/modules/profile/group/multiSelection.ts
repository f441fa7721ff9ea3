import { createContext, useContext } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import type { Nothing } from '@/shared/domain/records/values';
import { getEdition } from '@/shared/edition';
import type { VisaTypeObj } from '@/shared/domain/records/references';
import type { Profile } from '@/shared/domain/records/traveller';
import { toVisaTypeObj } from '@/shared/domain/visas/visaShapes';

/** A chosen traveller, with the data of the passport that all members must have in common. */
interface ChosenMember {
  profile_key: string;
  visaType: VisaTypeObj | null;
  nationality_key: string | Nothing;
  passport_type_key: string | Nothing;
}

interface MultiSelection {
  /** The chosen members, in the order in which they were chosen. */
  profileVisaOption: readonly ChosenMember[];
  /** Adds a traveller to the members, or removes them if they are already chosen. */
  onSelectedItem: (profile_key: string, visa: VisaTypeObj | Nothing, nationality_key: string | Nothing, passport_type_key: string | Nothing) => void;
}

const NOBODY: MultiSelection = { profileVisaOption: [], onSelectedItem: () => {} };

export const createMultiSelection = () =>
  createStore<MultiSelection>((set) => ({
    ...NOBODY,
    onSelectedItem: (profile_key, visa, nationality_key, passport_type_key) =>
      set(({ profileVisaOption }) => {
        const others = profileVisaOption.filter((member) => member.profile_key !== profile_key);
        const isThere = others.length < profileVisaOption.length;
        return {
          profileVisaOption: isThere ? others : [...others, { profile_key, visaType: toVisaTypeObj(visa, getEdition()), nationality_key, passport_type_key }],
        };
      }),
  }));

/** Whether a traveller can't join, because their passport is of another kind or country than the passports of all chosen members. */
export const isUnlikeMembers = ({ profileVisaOption }: MultiSelection, { nationality, passportType }: Pick<Profile, 'nationality' | 'passportType'>): boolean =>
  profileVisaOption.length > 0 &&
  !profileVisaOption.some((member) => member.nationality_key === nationality?.key && member.passport_type_key === passportType?.key);

export const MultiSelectProfileContext = createContext<StoreApi<MultiSelection>>(createStore(() => NOBODY));

/** The members chosen so far, and the function to choose them. Outside a provider there are no members. */
export const useSelectProfile = <Part>(select: (selection: MultiSelection) => Part): Part => useStore(useContext(MultiSelectProfileContext), select);
