import { acFavourite, acSystem, addressOf, deviceSystem, keyOf, type Row, speaker, vrfUnit, zone } from '../protocol';
import { keys as storedKeys } from '../protocol/keys';
import { takerOf } from '../protocol/outcome';
import { sameTexts } from '../values/lists';
import { MovableClock } from './clock';
import { account } from './cloud/account';
import { noteCommand } from './cloud/journal';
import { effects, services } from './effects';
import { toldBy } from './generation';
import { HeldRows } from './heldRows';
import { type Behaviour, CLOUD, type Home, type Reach, type Reply, type Service, type Source } from './home';
import type { Household } from './household';
import type { Place } from './layouts';
import { networkServices, reachableHubs, refreshes, tellRemoteHubs } from './network';
import { queries } from './queries';
import { completed, reached } from './queries/copies';
import { isSignedIn } from './queries/hubs';
import { renewedBy } from './renewals';
import { Store } from './store';

const linkCodes: Readonly<Record<Reach, string>> = { local: '11', cloud: '1', none: '0' };
const withoutCloud: Readonly<Record<string, string>> = { '12': '11', '1': '0' };

/** What moves reports its position at most so often. */
const REPORT = 500;

/** Commands by which the app finds out whether a hub answers: their reply says so, whatever they carry. */
export const probes = ['dismissFilterAlert', 'changePageName', 'setVrfUnitSetpoint'];

const climateGroups = [acSystem.group, zone.group, acFavourite.group, vrfUnit.group];
/** What an AC system answers while it's locked: besides the probes its versions, and its code. */
const takenLocked = ['infoHwlist', 'infoPing', 'setACSysLock', ...probes];

/** Commands to these groups also reach a hub that has no such system: it answers for itself. Speakers are named behind. */
const hubItself = [acSystem.group, deviceSystem.group, speaker.group];
/** Favourites have a place for each device that a hub can have, whether it's there or not. */
const toPlaces = ['setDevFavSettings'];

const allServices: Readonly<Record<string, Service>> = {
  ...services,
  ...account,
  ...networkServices,
};

/** What the account keeps of homes: these are what can show there later. */
const kept = ['manageSite', 'manageRoom', 'manageScene', 'manageRecipe', 'cleanPinned'];

/** The events after which the cloud reaches other hubs than before. */
const sessionEvents = ['onLoginSuccessfully', 'onLogout'];

/** Queries whose answer may change though no row does. */
const unsteady = ['SpeakerPlayState', 'GetHostReqCounter'];

/** Names only: arguments may be secret. */
const warnOf = (what: 'command' | 'query', name: string) => console.warn(`The simulated home knows no ${what} ${name}`);

class StoredKeys extends Map<string, string> {
  onChange = () => {};

  override set(key: string, value: string): this {
    super.set(key, value);
    this.onChange?.();
    return this;
  }

  override delete(key: string): boolean {
    const had = super.delete(key);
    this.onChange?.();
    return had;
  }
}

/** What the home needs of whoever runs it. */
interface Outside {
  deliver(event: string, payload: string): void;
  /** How somebody wants a hub, or the cloud, to behave. */
  behaviourOf(uid: string): Behaviour;
  requests: Source['requests'];
}
const nobody: Outside = { deliver() {}, behaviourOf: () => ({}), requests: () => [0, 0, 0] };

/** Answers queries from what `source` has. Unknown ones have no rows. A row that hasn't changed is the same array each time. */
function answering(source: Source, versionOf: () => number) {
  const answers = new Map<string, { version: number; rows: Row[] }>();
  return ([name = '', ...args]: Row): Row[] => {
    const key = [name, ...args].join('|');
    const held = answers.get(key);
    const version = versionOf();
    if (held?.version === version && !unsteady.includes(name)) return held.rows;
    if (!queries[name]) warnOf('query', name);
    const rows = (queries[name]?.(source, ...args) ?? []).map((row, index) => {
      const shown = source.shown(row);
      const before = held?.rows[index];
      return before && sameTexts(shown, before) ? before : shown;
    });
    answers.set(key, { version, rows });
    return rows;
  };
}

/** The home as it is at a moment, and what commands and time do to it. */
export class SimulatedHome implements Home {
  readonly clock = new MovableClock();
  readonly rows = new Store();
  readonly keys = new StoredKeys();

  private readonly reaches = new Map<string, Reach>();
  private reachable = '';
  private readonly outside: Outside;
  private readonly held = new HeldRows(this.rows, (place, row) => this.told(place, row));
  /** What the app's library answers. */
  readonly answer: (query: Row) => Row[];

  constructor({ rows, user, systems, playlist = [], keys = {} }: Household, outside: Partial<Outside> = {}) {
    this.outside = { ...nobody, ...outside };
    this.rows.moveIn(() => {
      for (const row of [...rows, ...playlist]) this.rows.add(row);
      for (const row of systems) this.rows.put([row[0] ?? '', 'access', '0'], row);
      this.rows.put([CLOUD, 'user', '0'], user);
    });
    // Who has been signed in on this phone for long has answered what it asks newcomers.
    if (isSignedIn(this)) this.keys.set(storedKeys.phoneAccount, 'yes');
    for (const [key, value] of Object.entries(keys)) this.keys.set(key, value);
    this.keys.onChange = () => this.rows.touch();
    this.answer = answering(this.asHeld(), () => this.held.version);
  }

  /** The home as the app's library knows it. */
  private asHeld(): Source {
    const home = this;
    return {
      ...this,
      rows: this.held,
      get user() {
        return home.user;
      },
      shown: (row) => {
        const place = this.held.placeOf(row);
        if (this.held.isCopy(row)) return toldBy(place, reached(this, place, row));
        return this.rows.holds(row) ? toldBy(place, this.shown(row)) : row;
      },
    };
  }

