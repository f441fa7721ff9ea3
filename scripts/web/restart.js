/* global TEXTS */
/**
 * Stands in the page before its scripts. Without them the first picture would stay for ever, so the
 * page is fetched once more; when that doesn't help either, or takes long, it offers to try again.
 */
(() => {
  const LONG = 60_000;

  const again = new URL(location.href);
  const isSecondTry = again.searchParams.has('again');
  again.searchParams.set('again', '');
  const start = () => location.replace(again);

  function offer() {
    const picture = document.getElementById('first-picture');
    // The app stands in its place.
    if (!picture || picture.querySelector('button')) return;
    let language = 'en';
    try {
      language = JSON.parse(localStorage.getItem('default\\language')) ?? language;
    } catch {
      // The browser keeps nothing for the page.
    }
    const [reason, label] = TEXTS[language] ?? TEXTS.en;
    const text = Object.assign(document.createElement('p'), { textContent: reason });
    const button = Object.assign(document.createElement('button'), { textContent: label, onclick: start });
    picture.append(text, button);
    addEventListener('online', start);
  }

  addEventListener(
    'error',
    ({ target }) => {
      if (target.tagName !== 'SCRIPT' || !document.getElementById('first-picture')) return;
      if (isSecondTry) offer();
      else start();
    },
    true,
  );
  setTimeout(offer, LONG);
})();
