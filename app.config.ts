import { existsSync } from 'node:fs';
import type { ConfigContext, ExpoConfig } from 'expo/config';
import permissionTexts from './shared/i18n/permissionTexts.json';

/**
 * The settings for the native projects of both phones; `app.json` has the app's names. The owner's
 * files and keys come from environment variables (see OPERATING.md).
 */
const { GOOGLE_SERVICES_JSON, GOOGLE_SERVICE_INFO_PLIST, GOOGLE_MAPS_KEY, APP_VERSION, BUILD_NUMBER = '1' } = process.env;

/** Undefined when the file is missing, because the build for browsers doesn't need it. */
const ownFile = (path: string) => (existsSync(path) ? path : undefined);

/** Without these variables, a release would use the developer's own machine as its server, or ask the operator's server what only public services can tell. */
const NEEDED = ['SERVER_URL', 'FIREBASE_PROJECT', 'FIREBASE_API_KEY', 'FIREBASE_APP_ID', 'TRACE_SERVICES', 'REACHABILITY_URL'].map(
  (name) => `EXPO_PUBLIC_${name}`,
);

/** True while Gradle or Xcode builds the script of a release. */
const isRelease = process.argv.includes('export:embed') && process.argv[process.argv.indexOf('--dev') + 1] === 'false';

function checkRelease() {
  const missing = NEEDED.filter((name) => !process.env[name]);
  if (missing.length > 0) throw new Error(`A release needs ${missing.join(', ')}.`);
  if (!process.env.EXPO_PUBLIC_SERVER_URL?.startsWith('https://'))
    throw new Error('EXPO_PUBLIC_SERVER_URL must begin with https: phones refuse anything else.');
}

export default ({ config }: ConfigContext): ExpoConfig => {
  if (isRelease) checkRelease();
  return {
    ...(config as ExpoConfig),
    version: APP_VERSION ?? config.version,
    locales: Object.fromEntries(Object.entries(permissionTexts).map(([language, ios]) => [language, { ios }])),
    ios: {
      ...config.ios,
      buildNumber: BUILD_NUMBER,
      googleServicesFile: GOOGLE_SERVICE_INFO_PLIST ?? ownFile('./GoogleService-Info.plist'),
      usesAppleSignIn: true,
      infoPlist: {
        ...permissionTexts.en,
        CFBundleAllowMixedLocalizations: true,
        UIBackgroundModes: ['remote-notification', 'fetch', 'processing'],
        LSApplicationQueriesSchemes: ['tel', 'mailto'],
      },
    },
    android: {
      ...config.android,
      versionCode: Number(BUILD_NUMBER),
      googleServicesFile: GOOGLE_SERVICES_JSON ?? ownFile('./google-services.json'),
      // Personal data must not get into a backup. The app fetches it from the server again.
      allowBackup: false,
      permissions: ['android.permission.CAMERA', 'android.permission.VIBRATE'],
      // Packages ask for these permissions, but the app doesn't need them.
      blockedPermissions: ['RECORD_AUDIO', 'READ_MEDIA_AUDIO', 'READ_MEDIA_VIDEO', 'SYSTEM_ALERT_WINDOW'].map((name) => `android.permission.${name}`),
    },
    plugins: [
      [
        'expo-build-properties',
        {
          // Firebase's Swift code doesn't work with dynamic frameworks.
          ios: { useFrameworks: 'static', forceStaticLinking: ['RNFBApp', 'RNFBMessaging'], deploymentTarget: '16.4' },
          android: {
            minSdkVersion: 26,
            manifestQueries: {
              intent: [
                { action: 'DIAL', data: { scheme: 'tel' } },
                { action: 'SENDTO', data: { scheme: 'mailto' } },
              ],
            },
          },
        },
      ],
      ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 150, backgroundColor: '#FFFFFF' }],
      'expo-system-ui',
      'expo-sqlite',
      'expo-font',
      'expo-localization',
      ['expo-secure-store', { faceIDPermission: false }],
      'expo-video',
      'expo-image-picker',
      'expo-document-picker',
      ['expo-media-library', { granularPermissions: ['photo'] }],
      ['expo-location', { locationAlwaysPermission: false, locationAlwaysAndWhenInUsePermission: false }],
      // Android uses only the shape of this picture. The plugin for messaging reads both values from here, so it must come later.
      ['expo-notifications', { icon: './assets/notification-icon.png', color: '#1A63D0' }],
      'expo-background-task',
      'expo-apple-authentication',
      '@react-native-community/datetimepicker',
      '@react-native-firebase/app',
      '@react-native-firebase/messaging',
      '@react-native-google-signin/google-signin',
      ['react-native-maps', { androidGoogleMapsApiKey: GOOGLE_MAPS_KEY }],
      './scripts/phones/nativeProjects',
      './scripts/phones/oneRecogniser',
    ],
  };
};
