import { answerByKey } from './answerByKey.web';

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

// Components leave Enter on a link to the browser, which follows only those that have an address.
const followLink = (event: KeyboardEvent) => {
  const { key, repeat, target } = event;
  if (key !== 'Enter' || !(target instanceof HTMLElement) || !target.matches('[role="link"]:not([href])')) return;
  // Otherwise the same key would press what has the focus after that.
  event.preventDefault();
  if (!repeat) target.click();
};
document.addEventListener('keydown', followLink, true);

document.addEventListener('keydown', answerByKey);
