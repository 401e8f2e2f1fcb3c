/** What has changed since the household moved in, kept in the browser until the scenario is started anew. */
import { defaultUser, type Row } from '../protocol';
import { texts } from '../protocol/codecs';
import { isObject, parseJson } from '../values/parse';
import { INSTALLER_CODE, moveIn, RESIDENTS } from './cloud/people';
import { layoutMark, layoutOf, type Place, settingsFields } from './layouts';
import type { SimulatedHome } from './simulatedHome';
import type { Store } from './store';

type Texts = Readonly<Record<string, string>>;

interface Changes {
  /** The layout of the rows. What another build saved in another one can't be read. */
  layout: string;
  /** By place: the fields that differ, by index; all of them for a row that is new, null for one that has gone. */
  rows: Record<string, Row | Readonly<Record<number, string>> | null>;
  settings: Record<string, Texts>;
  /** Null for what has gone. */
  keys: Record<string, string | null>;
}

const WRITE_DELAY = 500;
/** Stands where a secret was: the household's own comes back, if it had one there. */
const HIDDEN = '•••';

/** Missing outside browsers, and closed in some. */
function browserStorage(): Storage | undefined {
  try {
    return globalThis.localStorage;
  } catch {
    return undefined;
  }
}

const storageKey = (scenario: string) => `simulatedHome.${scenario}`;

const placeAt = (key: string): Place => {
  const [uid = '', sub = '', ...idx] = key.split('_');
  return [uid, sub, idx.join('_')];
};

function withoutSecrets(place: Place, row: Row): Row {
  const kept = [...row];
  for (const [index, { isSecret, members = {} }] of Object.values(layoutOf(place, row).fields)) {
    const secrets = Object.entries(members).filter(([, member]) => member.isSecret);
    if (isSecret && kept[index]) kept[index] = HIDDEN;
    if (secrets.length > 0)
      kept[index] = JSON.stringify(parseJson(kept[index]), (name, value) =>
        secrets.some(([secret]) => secret === name) ? undefined : value,
      );
  }
  return kept;
}

const withoutSecretSettings = (texts: Texts): Texts =>
  Object.fromEntries(Object.entries(texts).filter(([field]) => !settingsFields[field]?.[1].isSecret));

function changeOf(place: Place, row: Row | undefined, before: Row | undefined) {
  if (!row) return null;
  const kept = withoutSecrets(place, row);
  if (before?.length !== row.length) return kept;
  return Object.fromEntries(kept.flatMap((text, index) => (row[index] === before[index] ? [] : [[index, text]])));
}

function changesOf({ rows, keys }: SimulatedHome, keysBefore: ReadonlyMap<string, string>, changed: Iterable<string>) {
  const changes: Changes = { layout: layoutMark(), rows: {}, settings: {}, keys: {} };
  for (const key of changed) {
    const place = placeAt(key);
    const [row, before] = [rows.find(...place), rows.furniture.get(key)];
    const settings = rows.settingsAt(key);
    if (row !== before) changes.rows[key] = changeOf(place, row, before);
    if (settings) changes.settings[key] = withoutSecretSettings(settings);
  }
  for (const key of new Set([...keysBefore.keys(), ...keys.keys()])) {
    const value = keys.get(key);
    if (value !== keysBefore.get(key) && !key.startsWith('face_')) changes.keys[key] = value ?? null;
  }
  return changes;
}

function restoreRow(rows: Store, key: string, change: Changes['rows'][string]): void {
  const place = placeAt(key);
  const held = rows.find(...place);
  if (!change) {
    if (held) rows.remove(held);
    return;
  }
  const isWhole = Array.isArray(change);
  if (!isWhole && !held) return;
  const row = isWhole ? [...(change as Row)] : [...(held ?? [])];
  for (const [index, text] of Object.entries(change)) {
    row[Number(index)] = text === HIDDEN ? held?.[Number(index)] || text : text;
  }
  rows.put(place, row);
}

function restoreKeys(keys: Map<string, string>, values: Changes['keys']): void {
  for (const [key, value] of Object.entries(values)) {
    if (value === null) keys.delete(key);
    else keys.set(key, value);
  }
}

/** Undefined also for what was saved in another layout, or is damaged: the house is then as it was furnished. */
function readSaved(text: string | null): Changes | undefined {
  const saved = parseJson(text) as Changes | undefined;
  const isWhole = isObject(saved) && [saved.rows, saved.settings, saved.keys].every(isObject);
  return isWhole && saved.layout === layoutMark() ? saved : undefined;
}

function restore(home: SimulatedHome, { rows, settings, keys }: Changes): void {
  // Moving in asks for the keys of who has signed up here, and forgets those of who lived here before.
  restoreKeys(home.keys, keys);
  for (const email of texts.read(home.keys.get(RESIDENTS))) moveIn(home, email);
  restoreKeys(home.keys, keys);
  for (const [key, change] of Object.entries(rows)) restoreRow(home.rows, key, change);
  // Who has become an installer still is one.
  if (defaultUser.read(home.user).installerCode === HIDDEN) {
    home.rows.patch(home.user, { installerCode: INSTALLER_CODE });
  }
  for (const [key, changes] of Object.entries(settings))
    home.rows.setSettings(key, { ...home.rows.settingsAt(key), ...changes });
  home.rows.onMoved(); // the app's library still has what it had read: nobody needs to ask anew
}

/** What is stored, with what this page knows better: of another page's changes only those to the same are gone. */
function onto<Change>(
  stored: Readonly<Record<string, Change>> = {},
  changed: ReadonlySet<string>,
  mine: Readonly<Record<string, Change>>,
): Record<string, Change> {
  const others = Object.entries(stored).filter(([key]) => !changed.has(key));
  return { ...Object.fromEntries(others), ...mine };
}

/** Brings back what was changed and keeps what changes from now on. The result ends that. */
export function saveChanges(scenario: string, home: SimulatedHome): () => void {
  const storage = browserStorage();
  if (!storage) return () => {};
  const { rows, keys } = home;
  const keysBefore = new Map(keys);
  /** Since this page last wrote: what another page has changed after that is newer. */
  const changed = new Set<string>();
  let keysRead = keysBefore;
  /** As `changed`, of keys. */
  const changedKeys = () =>
    new Set([...keysRead.keys(), ...keys.keys()].filter((key) => keys.get(key) !== keysRead.get(key)));
  let timer: ReturnType<typeof setTimeout> | undefined;

  const write = () => {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = undefined;
    try {
      const others = readSaved(storage.getItem(storageKey(scenario)));
      const mine = changesOf(home, keysBefore, changed);
      const all: Changes = {
        ...mine,
        rows: onto(others?.rows, changed, mine.rows),
        settings: onto(others?.settings, changed, mine.settings),
        keys: onto(others?.keys, changedKeys(), mine.keys),
      };
      storage.setItem(storageKey(scenario), JSON.stringify(all));
      changed.clear();
      keysRead = new Map(keys);
    } catch {
      // The browser's store is full or closed: the changes last until the page does.
    }
  };
  rows.onChange = (key) => {
    if (key) changed.add(key);
    timer ??= setTimeout(write, WRITE_DELAY);
  };

  const saved = readSaved(storage.getItem(storageKey(scenario)));
  if (saved) restore(home, saved);
  keysRead = new Map(keys);

  globalThis.addEventListener?.('pagehide', write);
  return () => {
    clearTimeout(timer);
    timer = undefined;
    rows.onChange = () => {};
    globalThis.removeEventListener?.('pagehide', write);
  };
}

export const forgetChanges = (scenario: string): void => browserStorage()?.removeItem(storageKey(scenario));
