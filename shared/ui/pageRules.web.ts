const sheet = document.createElement('style');
sheet.textContent = [
  // What can be reached by the keyboard shows it.
  ':focus-visible:not([tabindex="-1"],input,textarea){outline:2px solid #1a73e8;outline-offset:2px}',
  // No letter stands alone in the last line; Japanese breaks between phrases, and Korean between words.
  'body{text-wrap:pretty}',
  ':lang(ja){word-break:auto-phrase;line-break:strict}',
  ':lang(ko){word-break:keep-all}',
].join('');
document.head.append(sheet);

// A key that is held down presses a button once, as a finger does.
const pressOnce = (event: KeyboardEvent) => {
  if (event.repeat && event.key === 'Enter' && event.target instanceof HTMLButtonElement) event.preventDefault();
};
document.addEventListener('keydown', pressOnce, true);

/** What browsers do in choices of their own: Space ticks, and arrows lead from one answer to the next. */
const STEPS: Partial<Record<string, 1 | -1>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

document.addEventListener('keydown', (event) => {
  const answer = event.target instanceof HTMLElement && event.target.matches('[role="radio"],[role="checkbox"]') ? event.target : null;
  if (!answer || event.defaultPrevented) return;
  const step = STEPS[event.key];
  if (event.key === ' ' && !event.repeat) answer.click();
  else if (step && answer.role === 'radio') {
    const answers = [
      ...(answer.closest('[role="radiogroup"],[role="dialog"]')?.querySelectorAll<HTMLElement>('[role="radio"]:not([aria-disabled="true"])') ?? []),
    ];
    answers.at((answers.indexOf(answer) + step) % answers.length)?.focus();
  } else if (event.key !== ' ') return;
  event.preventDefault();
});
