import { askToDelete, removeProfiles } from '@/services/records/deletions';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';

/** Asks before it deletes the profiles, and tells the person if they couldn't be deleted. */
export const onRemoveProfiles = (keys: readonly string[], onRemoved?: () => void): void =>
  askToDelete(async () => {
    const isRemoved = await removeProfiles(keys);
    if (isRemoved) onRemoved?.();
    // Another deletion is still running.
    if (isRemoved === undefined) showAlert(strings('Somethingwentwrongpleasetryagain'));
    return isRemoved;
  });
