import { createContext, useContext } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import type { Edition } from '@/shared/domain/edition';
import type { VisaTypeObj } from '@/shared/domain/records/references';
import type { Profile } from '@/shared/domain/records/traveller';
import { toVisaTypeObj } from '@/shared/domain/storedShapes';

/** A traveller who was chosen for a group, with what all of its passports must have in common. */
export interface ChosenMember {
  profile_key: string;
  visaType: VisaTypeObj | null;
  nationality_key?: string | null;
  passport_type_key?: string | null;
}

/** In the order in which they were chosen. */
type Members = readonly ChosenMember[];

/** Adds a traveller, or takes out one who is there. */
export const toggleMember = (members: Members, { key, nationality, passportType }: Profile, visa: VisaTypeObj | null, edition: Edition): Members =>
  members.some(({ profile_key }) => profile_key === key)
    ? members.filter(({ profile_key }) => profile_key !== key)
    : [...members, { profile_key: key, visaType: toVisaTypeObj(visa, edition), nationality_key: nationality?.key, passport_type_key: passportType?.key }];

/** Members need a passport like that of somebody who was chosen before. */
export const isRefused = (members: Members, { nationality, passportType }: Profile): boolean =>
  members.length > 0 && !members.some((member) => member.nationality_key === nationality?.key && member.passport_type_key === passportType?.key);

export const createMembers = () => createStore<Members>(() => []);

export const MultiSelectProfileContext = createContext<StoreApi<Members>>(createMembers());

/** The members chosen so far; none outside a provider. */
export const useSelectProfile = <Part,>(select: (members: Members) => Part): Part => useStore(useContext(MultiSelectProfileContext), select);
