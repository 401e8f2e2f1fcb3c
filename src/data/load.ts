/** What queries answer. The library tells some of it in several places: here each row has all that is known of it. */
import { loadDevices } from '../native';
import {
  acSystem,
  asksForOne,
  deviceSystem,
  familyOf,
  isFirstUnit,
  type Query,
  type Row,
  settingsAc,
  settingsSystem,
  tellsComponents,
} from '../protocol';
import { isPassword } from '../protocol/texts/settingsHead';
import { isHub, wholeHub } from '../protocol/wholeHub';
import { hasSettings, withSettings } from '../protocol/withSettings';
import { assemble } from './assembled';
import { MOMENT, unlessItFails } from './calls';
import { sleep } from './timers';

const settings: Query = ['Settings'];

/** What opens a system never leaves this file: others only learn whether nothing does. */
function withoutPasswords(row: Row): Row {
  const { sub, passwords } = settingsSystem.read(row);
  const open = sub === acSystem.group ? settingsAc.write({ lockCode: '' }, row) : row;
  return settingsSystem.write({ passwords: isPassword(passwords, '') ? '||' : '' }, open);
}

async function ask(query: Query): Promise<readonly Row[] | undefined> {
  const rows = await unlessItFails(query, loadDevices(query));
  return Array.isArray(rows) ? rows : undefined;
}

/** Questions whose last answer had rows. */
const known = new Set<string>();
/** The settings of all hubs, as last told. */
let settingsTold: readonly Row[] = [];
/** Whoever asks for them within a moment shares the answer. */
let settingsAsked = { at: Number.NEGATIVE_INFINITY, answer: Promise.resolve() };

/** Somebody else is about to sign in. */
export function forgetAnswers(): void {
  known.clear();
  settingsTold = [];
  settingsAsked = { at: Number.NEGATIVE_INFINITY, answer: Promise.resolve() };
}

/** While it is read anew a list may answer with nothing: that counts when a second answer says the same. */
async function askSurely(query: Query): Promise<readonly Row[] | undefined> {
  const question = query.join('|');
  let rows = await ask(query);
  if (rows?.length === 0 && known.has(question) && !asksForOne(query)) {
    await sleep(1000);
    rows = await ask(query);
  }
  if (rows?.length === 0) known.delete(question);
  else if (rows) known.add(question);
  return rows;
}

async function settingsNow(): Promise<readonly Row[]> {
  if (performance.now() - settingsAsked.at > MOMENT) {
    const answer = ask(settings).then((rows = settingsTold) => {
      settingsTold = rows.map(withoutPasswords);
    });
    settingsAsked = { at: performance.now(), answer };
  }
  await Promise.race([settingsAsked.answer, sleep(MOMENT)]);
  return settingsTold;
}

async function loadWhole(query: Query): Promise<readonly Row[] | undefined> {
  const rows = await askSurely(query);
  if (!rows || !tellsComponents(query)) return rows;
  const told = rows.some(hasSettings) ? await settingsNow() : [];
  const whole = rows.map((row) => (hasSettings(row) ? withSettings(row, told) : (familyOf(row)?.whole(row) ?? row)));
  return query[0] === 'CategoryDevices' ? whole.filter((row) => !isFirstUnit(row)) : whole;
}

/** Lists have the lighting systems beside the hubs. */
async function withWholeHubs(rows: readonly Row[]): Promise<readonly Row[]> {
  const [first = [], ...others] = rows;
  const isAlone = isHub(first) && others.length === 0;
  const told = isAlone ? await ask(['GetCompKV', first[0] ?? '', deviceSystem.group, '0']) : rows;
  return rows.map((row) => (isHub(row) ? wholeHub(row, told ?? []) : row));
}

/** Undefined when the library had nothing to say; an empty list when nothing matched. */
export async function load(query: Query): Promise<readonly Row[] | undefined> {
  const told = await (assemble(query, loadWhole) ?? loadWhole(query));
  const rows = told?.some(isHub) && tellsComponents(query) ? await withWholeHubs(told) : told;
  return query[0] === settings[0] ? rows?.map(withoutPasswords) : rows;
}

/** What can be set of the system's hub, if the password opens it; false: it doesn't. Undefined when nobody answers. */
export async function unlockSettings(system: Row, password: string): Promise<readonly Row[] | false | undefined> {
  const own = (await loadWhole(settings))?.filter(([uid]) => uid === system[0]);
  const { passwords } = settingsSystem.read(own?.find(([, sub]) => sub === system[1]));
  return own && isPassword(passwords, password) && own.map(withoutPasswords);
}
