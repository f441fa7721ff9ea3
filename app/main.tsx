// A module runs when something of it is first used. These listen, or fetch, from the beginning on.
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
// The system shows such a message by itself.
handleBackgroundPush(async () => {});
defineBackgroundTask(
  async () => (await storage).backgroundEvent(),
  async () => (await storage).backgroundTimeout(),
);

/** Started by the background scheduler there is nobody to draw for. */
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
