import { callNumber } from '@/services/links';
import { EMERGENCY_NUMBERS, POLICE_NUMBER } from '@/shared/domain/stations/stationKinds';
import { strings } from '@/shared/i18n/catalogue';

/** Helps where no station is known: emergency numbers work everywhere. Without a kind of station the police is called. */
export function emergencyCall(kindKey?: number | null) {
  const number = EMERGENCY_NUMBERS[kindKey ?? 0] ?? POLICE_NUMBER;
  return { text: `${strings('emergencyCall')} ${number}`, onPress: () => void callNumber(number) };
}
