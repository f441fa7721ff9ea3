/* global TEXTS */
/**
 * Runs in the page before its scripts. If these fail to load, the first picture would stay for ever. So the
 * page is loaded once more. If this fails too or takes too long, a button offers to try again.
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
    // The app has replaced the picture, or there is a button already.
    if (!picture || picture.querySelector('button')) return;
    let language = 'en';
    try {
      language = JSON.parse(localStorage.getItem('default\\language')) ?? language;
    } catch {
      // The browser doesn't let the page keep data.
    }
    const [reason, label] = TEXTS[language] ?? TEXTS.en;
    const text = Object.assign(document.createElement('p'), { textContent: reason });
    const button = Object.assign(document.createElement('button'), { textContent: label, onclick: start });
    picture.append(text, button);
    addEventListener('online', start);
  }

  /** Replaces a script in the browser's cache, because a damaged one may have been kept there. */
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
