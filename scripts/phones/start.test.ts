/*
 * Exports the app's script once for both platforms and runs it in a `Phone` that talks to a local
 * test server. Each test first tells the server the country, then switches a phone on, presses
 * buttons or opens screens, and finally switches the phone off. What the phone has recorded
 * meanwhile is compared: texts, native views, requested native modules and crashes. Drawing and
 * requests take time, so many checks are repeated until they succeed or their time is over.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { testServer } from '../../local-server/testing/testServer';
import { runExpo } from '../webBuild';
import { type Answers, anything, type Platform } from './nativeParts';
import { Phone } from './phone';

const folder = mkdtempSync(join(tmpdir(), 'orvanta-phones-'));
// Node can run only JavaScript text, not Hermes bytecode. `Phone` also finds the script's `define`
// function by its written form, which minifying would change.
beforeAll(() => runExpo(['export', '--platform', 'android', '--platform', 'ios', '--no-bytecode', '--no-minify', '--output-dir', folder]));
afterAll(() => rmSync(folder, { recursive: true, force: true }));

const { address, ask } = testServer('demo');

function switchOn(platform: Platform, modules?: Answers): Phone {
  const scripts = join(folder, '_expo/static/js', platform);
  return new Phone(platform, readFileSync(join(scripts, readdirSync(scripts)[0]!), 'utf8'), new URL(address('/')).origin, modules);
}

/** Native parts that only some screens need. Loading them at the start would delay the app. */
const LATER = /camera|picker|maps|share|video|webview|location/i;

it.each([
  ['android', 'KH', ['Update e-Arrival', 'Go Back', 'Submit now: Foreigner Visitor', 'Add new profile', 'Date of birth, Required'], 'RNCDatePicker'],
  ['ios', 'CN', ['Foreign Visitor', 'Add', 'New Individual Submission', 'Add new profile', 'SCAN PASSPORT'], 'CameraFactory'],
] as const)('on %s in %s a traveller comes from the start to the form, which asks the system', async (platform, place, buttons, part) => {
  await ask('POST', '/local/trace', { body: { loc: place } });
  const phone = switchOn(platform);
  await vi.waitFor(() => expect([...phone.texts]).toEqual(expect.arrayContaining(['Home', 'Menu'])), 60_000);
  // `asked` only grows, so this must be checked before a button opens a screen that needs one of
  // these parts.
  expect([...phone.asked].filter((name) => LATER.test(name))).toEqual([]);

  for (const button of ['Menu', 'Sign In', 'Sign in as Guest']) await phone.press(button);
  await vi.waitFor(() => expect([...phone.texts]).toContain('Sign Out'), 60_000);
  // The button is missing if everything for the first screens has loaded before the sign-in was finished.
  if (place === 'KH') await phone.press('Continue').catch(() => {});
  await phone.follow(buttons);
  await vi.waitFor(() => expect([...phone.asked]).toContain(part), 60_000);
  // This comes before `missingNames`, which loads all modules and takes the errors it causes out
  // of `crashes` again.
  expect(phone.crashes).toEqual([]);
  // The other screens don't need anything that only browsers have either.
  expect(phone.missingNames()).toEqual([]);
  // The timers of the app check this switch. Without it, repeated work would go on during the next
  // tests.
  phone.switchOff();
});

it.each(['android', 'ios'] as const)('on %s the map shows a station and the way there, in views that can be copied', async (platform) => {
  await ask('POST', '/local/trace', { body: { loc: 'KH' } });
  const phone = switchOn(platform);
  await phone.follow(['Menu', 'Emergency services', 'Directions to the nearest station']);
  await vi.waitFor(() => expect(phone.views.map(({ name }) => name)).toContain(platform === 'ios' ? 'AIRMapPolyline' : 'RNMapsPolyline'), 60_000);
  // `contents` holds the names of views at any depth, so a picture is found even if other views
  // lie between it and the marker.
  const contents = phone.views.flatMap((view) => (view.name === 'RNMapsMarker' ? [...view.contents] : []));
  // Android copies the view of a marker. This crashes the app if pictures of the view are in the graphics memory.
  if (platform === 'android') expect(contents).not.toContain('ViewManagerAdapter_ExpoImage');
  // This also makes sure that the marker has a picture at all. Without one, the check for Android
  // above would prove nothing.
  expect(contents).toContain(platform === 'android' ? 'RCTImageView' : 'ViewManagerAdapter_ExpoImage');
  expect(phone.crashes).toEqual([]);
  phone.switchOff();
});

it('with location switched off, Android asks once to switch it on, and again only for "My position"', async () => {
  await ask('POST', '/local/trace', { body: { loc: 'KH' } });
  const looks: boolean[] = [];
  const permission = async () => ({ status: 'granted' });
  const phone = switchOn('android', {
    ExpoLocation: anything({
      getForegroundPermissionsAsync: permission,
      requestForegroundPermissionsAsync: permission,
      // A call without the option counts as `true`, because the system dialog is then allowed.
      getCurrentPositionAsync: async ({ mayShowUserSettingsDialog = true }) => {
        looks.push(mayShowUserSettingsDialog);
        throw new Error('Location is switched off');
      },
    }),
  });
  await phone.follow(['Menu', 'Emergency services']);
  // The app tries three times, and only the first attempt may show the dialog.
  await vi.waitFor(() => expect(looks).toEqual([true, false, false]), 30_000);
  await phone.press('My position');
  // Only attempts with the dialog are counted, since further silent ones may come in between.
  await vi.waitFor(() => expect(looks.filter((mayAsk) => mayAsk)).toHaveLength(2), 10_000);
  phone.switchOff();
});

/** The parameters without which a screen can't be opened. */
const PARAMETERS: Record<string, object> = {
  LIST_EXIST_ARRIVAL: { exist_movements: [] },
  DETAIL_TEMPLE: { data: { key: 'sight', title: 'Sight' } },
  VISA_FOUND_MODAL: { data: { key: 'visa' } },
};

it.each([
  ['android', 'KH', 'global', 'SEARCH_VISA_TYPE'],
  ['ios', 'CN', 'mainland', 'IAndGTab'],
] as const)('on %s in %s every screen of the %s edition opens', async (platform, place, _edition, known) => {
  await ask('POST', '/local/trace', { body: { loc: place } });
  const phone = switchOn(platform);
  await phone.follow(['Menu', 'Sign In', 'Sign in as Guest']);
  await vi.waitFor(() => expect([...phone.texts]).toContain('Sign Out'), 60_000);
  const broken: string[] = [];
  const names = phone.screenNames();
  // `screenNames` gives an empty list if no navigation is found. The loop would then open nothing
  // and the test would pass.
  expect(names).toContain(known);
  for (const name of names) {
    await phone.open(name, PARAMETERS[name] ?? {});
    // Emptying `crashes` after each screen assigns an error to the screen that was just opened.
    // The errors are collected, so one run shows all broken screens.
    broken.push(...phone.crashes.splice(0).map((crash) => `${name}: ${crash}`));
  }
  expect(broken).toEqual([]);
  phone.switchOff();
});
