import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/alerts';
import { emergencyCall } from './emergencyCall';

/** No station was found, or it is unknown whether there is one. */
export function sayNothingFound(isUnknown: boolean): void {
  const title = "Can't find closest station";
  if (isUnknown) showAlert(title, strings('checkConnectTitle'), [{ text: strings('cancel'), style: 'cancel' }, emergencyCall()]);
  else showAlert(title, 'There is no station in your location area');
}
