// On phones a module runs only when something from it is first used. These modules have to listen or fetch from the start.
import '@/shared/ui/overlay/useBackKey';
import '@/services/session/current';
import '@/shared/i18n/LanguageProvider';
import '@/shared/ui/fonts/languageFonts';
import '@/shared/ui/pictures/Sign';
import { AppRegistry, Platform } from 'react-native';
import { defineBackgroundTask, scheduleBackgroundTask } from '@/platform/backgroundTask';
import { keepForOfflineStart } from '@/platform/offlineStart';
import { handleBackgroundPush } from '@/platform/push';
import { afterFirstScreen, fetchLater } from '@/services/firstScreen';
import { followOtherTabs } from '@/services/session/otherTabs';
import { journey } from './journey';
import { Setup } from './Setup';

const NAME = 'NivraMobileAppV2';

const storage = fetchLater(() => import('@/storage/startStorage')).then((module) => {
  module.startStorage({ SEND_MESSAGE: async (payload) => (await journey()).chat.saveServerMessage(payload) });
  return module;
});

followOtherTabs();
// The system itself shows messages that arrive while the app is in the background.
handleBackgroundPush(async () => {});
defineBackgroundTask(
  async () => (await storage).backgroundEvent(),
  async () => (await storage).backgroundTimeout(),
);

/** When the background scheduler starts the app, nobody is looking, so nothing is drawn. */
function HeadlessCheck({ isHeadless }: { isHeadless?: boolean }) {
  return isHeadless ? null : <Setup />;
}

AppRegistry.registerComponent(NAME, () => HeadlessCheck);
// The native projects start their root under this name.
AppRegistry.registerComponent('main', () => HeadlessCheck);

if (Platform.OS === 'web') {
  AppRegistry.runApplication(NAME, { rootTag: document.getElementById('root') });
}

void scheduleBackgroundTask();
void afterFirstScreen().then(keepForOfflineStart);
