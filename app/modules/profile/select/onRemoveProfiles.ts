import { removeProfiles } from '@/services/records/deletions';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/alerts';

/** Asks first, and says when the profiles are still there afterwards. */
export function onRemoveProfiles(keys: readonly string[], onRemoved?: () => void): void {
  const remove = async () => {
    const isRemoved = await removeProfiles(keys);
    if (isRemoved) onRemoved?.();
    else if (isRemoved === false) showAlert(strings('failedToSave'), strings('checkInternetCon'), [{ text: strings('ok') }]);
    // Another deletion is still running.
    else showAlert(strings('Somethingwentwrongpleasetryagain'), undefined, [{ text: strings('ok') }]);
  };
  showAlert(strings('confirm'), strings('areYouSureToDelete'), [
    { text: strings('cancel'), style: 'cancel' },
    { text: strings('Delete'), style: 'destructive', onPress: () => void remove() },
  ]);
}
