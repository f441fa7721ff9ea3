/*
 * Mounts the providers that both editions share and draws inside them the screens of the edition
 * held in the edition store. Three effects subscribe at the first drawing to changes of network,
 * to somebody leaving and to push messages. A network change writes the edition into the store,
 * and the subscription to that store then draws the other edition here.
 */
import { useEffect } from 'react';
import { Dimensions } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { ActivityRoot } from '@/platform/activity';
import { forgetNotices } from '@/platform/localNotifications';
import { subscribePush } from '@/platform/push';
import { noteActivity } from '@/services/activity';
import { useAppStateService } from '@/services/appState';
import { setEdition, useEditionStore } from '@/shared/edition';
import { onNetworkChange } from '@/services/edition/editionWatch';
import { localNotification } from '@/services/localNotification';
import { switchUpdateAuth } from '@/services/session/bridge';
import { onPersonLeft } from '@/services/session/events';
import { AppFontProvider } from '@/shared/ui/fonts/AppFontProvider';
import { EmptySlashScreen } from '@/shared/ui/screen/EmptySlashScreen';
import { GestureRoot } from '@/shared/ui/screen/GestureRoot';
import { OrientationProvider } from '@/shared/ui/screen/OrientationProvider';
import { forgetPictures } from '@/shared/ui/pictures/Picture';
import { PortalHost } from '@/shared/ui/screen/PortalHost';
import { STYLES } from '@/shared/ui/theme/styles';
import { EditionRoot } from './shell/EditionRoot';

/** Browsers know the insets only after the first drawing. Until then the page would be empty without these values. */
const firstMetrics = initialWindowMetrics ?? { frame: { x: 0, y: 0, ...Dimensions.get('window') }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

/** The whole app: the parts that both editions share, around the screens of the edition that runs. */
export function Setup() {
  const edition = useEditionStore((state) => state.edition);
  useAppStateService();
  useEffect(
    () =>
      onNetworkChange(({ next }) => {
        // A truthy `next` selects the global edition, anything else the mainland one.
        setEdition(next ? 'global' : 'mainland');
        switchUpdateAuth();
      }),
    [],
  );
  // Pictures and notices are kept outside the React tree, so they have to be forgotten explicitly
  // when the person leaves.
  useEffect(
    () =>
      onPersonLeft(() => {
        forgetPictures();
        void forgetNotices();
      }),
    [],
  );
  useEffect(() => subscribePush((data) => void localNotification(data.title, data.body, data, true)), []);

  // The edition is also the `key`, so a change from one to the other mounts a new `EditionRoot`
  // and drops the state of the old screens. While no edition is set, the empty splash screen
  // stands in its place.
  return (
    <SafeAreaProvider initialMetrics={firstMetrics}>
      <GestureRoot style={STYLES.containerWhite}>
        <OrientationProvider>
          <AppFontProvider>
            <ActivityRoot onActivity={noteActivity}>
              <PortalHost>{edition ? <EditionRoot key={edition} edition={edition} /> : <EmptySlashScreen />}</PortalHost>
            </ActivityRoot>
          </AppFontProvider>
        </OrientationProvider>
      </GestureRoot>
    </SafeAreaProvider>
  );
}
