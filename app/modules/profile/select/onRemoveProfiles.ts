import { askToDelete, removeProfiles } from '@/services/records/deletions';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';

/** Asks first, and says when the profiles are still there afterwards. */
export const onRemoveProfiles = (keys: readonly string[], onRemoved?: () => void): void =>
  askToDelete(async () => {
    const isRemoved = await removeProfiles(keys);
    if (isRemoved) onRemoved?.();
    // Another deletion is still running.
    if (isRemoved === undefined) showAlert(strings('Somethingwentwrongpleasetryagain'));
    return isRemoved;
  });
