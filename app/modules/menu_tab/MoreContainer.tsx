/*
 * Connects the menu tab to the session store, the edition and the navigation, and gives MoreScreen
 * plain values and callbacks. MoreScreen itself neither navigates nor signs anybody in: a press
 * there comes back here and becomes a route, a sign-in, a sign-out or an update check.
 */
import { useNavigation } from '@react-navigation/native';
import { isTablet } from '@/platform/device';
import { useEdition } from '@/shared/edition';
import { onSignOut } from '@/services/session/signOut';
import { openSignIn } from '@/services/session/gate';
import { useAuthStore } from '@/services/session/store';
import { checkUpdate } from '@/services/update/appUpdate';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { onClearAllData } from './clearCaches';
import { MoreScreen } from './MoreScreen';

export function MoreContainer() {
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  // Each field has its own selector, so a change elsewhere in the store does not render the menu
  // again.
  const user = useAuthStore((state) => state.user);
  const userCredential = useAuthStore((state) => state.userCredential);
  const config = useAuthStore((state) => state.config);
  const process = useAuthStore((state) => state.process);
  const isEnded = useAuthStore((state) => state.isEnded);

  const isGlobal = edition === 'global';
  // The global edition needs a credential, the other one a user. An ended session counts as signed
  // out even while these are still in the store, so onSign below then opens the sign-in instead of
  // calling onSignOut.
  const isSignedIn = !isEnded && Boolean(isGlobal ? userCredential : user);
  const openTerms = () =>
    openRoute(navigation, isTablet() ? 'WEB_VIEW' : 'WEB_DISPLAY', {
      name: isGlobal ? strings('TermsandConditions') : 'Terms and Conditions',
    });

  return (
    <MoreScreen
      edition={edition}
      user={user}
      config={config}
      // At a counter officers neither sign out here nor open web pages.
      isCounter={isGlobal && Boolean(config?.is_counter)}
      isSignedIn={isSignedIn}
      process={process}
      onMenu={{
        TERM_CONDITION: openTerms,
        CLEAR_CACHES: () => onClearAllData(navigation),
        TUTORIAL: () => openRoute(navigation, 'TUTORIAL'),
        HELP_SUPPORT: () => openRoute(navigation, 'HOTLINE_LISTING'),
      }}
      onOpenMap={() => openRoute(navigation, 'GPS')}
      onOpenWebView={(link, name) => openRoute(navigation, 'WEB_VIEW', { link, name })}
      onSign={isSignedIn ? onSignOut : () => openSignIn(navigation)}
      onUpdate={() => void checkUpdate()}
    />
  );
}
