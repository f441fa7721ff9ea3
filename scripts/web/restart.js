/* global TEXTS */
/**
 * Stands in the page before its scripts. Without them the first picture would stay for ever, so the
 * page is fetched once more; when that doesn't help either, or takes long, it offers to try again.
 */
(() => {
  const LONG = 60_000;

  const address = new URL(location.href);
  const isSecondTry = address.searchParams.has('again');
  function start() {
    if (isSecondTry) address.searchParams.delete('again');
    else address.searchParams.set('again', '');
    location.replace(address);
  }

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

  /** What has arrived broken may lie in the browser's cache: there the next start shall find what the server has. */
  const fetchAnew = async ({ src }) => (await fetch(src, { cache: 'reload' })).blob();

  addEventListener(
    'error',
    ({ target }) => {
      if (target.tagName !== 'SCRIPT' || !document.getElementById('first-picture')) return;
      const next = isSecondTry ? offer : start;
      fetchAnew(target).then(next, next);
    },
    true,
  );
  setTimeout(offer, LONG);
})();
