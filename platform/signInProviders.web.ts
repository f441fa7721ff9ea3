/*
 * Asks for a name and an e-mail in a modal dialog and hands them back as plain JSON in `idToken`,
 * without contacting Google or Apple. Both sign-in functions go through `ask`, which builds a new
 * dialog for each call. Its promise ends with the tokens on submit and with null on any other
 * closing. No state outlives a call, so signing out has nothing to do.
 */
import { settings } from './settings';
import type { ProviderTokens } from './signInProviders.types';

export type { ProviderTokens } from './signInProviders.types';

const PAGE = `
<style>
  dialog { width: min(22rem, calc(100vw - 3rem)); box-sizing: border-box; border: 0; border-radius: 1rem; padding: 1.5rem; font: 1rem/1.4 system-ui, sans-serif; color: #1f2328 }
  dialog::backdrop { background: #0008 }
  h1 { font-size: 1.2rem; margin: 0 0 .25rem }
  p { margin: 0 0 1rem; color: #59636e }
  label { display: block; margin-bottom: .75rem; font-size: .85rem }
  input { display: block; width: 100%; box-sizing: border-box; margin-top: .25rem; padding: .7rem; font: inherit; border: 1px solid #c9d1d9; border-radius: .5rem }
  footer { display: flex; justify-content: flex-end; gap: .5rem }
  button { font: inherit; padding: .7rem 1.1rem; border: 0; border-radius: .5rem; background: none; color: #0b57d0; cursor: pointer }
  button[type=submit] { background: #0b57d0; color: white }
</style>
<dialog aria-labelledby="title">
  <form method="dialog">
    <h1 id="title"></h1>
    <p>No outside account is asked: say who you are.</p>
    <label>Name <input name="name" autocomplete="name" required></label>
    <label>E-mail <input name="email" type="email" autocomplete="email" required></label>
    <footer><button type="button">Cancel</button><button type="submit">Continue</button></footer>
  </form>
</dialog>`;

/**
 * Stands in for the sign-in page of Google or Apple. Only the local server accepts an
 * identity that somebody types here; the real cloud would refuse it.
 */
async function ask(provider: 'Google' | 'Apple'): Promise<ProviderTokens | null> {
  // Because `ask` is async, callers get this as a rejected promise, and nothing has been added to
  // the page yet.
  if (!settings.firebase.local) throw new Error(`Signing in with ${provider} works in the installed application only`);
  // The host must be in the document before `showModal`, which throws for a dialog that isn't
  // connected.
  const host = document.body.appendChild(document.createElement('div'));
  // A shadow root keeps the app's styles and the dialog's styles apart.
  const page = host.attachShadow({ mode: 'open' });
  page.innerHTML = PAGE;
  const dialog = page.querySelector('dialog') as HTMLDialogElement;
  const form = page.querySelector('form') as HTMLFormElement;
  const field = (name: string) => form.elements.namedItem(name) as HTMLInputElement;
  (page.querySelector('h1') as HTMLElement).textContent = `Sign in with ${provider}`;

  return new Promise((resolve) => {
    // This finds Cancel, the first button in `PAGE`; a button placed before it would take over
    // this listener.
    page.querySelector('button')?.addEventListener('click', () => dialog.close());
    // The browser sends this event only when both required fields are valid, and then closes the
    // dialog itself because of `method="dialog"`.
    form.addEventListener('submit', () => {
      const [name, email] = ['name', 'email'].map((each) => field(each).value.trim());
      const picture = `${settings.origin}/account-photo`;
      // "Ada Maria Lovelace" gives "Ada" and the family name "Maria Lovelace"; a single word
      // leaves the family name empty.
      const [given_name, ...others] = name.split(/\s+/);
      const profile = { sub: `${provider}:${email.toLowerCase()}`, email, name, given_name, family_name: others.join(' '), picture };
      resolve({ idToken: JSON.stringify(profile) });
    });
    // Cancel and Escape lead here directly, a submit leads here after its own `resolve`. A promise
    // settles only once, so null can't replace the tokens.
    dialog.addEventListener('close', () => {
      host.remove();
      resolve(null);
    });
    dialog.showModal();
  });
}

export const signInWithGoogle = (): Promise<ProviderTokens | null> => ask('Google');
export const signInWithApple = (): Promise<ProviderTokens | null> => ask('Apple');
export const googleSignOut = async (): Promise<void> => {};

/** Draws nothing: only Android needs this page. */
export const AppleSignInPage = () => null;
