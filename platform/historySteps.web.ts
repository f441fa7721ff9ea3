/**
 * Remembers the steps that the app itself takes in the browser's history, for instance when
 * a screen closes. Any other step back means that the person has pressed the back button.
 */
const { history, navigation } = window;

/** In milliseconds. A busy page is told late of a step, and never of a step that leads nowhere. */
const LONGEST_STEP = 1_000;
const underWay = new Set<ReturnType<typeof setTimeout>>();

const goInBrowser = history.go.bind(history);

history.go = (steps = 0) => {
  // Pages in frames share the window's history. `entries()` leaves them out, so these steps skip them.
  const entry = navigation?.entries()[(navigation.currentEntry?.index ?? 0) + steps];
  if (navigation && !entry) return;
  const step = setTimeout(() => underWay.delete(step), LONGEST_STEP);
  underWay.add(step);
  if (entry) navigation.traverseTo(entry.key).finished?.catch(() => {});
  else goInBrowser(steps);
};

/** Whether the app itself has taken the last step. True only once for each step. */
export function wasOwnStep(): boolean {
  const [step] = underWay;
  return step !== undefined && underWay.delete(step);
}

/** The history entries of people who have signed out. */
const forgotten = new Set<string>();

/** From now on the browser's forward button opens none of the pages that are in the history now. */
export const forgetPages = (): void => navigation?.entries().forEach(({ key }) => forgotten.add(key));

/** The entry from which the last step came, if the step led forward to a forgotten page. */
let cameFrom: string | undefined;

navigation?.addEventListener('currententrychange', ({ from }) => {
  const entry = navigation.currentEntry;
  cameFrom = entry && entry.index > from.index && forgotten.has(entry.key) ? from.key : undefined;
});

/** Undoes the last step if it led forward to a forgotten page; otherwise gives false. */
export function leaveForgottenPage(): boolean {
  if (!cameFrom) return false;
  navigation.traverseTo(cameFrom).finished?.catch(() => {});
  return true;
}
