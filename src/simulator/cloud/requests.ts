/** The HTTP requests that the app sends itself, and who answers them when there is no maker's cloud. */
import { acSystem, type Row, vendorDoor } from '../../protocol';
import { isObject, type JsonObject } from '../../values/parse';
import { doorMovedKey } from '../effects/security';
import type { Home } from '../home';
import { hubWithAddress } from '../queries/hubs';
import { seedOf } from './chance';
import { demoPreset, latestVersions, sampleRecipes, terms } from './configurations';
import { signUp } from './people';
import { type PowerLogRequest, powerLog } from './powerLog';
import { type SystemLogRequest, systemLog } from './systemLog';

const HOUR = 3_600_000;

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');
const objectOf = (value: unknown): JsonObject => (isObject(value) ? value : {});

/** Texts answer as they are, everything else as JSON; undefined is no answer at all. */
type Answer = (home: Home, body: JsonObject, address: URL) => unknown;

/** The one that comes with the course, or the one that installers work with. */
const isInstallerCode = (code: string) => /^W\d{10}$/i.test(code) || (/^\d{6}$/.test(code) && Number(code) > 100_000);

const register: Answer = (home, body) => {
  const email = textOf(body.Email);
  const installerCode = textOf(body.InstallerCode);
  if (installerCode && !isInstallerCode(installerCode)) return { Success: false, Message: 'Invalid installer code' };
  if (!email.includes('@')) return { Success: false, Message: 'New user registration error' };
  const hubs = Array.isArray(body.Devices) ? body.Devices.map(objectOf) : [];
  const refusal = signUp(home, email, {
    firstName: textOf(body.FirstName),
    lastName: textOf(body.LastName),
    address: textOf(body.Address),
    suburb: textOf(body.Suburb),
    state: textOf(body.State),
    country: textOf(body.Country),
    isInstaller: installerCode !== '',
    hubs: hubs.map((hub) => ({ uid: textOf(hub.VorinthDeviceUId), name: textOf(hub.DeviceName) })),
  });
  if (refusal) return { Success: false, Message: refusal };
  return { Success: true, Message: 'Please follow the link in the e-mail that we have sent.' };
};

const numbersOf = (value: unknown) =>
  Object.fromEntries(Object.entries(objectOf(value)).map(([name, number]) => [name, Number(number) || 0]));

const powerQuery: Answer = (home, { VorInthDeviceUId: uid, PowerLogRequest: request }) =>
  powerLog(home, textOf(uid), { Type: 0, No: 0, No1: 0, ...numbersOf(request) } satisfies PowerLogRequest);

const systemQuery: Answer = (home, { VorInthDeviceUId: uid, VennicRequest: request }) =>
  systemLog(home, textOf(uid), { Type: 0, No: 0, ...numbersOf(request) } satisfies SystemLogRequest);

const two = (number: number) => String(number).padStart(2, '0');
const faultTime = (home: Home, daysAgo: number): string => {
  const time = new Date(home.clock.now() - daysAgo * 24 * HOUR);
  const date = [two(time.getDate()), two(time.getMonth() + 1), time.getFullYear()].join('/');
  return `${date} ${two(time.getHours())}:${two(time.getMinutes())}`;
};

/** The faults that the unit of a hub has reported, the present one first. A text that stands for another: so hubs write it. */
const faultHistory: Answer = (home, _body, { hostname }) => {
  const { status = '' } = acSystem.read(home.rows.find(hubWithAddress(home, hostname) ?? '', acSystem.group));
  const faults = [
    ...(status === '' || status.includes('OK') ? [] : [{ Code: status, Time: faultTime(home, 0.1) }]),
    { Code: 'F3', Time: faultTime(home, 48.3) },
    { Code: 'E7', Time: faultTime(home, 152.7) },
    { Code: '', Time: '' },
  ];
  return JSON.stringify(JSON.stringify({ AcUnitFaultHistV2: faults }));
};

