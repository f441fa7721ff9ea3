import { existsSync } from 'node:fs';
import type { ConfigContext, ExpoConfig } from 'expo/config';
import permissionTexts from './shared/i18n/permissionTexts.json';

/**
 * What the projects of both phones are made from; `app.json` says what the application is
 * called. Files and keys of the owner come from the build's variables (see the README).
 */
const { GOOGLE_SERVICES_JSON, GOOGLE_SERVICE_INFO_PLIST, GOOGLE_MAPS_KEY } = process.env;

/** Browsers are built without it. */
const ownFile = (path: string) => (existsSync(path) ? path : undefined);

/** Applications that a checkout hands over to. The systems tell only of those that are named. */
const PAYMENT_SCHEMES = ['weixin', 'alipays'];

/** Without these a release would ask the developer's own machine. */
const NEEDED = ['EXPO_PUBLIC_SERVER_URL', 'EXPO_PUBLIC_FIREBASE_PROJECT', 'EXPO_PUBLIC_FIREBASE_API_KEY', 'EXPO_PUBLIC_FIREBASE_APP_ID'];

/** The step in which Gradle and Xcode ask for the script of a release. */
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
    locales: Object.fromEntries(Object.entries(permissionTexts).map(([language, ios]) => [language, { ios }])),
    ios: {
      ...config.ios,
      googleServicesFile: GOOGLE_SERVICE_INFO_PLIST ?? ownFile('./GoogleService-Info.plist'),
      usesAppleSignIn: true,
      infoPlist: {
        ...permissionTexts.en,
        CFBundleAllowMixedLocalizations: true,
        UIBackgroundModes: ['remote-notification', 'fetch', 'processing'],
        LSApplicationQueriesSchemes: ['tel', 'mailto', ...PAYMENT_SCHEMES],
      },
    },
    android: {
      ...config.android,
      googleServicesFile: GOOGLE_SERVICES_JSON ?? ownFile('./google-services.json'),
      // Everything personal comes from the server again, and belongs in nobody's backup.
      allowBackup: false,
      permissions: ['android.permission.CAMERA', 'android.permission.VIBRATE'],
      // Packages ask for these; the application uses none of them.
      blockedPermissions: ['RECORD_AUDIO', 'READ_MEDIA_AUDIO', 'READ_MEDIA_VIDEO', 'SYSTEM_ALERT_WINDOW'].map((name) => `android.permission.${name}`),
    },
    plugins: [
      [
        'expo-build-properties',
        {
          // Firebase's Swift parts take no dynamic frameworks.
          ios: { useFrameworks: 'static', forceStaticLinking: ['RNFBApp', 'RNFBMessaging'], deploymentTarget: '16.4' },
          android: {
            minSdkVersion: 26,
            manifestQueries: {
              intent: [
                { action: 'DIAL', data: { scheme: 'tel' } },
                { action: 'SENDTO', data: { scheme: 'mailto' } },
                ...PAYMENT_SCHEMES.map((scheme) => ({ action: 'VIEW', data: { scheme } })),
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
      ['expo-image-picker', { microphonePermission: false }],
      'expo-document-picker',
      ['expo-media-library', { granularPermissions: ['photo'] }],
      ['expo-location', { locationAlwaysPermission: false, locationAlwaysAndWhenInUsePermission: false, motionUsagePermission: false }],
      // Android draws the picture's outline alone. The messaging plugin takes both from here, so it comes later.
      ['expo-notifications', { icon: './assets/notification-icon.png', color: '#1A63D0' }],
      'expo-background-task',
      'expo-apple-authentication',
      '@react-native-community/datetimepicker',
      '@react-native-firebase/app',
      '@react-native-firebase/messaging',
      '@react-native-google-signin/google-signin',
      ['react-native-maps', { androidGoogleMapsApiKey: GOOGLE_MAPS_KEY }],
      './scripts/phones/nativeProjects',
    ],
  };
};
