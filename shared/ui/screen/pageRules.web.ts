import { answerByKey } from './answerByKey.web';

const BUTTONS = ':is(a,button,input,select,textarea,video,[tabindex]:not([data-page-start],[data-ground]))';

const sheet = document.createElement('style');
sheet.textContent = [
  // Draws an outline around whatever has the keyboard's focus.
  ':focus-visible:not([tabindex="-1"],input,textarea){outline:2px solid #1a73e8;outline-offset:2px}',
  // Avoids a last line with only one letter. Japanese lines break between phrases, and Korean ones between words.
  'body{text-wrap:pretty}',
  ':lang(ja){word-break:auto-phrase;line-break:strict}',
  ':lang(ko){word-break:keep-all}',
  // A page that has just appeared ignores taps. The page around its buttons still gets the touches, so it scrolls.
  `[data-first-moment] ${BUTTONS},[data-first-moment] ${BUTTONS} *{pointer-events:none!important}`,
].join('');
document.head.append(sheet);

// A key that is held down presses a button only once, as a finger does.
const pressOnce = (event: KeyboardEvent) => {
  if (event.repeat && event.key === 'Enter' && event.target instanceof HTMLButtonElement) event.preventDefault();
};
document.addEventListener('keydown', pressOnce, true);

// For the Enter key on a link, React Native's components rely on the browser. But the browser opens only links with an address.
const followLink = (event: KeyboardEvent) => {
  const { key, repeat, target } = event;
  if (key !== 'Enter' || !(target instanceof HTMLElement) || !target.matches('[role="link"]:not([href])')) return;
  // Otherwise the same key press would also reach whatever has the focus on the new page.
  event.preventDefault();
  if (!repeat) target.click();
};
document.addEventListener('keydown', followLink, true);

document.addEventListener('keydown', answerByKey);
