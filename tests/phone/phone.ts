/**
 * A phone without a screen: it runs the bundle that phones get, with React Native's own renderer, over a native side
 * that behaves as the real one does.
 *
 *   const phone = startPhone('android');
 *   await phone.wait(3000);
 *   await phone.press('CATEGORY');
 *   expect(phone.texts()).toContain('Smart Power');
 *
 * A test fails on its own when the app throws.
 */
import { readFileSync } from 'node:fs';
import { createContext, runInContext, Script } from 'node:vm';
import { onTestFinished, vi } from 'vitest';

import type { Scenario } from '../../src/simulator/household';
import { bundleOf, type System } from './bundle';
import { forgetNews } from './engine';
import { makersPackage } from './makersPackage';
import { type Answers, createExpo, nativeModules, type Wishes } from './nativeModules';
import { createScreen } from './screen';

/**
 * Runs within the app. What native code hands over is the app's own: to its packages, objects from elsewhere are no
 * plain ones.
 */
function adopt(value: unknown): unknown {
  if (typeof value === 'function') return (...args: unknown[]) => adopt(value(...args));
  if (typeof value !== 'object' || value === null) return value;
  if ('then' in value) return Promise.resolve(value).then(adopt);
  if (Array.isArray(value)) return Array.from(value, adopt);
  if (Object.getPrototypeOf(value)?.constructor.name !== 'Object') return value;
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, adopt(member)]));
}

const scripts = new Map<System, Script>();
function scriptOf(system: System): Script {
  const filename = bundleOf(system);
  const script = scripts.get(system) ?? new Script(readFileSync(filename, 'utf8'), { filename });
  scripts.set(system, script);
  return script;
}

function createTimers() {
  let held: (() => void)[] | undefined;
  const unlessHeld = (action: () => void) => () => void (held ? held.push(action) : action());
  return {
    timers: {
      setTimeout: (action: () => void, ms?: number) => Number(setTimeout(unlessHeld(action), ms)),
      setInterval: (action: () => void, ms?: number) => Number(setInterval(unlessHeld(action), ms)),
      requestAnimationFrame: (action: (now: number) => void) => {
        const draw = unlessHeld(() => action(performance.now()));
        return Number(setTimeout(draw, 16));
      },
      clearTimeout: (timer?: number) => clearTimeout(timer),
      clearInterval: (timer?: number) => clearInterval(timer),
      cancelAnimationFrame: (timer?: number) => clearTimeout(timer),
    },
    hold() {
      held = [];
    },
    release() {
      const late = held ?? [];
      held = undefined;
      for (const action of late) action();
    },
  };
}

type Callable = Record<string, (...args: unknown[]) => void>;

/** What the app's bundle leaves in its global object. */
interface App {
  RN$AppRegistry: { runApplication(name: string, options: object): void };
  loadFile(path: string): unknown;
  simulatedHome: typeof simulatedHome;
  ErrorUtils: { reportFatalError(error: Error): void };
}

interface Build extends Wishes {
  /** What methods of Expo's native modules give, by their names. */
  answers?: Answers;
  /** The maker's package is in it; the simulated home plays it, from outside of the app. */
  hasLibrary?: boolean;
  /** Who lives in the simulated home when the app starts. */
  scenario?: Scenario;
  /** The system runs the app for a push: nobody sees it, and Android gives it no timers. */
  isClosed?: boolean;
}

