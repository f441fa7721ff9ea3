export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertRequest {
  id: number;
  title: string;
  message?: string;
  buttons: readonly AlertButton[];
  /** A touch beside the alert closes it. */
  cancelable: boolean;
  /** The message is about the device, so it stays when somebody else signs in. */
  isForAnybody: boolean;
}

let count = 0;
const waiting: AlertRequest[] = [];
const listeners = new Set<() => void>();
const tell = () => listeners.forEach((listener) => listener());
let isAnybodyThere = true;

/**
 * Shows a message above everything else. Several messages are shown one after the other. The
 * returned function removes the message; call it when the message is no longer true.
 */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [],
  options?: Partial<Pick<AlertRequest, 'cancelable' | 'isForAnybody'>>,
): () => void {
  const alert = { id: (count += 1), title, message, buttons, cancelable: false, isForAnybody: false, ...options };
  if (!isAnybodyThere && !alert.isForAnybody) return () => {};
  waiting.push(alert);
  tell();
  return () => {
    const place = waiting.indexOf(alert);
    if (place < 0) return;
    waiting.splice(place, 1);
    tell();
  };
}

/** Call it when a person signs out: removes all messages for them, and ignores those that their ending work still shows. The next person must not read them. */
export function forgetAlerts(): void {
  waiting.splice(0, waiting.length, ...waiting.filter(({ isForAnybody }) => isForAnybody));
  isAnybodyThere = false;
  setTimeout(() => (isAnybodyThere = true));
  tell();
}

/** The alert that `AlertHost` must draw now. */
export const currentAlert = (): AlertRequest | undefined => waiting[0];

export function subscribeAlerts(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Closes an alert before it carries out the chosen button's action, so that this action can show another alert. */
export function answerAlert(alert: AlertRequest, button?: AlertButton): void {
  if (waiting[0] !== alert) return;
  waiting.shift();
  tell();
  button?.onPress?.();
}

/** Handles the back key: presses the button that cancels, if there is one, and closes an alert that only tells something. */
export function cancelAlert(alert: AlertRequest): void {
  const cancel = alert.buttons.find(({ style }) => style === 'cancel');
  const onlyTells = alert.buttons.every(({ onPress }) => !onPress);
  if (cancel || alert.cancelable || onlyTells) answerAlert(alert, cancel);
}
