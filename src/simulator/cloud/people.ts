/** Who has an account in the simulated cloud, and what belongs to it. */
import { defaultUser, globalScene, INSTALLER_SITE, type Row } from '../../protocol';
import { texts } from '../../protocol/codecs';
import { isObject, parseJson } from '../../values/parse';
import { CLOUD, type Home } from '../home';
import type { Household } from '../household';
import { households } from '../households';
import { reachable } from '../households/account';
import { neighbour } from '../households/family';
import { hubsOf, isLocal, linkOf } from '../queries/hubs';
import { ownerOf, setOwner } from './ownership';

const ACTIVE = 1;
const UNVERIFIED = 4;
const LOCKED = 5;

interface Person {
  /** Missing: any will do. A password that somebody types into a demonstration must be kept nowhere. */
  password?: string;
  status: number;
  household: () => Household;
}

/** People to try out what sign-in can lead to; everybody may know these passwords. */
const samples: Readonly<Record<string, Person>> = {
  'kim@example.org': { password: 'Sunny-Day-7', status: ACTIVE, household: households.family },
  'ines@example.org': { password: 'Spanner-12', status: ACTIVE, household: households.installer },
  'noa@example.org': {
    password: 'Postbox-3',
    status: UNVERIFIED,
    household: () => withPerson(households.empty(), 'noa@example.org', { firstName: 'Noa', lastName: 'Brandt' }),
  },
  'robin@example.org': { password: 'Lantern-6', status: ACTIVE, household: neighbour },
  'max@example.org': { password: 'Padlock-4', status: LOCKED, household: households.empty },
  'rosa@example.org': { password: 'Welcome-5', status: ACTIVE, household: households.empty },
};

interface Registration {
  firstName: string;
  lastName: string;
  address: string;
  suburb: string;
  state: string;
  country: string;
  isInstaller: boolean;
  /** Hubs found at home, which are linked with the account. */
  hubs: readonly Hub[];
}

interface Hub {
  uid: string;
  name: string;
}

interface Entry extends Partial<Registration> {
  status?: number;
  /** The account was deleted; false once its e-mail has signed up again. */
  isGone?: boolean;
}

/** The key for what this cloud has learned: who signed up, followed the link in the e-mail, or has left. */
const LEARNED = 'people';
/** Whether an account is that of a wall controller, which has no password. */
export const isWallController = (email: string): boolean => email.toLowerCase().endsWith('@hwc');

const learned = ({ keys }: Home): Readonly<Record<string, Entry>> => {
  const people = parseJson(keys.get(LEARNED));
  return isObject(people) ? (people as Record<string, Entry>) : {};
};
const learn = (home: Home, email: string, entry: Entry) => {
  const people = learned(home);
  const id = email.toLowerCase();
  home.keys.set(LEARNED, JSON.stringify({ ...people, [id]: { ...people[id], ...entry } }));
};

function find(home: Home, email: string): Person | undefined {
  const id = email.toLowerCase();
  if (isWallController(id)) return { status: ACTIVE, household: () => withPerson(households.wall(), email) };
  const entry = learned(home)[id];
  if (entry?.isGone) return undefined;
  const sample = samples[id];
  if (sample && entry?.isGone === undefined) return { ...sample, status: entry?.status ?? sample.status };
  return entry && { status: entry.status ?? UNVERIFIED, household: () => withPerson(households.empty(), email, entry) };
}

/** Every installer who signs up here has this one: the code that somebody types is kept nowhere. */
export const INSTALLER_CODE = '204817';

const withPerson = (
  household: Household,
  email: string,
  { isInstaller, hubs = [], ...entry }: Entry = {},
): Household => ({
  ...household,
  systems: [
    ...household.systems.filter(([uid]) => !hubs.some((hub) => hub.uid === uid)),
    ...hubs.map(({ uid, name }) => reachable(uid, name)),
  ],
  user: defaultUser.write({ ...entry, ...(isInstaller && { installerCode: INSTALLER_CODE }), email }, household.user),
});

export const statusOf = (home: Home, email: string): number => find(home, email)?.status ?? ACTIVE;

/** Stands in place of the locations until the account's e-mail is verified. */
const unverified: Row = ['9', '0', '0', '0', 'Unverified', '', '{}'];

