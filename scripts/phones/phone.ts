import { setTimeout as pause } from 'node:timers/promises';
import { createContext, runInContext } from 'node:vm';
import { WebSocket } from 'ws';
import { screensAboveTabs } from '../../e2e/screens';
import { FetchingRequest } from '../../local-server/testing/xmlHttpRequest';
import { type Answers, anything, nativeModules, nativeObjects, type Platform } from './nativeParts';

interface Properties {
  text?: string;
  accessibilityLabel?: string;
  onClick?: boolean;
  onLayout?: boolean;
}

interface Navigation {
  dispatch: (action: object) => void;
  getState: () => { routeNames: string[] };
}

/** React's own object for a native view. */
interface Fiber {
  return: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
  stateNode: { current: Fiber };
  memoizedProps: { route?: object; navigation?: Navigation } | null;
}

function treeOf(fiber: Fiber): Fiber['stateNode'] {
  return fiber.return ? treeOf(fiber.return) : fiber.stateNode;
}

interface ViewNode {
  name: string;
  /** The names of all views inside this one. */
  contents: Set<string>;
}

const LAYOUT = { x: 0, y: 0, width: 390, height: 700 };
const INSETS = { insets: { top: 47, left: 0, right: 0, bottom: 34 }, frame: LAYOUT };

class Emitter {
  addListener = () => ({ remove: () => {} });
  removeListener = () => {};
  removeAllListeners = () => {};
  emit = () => {};
  listenerCount = () => 0;
}

/**
 * Runs a phone's script with only the JavaScript language and stand-ins for the native parts. Everything
 * that only browsers have is missing. Tests can read the drawn texts and press the buttons.
 */
export class Phone {
  /** All texts that were drawn. */
  readonly texts = new Set<string>();
  /** The errors that would have crashed the app. */
  readonly crashes: string[] = [];
  /** All native views that were drawn, with the names of the views inside them. */
  readonly views: ViewNode[] = [];
  /** The names of the native modules that the script has used. */
  readonly asked = new Set<string>();
  private readonly modules: Answers;
  private readonly scriptModules: number[] = [];
  private readonly context: object;
  private readonly buttons = new Map<string, unknown>();
  /** The labels of buttons. A text in another button doesn't replace a button that has this label. */
  private readonly given = new Set<string>();
  /** The texts and labels that were drawn since the last button. React draws the content of a button before the button. */
  private names: string[] = [];
  private sendEvent?: (target: unknown, name: string, event: object) => void;
  private isOff = false;
  private tree?: Fiber['stateNode'];

  constructor(
    platform: Platform,
    script: string,
    /** The real address of the services. */
    private readonly services: string,
    /** Replaces some of the usual stand-ins for native modules. */
    modules?: Answers,
  ) {
    this.modules = { ...nativeModules(platform), ...modules };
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
      // The properties of a view of the older kind, which iOS tells the script.
      RN$LegacyInterop_UIManager_getConstants: () => ({ AIRMapPolyline: { NativeProps: {} } }),
      nativePerformanceNow: () => performance.now(),
      nativeFabricUIManager: this.screen(),
      nativeRuntimeScheduler: this.scheduler(),
      HermesInternal: anything({ hasPromise: () => true }),
      NitroModulesProxy: anything({
        version: (require('react-native-nitro-modules/package.json') as { version: string }).version,
        createHybridObject: (name: string) => {
          this.asked.add(name);
          return nativeObjects[name] ?? anything();
        },
      }),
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
    runInContext(
      script.replace(/function define\(\w+, (\w+)[^)]*\) \{/, (start, id: string) => `${start} seen(${id});`),
      this.context,
    );
    Object.assign(this.context, this.network());
    callable.AppRegistry?.().runApplication('main', { rootTag: 11, initialProps: {}, fabric: true }, 1);
  }

  /** Waits for the button with this text or label, and presses it. */
  async press(name: string): Promise<void> {
    if (!(await this.hasButton(name, 60_000))) throw new Error(`There is no "${name}", but ${[...this.buttons.keys()].join(', ')}`);
    const target = this.buttons.get(name);
    this.buttons.delete(name);
    this.given.delete(name);
    this.sendEvent?.(target, 'topClick', { pageX: 200, pageY: 300 });
  }

  /**
   * Presses buttons one after the other. If the next button doesn't appear but the pressed one was drawn again,
   * the press went to a screen that had closed, so it is repeated.
   */
  async follow(names: readonly string[]): Promise<void> {
    for (const [index, name] of names.entries()) {
      await this.press(name);
      const next = names[index + 1];
      if (next && !(await this.hasButton(next, 3_000)) && this.buttons.has(name)) await this.press(name);
    }
  }

