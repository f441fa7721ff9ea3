/*
 * Lets the phones' scripts run without a phone, by answering for its native modules and objects.
 * Answers that matter are written out by name; much of the rest comes from `anything`, a proxy
 * that can be read, called and constructed to any depth. Two parts really keep what they are
 * given: the database, which is SQLite in memory, and the store for small values, which is a map.
 * Neither outlives the process.
 */
import { Database } from 'node-sqlite3-wasm';

export type Platform = 'android' | 'ios';

export type Answers = Record<string, unknown>;

/** Stands in for any part of a phone whose answers don't matter. It can be called, and all its members are such parts too. */
export function anything(answers: Answers = {}): Answers {
  // Holds the given answers, the parts made on demand and whatever scripts assign later.
  const known = new Map<PropertyKey, unknown>(Object.entries(answers));
  const member = (name: PropertyKey): unknown => {
    // As text a part is empty, and in arithmetic it is 0: `part * 2` gives 0, but `part + 1` gives
    // "1", because the hint is then "default".
    if (name === Symbol.toPrimitive) return (hint: string) => (hint === 'number' ? 0 : '');
    // The array's iterator reads `length` from the part. That is the function's own read-only 0,
    // so a loop over a part ends at once.
    if (name === Symbol.iterator) return [][Symbol.iterator];
    // Without `then` it isn't a promise, so `await` gives the part itself.
    if (name === 'then') return undefined;
    // A separate object for each part, because scripts add methods to it that other phones must not have.
    if (!known.has(name)) known.set(name, name === 'prototype' ? {} : anything());
    // The same name gives the same part again, so a method added to it is still there at the next
    // reading.
    return known.get(name);
  };
  // A function, because scripts extend some of these parts as classes.
  return new Proxy(function () {}, {
    // Properties that the script has made read-only must keep their value.
    get: (target, name) => (Reflect.getOwnPropertyDescriptor(target, name)?.writable === false ? (Reflect.get(target, name) as unknown) : member(name)),
    // `Map.set` returns the map, so this is true. A false result would throw in strict code.
    set: (_target, name, value) => Boolean(known.set(name, value)),
    has: () => true,
    // Each call gives a new part, so two results share no members.
    apply: () => anything(),
    construct: () => anything(),
  }) as unknown as Answers;
}

/**
 * For modules that hand over their values through `getConstants`; their other members are parts
 * without meaning.
 */
const constants = (values: Answers) => anything({ getConstants: () => values });
/**
 * A subscription that never reports anything, but can be ended like a real one.
 */
const listening = () => ({ remove: () => {} });

const WINDOW = { width: 390, height: 844, scale: 3, fontScale: 1, densityDpi: 480 };

/**
 * Puts a synchronous database behind asynchronous methods. Each instance has its own empty
 * database.
 */
class NativeDatabase {
  readonly file = new Database();
  initAsync = async () => {};
  execAsync = async (sql: string) => this.file.exec(sql);
  /**
   * Only keeps the text. Faulty SQL therefore fails in `runAsync`, not here.
   */
  prepareAsync = async (statement: NativeStatement, sql: string) => void (statement.sql = sql);
}

/**
 * `runAsync` must come first: it reads all rows at once, returns the first and leaves the others
 * for `getAllAsync`.
 */
class NativeStatement {
  sql = '';
  private rows: Answers[] = [];

  async runAsync({ file }: NativeDatabase, ...given: Answers[]) {
    // The values come in up to two records, keyed by position: { 0: a, 2: c } and { 1: b }
    // together bind a, b, c.
    const values = given.slice(0, 2).flatMap((part) => Object.entries(part));
    // Compared as numbers, because as text "10" would come before "2".
    const inOrder = values.toSorted(([one], [other]) => Number(one) - Number(other)).map(([, value]) => value as string);
    // Statements that give no rows end here, with the database's own counts. An insert with
    // `returning` does give rows, so it goes on below.
    if (!/^\s*(select|pragma|with)|returning/i.test(this.sql)) return { ...file.run(this.sql, inOrder), firstRowValues: [] };
    this.rows = file.all(this.sql, inOrder);
    // Without a row, the first row's values are an empty list.
    return { changes: 0, lastInsertRowId: 0, firstRowValues: Object.values(this.rows[0] ?? {}) };
  }