const setHoliday = (locked: string) => (home: Home, row: Row) => void home.rows.patch(row, { locked });
const tellDoor = (command: string, value: string) => (home: Home, row: Row) => home.command(row, command, value);

const doorActions: Readonly<Record<string, (home: Home, row: Row) => void>> = {
  door_open: tellDoor('setStatus', '1'),
  door_close: tellDoor('setStatus', '0'),
  door_stop: tellDoor('setStatus', '2'),
  lamp_on: tellDoor('setLamp', '1'),
  lamp_off: tellDoor('setLamp', '0'),
  holiday_on: setHoliday('1'),
  holiday_off: setHoliday('0'),
};
const doorStates: Readonly<Record<string, string>> = { '1': 'Opening', '2': 'Stop', '3': 'Closing' };

function doorStatus(home: Home, row: Row) {
  const { Reed, runCode, lamp, locked, online, hasCamera } = vendorDoor.read(row);
  const movedAt = Number(home.keys.get(doorMovedKey(row)) ?? home.clock.now() - HOUR);
  const state = doorStates[runCode] ?? (Reed === 'Open' ? 'Opened' : 'Closed');
  const status = {
    Status: `${state} by Kim`,
    StatusTimestamp: Math.floor(movedAt / 1000),
    Lamp: Number(lamp),
    Vacation: Number(locked),
    Camera: Number(hasCamera),
  };
  return { net: online ? 'online' : 'offline', opener: status };
}

/** The cloud of the garage doors' maker knows the doors of an account by its token. */
const vendorDoorCloud: Answer = (home, { '#': request, UserToken: token, opener }) => {
  const rows = home.rows.list(vendorDoor.group).filter((door) => door[vendorDoor.at.Token] === token);
  const doors = rows.map((row) => [vendorDoor.read(row).DoorID, row] as const);
  if (request !== 'ctrl') return Object.fromEntries(doors.map(([id, row]) => [id, doorStatus(home, row)]));
  for (const [id, row] of doors) doorActions[textOf(objectOf(opener)[id])]?.(home, row);
  return {};
};

const cover: Answer = (_home, _body, { pathname }) => ({
  images: [{ thumbnails: { small: `http://home.example.org${pathname}.png` } }],
});

/** The home page of a hub that is there. */
const hubPage: Answer = (home, _body, { hostname }) => (hubWithAddress(home, hostname) ? 'Halvio' : undefined);

/** The answers by the address's path; one that ends in "/" answers whatever is below it too. */
const answers: Readonly<Record<string, Answer>> = {
  '/sso/signup': register,
  '/signup': register,
  '/pro/signup': register,
  '/api/powermonitor/query': powerQuery,
  '/api/vennic/query': systemQuery,
  '/cfgs/halvio_latestversions.cfg': () => latestVersions,
  '/cfgs/halvio_recipe_selections.js': () => sampleRecipes,
  '/cfgs/halvio_nakeddemopreset.js': demoPreset,
  '/html/Vorinth_Components_Privacy_Policy.txt': () => terms,
  '/HalvioRequestV2': faultHistory,
  '/vendordoor': vendorDoorCloud,
  '/music/releases': (_home, _body, { search }) => ({ releases: [{ id: `r${seedOf(search)}` }] }),
  '/music/covers/': cover,
  '/': hubPage,
};

/** What the simulated cloud or a hub says to a request; undefined when nobody answers at that address. */
export function answerTo(home: Home, address: URL, body: unknown): string | undefined {
  const { pathname } = address;
  const folder = pathname.slice(0, pathname.lastIndexOf('/') + 1);
  const answer = answers[pathname] ?? (folder === '/' ? undefined : answers[folder]);
  const reply = answer?.(home, objectOf(body), address);
  return typeof reply === 'string' || reply === undefined ? reply : JSON.stringify(reply);
}