export function startPhone(
  system: System,
  { answers = {}, hasLibrary = false, isClosed = false, scenario, ...wishes }: Build = {},
) {
  vi.useFakeTimers();
  const screen = createScreen();
  const { expo, calls } = createExpo(answers);
  const { timers, hold, release } = createTimers();
  const faults: string[] = [];
  const callable = new Map<string, () => Callable>();
  const checkFaults = () => {
    if (faults.length > 0) throw new Error(`The app threw: ${faults[0]}`);
  };
  onTestFinished(() => void vi.useRealTimers());

  const context = createContext({ TextEncoder, TextDecoder, atob, btoa, performance, Date });
  runInContext(`(${forgetNews})()`, context);
  const inside = runInContext(`(${adopt})`, context) as <Value>(value: Value) => Value;
  const host = (object: object) => new Proxy(object, { get: (_, name) => inside(Reflect.get(object, name)) });
  const emit = (event: string, payload: unknown) =>
    callable.get('RCTDeviceEventEmitter')?.().emit?.(event, inside(payload));
  const modules: Record<string, object> = {
    ...(hasLibrary && makersPackage(emit)),
    ...nativeModules(system, (name, object) => Object.assign(context, { [name]: host(object) }), wishes),
    ExceptionsManager: { reportException: ({ message }: Error) => void faults.push(message) },
  };
  const quiet = () => {};
  const legacyViews = 'RN$LegacyInterop_UIManager_get';

  Object.assign(context, {
    ...inside({
      ...timers,
      console: {
        assert: quiet,
        log: quiet,
        info: quiet,
        debug: quiet,
        warn: quiet,
        error: (text: unknown) => faults.push(`${text}`),
      },
      [`${legacyViews}Constants`]: () => ({}),
      [`${legacyViews}ConstantsForViewManager`]: () =>
        hasLibrary ? { NativeProps: { groupid: 'String', needrefresh: 'String' } } : null,
      [`${legacyViews}DefaultEventTypes`]: () => ({}),
    }),
    global: runInContext('globalThis', context),
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, load: () => Callable) => void callable.set(name, load),
    nativeFabricUIManager: screen.renderer,
    // A module that isn't there is null, not undefined.
    nativeModuleProxy: new Proxy(modules, { get: (_, name: string) => (modules[name] ? host(modules[name]) : null) }),
    expo,
  });

  scriptOf(system).runInContext(context);
  checkFaults();
  const app = context as unknown as App;
  if (scenario) {
    app.loadFile('./simulator/index.ts');
    app.simulatedHome.reset(scenario);
  }
  if (!isClosed) app.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {} });
  else if (system === 'android') hold();

  const wait = async (ms: number) => {
    await vi.advanceTimersByTimeAsync(ms);
    checkFaults();
  };

  const named = (role?: string) =>
    screen.views().filter(({ props }) => props.accessibilityLabel && (!role || props.role === role));
  const names = (role?: string) => named(role).map(({ props }) => `${props.accessibilityLabel}`);

  /** What a screen reader calls so; of a cell or a tile the name is enough. */
  const find = (name: string) => {
    const view = named()[names().findIndex((label) => label === name || label.split(', ')[0] === name)];
    if (!view) throw new Error(`Nothing is called "${name}": ${names().join(' | ')}`);
    return view;
  };

  return {
    wait,
    texts: screen.texts,
    /** What a screen reader calls all that is there, or what has a role. */
    names,
    /** What a screen reader adds to a name. */
    state: (name: string) => find(name).props.accessibilityState,
    /** Whether a native view of this kind can be seen. */
    draws: (kind: string) => screen.views().some((view) => view.kind === kind),
    /** What the views that can be seen have of a property, such as a size. */
    each: (property: string) => screen.views().flatMap(({ props }) => props[property] ?? []),
    focus: (name: string) => screen.focus(find(name)),
    commands: screen.commands,
    pull: screen.pull,
    async press(name: string, ms = 1000) {
      screen.tap(find(name));
      await wait(ms);
    },
    /** Draws a finger over it. Resolves to whether that is kept from the page below. */
    async draw(name: string, right: number, down: number) {
      const view = find(name);
      screen.touch(view, 'Start', 100, 100);
      for (const part of [0.5, 1]) {
        await wait(60);
        screen.touch(view, 'Move', 100 + part * right, 100 + part * down);
      }
      const isKept = screen.holdsPage();
      screen.touch(view, 'End', 100 + right, 100 + down);
      await wait(100);
      return isKept;
    },
    /** Android stops the timers of an app that isn't in front. */
    putAway() {
      emit('appStateDidChange', { app_state: 'background' });
      if (system === 'android') hold();
    },
    bringBack() {
      release();
      emit('appStateDidChange', { app_state: 'active' });
    },
    /** What a native module tells those who listen. */
    emit,
    fail: (error: Error) => app.ErrorUtils.reportFatalError(error),
    /** Each call of Expo's native modules so far: its name and arguments. */
    calls,
    expo: expo.modules,
    get home() {
      return hasLibrary ? simulatedHome : app.simulatedHome;
    },
    /** Any file of `src`, such as './platform/push.ts'. */
    load: <File>(path: string) => app.loadFile(path) as File,
  };
}
