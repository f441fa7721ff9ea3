/*
 * Nests what the screens depend on: language first, then fonts, then navigation, with the same
 * plain logo as the fallback of the first two. One navigation ref serves both the return of a
 * counter and the sign-in after an ended session.
 */
import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { followEndedSession } from '@/services/session/ended';
import { openSignIn } from '@/services/session/gate';
import type { Edition } from '@/shared/domain/edition';
import { LanguageProvider } from '@/shared/i18n/LanguageProvider';
import type { RouteParameters } from '@/shared/routes';
import { ActionSheetHost, closeActionSheet } from '@/shared/ui/popups/actionSheet';
import { EmptySlashScreen } from '@/shared/ui/screen/EmptySlashScreen';
import { FontGate } from '@/shared/ui/fonts/languageFonts';
import { HOME_STACK } from './HOME_STACK';
import { linking } from './linking';
import { useCounterReturn } from './useCounterReturn';

/** The screens of one edition. When the edition changes, all screens are replaced, and the app starts again with the first route. */
export function EditionRoot({ edition }: { edition: Edition }) {
  const navigation = useRef<NavigationContainerRef<RouteParameters>>(null);
  const followVisit = useCounterReturn(navigation);
  // The ref is read when the session ends, not when the effect runs, so the effect needs no
  // dependencies. What followEndedSession returns serves as the cleanup.
  useEffect(() => followEndedSession(() => openSignIn(navigation.current!)), []);
  return (
    <LanguageProvider fallback={<EmptySlashScreen />}>
      <FontGate fallback={<EmptySlashScreen />}>
        <NavigationContainer
          ref={navigation}
          onStateChange={(state) => {
            // The host of the action sheet lies outside the navigation container, so a sheet
            // wouldn't disappear together with the screen that opened it.
            closeActionSheet();
            followVisit(state);
          }}
          linking={linking}
          documentTitle={{ enabled: false }}
        >
          <HOME_STACK edition={edition} />
        </NavigationContainer>
        <ActionSheetHost />
      </FontGate>
    </LanguageProvider>
  );
}
