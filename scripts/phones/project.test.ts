/*
 * Generates the Android and iOS projects in a temporary copy of the app and reads the written
 * files as text. The first test compares them with the settings given to Expo's prebuild and with
 * what the config plugins insert or remove, so it depends on the setup before it. The second test
 * starts two release bundles in the same folder and expects both to be refused. The last one needs
 * no generated files: it compares the app's dependencies with Expo's own list of versions.
 */
import { copyFileSync, cpSync, existsSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
import versions from 'expo/bundledNativeModules.json';
import { dependencies } from '../../package.json';
import { runExpo } from '../webBuild';

const folder = mkdtempSync(join(tmpdir(), 'orvanta-project-'));
// Most entries in the folder are links into the real project. Deleting the folder removes the
// links, not the files they point to.
afterAll(() => rmSync(folder, { recursive: true, force: true }));

/**
 * These names are not linked as a whole. Prebuild writes `android` and `ios`, and through links it
 * would write into the real project. `node_modules` becomes a real folder with a link for each
 * entry, so that one package in it can be a copy.
 */
const MADE_HERE = ['android', 'ios', 'node_modules', 'package.json'];
/** Building the project changes this package, so the test uses a copy of it. */
const CHANGED = 'node_modules/react-native-vision-camera-ocr-plus';

/** Stand-ins for the files that the owner of the Firebase project downloads. */
const SERVICES = {
  'google-services.json': JSON.stringify({
    project_info: { project_id: 'x' },
    client: [{ client_info: { android_client_info: { package_name: 'app.orvanta.traveller' } } }],
  }),
  'GoogleService-Info.plist': '<plist version="1.0"><dict><key>REVERSED_CLIENT_ID</key><string>com.googleusercontent.apps.x</string></dict></plist>',
};

beforeAll(async () => {
  const linked = [...readdirSync('.').filter((name) => !MADE_HERE.includes(name)), ...readdirSync('node_modules').map((name) => `node_modules/${name}`)];
  mkdirSync(join(folder, 'node_modules'));
  for (const path of linked.filter((name) => name !== CHANGED)) symlinkSync(resolve(path), join(folder, path));
  cpSync(CHANGED, join(folder, CHANGED), { recursive: true });
  copyFileSync('package.json', join(folder, 'package.json'));
  // The prefix matters: a file with the plain name may already be linked from the project, and
  // writing to that link would overwrite the real file.
  for (const [name, text] of Object.entries(SERVICES)) writeFileSync(join(folder, `owner-${name}`), text);
  const env = {
    GOOGLE_SERVICES_JSON: './owner-google-services.json',
    GOOGLE_SERVICE_INFO_PLIST: './owner-GoogleService-Info.plist',
    GOOGLE_MAPS_KEY: 'maps-key',
    APP_VERSION: '2.3.4',
    BUILD_NUMBER: '57',
  };
  // The `./owner-` paths are relative to `cwd`. `withMapsKey` throws if the maps key is missing.
  // The key, the version and the build number are looked for again in the generated files.
  await runExpo(['prebuild', '--no-install'], { cwd: folder, env });
});

const read = (path: string) => readFileSync(join(folder, path), 'utf8');

/** The texts of all manifests, because Android adds those of the packages to the app's own. */
const manifests = () => {
  // Only direct dependencies are listed. Those without an Android manifest at this path drop out
  // in the next step.
  const ofPackages = Object.keys(dependencies).map((name) => `node_modules/${name}/android/src/main/AndroidManifest.xml`);
  return ['android/app/src/main/AndroidManifest.xml', ...ofPackages.filter((path) => existsSync(path))].map(read).join('');
};

/** The values of an attribute in all elements with this name, except in elements that are removed. */
function valuesIn(text: string, element: string, attribute: string): string[] {
  // The whitespace after the name keeps `uses-permission` from also matching
  // `uses-permission-sdk-23`. `[^>]*` matches line breaks too, so the attributes may stand on
  // several lines.
  const elements = [...text.matchAll(new RegExp(`<${element}\\s[^>]*>`, 'g'))].map(([found]) => found);
  const read = (found: string, name: string) => new RegExp(`android:${name}="([^"]*)"`).exec(found)?.[1] ?? '';
  // Only the last part of a name is compared, so removing
  // `com.reactnativedocumentviewer.DocumentViewerFileProvider` also covers a manifest that
  // shortens it to `.DocumentViewerFileProvider`.
  const removed = elements.filter((found) => found.includes('tools:node="remove"')).map((found) => read(found, 'name').split('.').at(-1));
  return elements.filter((found) => !removed.includes(read(found, 'name').split('.').at(-1))).map((found) => read(found, attribute));
}

it('phones ask for what the application uses, each time in its own words', () => {
  const manifest = manifests();
  const wanted = valuesIn(manifest, 'uses-permission', 'name').map((name) => name.replace('android.permission.', ''));
  // The list must match exactly, so a package that brings a new permission fails here. Several
  // manifests may ask for the same one, hence the set.
  expect([...new Set(wanted)].sort()).toEqual([
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'ACCESS_NETWORK_STATE',
    'ACCESS_WIFI_STATE',
    'CAMERA',
    'INTERNET',
    'POST_NOTIFICATIONS',
    'READ_EXTERNAL_STORAGE',
    'READ_MEDIA_IMAGES',
    'READ_MEDIA_VISUAL_USER_SELECTED',
    'RECEIVE_BOOT_COMPLETED',
    'VIBRATE',
    'WAKE_LOCK',
    'WRITE_EXTERNAL_STORAGE',
  ]);
  // If two providers have the same name, Android leaves out one of them.
  const providers = valuesIn(manifest, 'provider', 'authorities');
  expect(new Set(providers).size).toBe(providers.length);
  // Without this key, a map crashes the app.
  expect(manifest).toContain('android:value="maps-key"');

  const reasons = [...read('ios/Orvanta/Info.plist').matchAll(/<key>(NS\w+UsageDescription)<\/key>\s*<string>(.*?)<\/string>/g)];
  expect(reasons.map(([, name]) => name).sort()).toEqual([
    'NSCameraUsageDescription',
    'NSLocationWhenInUseUsageDescription',
    // The app never asks for these two, but packages contain code for them, and so the store requires a reason.
    'NSMicrophoneUsageDescription',
    'NSMotionUsageDescription',
    'NSPhotoLibraryAddUsageDescription',
    'NSPhotoLibraryUsageDescription',
  ]);
  // The default texts of Expo's packages contain `$(PRODUCT_NAME)`. Finding `$(` therefore means
  // that a reason was not written for this app.
  expect(reasons.filter(([, , text]) => text?.includes('$('))).toEqual([]);
  // Each language must translate each reason found above. The filter keeps the missing ones, and
  // the message names the language.
  for (const language of ['en', 'km', 'zh-Hans', 'ja', 'th', 'vi', 'ko', 'fr', 'es']) {
    const texts = read(`ios/Orvanta/Supporting/${language}.lproj/InfoPlist.strings`);
    expect(
      reasons.filter(([, name]) => !texts.includes(`${name} = "`)),
      language,
    ).toEqual([]);
  }
  expect(JSON.parse(read('ios/Podfile.properties.json'))).toMatchObject({
    'ios.useFrameworks': 'static',
    'ios.forceStaticLinking': '["RNFBApp","RNFBMessaging"]',
  });
  expect(read('android/app/build.gradle')).toMatch(/versionCode 57\s+versionName "2\.3\.4"/);
  // `[^]*` also crosses line breaks, so the build number may stand any distance after the version.
  expect(read('ios/Orvanta/Info.plist')).toMatch(/2\.3\.4[^]*<string>57</);
  // A line left over for another script, such as `MLKit/TextRecognitionKorean`, would add a second
  // name to the set. If nothing matches, the set is empty and the check fails as well.
  const recognisers = read(`${CHANGED}/NitroVisionCameraOcrPlus.podspec`).match(/MLKit\/\w+/g);
  expect(new Set(recognisers)).toEqual(new Set(['MLKit/TextRecognition']));
  expect(read('android/app/build.gradle')).toContain("exclude group: 'com.google.mlkit', module: 'translate'");
  expect(read('ios/Orvanta/AppDelegate.swift')).toContain('isExcludedFromBackup = true');
});

it('a release names the services that it asks', async () => {
  const bundle = (settings: Record<string, string>) =>
    runExpo(['export:embed', '--platform', 'ios', '--dev', 'false', '--bundle-output', join(folder, 'main.js'), '--entry-file', 'index.ts'], {
      cwd: folder,
      env: settings,
    });
  // All names have a value, so the check for missing settings passes and only the `http` address
  // is left to be refused.
  const settings = {
    EXPO_PUBLIC_SERVER_URL: 'http://services.example',
    EXPO_PUBLIC_FIREBASE_PROJECT: 'x',
    EXPO_PUBLIC_FIREBASE_API_KEY: 'x',
    EXPO_PUBLIC_FIREBASE_APP_ID: 'x',
    EXPO_PUBLIC_TRACE_SERVICES: 'x',
    EXPO_PUBLIC_REACHABILITY_URL: 'x',
  };
  await expect(bundle({})).rejects.toThrow('A release needs EXPO_PUBLIC_SERVER_URL, EXPO_PUBLIC_FIREBASE_PROJECT');
  await expect(bundle(settings)).rejects.toThrow('must begin with https');
});

it('native packages fit the platform', () => {
  const known: Record<string, string> = versions;
  // "~57.0.4" allows all versions 57.0, and "^15.0.2" all versions 15.
  const seriesOf = (range: string) => /\d+\./.exec(range)![0] + (range.startsWith('^') ? '' : /\.(\d+\.)/.exec(range)![1]);
  // The series ends with a dot: "^15.0.2" gives "15.", which "150.0.0" doesn't begin with. The
  // app's own versions must be exact, because one that begins with "~" or "^" fails too. Packages
  // that Expo doesn't list are skipped.
  expect(Object.entries(dependencies).filter(([name, version]) => known[name] && !version.startsWith(seriesOf(known[name])))).toEqual([]);
});
