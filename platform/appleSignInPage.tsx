import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { useEffect, useState } from 'react';
import { Modal } from 'react-native';
import { WebView } from 'react-native-webview';
import { randomBytes } from './randomBytes';
import { settings } from './settings';
import type { ProviderTokens } from './signInProviders.types';

interface Request {
  nonce: string;
  state: string;
  resolve(tokens: ProviderTokens | null): void;
  reject(error: Error): void;
}

const APPLE = 'https://appleid.apple.com';

export const newNonce = (): string => bytesToHex(randomBytes(16));

/** Apple's token carries the hash of the nonce; the cloud gets the nonce itself and compares them. */
export const hashNonce = (nonce: string): string => bytesToHex(sha256(utf8ToBytes(nonce)));

/** Apple's page sends its answer as a form to the redirect address. This script catches the form before it is sent. */
const CATCH_ANSWER = `(() => {
  const send = (form) => ReactNativeWebView.postMessage(JSON.stringify(Object.fromEntries(new FormData(form))));
  const isAnswer = (form) => form.action.startsWith(${JSON.stringify(settings.signIn.appleRedirect)});
  const submit = HTMLFormElement.prototype.submit;
  HTMLFormElement.prototype.submit = function () { if (isAnswer(this)) send(this); else submit.call(this); };
  addEventListener('submit', (event) => { if (isAnswer(event.target)) { event.preventDefault(); send(event.target); } }, true);
})(); true;`;

function addressFor({ nonce, state }: Request): string {
  const query = new URLSearchParams({
    client_id: settings.signIn.appleServicesId,
    redirect_uri: settings.signIn.appleRedirect,
    response_type: 'code id_token',
    response_mode: 'form_post',
    scope: 'name email',
    state,
    nonce: hashNonce(nonce),
  });
  return `${APPLE}/auth/authorize?${query.toString()}`;
}

let show: ((request: Request) => void) | undefined;

/** Opens Apple's sign-in. An `AppleSignInPage` must exist on the screen. */
export const openAppleSignIn = (): Promise<ProviderTokens | null> =>
  new Promise((resolve, reject) => {
    if (!show) throw new Error('There is no page to sign in with Apple');
    show({ nonce: newNonce(), state: newNonce(), resolve, reject });
  });

/** Draws nothing until Android signs somebody in with Apple. */
export function AppleSignInPage() {
  const [request, setRequest] = useState<Request>();
  useEffect(() => {
    show = setRequest;
    return () => {
      show = undefined;
    };
  }, []);
  if (!request) return null;

  const finish = (url: string, message: string) => {
    if (!url.startsWith(`${APPLE}/`)) return;
    const { id_token: idToken, state } = JSON.parse(message) as { id_token?: string; state?: string };
    if (idToken && state === request.state) request.resolve({ idToken, nonce: request.nonce });
    else request.reject(new Error('Apple did not sign the person in'));
    setRequest(undefined);
  };
  const cancel = () => {
    request.resolve(null);
    setRequest(undefined);
  };
  return (
    <Modal animationType="slide" onRequestClose={cancel}>
      <WebView
        source={{ uri: addressFor(request) }}
        // Deletes Android's cookies first. Otherwise Apple would sign in the same person as last time.
        incognito
        injectedJavaScriptBeforeContentLoaded={CATCH_ANSWER}
        onMessage={({ nativeEvent }) => finish(nativeEvent.url, nativeEvent.data)}
      />
    </Modal>
  );
}
