/** What effects, services and the cloud may use of the simulated home. */
import { ACCOUNT, type Row } from '../protocol';

export type Reach = 'local' | 'cloud' | 'none';

/** How a hub or the cloud answers. */
export interface Behaviour {
  /** Milliseconds until a call is answered. */
  delay?: number;
  answer?: 'ok' | 'ERR' | 'reject' | 'silent';
  reach?: Reach;
  /** Milliseconds until its rows show what a command has done. */
  lag?: number;
  /** Names of commands that it answers and forgets, each once. */
  loses?: readonly string[];
}

/**
 * What a command to a component does beyond the fields that the vocabulary says it sets: these are set already,
 * and arguments that the vocabulary refuses never get here. `row` is the component as it was before; where there
 * is none (a hub without an AC system is asked for its firmware), it holds the address only.
 * The arguments are those after the address; give those that may be missing a default.
 * A text returned or promised is the reply, and nothing returned means "OK" (or "{OK}"). After "ERR" the row is
 * put back as it was.
 */
export type Effect = (home: Home, row: Row, ...args: string[]) => Reply;

/**
 * As an effect, for commands to no single component: `args` is all that follows "X". What has to do with the
 * search for hubs (`localServices`, `setAppInitialed`) is in `network.ts`.
 */
export type Service = (home: Home, ...args: string[]) => Reply;

// biome-ignore lint/suspicious/noConfusingVoidType: most effects have nothing to say.
export type Reply = string | void | Promise<string | void>;

/** What can be read of the home: as it is, or as the app's library holds it. */
export interface Source {
  readonly rows: ReadRows;
  readonly clock: Clock;
  readonly keys: ReadonlyMap<string, string>;
  /** The account record, as `getDefaultUser` answers it. */
  readonly user: Row;
  /** How a hub is reached now, whose rows usually have this link code. */
  linkNow(uid: string, usual: string): string;
  /** Nobody answers there, and hubs are reached at home only. */
  isCloudAway(): boolean;
  /** A stored row as readers see it, with what it copies from other rows. */
  shown(row: Row): Row;
  /** Commands sent to a hub so far, other requests, and those that failed. */
  requests(uid: string): readonly [sent: number, other: number, failed: number];
}

export interface Home extends Source {
  readonly rows: Rows;
  /**
   * Stored keys (`GetMMKV`, `AppConfigs`); they survive a reload, those that begin with "face_" excepted.
   * `rooms_91` holds the order of a site's rooms: their ids joined by ",".
   */
  readonly keys: Map<string, string>;

  /** Listeners hear it after the running command has been answered. */
  emit(event: string, text?: string): void;
  /** Carries out another command on a component, as if it had been sent: for scenes, favourites, groups. */
  command(row: Row, name: string, ...args: string[]): void;
  /** Moves a number of a row to `target` in steps, `stepMs` for each 1; a new move of the same field replaces it. */
  moveTowards(row: Row, field: string, target: number, stepMs: number, arrived?: () => void): void;
  /** The app's library has these rows read anew from their hub, as after a request for them. */
  renew(uid: string, group: string, idx?: string): void;
  /** How a hub is reached from now on; without a word as usual. */
  reach(uid: string, reach?: Reach): void;
}

/** The id under which the cloud account's own rows stand. */
export const CLOUD = ACCOUNT;

export interface ReadRows {
  find(uid: string, sub: string, idx?: string): Row | undefined;
  /** The rows of one group, by index; without a uid those of all hubs. */
  list(sub: string, uid?: string): readonly Row[];
  /** A field's text by its name, in the row given. */
  get(row: Row, field: string): string;
}

/**
 * All rows by address. Sites stand at (`CLOUD`, "site", "91"), rooms at (`CLOUD`, "room", "9103"), recipes at
 * (`CLOUD`, "recipe", index), accessible systems at (uid, "access").
 *
 * Rows are never changed in place: a changed row is a new array, so that readers can compare by identity.
 * An old array still names its component, so effects may keep one while time passes.
 */
export interface Rows extends ReadRows {
  /** The present row of the component that an older array stands for. */
  now(row: Row): Row;
  /**
   * Writes texts by field name. Names that only the settings layout of the component has (`airflowLock`,
   * `lockCode`, `googleSync` …) are kept beside the row; `Extra.Quiet` is a member, `Delays.1` a part of a list.
   * Copies that other rows and layouts show follow by themselves: a zone's copies of its AC system, door
   * summaries, the contents of rooms, settings layouts, fan-coil unit 0.
   */
  patch(row: Row, fields: Readonly<Record<string, string>>): Row;
  /** Puts a row at the address it carries, in place of one that is there. */
  add(row: Row): Row;
  remove(row: Row): void;
  /** Calls after each change of a row or a stored key. There is one listener. */
  watch(hear: () => void): void;
  /** Removes everything of a hub. */
  removeHub(uid: string): void;
  /** What comes and goes meanwhile does so again when the same people move in another time: it isn't saved. */
  moveIn(furnish: () => void): void;
}

/** Real time, which tests can move forward. */
export interface Clock {
  /** Milliseconds since 1970. */
  now(): number;
  /** Each returns a function that ends it. A later action with the same key replaces the pending one. */
  after(ms: number, action: () => void, key?: string): () => void;
  every(ms: number, action: () => void, key?: string): () => void;
  /** Whether an action with this key is still to come. */
  awaits(key: string): boolean;
  sleep(ms: number): Promise<void>;
  /** Those who wait for the same moment go on in the order in which they came. */
  until(moment: number): Promise<void>;
}
