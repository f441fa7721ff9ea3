/*
 * Passes the account and password from the screen to the sign-in and enters the app when it
 * succeeds. After a refusal the form can be sent again.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { signInWithEmailPassword } from '@/services/session/signIn';
import type { Navigation } from '@/shared/routes';
import { SignInWithPoliceIDScreen } from './SignInWithPoliceIDScreen';
import { useEntrance } from './useEntrance';

/** The route "SIGN_IN", where an officer opens the counter of an airport. */
export function SignInWithPoliceID() {
  const navigation = useNavigation<Navigation>();
  const [progress, setProgress] = useState(false);
  // A ref changes at once, while `progress` changes only with the next drawing. A second press in
  // between would otherwise start a second sign-in.
  const isUnderWay = useRef(false);
  const enter = useEntrance();

  async function onSignIn(account: string, password: string) {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setProgress(true);
    // After success both flags stay set, so the form can't be sent again while `enter` leads away.
    if (await signInWithEmailPassword(account, password)) return enter();
    isUnderWay.current = false;
    setProgress(false);
  }

  return <SignInWithPoliceIDScreen progress={progress} onBack={navigation.goBack} onSignIn={(account, password) => void onSignIn(account, password)} />;
}
