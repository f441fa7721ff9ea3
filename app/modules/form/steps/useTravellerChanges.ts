import { useEffect } from 'react';
import { useEdition } from '@/shared/edition';
import type { Edition } from '@/shared/domain/edition';
import type { FormValues } from '@/shared/domain/forms/formValues';
import type { Profile } from '@/shared/domain/records/traveller';
import { isCitizen } from '@/shared/domain/travellers/travellerShapes';
import { needsOtherVisa, presentTraveller } from '@/shared/domain/saves/reopenedForms';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { ProfileDAO } from '@/storage/DBLocal';
import { useHookSnapshotProfiles } from '@/storage/sync/useSnapshotBackground';
import { useRow } from '@/storage/useRows';
import { findKeyAndObserve } from '../pickers/findKeyAndObserve';
import type { StepForm } from './stepForm.types';

/** Brings the profile's present data into an open form, except for what was typed there. */
export function fillTraveller({ store, fill, replace }: StepForm, profile: Profile, edition: Edition): void {
  const former = store.getState().values;
  fill(presentTraveller(former, profile, edition));
  const { values } = store.getState();
  // `fill` changes nothing that was typed, so a visa that was just chosen is taken back here.
  if (needsOtherVisa(former, values)) replace({ visaOption: null, visaType: null, isKhmerCitizen: isCitizen(values) });
}

/** Follows changes of the traveller's profile while a form is open, even if they are made on another device. A locked form doesn't change any more. */
export function useTravellerChanges(form: StepForm<FormValues>, profileKey: string | null | undefined, isLocked?: () => boolean): void {
  const edition = useEdition();
  useHookSnapshotProfiles(useAuthStore(ownAccountOf));
  const profile = useRow(ProfileDAO, profileKey ? findKeyAndObserve(profileKey) : null);
  useEffect(() => {
    if (profile && !isLocked?.() && !form.store.getState().isLoading) fillTraveller(form, profile, edition);
  }, [profile, isLocked, form, edition]);
}
