/** The native modules of a plain phone build: React Native's, Expo's and those of packages, but none of the maker's. */
import type { System } from './bundle';
import { HEIGHT, measures, module, WIDTH } from './screen';

const constants = (values: object) => module({ getConstants: () => values });

const dimensions = (display: object) => ({
  ...{ window: display, screen: display },
  ...{ windowPhysicalPixels: display, screenPhysicalPixels: display },
});

const animations = module({
  startAnimatingNode: (
    _animation: number,
    _node: number,
    { toValue }: { toValue: number },
    onEnd: (end: { finished: boolean; value: number }) => void,
  ) => void setTimeout(() => onEnd({ finished: true, value: toValue })),
});

/** Packages that run code on other threads. Here it never runs: what it moves stays where it was drawn. */
const elsewhere = (known: object = {}) =>
  new Proxy(known, { get: (_, name) => Reflect.get(known, name) ?? (() => ({})) });

/** What people have set for the whole system. */
export interface Wishes {
  /** How much larger than usual its letters are. */
  letters?: number;
  /** Pale texts are hard to read for them. */
  isClear?: boolean;
}

const tell = (answer: boolean) => (hear: (answer: boolean) => void) => hear(answer);

/** By the names that apps ask for. Some install an object of their own among the app's globals. */
export const nativeModules = (
  system: System,
  install: (name: string, object: object) => void,
  { letters = 1, isClear = false }: Wishes,
): Record<string, object> => ({
  ...(system === 'ios'
    ? { AccessibilityManager: module({ getCurrentDarkerSystemColorsState: tell(isClear) }) }
    : { AccessibilityInfo: module({ isHighTextContrastEnabled: tell(isClear) }) }),
  Appearance: module({ getColorScheme: () => 'light' }),
  ActionSheetManager: module({
    showShareActionSheetWithOptions: (_: object, _fail: unknown, tell: (isShared: boolean) => void) => tell(false),
  }),
  AppState: constants({ initialAppState: 'active' }),
  DeviceEventManager: module({}),
  DeviceInfo: constants({ Dimensions: dimensions({ width: WIDTH, height: HEIGHT, scale: 3, fontScale: letters }) }),
  I18nManager: constants({ isRTL: false }),
  ImageLoader: module({}),
  [system === 'ios' ? 'LinkingManager' : 'IntentAndroid']: module({
    getInitialURL: async () => null,
    openURL: async () => true,
  }),
  KeyboardObserver: module({}),
  [system === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: animations,
  NativeDOMCxx: module({ ...measures, isConnected: () => true }), // what isn't has no node to ask for
  NativeIdleCallbacksCxx: module({ requestIdleCallback: (task: () => void) => void setTimeout(task) }),
  NativeMicrotasksCxx: module({ queueMicrotask }),
  NativeReactNativeFeatureFlagsCxx: {},
  PlatformConstants: constants({
    isTesting: false,
    reactNativeVersion: { major: 0, minor: 86, patch: 3 },
    ...(system === 'ios' ? { osVersion: '26.0', interfaceIdiom: 'phone' } : { Version: 36, Release: '16' }),
  }),
  RNCNetInfo: module({
    getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }),
  }),
  RNCSafeAreaContext: constants({
    initialWindowMetrics: {
      frame: { x: 0, y: 0, width: WIDTH, height: HEIGHT },
      insets: { top: 24, bottom: 48, left: 0, right: 0 },
    },
  }),
  ReanimatedModule: module({
    installTurboModule: () => install('__reanimatedModuleProxy', elsewhere({ getSettledUpdates: () => [] })),
  }),
  RNGestureHandlerModule: module({ install: () => true }),
  ShareModule: module({ share: async () => ({ action: 'sharedAction' }) }),
  SourceCode: constants({ scriptURL: 'file:///index.bundle' }),
  StatusBarManager: constants({ HEIGHT: 24 }),
  WebSocketModule: module({}),
  WorkletsModule: module({
    installTurboModule: () => install('__workletsModuleProxy', elsewhere({ getStaticFeatureFlag: () => false })),
  }),
});

type Listener = (event: unknown) => void;

/** `expo.EventEmitter`, which each of Expo's native modules is. */
class Emitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listeners.add(listener));
    return { remove: () => void listeners.delete(listener) };
  }
  removeAllListeners(event: string) {
    this.listeners.delete(event);
  }
  listenerCount(event: string) {
    return this.listeners.get(event)?.size ?? 0;
  }
  emit(event: string, payload: unknown) {
    for (const listener of this.listeners.get(event) ?? []) listener(payload);
  }
}

const expoNames = [
  'ExpoBackgroundNotificationTasksModule',
  'ExpoClipboard',
  'ExpoImageManipulator',
  'ExpoLinking',
  'ExpoLocation',
  'ExpoNotificationCategoriesModule',
  'ExpoNotificationChannelManager',
  'ExpoNotificationPermissionsModule',
  'ExpoNotificationPresenter',
  'ExpoNotificationScheduler',
  'ExpoNotificationsEmitter',
  'ExpoNotificationsHandlerModule',
  'ExpoPushTokenManager',
  'ExpoTaskManager',
  'ExponentImagePicker',
] as const;
export type ExpoName = (typeof expoNames)[number];

/** What a method of Expo's modules gives. Others give nothing, and all permissions. */
export type Answers = Record<string, unknown>;
const permission = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };

/** `global.expo`, and each call of its modules as name and arguments. */
export function createExpo(answers: Answers) {
  const calls: unknown[][] = [];
  const createModule = () =>
    new Proxy(new Emitter(), {
      get(emitter, name) {
        if (typeof name === 'symbol' || name === 'then' || name in emitter) return Reflect.get(emitter, name);
        if (name === 'EVENT_NAME') return 'executeTask';
        return (...args: unknown[]) => {
          calls.push([name, ...args]);
          const answer = answers[name] ?? (name.endsWith('PermissionsAsync') ? permission : null);
          return name.endsWith('Async') ? Promise.resolve(answer) : answer;
        };
      },
    });
  const modules = Object.fromEntries(expoNames.map((name) => [name, createModule()])) as Record<ExpoName, Emitter>;
  const classes = { EventEmitter: Emitter, NativeModule: Emitter, SharedObject: Emitter, SharedRef: Emitter };
  return { expo: { ...classes, modules }, calls };
}
