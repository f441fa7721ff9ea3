import { callNumber } from '@/services/links';
import { EMERGENCY_NUMBERS, POLICE_NUMBER } from '@/shared/domain/stations/stationKinds';
import { strings } from '@/shared/i18n/catalogue';

/** A button that calls an emergency number, which works everywhere, even where no station is known. Without a kind of station it calls the police. */
export function emergencyCall(kindKey?: number | null) {
  const number = EMERGENCY_NUMBERS[kindKey ?? 0] ?? POLICE_NUMBER;
  return { text: `${strings('emergencyCall')} ${number}`, onPress: () => void callNumber(number) };
}
