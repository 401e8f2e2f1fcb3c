/** The home that is running: furnished when somebody first asks for it, and anew when a scenario begins. */
import { type Behaviour, CLOUD } from './home';
import type { Scenario } from './household';
import { households } from './households';
import { wordOfPage } from './page';
import { forgetChanges, saveChanges } from './savedChanges';
import { SimulatedHome } from './simulatedHome';
import { behaviourOf, forgetTraffic, requestsTo, setBehaviour } from './traffic';

type Listener = (payload: string) => void;

/** The app has then asked for what it shows first, and needn't wait for all that goes on in the house. */
const FIRST_QUESTIONS = 2000;
const ALIVE = 'alive';

const isScenario = (word: string | null): word is Scenario => word !== null && Object.hasOwn(households, word);

function scenarioOfPage(): Scenario {
  const named = wordOfPage('home');
  return isScenario(named) ? named : 'family';
}

/** How the cloud behaves from the first moment: it never answers, or can't be reached. */
const clouds = new Map<string | null, Behaviour>([
  ['silent', { answer: 'silent' }],
  ['none', { reach: 'none' }],
]);

let running: { home: SimulatedHome; scenario: Scenario; stopSaving: () => void; isAlive?: boolean } | undefined;
const listeners = new Map<string, Set<Listener>>();

function start(scenario: Scenario): SimulatedHome {
  setBehaviour(CLOUD, clouds.get(wordOfPage('cloud')) ?? {});
  const home = new SimulatedHome(households[scenario](), {
    deliver(event, payload) {
      for (const listener of [...(listeners.get(event) ?? [])]) listener(payload);
    },
    behaviourOf,
    requests: requestsTo,
  });
  running = { home, scenario, stopSaving: saveChanges(scenario, home) };
  home.start();
  home.clock.after(FIRST_QUESTIONS, () => void comeAlive(), ALIVE);
  return home;
}

export const home = (): SimulatedHome => running?.home ?? start(scenarioOfPage());

/** What was under way goes on, schedules and recipes run. */
export async function comeAlive(): Promise<void> {
  const { clock } = home();
  const life = await import('./effects/resume').catch(() => undefined);
  if (!running || running.home.clock !== clock || running.isAlive) return;
  if (life) {
    running.isAlive = true;
    life.resume(running.home);
  } else clock.after(FIRST_QUESTIONS, () => void comeAlive(), ALIVE); // the page is offline
}

const isHeard = () => [...listeners.values()].some((heard) => heard.size > 0);

/**
 * Starts the scenario from its beginning; whoever waits for the old home goes on with the new one. An app that is
 * open would mix two houses: the page opens anew with the other one.
 */
export function restart(scenario: Scenario = running?.scenario ?? scenarioOfPage()): void {
  const before = running;
  forgetChanges(scenario);
  const { location } = globalThis as Partial<typeof globalThis>;
  if (location && isHeard() && scenario !== before?.scenario) {
    const address = new URL(location.href);
    address.searchParams.set('home', scenario);
    location.assign(address);
    return;
  }
  before?.stopSaving();
  forgetTraffic();
  start(scenario);
  before?.home.clock.stop();
}

export function listen(event: string, listener: Listener): () => void {
  const heard = listeners.get(event) ?? new Set();
  listeners.set(event, heard.add(listener));
  return () => heard.delete(listener);
}
