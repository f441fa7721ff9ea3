import { useEffect } from 'react';
import { useEdition } from '@/shared/edition';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { identityValues } from '@/shared/domain/forms/reopenedForms';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { ProfileDAO } from '@/storage/DBLocal';
import { useHookSnapshotProfiles } from '@/storage/sync/useSnapshotBackground';
import { useRow } from '@/storage/useRows';
import { findKeyAndObserve } from '../pickers/findKeyAndObserve';
import type { StepForm } from './stepForm.types';

/** Follows changes of the traveller's profile while a form is open, even if they are made on another device. A locked form doesn't change any more. */
export function useTravellerChanges(form: StepForm<FormValues>, profileKey: string | null | undefined, isLocked?: () => boolean): void {
  const edition = useEdition();
  useHookSnapshotProfiles(useAuthStore(ownAccountOf));
  const profile = useRow(ProfileDAO, profileKey ? findKeyAndObserve(profileKey) : null);
  useEffect(() => {
    if (profile && !isLocked?.() && !form.store.getState().isLoading) form.fill(identityValues(profile, edition));
  }, [profile, isLocked, form, edition]);
}
