import { type Call, type Row, wallSwitch } from '../protocol';
import { ring } from './effects/calls';
import { WAITS_FOR_PAIRING } from './effects/pairing';
import { type PressWay, pressButton } from './effects/wallSwitch';
import type { Behaviour } from './home';
import type { Scenario } from './household';
import { comeAlive, home, restart } from './running';
import { callsSoFar, clearCalls, setBehaviour } from './traffic';

/** Steers and watches the home: `simulatedHome` in the browser's console and in tests. */
export const steering = {
  /** The commands, queries and refresh requests so far, secrets blotted out. */
  calls: callsSoFar,
  clearCalls,

  /** Rows as the app reads them. */
  query: (query: Call): Row[] => home().query(query),
  row: (uid: string, sub: string, idx = '0'): Row | undefined => home().query(['GetCompKV', uid, sub, idx])[0],

  /** Changes fields as the hub itself would. */
  patch(uid: string, sub: string, idx: string, fields: Readonly<Record<string, string>>): void {
    const row = home().rows.find(uid, sub, idx);
    if (!row) throw new Error(`Nothing stands at ${uid}, ${sub}, ${idx}`);
    home().rows.patch(row, fields);
  },
  emit: (event: string, text?: string): void => home().emit(event, text),
  /** Shows the other interface, as its menu does: "modern" is the older one. */
  switchTheme: (theme: 'life' | 'modern'): void => void home().serve('switchTheme', theme),

  /** How a hub behaves from now on, "*" for all of them, "999999999" for the cloud account; {} is as usual. */
  behave(uid: string, behaviour: Behaviour): void {
    const simulated = home();
    setBehaviour(uid, behaviour);
    simulated.reachChanged();
  },
  /** What hubs find when they pair: a type code such as "CGPO", "switch", "reed", "irrigation", "power", "split", "lock", "speaker" or "nothing". */
  pairNext: (found: string): void => void home().keys.set(WAITS_FOR_PAIRING, found),
  /** Somebody presses a button of a wall switch, by the switch's index, or holds it. */
  press(uid: string, idx: string, button: 1 | 2 | 3 = 1, way: PressWay = 'press'): void {
    const row = home().rows.find(uid, wallSwitch.group, idx);
    if (row) pressButton(home(), row, button, way);
  },
  /** A doorbell rings, the first one unless a camera key is given; "closed" as if nobody had the app open. */
  ring: (camKey?: string, app: 'open' | 'closed' = 'open'): void => ring(home(), camKey, app === 'closed'),
  /** Moves the home's clock forward. */
  async advance(ms: number): Promise<void> {
    await comeAlive();
    await home().clock.advance(ms);
  },
  /** Starts a scenario anew, the present one unless another is named. */
  reset: (scenario?: Scenario): void => restart(scenario),
};
