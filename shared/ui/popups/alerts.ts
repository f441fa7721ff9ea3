export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertRequest {
  title: string;
  message?: string;
  buttons: readonly AlertButton[];
  /** A tap beside the box closes it. */
  cancelable: boolean;
  /** It concerns the device, whoever uses it. */
  isForAnybody: boolean;
}

const waiting: AlertRequest[] = [];
const listeners = new Set<() => void>();
const tell = () => listeners.forEach((listener) => listener());
let isAnybodyThere = true;

/**
 * Shows a message in a box above everything else. Several are shown one after the
 * other. Gives the function that takes it away when it is true no longer.
 */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [],
  options?: Partial<Pick<AlertRequest, 'cancelable' | 'isForAnybody'>>,
): () => void {
  const alert = { title, message, buttons, cancelable: false, isForAnybody: false, ...options };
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

/** Takes away what was told to a person who leaves, and drops what their work says as it ends now: the next one reads none of it. */
export function forgetAlerts(): void {
  waiting.splice(0, waiting.length, ...waiting.filter(({ isForAnybody }) => isForAnybody));
  isAnybodyThere = false;
  setTimeout(() => (isAnybodyThere = true));
  tell();
}

/** The alert on the screen, for the host that draws it. */
export const currentAlert = (): AlertRequest | undefined => waiting[0];

export function subscribeAlerts(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Closes an alert and then acts on the chosen button, so that the button may show another. */
export function answerAlert(alert: AlertRequest, button?: AlertButton): void {
  if (waiting[0] !== alert) return;
  waiting.shift();
  tell();
  button?.onPress?.();
}

/** What the back key does to an alert: it cancels, if the alert allows that, and closes one that only tells something. */
export function cancelAlert(alert: AlertRequest): void {
  const cancel = alert.buttons.find(({ style }) => style === 'cancel');
  const onlyTells = alert.buttons.every(({ onPress }) => !onPress);
  if (cancel || alert.cancelable || onlyTells) answerAlert(alert, cancel);
}
