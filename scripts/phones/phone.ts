import { createContext, runInContext } from 'node:vm';

export type Platform = 'android' | 'ios';

type Answers = Record<string, unknown>;

/** Stands for a part of a phone that nobody looks at: it can be called, and each of its members is another one. */
function anything(answers: Answers = {}): unknown {
  const known = new Map<PropertyKey, unknown>(Object.entries(answers));
  const member = (name: PropertyKey): unknown => {
    if (name === Symbol.toPrimitive) return (hint: string) => (hint === 'number' ? 0 : '');
    if (name === Symbol.iterator) return [][Symbol.iterator];
    // Awaited it is itself.
    if (name === 'then') return undefined;
    if (name === 'prototype') return Object.prototype;
    if (!known.has(name)) known.set(name, anything());
    return known.get(name);
  };
  // Some are extended as classes.
  return new Proxy(function () {}, {
    get: (_target, name) => member(name),
    set: (_target, name, value) => Boolean(known.set(name, value)),
    has: () => true,
    apply: () => anything(),
    construct: () => anything() as object,
  });
}

const constants = (values: Answers) => anything({ getConstants: () => values });

const WINDOW = { width: 390, height: 844, scale: 3, fontScale: 1, densityDpi: 480 };
const INSETS = { insets: { top: 47, left: 0, right: 0, bottom: 34 }, frame: { x: 0, y: 0, width: 390, height: 844 } };

/** An empty store of texts. */
const STORE = {
  getString: () => undefined,
  getBoolean: () => undefined,
  set: () => {},
  remove: () => {},
  clearAll: () => {},
  getAllKeys: () => [],
  addOnValueChangedListener: () => ({ remove: () => {} }),
};

/** Native modules whose answers the start depends on. */
const modulesOf = (platform: Platform): Answers => ({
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
  RNFBAppModule: { NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }], FIREBASE_RAW_JSON: '{}', eventsNotifyReady: () => {}, eventsAddListener: () => {} },
  RNFBMessagingModule: { signalBackgroundMessageHandlerSet: () => {} },
  NitroModules: { install: () => null },
  ExponentConstants: anything({ manifest: '{}' }),
  NotificationsServerRegistrationModule: anything({ getRegistrationInfoAsync: async () => null }),
  // Parts of other ways to run the application.
  ...Object.fromEntries(['ExpoUpdates', 'EXDevLauncher', 'ExpoGo', 'NativeModulesProxy', 'NativeUnimoduleProxy'].map((name) => [name, null])),
});

class Emitter {
  addListener = () => ({ remove: () => {} });
  removeListener = () => {};
  removeAllListeners = () => {};
  emit = () => {};
  listenerCount = () => 0;
}

/**
 * Runs a phone's script where nothing is but the language itself and what the native side
 * gives: whatever belongs to a browser is missing, and what would be drawn can be read.
 */
export class Phone {
  /** Texts that were drawn. */
  readonly texts = new Set<string>();
  /** Errors that would have ended the application. */
  readonly crashes: string[] = [];
  /** Native modules that the script asked for. */
  readonly asked = new Set<string>();
  private readonly modules: Answers;
  private readonly scriptModules: number[] = [];
  private readonly context: object;
  private sendEvent?: (target: unknown, name: string, event: object) => void;
  private isOff = false;

