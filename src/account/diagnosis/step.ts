import type { Clock, load, refresh, send } from '../../data';
import type { NetworkState } from '../../platform/network';
import type { FoundHub } from '../../protocol/texts/discovery';

/** What the checks work with; a test gives its own. */
export interface Tools extends Clock {
  send: typeof send;
  load: typeof load;
  refresh: typeof refresh;
  readWifi(): Promise<NetworkState | undefined>;
  /** Rejects when nobody answers there. */
  fetch(address: string): Promise<unknown>;
  /** The library's own way to ask a hub, where it has one. Rejects, too. */
  ping?(uid: string): Promise<unknown>;
  isInstaller(): boolean;
}

export interface Hub extends FoundHub {
  name: string;
}

export interface Context extends Tools {
  /** The hub in question, from the third check on. */
  hub: Hub;
  /** The page has been left. */
  signal: AbortSignal;
}

/** After a doubtful check the next ones can still tell more; a failed one is the last. */
type Outcome = 'passed' | 'doubtful' | 'failed';
/** The search also hands over the hubs that it has found. */
export type Result = readonly [outcome: Outcome, text: string, hubs?: readonly Hub[]];

export interface Step {
  title: string;
  /** What people wait for, where it can take minutes. */
  takesLong?: string;
  /** Its text is worth reading when all is well, too. */
  tellsMore?: boolean;
  run(context: Context): Promise<Result>;
}