  /** The navigation of the first screen. */
  private navigation(): Navigation | undefined {
    const waiting = this.tree ? [this.tree.current] : [];
    for (let fiber = waiting.pop(); fiber; fiber = waiting.pop()) {
      const { navigation, route } = fiber.memoizedProps ?? {};
      if (navigation && route) return navigation;
      waiting.push(...[fiber.sibling, fiber.child].filter((next) => next !== null));
    }
    return undefined;
  }

  /** The names of all screens of the running edition that open above the tabs. */
  screenNames = (): string[] => screensAboveTabs(this.navigation()?.getState().routeNames ?? []);

  /** Opens a screen directly, and waits until a part of it is drawn. */
  async open(name: string, params: object): Promise<void> {
    const before = this.views.length;
    const navigation = this.navigation();
    navigation?.dispatch({ type: 'POP_TO_TOP' });
    navigation?.dispatch({ type: 'NAVIGATE', payload: { name, params } });
    // Screens are often drawn in several steps.
    for (let tries = 0; tries < 100 && this.views.length < before + 10; tries += 1) await pause(20);
    await pause(50);
  }

  private async hasButton(name: string, patience: number): Promise<boolean> {
    for (const end = Date.now() + patience; !this.buttons.has(name) && Date.now() < end;) await pause(50);
    return this.buttons.has(name);
  }

  /** Runs all modules of the script, also those of screens that weren't opened. Gives the names that they use but that don't exist. */
  missingNames(): string[] {
    const before = this.crashes.length;
    // Load the stand-in for `structuredClone` first. It calls itself when another module is loaded before it.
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

  /**
   * Replaces React Native's requests, which need a native part. Without settings, the script expects the
   * services at port 4000, so the address is replaced too.
   */
  private network() {
    const real = (address: string) => address.replace(/^(http|ws):\/\/localhost:4000/, (_start, scheme: string) => this.services.replace('http', scheme));
    return {
      fetch: (address: string, { signal: _signal, ...options }: RequestInit = {}) => fetch(real(address), options),
      XMLHttpRequest: class extends FetchingRequest {
        override open(method: string, address: string) {
          super.open(method, real(address));
        }

        override send(body?: string) {
          super.send(body || undefined);
        }
      },
      WebSocket: class extends WebSocket {
        constructor(address: string) {
          super(real(address));
        }
      },
    };
  }

  /** Timers as in browsers, where a timer is a number. */
  private timers() {
    const timers: (NodeJS.Timeout | undefined)[] = [];
    const start = (work: () => void, delay = 0, isRepeated = false) => {
      const run = () => {
        if (!this.isOff) work();
      };
      return timers.push(isRepeated ? setInterval(run, delay) : setTimeout(run, delay));
    };
    const clear = (timer = 0) => clearTimeout(timers[timer - 1]);
    return {
      setTimeout: start,
      clearTimeout: clear,
      setInterval: (work: () => void, delay?: number) => start(work, delay, true),
      clearInterval: clear,
      setImmediate: (work: () => void) => start(work),
      clearImmediate: clear,
      requestAnimationFrame: (work: () => void) => start(work, 16),
      cancelAnimationFrame: clear,
    };
  }

  private scheduler() {
    type Task = (didTimeOut: boolean) => unknown;
    return anything({
      unstable_scheduleCallback: (_priority: number, task: Task) => {
        setTimeout(() => {
          for (let next: unknown = task; typeof next === 'function' && !this.isOff;) next = (next as Task)(false);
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

  private nameButton(target: unknown, label?: string) {
    for (const part of this.names.splice(0)) if (part === label || !this.given.has(part)) this.buttons.set(part, target);
    if (label) this.given.add(label);
  }

  /** Receives everything that React draws. */
  private screen() {
    const read = (properties: Properties | null) => {
      if (properties?.text) this.texts.add(properties.text);
      for (const name of [properties?.text, properties?.accessibilityLabel]) if (name) this.names.push(name);
    };
    const clone = (node: object, properties: Properties | null) => {
      read(properties);
      return node;
    };
    const tell = (target: unknown, name: string, event: object) => setTimeout(() => !this.isOff && this.sendEvent?.(target, name, event));
    return anything({
      createNode: (_tag: number, name: string, _root: number, properties: Properties | null, target: unknown) => {
        read(properties);
        this.tree ??= treeOf(target as Fiber);
        if (properties?.onClick) this.nameButton(target, properties.accessibilityLabel);
        if (properties?.onLayout) tell(target, 'topLayout', { layout: LAYOUT });
        if (name === 'RNCSafeAreaProvider') tell(target, 'topInsetsChange', INSETS);
        if (name === 'RNMapsMapView') tell(target, 'topMapReady', {});
        const view: ViewNode = { name, contents: new Set() };
        this.views.push(view);
        return view;
      },
      appendChild: ({ contents }: ViewNode, child: ViewNode) => [child.name, ...child.contents].forEach((name) => contents.add(name)),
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
