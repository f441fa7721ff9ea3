import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from './alerts';

/** Tells the person which files can't be attached, and why. */
export function tellLeftOut(reason: 'photoUnreadable' | 'onlyPdf' | 'emptyDocument' | 'bigFileError', names: readonly string[]): void {
  if (names.length > 0) showAlert(strings('notAttached'), [strings(reason), ...names].join('\n'));
}
