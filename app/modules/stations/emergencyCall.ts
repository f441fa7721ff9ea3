import { callNumber } from '@/services/links';
import { POLICE_NUMBER } from '@/shared/domain/stationKinds';
import { strings } from '@/shared/i18n/catalogue';

/** Helps where nobody can tell which stations there are: the emergency number works everywhere. */
export const emergencyCall = () => ({ text: `${strings('emergencyCall')} ${POLICE_NUMBER}`, onPress: () => void callNumber(POLICE_NUMBER) });
