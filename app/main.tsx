import { AppRegistry, Platform } from 'react-native';
import { Setup } from './Setup';

const NAME = 'NivraMobileAppV2';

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
