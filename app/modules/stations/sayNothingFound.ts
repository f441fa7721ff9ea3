import { callNumber } from '@/services/links';
import { POLICE_NUMBER } from '@/shared/domain/stationKinds';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/alerts';

/** Where nobody can tell whether there is a station, the emergency number helps: it works everywhere. */
export function sayNothingFound(isUnknown: boolean): void {
  const title = "Can't find closest station";
  if (isUnknown) {
    showAlert(title, strings('checkConnectTitle'), [
      { text: strings('cancel'), style: 'cancel' },
      { text: `${strings('emergencyCall')} ${POLICE_NUMBER}`, onPress: () => void callNumber(POLICE_NUMBER) },
    ]);
  } else showAlert(title, 'There is no station in your location area');
}