/** The e-mail is opened and its link followed. */
const VERIFICATION = 30_000;
const VERIFYING = 'verification';

/** Sends the e-mail with the link; soon it is followed. */
export function sendVerification(home: Home, email: string): void {
  home.clock.after(VERIFICATION, () => markVerified(home, email), VERIFYING);
}

/** A link that was on its way when the page was reloaded is followed all the same. */
export function resumeVerification(home: Home): void {
  const { email } = defaultUser.read(home.user);
  const isUnderWay = home.clock.awaits(VERIFYING);
  if (!isUnderWay && learned(home)[email.toLowerCase()]?.status === UNVERIFIED) sendVerification(home, email);
}

function markVerified(home: Home, email: string): void {
  learn(home, email, { status: ACTIVE });
  if (defaultUser.read(home.user).email.toLowerCase() !== email.toLowerCase()) return;
  const placeholder = home.rows.find(CLOUD, 'site', INSTALLER_SITE);
  if (placeholder) home.rows.remove(placeholder);
}

/** Gives the reason when it can't be. */
export function signUp(home: Home, email: string, registration: Registration): string | undefined {
  if (find(home, email)) return 'Account already exists';
  for (const { uid } of registration.hubs) {
    if (!home.rows.find(uid, 'access')) return `Device doesn't exist: ${uid}`;
    if (ownerOf(home, uid) !== '') return `${uid} is registed by another account`;
  }
  for (const { uid } of registration.hubs) setOwner(home, uid, email);
  learn(home, email, { ...registration, status: UNVERIFIED, isGone: false });
  sendVerification(home, email);
}

export const forget = (home: Home, email: string): void => learn(home, email, { isGone: true });

export type Refusal = 'InvalidLoginAccount' | 'IncorrectPassword' | 'AccountLocked';

export function refusalOf(home: Home, email: string, password: string): Refusal | undefined {
  const person = find(home, email);
  if (!person) return 'InvalidLoginAccount';
  if (person.status === LOCKED) return 'AccountLocked';
  return person.password === undefined || person.password === password ? undefined : 'IncorrectPassword';
}

/** Rows that belong to an account, not to a hub. */
const OWN_ROWS = ['site', 'room', 'recipe', globalScene.group];
/** The pictures of an account's locations and rooms, and the order of these. */
const OWN_KEY = /^(SiteInf|rooms)_/;

/** The key for who has moved in since the start, the present account last. */
export const RESIDENTS = 'residents';

/** Brings what belongs to another account. Of the hubs those in the house stay, whoever signs in: they can be linked. */
export function moveIn(home: Home, email: string): void {
  if (defaultUser.read(home.user).email.toLowerCase() === email.toLowerCase()) return;
  const household = find(home, email)?.household();
  if (!household) return;

  for (const key of [...home.keys.keys()].filter((name) => OWN_KEY.test(name))) home.keys.delete(key);
  home.rows.moveIn(() => replaceRows(home, household));
  for (const [key, value] of Object.entries(household.keys ?? {})) home.keys.set(key, value);

  const others = texts.read(home.keys.get(RESIDENTS)).filter((other) => other !== email);
  home.keys.set(RESIDENTS, texts.write([...others, email]));
}

function replaceRows(home: Home, household: Household): void {
  const left = [...OWN_ROWS.flatMap((group) => home.rows.list(group, CLOUD)), ...home.rows.list('access')];
  for (const row of left) home.rows.remove(row);
  const found = hubsOf(home).filter((uid) => isLocal(linkOf(home, uid)));
  for (const uid of hubsOf(home)) if (!found.includes(uid)) home.rows.removeHub(uid);
  for (const row of [...found.map((uid) => reachable(uid, '', 'none')), ...household.systems]) home.rows.add(row);
  for (const row of [...household.rows, ...(household.playlist ?? [])]) {
    if (home.rows.now(row) === row) home.rows.add(row);
  }

  const { email } = defaultUser.read(household.user);
  if (statusOf(home, email) === UNVERIFIED) home.rows.add(unverified);
  const fields = Object.entries(defaultUser.at).map(([name, index]) => [name, household.user[index] ?? '']);
  home.rows.patch(home.user, Object.fromEntries(fields));
}