  constructor(platform: Platform, script: string) {
    this.modules = modulesOf(platform);
    const callable: Record<string, () => { runApplication(name: string, parameters: object, mode: number): void }> = {};
    this.context = createContext({
      ...this.timers(),
      nativeLoggingHook: () => {},
      TextEncoder,
      queueMicrotask,
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, make: (typeof callable)[string]) => (callable[name] = make),
      RN$handleException: (error: Error, isFatal: boolean) => {
        if (isFatal) this.crashes.push(String(error.stack));
        return true;
      },
      __turboModuleProxy: (name: string) => this.native(name),
      nativeModuleProxy: new Proxy({}, { get: (_target, name) => this.native(String(name)) }),
      __nativeComponentRegistry__hasComponent: () => true,
      nativePerformanceNow: () => performance.now(),
      nativeFabricUIManager: this.screen(),
      nativeRuntimeScheduler: this.scheduler(),
      HermesInternal: anything({ hasPromise: () => true }),
      NitroModulesProxy: anything({ version: (require('react-native-nitro-modules/package.json') as { version: string }).version, createHybridObject: (name: string) => this.hybrid(name) }),
      __workletsModuleProxy: anything(),
      __reanimatedModuleProxy: anything(),
      expo: {
        EventEmitter: Emitter,
        NativeModule: Emitter,
        SharedObject: Emitter,
        SharedRef: Emitter,
        modules: new Proxy({}, { get: (_target, name) => this.native(String(name)) }),
        getViewConfig: () => null,
      },
      seen: (id: number) => this.scriptModules.push(id),
    });
    runInContext('globalThis.global = globalThis', this.context);
    runInContext(script.replace(/function define\(\w+, (\w+)[^)]*\) \{/, (start, id: string) => `${start} seen(${id});`), this.context);
    callable.AppRegistry?.().runApplication('main', { rootTag: 11, initialProps: {}, fabric: true }, 1);
  }

  /** Runs each module of the script, also those of screens that nobody opened, and gives the names that it missed. */
  missingNames(): string[] {
    const before = this.crashes.length;
    // Its stand-in looks at itself when it is not the first to be asked for.
    runInContext('structuredClone', this.context);
    for (const id of this.scriptModules) {
      try {
        runInContext(`__r(${id})`, this.context);
      } catch (error) {
        this.crashes.push(String(error));
      }
    }
    return this.crashes.splice(before).flatMap((error) => /ReferenceError: (.*)/.exec(error)?.[1] ?? []);
  }

  switchOff(): void {
    this.isOff = true;
  }

  private native(name: string): unknown {
    this.asked.add(name);
    if (!(name in this.modules)) this.modules[name] = anything();
    return this.modules[name];
  }

  private hybrid(name: string): unknown {
    this.asked.add(name);
    return name === 'MMKVFactory' ? { createMMKV: () => STORE, deleteMMKV: () => {}, initializeMMKV: () => {} } : anything();
  }

  private timers() {
    const later = (start: typeof setImmediate | typeof setTimeout) => (work: () => void, delay?: number) => {
      start(() => {
        if (!this.isOff) work();
      }, delay);
      return 1;
    };
    const [setTimer, soon] = [later(setTimeout), later(setImmediate)];
    const nothing = () => {};
    return {
      setTimeout: setTimer,
      clearTimeout: nothing,
      setInterval: () => 1,
      clearInterval: nothing,
      setImmediate: soon,
      clearImmediate: nothing,
      requestAnimationFrame: (work: () => void) => setTimer(work, 16),
      cancelAnimationFrame: nothing,
    };
  }

  private scheduler() {
    type Task = (didTimeOut: boolean) => unknown;
    return anything({
      unstable_scheduleCallback: (_priority: number, task: Task) => {
        setTimeout(() => {
          for (let next: unknown = task; typeof next === 'function' && !this.isOff; ) next = (next as Task)(false);
        });
        return {};
      },
      unstable_shouldYield: () => false,
      unstable_now: () => performance.now(),
      unstable_getCurrentPriorityLevel: () => 3,
      unstable_ImmediatePriority: 1,
      unstable_UserBlockingPriority: 2,
      unstable_NormalPriority: 3,
      unstable_LowPriority: 4,
      unstable_IdlePriority: 5,
    });
  }

  /** Takes what React draws. The first view waits to hear how much of the screen is free. */
  private screen() {
    const draw = (properties?: { text?: string }) => {
      if (properties?.text) this.texts.add(properties.text);
    };
    const clone = (node: object, properties?: { text?: string }) => {
      draw(properties);
      return node;
    };
    return anything({
      createNode: (tag: number, name: string, _root: number, properties: { text?: string }, target: unknown) => {
        draw(properties);
        if (name === 'RNCSafeAreaProvider') setTimeout(() => this.sendEvent?.(target, 'topInsetsChange', INSETS));
        return { tag };
      },
      cloneNode: clone,
      cloneNodeWithNewChildren: (node: object) => node,
      cloneNodeWithNewProps: clone,
      cloneNodeWithNewChildrenAndProps: clone,
      createChildSet: () => [],
      registerEventHandler: (handler: typeof this.sendEvent) => (this.sendEvent = handler),
      unstable_getCurrentEventPriority: () => 32,
      unstable_DiscreteEventPriority: 2,
      unstable_ContinuousEventPriority: 8,
      unstable_DefaultEventPriority: 32,
      unstable_IdleEventPriority: 536_870_912,
    });
  }
}