  /** Who is reached by now is no news. */
  start(): void {
    this.reachable = reachableHubs(this);
  }

  requests = (uid: string) => this.outside.requests(uid);

  get user(): Row {
    return this.rows.find(CLOUD, 'user') ?? [];
  }

  emit = (event: string, text = ''): void => {
    this.clock.after(0, () => this.outside.deliver(event, text));
    if (sessionEvents.includes(event)) {
      tellRemoteHubs(this);
      this.reachChanged();
    }
  };

  /** What the hubs would say at this moment. */
  query = answering(this, () => this.rows.version);

  /** The row that stands there, as its hub tells it. */
  private told(place: Place, row: Row): Row {
    return completed(this, place, this.late.get(place.join('_')) ?? row);
  }

  shown = (row: Row): Row => {
    if (!this.rows.holds(row)) return row;
    const place = this.rows.placeOf(row);
    return reached(this, place, this.told(place, row));
  };

  /** What readers still see of rows that have changed since, by place. */
  private readonly late = new Map<string, Row>();

  private showLater(before: ReadonlyMap<string, Row>, lag: number): void {
    for (const [place, row] of before) {
      if (!this.late.has(place)) this.late.set(place, row);
      const show = () => {
        this.late.delete(place);
        this.rows.touch();
      };
      this.clock.after(lag, show, `late ${place}`);
    }
  }

  refresh([name = '', ...args]: Row): void {
    refreshes[name]?.(this, ...args);
    for (const [uid, group, idx] of renewedBy(this, name, args)) this.held.renew(uid, group, idx);
  }

  renew: HeldRows['renew'] = (...what) => this.held.renew(...what);

  command = (row: Row, name: string, ...args: string[]): void => {
    void this.execute([name, ...addressOf(row), ...args]);
  };

  /** Carries out a command and gives its reply. */
  execute(command: Row): Reply {
    const [name = '', uid = '', ...rest] = command;
    const { lag = 0 } = this.outside.behaviourOf(uid === 'X' ? CLOUD : uid);
    if (uid === 'X') {
      if (lag === 0 || !kept.includes(name)) return this.serve(name, ...rest);
      this.clock.after(lag, () => void this.serve(name, ...rest));
      return undefined;
    }
    if (lag === 0) return this.carryOut(command);
    const [reply, before] = this.rows.replacing(() => this.carryOut(command));
    this.showLater(before, lag);
    return reply;
  }

  private carryOut(command: Row): Reply {
    const [name = '', uid = '', ...rest] = command;
    const [sub = '', idx = '', proto = '', ...args] = rest;
    const row = this.rows.find(uid, sub, idx);
    const effect = effects[sub]?.[name];
    const taker = takerOf(command);
    if (!effect && !taker) {
      warnOf('command', `${name} to group "${sub}"`);
      return 'ERR';
    }
    if (!row && !(effect && (hubItself.includes(sub) || toPlaces.includes(name)))) return 'ERR';

    const isProbe = probes.includes(name);
    if (climateGroups.includes(sub) && !takenLocked.includes(name) && this.isLocked(uid)) return 'ERR';
    const changed = row && taker?.apply(name, row, args);
    if (row && taker && !changed) return isProbe ? '{OK}' : 'ERR';
    if (changed) this.rows.add(changed);

    const reply = effect?.(this, row ?? [uid, sub, idx, proto], ...args);
    if (row && reply === 'ERR') this.rows.add(row);
    else if (row) noteCommand(this, row, name, args[0]);
    return reply ?? (isProbe ? '{OK}' : 'OK');
  }

  private isLocked = (uid: string): boolean => acSystem.read(this.rows.find(uid, acSystem.group)).locked;

  /** Commands to no single component, and the account methods of the library. */
  serve(name: string, ...args: string[]): Reply {
    const service = allServices[name];
    if (!service) warnOf('command', name);
    return service ? (service(this, ...args) ?? 'OK') : 'ERR';
  }

  moveTowards = (row: Row, field: string, target: number, stepMs: number, arrived?: () => void): void => {
    const from = Number(this.rows.get(this.rows.now(row), field)) || 0;
    const way = target - from;
    const started = this.clock.now();
    const duration = Math.abs(way) * stepMs;
    const stop = this.clock.every(
      Math.min(REPORT, duration),
      () => {
        const done = duration === 0 ? 1 : Math.min(1, (this.clock.now() - started) / duration);
        this.rows.patch(row, { [field]: String(Math.round(from + way * done)) });
        if (done < 1) return;
        stop();
        arrived?.();
      },
      `${keyOf(row)} ${field}`,
    );
  };

  reach = (uid: string, reach?: Reach): void => {
    if (reach) this.reaches.set(uid, reach);
    else this.reaches.delete(uid);
    this.reachChanged();
  };

  isCloudAway = (): boolean => {
    const { answer, reach } = this.outside.behaviourOf(CLOUD);
    return answer === 'silent' || reach === 'none';
  };

  linkNow = (uid: string, usual: string): string => {
    const reach = this.reaches.get(uid) ?? this.outside.behaviourOf(uid).reach;
    const link = reach ? linkCodes[reach] : usual;
    if (uid === CLOUD) return this.isCloudAway() ? '0' : link;
    const isCloudOpen = !this.isCloudAway() && isSignedIn(this);
    return isCloudOpen ? link : (withoutCloud[link] ?? link);
  };

  /** Readers see it with their next poll, listeners are told. */
  reachChanged(): void {
    this.rows.touch();
    const reachable = reachableHubs(this);
    if (reachable !== this.reachable) this.emit('onUsableDevicesReady', reachable);
    this.reachable = reachable;
  }
}
