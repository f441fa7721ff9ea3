const STEPS: Partial<Record<string, 1 | -1>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };
const CHOICES = '[role="radiogroup"],[role="tablist"],[role="dialog"]';

/** Handles the keys for choices as browsers do for their own: Space ticks an answer, and the arrow keys move to the next one. */
export function answerByKey(event: KeyboardEvent): void {
  const answer = event.target instanceof HTMLElement && event.target.matches('[role="radio"],[role="checkbox"],[role="tab"]') ? event.target : null;
  if (!answer || event.defaultPrevented) return;
  const step = STEPS[event.key];
  if (event.key === ' ' && !event.repeat) answer.click();
  else if (step && answer.role !== 'checkbox') {
    const answers = [...(answer.closest(CHOICES)?.querySelectorAll<HTMLElement>(`[role="${answer.role}"]:not([aria-disabled="true"])`) ?? [])];
    answers.at((answers.indexOf(answer) + step) % answers.length)?.focus();
  } else if (event.key !== ' ') return;
  event.preventDefault();
}
