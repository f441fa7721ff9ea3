import { readNetwork } from '@/platform/network';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from './alerts';
import { lacksConnection } from '../screen/useIsOffline';

/** Tells the person why a file can't be opened. */
export async function tellNotLoaded(): Promise<void> {
  showAlert(strings(lacksConnection(await readNetwork()) ? 'offlineFile' : 'fileNotLoaded'));
}
