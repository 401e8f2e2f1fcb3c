/** Calls to the native library for callers that go on without an answer: none of these rejects. */
import { loadDevices, refreshDevices, sendCommand } from '../native';
import { logFailure } from '../native/log';
import {
  acSystem,
  asksForOne,
  type Call,
  deviceSystem,
  familyOf,
  isFirstUnit,
  type Query,
  type Refresh,
  type Row,
  settingsAc,
  settingsSystem,
  tellsComponents,
} from '../protocol';
import { isPassword } from '../protocol/texts/settingsHead';
import { isHub, wholeHub } from '../protocol/wholeHub';
import { hasSettings, withSettings } from '../protocol/withSettings';
import { assemble } from './assembled';
import { createLater, sleep } from './timers';

async function unlessItFails<T>(call: Call, answer: Promise<T>): Promise<T | undefined> {
  try {
    return await answer;
  } catch (error) {
    logFailure(call, error);
    return undefined;
  }
}

/** Some hubs tell their rows a moment after they have replied, in milliseconds. */
const MOMENT = 400;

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

/** Resolves to the reply; "ERR" when the command was refused or failed. */
export async function send(command: Call): Promise<string> {
  return (await unlessItFails(command, sendCommand(command))) ?? 'ERR';
}

/** Sends a command. Resolves to whether it was taken. */
export const succeeds = async (command: Call): Promise<boolean> => (await send(command)) !== 'ERR';

/** Has hubs or the cloud read anew. Once it resolves, reads show what they have told; of quick ones already `onReply`. */
export async function askHubs(request: Refresh, onReply?: () => unknown): Promise<void> {
  await unlessItFails(request, refreshDevices(request));
  onReply?.();
  await sleep(MOMENT);
}

/** By then, in milliseconds, a hub has told what it was asked for, and the account its scenes and recipes. */
export const TOLD_AFTER = 3500;

/** Some rows take seconds: who shows a list looks again. */
const LOOKS = [0, 1000, TOLD_AFTER, 8000];
const later = createLater();
const lookers = new Set<() => unknown>();

/** Runs `look` whenever rows may have come that were asked for, until the result is called. */
export function onRenewed(look: () => unknown): () => void {
  lookers.add(look);
  return () => void lookers.delete(look);
}

/** As `askHubs`, and all lists that are shown are read then. */
export async function refresh(request: Refresh, onReply?: () => unknown): Promise<void> {
  await askHubs(request, onReply);
  for (const ms of LOOKS) {
    later(String(ms), ms, () => {
      for (const look of lookers) look();
    });
  }
}
