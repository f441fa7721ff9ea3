import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from './alerts';

/** Names the files that can't be attached, and says why. */
export function tellLeftOut(reason: 'photoUnreadable' | 'onlyPdf' | 'emptyDocument' | 'bigFileError', names: readonly string[]): void {
  if (names.length > 0) showAlert(strings('notAttached'), [strings(reason), ...names].join('\n'));
}
