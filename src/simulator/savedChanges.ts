/** What has changed since the household moved in, kept in the browser until the scenario is started anew. */
import type { Row } from '../protocol';
import { isObject, parseJson } from '../values/parse';
import { layoutOf, type Place, settingsFields } from './layouts';
import type { Store } from './store';

type Texts = Readonly<Record<string, string>>;

interface Changes {
  /** By place; null for what has gone. */
  rows: Record<string, Row | null>;
  settings: Record<string, Texts>;
  keys: Record<string, string>;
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
  const [uid = '', sub = '', idx = ''] = key.split('_');
  return [uid, sub, idx];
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

function changesOf(rows: Store, keys: ReadonlyMap<string, string>, changed: ReadonlySet<string>): Changes {
  const changes: Changes = { rows: {}, settings: {}, keys: {} };
  for (const key of changed) {
    const place = placeAt(key);
    const row = rows.find(...place);
    const settings = rows.settingsAt(key);
    changes.rows[key] = row ? withoutSecrets(place, row) : null;
    if (settings) changes.settings[key] = withoutSecretSettings(settings);
  }
  for (const [key, value] of keys) if (!key.startsWith('face_')) changes.keys[key] = value;
  return changes;
}

function restore(rows: Store, keys: Map<string, string>, { rows: kept, settings, keys: values }: Changes): void {
  for (const [key, row] of Object.entries(kept)) {
    const place = placeAt(key);
    const held = rows.find(...place);
    if (row)
      rows.put(
        place,
        row.map((text, index) => (text === HIDDEN ? held?.[index] || text : text)),
      );
    else if (held) rows.remove(held);
  }
  for (const [key, texts] of Object.entries(settings)) rows.setSettings(key, { ...rows.settingsAt(key), ...texts });
  for (const [key, value] of Object.entries(values)) keys.set(key, value);
}

/** Brings back what was changed and keeps what changes from now on. The result ends that. */
export function saveChanges(scenario: string, rows: Store, keys: Map<string, string>): () => void {
  const storage = browserStorage();
  if (!storage) return () => {};
  const changed = new Set<string>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const write = () => {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = undefined;
    try {
      storage.setItem(storageKey(scenario), JSON.stringify(changesOf(rows, keys, changed)));
    } catch {
      // The browser's store is full or closed: the changes last until the page does.
    }
  };
  rows.onChange = (key) => {
    if (key) changed.add(key);
    timer ??= setTimeout(write, WRITE_DELAY);
  };

  const saved = parseJson(storage.getItem(storageKey(scenario)));
  if (isObject(saved)) restore(rows, keys, { rows: {}, settings: {}, keys: {}, ...saved });

  globalThis.addEventListener?.('pagehide', write);
  return () => {
    clearTimeout(timer);
    timer = undefined;
    rows.onChange = () => {};
    globalThis.removeEventListener?.('pagehide', write);
  };
}

export const forgetChanges = (scenario: string): void => browserStorage()?.removeItem(storageKey(scenario));
