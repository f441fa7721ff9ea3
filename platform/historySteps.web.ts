/**
 * The steps that the app takes in the browser's history by itself, as
 * when a screen closes. A step back that is none of them is a pressed back key.
 */
const { history, navigation } = window;

/** A busy page hears of a step late, and never of one that leads nowhere. */
const LONGEST_STEP = 1_000;
const underWay = new Set<ReturnType<typeof setTimeout>>();

const goInBrowser = history.go.bind(history);

history.go = (steps = 0) => {
  // A frame's pages share the window's history; these steps pass over them.
  const entry = navigation?.entries()[(navigation.currentEntry?.index ?? 0) + steps];
  if (navigation && !entry) return;
  const step = setTimeout(() => underWay.delete(step), LONGEST_STEP);
  underWay.add(step);
  if (entry) navigation.traverseTo(entry.key).finished?.catch(() => {});
  else goInBrowser(steps);
};

/** Whether the step that was just taken is the app's own. Each is told once. */
export function wasOwnStep(): boolean {
  const [step] = underWay;
  return step !== undefined && underWay.delete(step);
}

/** Pages of people who have left. */
const forgotten = new Set<string>();

/** From here on the browser's button for the next page opens none of those that were there until now. */
export const forgetPages = (): void => navigation?.entries().forEach(({ key }) => forgotten.add(key));

/** From where the last step came, if it led forward to such a page. */
let cameFrom: string | undefined;

navigation?.addEventListener('currententrychange', ({ from }) => {
  const entry = navigation.currentEntry;
  cameFrom = entry && entry.index > from.index && forgotten.has(entry.key) ? from.key : undefined;
});

/** Undoes a step forward to a forgotten page. False when the last step was none. */
export function leaveForgottenPage(): boolean {
  if (!cameFrom) return false;
  navigation.traverseTo(cameFrom).finished?.catch(() => {});
  return true;
}