  /**
   * Leaves out the row that `runAsync` has already returned: of three rows, two come here.
   */
  getAllAsync = async () => this.rows.slice(1).map((row) => Object.values(row));
  /**
   * The names are taken from the first row, so an empty result has none.
   */
  getColumnNamesAsync = async () => Object.keys(this.rows[0] ?? {});
  finalizeAsync = async () => {};
}

/** Native modules whose answers the app depends on. */
export const nativeModules = (platform: Platform): Answers => ({
  PlatformConstants: constants({
    reactNativeVersion: { major: 0, minor: 86, patch: 0 },
    isTesting: false,
    ...(platform === 'android' ? { Version: 36, uiMode: 'normal' } : { osVersion: '26.0', systemName: 'iOS', interfaceIdiom: 'phone' }),
  }),
  DeviceInfo: constants({ Dimensions: { window: WINDOW, screen: WINDOW, windowPhysicalPixels: WINDOW, screenPhysicalPixels: WINDOW } }),
  I18nManager: constants({ isRTL: false, localeIdentifier: 'en' }),
  SourceCode: constants({ scriptURL: 'file:///main.jsbundle' }),
  NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => false }),
  NativeMicrotasksCxx: { queueMicrotask },
  RNFBAppModule: {
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
    FIREBASE_RAW_JSON: '{}',
    eventsNotifyReady: () => {},
    eventsAddListener: () => {},
  },
  RNFBMessagingModule: {
    signalBackgroundMessageHandlerSet: () => {},
    subscribeToTopic: async () => {},
    unsubscribeFromTopic: async () => {},
    getToken: async () => 'token',
    deleteToken: async () => {},
  },
  NitroModules: { install: () => null },
  ExpoApplication: anything({
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    applicationId: 'app.orvanta.traveller',
    getAndroidId: () => 'android',
  }),
  RNCNetInfo: anything({ getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }) }),
  ExpoLocation: anything({
    requestForegroundPermissionsAsync: async () => ({ status: 'granted' }),
    getCurrentPositionAsync: async () => ({ coords: { latitude: 11.5564, longitude: 104.9282 } }),
  }),
  ExponentConstants: anything({ manifest: '{}' }),
  ExpoSQLite: { NativeDatabase, NativeStatement, defaultDatabaseDirectory: '/', ensureDatabasePathExistsAsync: async () => {}, addListener: listening },
  NotificationsServerRegistrationModule: anything({ getRegistrationInfoAsync: async () => null }),
  // These modules exist only when the app is run in other ways.
  ...Object.fromEntries(['ExpoUpdates', 'EXDevLauncher', 'ExpoGo', 'NativeModulesProxy', 'NativeUnimoduleProxy'].map((name) => [name, null])),
});

/** A store for small values that behaves like the native part of react-native-mmkv. */
function createStore() {
  // Each store has its own map and listeners, so two stores never see each other's values.
  const values = new Map<string, unknown>();
  const listeners = new Set<(key: string) => void>();
  // The value changes before the listeners hear of it, so a listener that reads the key finds the
  // new state.
  const change = (key: string, keep: () => void) => {
    keep();
    listeners.forEach((listener) => listener(key));
  };
  return anything({
    getString: (key: string) => values.get(key),
    getBoolean: (key: string) => values.get(key),
    set: (key: string, value: unknown) => change(key, () => values.set(key, value)),
    remove: (key: string) => change(key, () => values.delete(key)),
    // Goes through a copy of the keys, since each step deletes one. Listeners are told of each key
    // separately.
    clearAll: () => [...values.keys()].forEach((key) => change(key, () => values.delete(key))),
    getAllKeys: () => [...values.keys()],
    addOnValueChangedListener: (listener: (key: string) => void) => {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
  });
}

/**
 * One object both in the list and as the default, so that comparing the two finds the same camera.
 */
const CAMERA = anything({ id: 'back', position: 'back', hasTorch: true });
const CAMERAS = anything({ cameraDevices: [CAMERA], getDefaultCamera: () => CAMERA, addOnCameraDevicesChangedListener: listening });

/** Native objects, by their names. */
export const nativeObjects: Answers = {
  MMKVFactory: anything({ createMMKV: createStore }),
  CameraFactory: anything({ cameraPermissionStatus: 'authorized', requestCameraPermission: async () => true, createDeviceFactory: async () => CAMERAS }),
};
