import { type Call, deviceSystem } from '../protocol';
import { appServices } from './effects/app';
import { failsOutOfReach, tellsAfter } from './generation';
import { CLOUD, type Home } from './home';
import { networkServices } from './network';
import { prepare } from './queries';
import { hubWithAddress } from './queries/hubs';
import { home, listen } from './running';
import { probes } from './simulatedHome';
import { arrival, isLost, note, readingTime } from './traffic';

/** Commands that ask whether a hub answers: without one their reply is empty. */
const pings = ['infoPing', ...probes];

/** What the app's own device answers, also when the cloud doesn't. */
const onDevice = new Set([
  'AllLocal',
  ...Object.keys({ ...appServices, ...networkServices }),
  'getDefaultUser',
  'resetDefautUsrLoginStatus',
  'setApi2devtyp',
  'setUserAutoLogin',
  'setUserDevTyp',
  'logoutApp',
]);

async function reach(name: string, target: string) {
  const isOfHub = target !== 'X' && name in deviceSystem.commands; // all clocks are set by the app, one by its hub
  if (isOfHub || !onDevice.has(name)) return arrival(home(), target);
  await home().clock.sleep(readingTime());
  return 'ok';
}

async function sendCommand(command: Call): Promise<string> {
  note(command);
  const [name = '', target = ''] = command;
  const outcome = await reach(name, target);
  if (outcome === 'ok' && isLost(target, name)) return 'OK';
  if (outcome === 'ok') return (await home().execute(command)) ?? 'OK';
  if (outcome === 'unreachable' && failsOutOfReach(target)) throw new Error('Nobody is reached there');
  return outcome === 'unreachable' && pings.includes(name) ? '' : 'ERR';
}

/** The account's methods go the same way as its commands. */
const method =
  (name: string) =>
  (...args: (string | readonly string[])[]) =>
    sendCommand([name, 'X', ...args.flat()]);

/** Lists that are named otherwise than the request for them. */
const lists: Readonly<Record<string, string>> = { GlobauxScenes: 'Scenes' };
const ofAccount = ['Scenes', 'Recipes'];
const listOf = ([name = '', target]: Call): string => {
  const list = lists[name] ?? name;
  return ofAccount.includes(list) ? list : `${list} ${target}`;
};
const readAnew = (list: string) => `${list} is read anew`;
const wasEmpty = (list: string) => `${list} was empty`;
const SELDOM = 60_000;

/** While a list is read anew it may have nothing to say, once. */
function isEmptied({ clock }: Home, query: Call): boolean {
  const list = listOf(query);
  if (!clock.awaits(readAnew(list)) || clock.awaits(wasEmpty(list))) return false;
  clock.after(SELDOM, () => {}, wasEmpty(list));
  return true;
}

/** The simulated home behind the interface of the native library. */
export const simulatedLibrary = {
  sendCommand,
  async loadDevices(query: Call) {
    note(query);
    await Promise.all([home().clock.sleep(readingTime()), prepare(query[0])]);
    return isEmptied(home(), query) ? [] : home().answer(query);
  },
  async refreshDevices(request: Call) {
    note(request);
    const [name = '', target = 'X'] = request;
    const simulated = home();
    const wait = tellsAfter(target);
    const arrived = reach(name, target).then((outcome) => {
      // A hub that refuses commands still tells how it is.
      if (outcome === 'unreachable') return;
      if (wait === 0) return simulated.refresh(request);
      simulated.clock.after(wait, () => simulated.refresh(request));
      simulated.clock.after(wait, () => {}, readAnew(listOf(request)));
    });
    if (wait === 0) await arrived;
    else arrived.catch(() => {});
  },

  getDefaultUser: method('getDefaultUser'),
  loginUserWithEmailpass: method('loginUserWithEmailpass'),
  setApi2devtyp: method('setApi2devtyp'),
  getResetPasswordEmail: method('getResetPasswordEmail'),
  getCurrentLocalDevices: method('getCurrentLocalDevices'),
  scanDevices: method('scanDevices'),

  on: listen,
};

/** What the simulated cloud or a hub says to an HTTP request; undefined when nobody answers there. */
export async function simulatedAnswer(address: string, body: unknown): Promise<string | undefined> {
  const url = new URL(address, 'http://cloud.example');
  const isAtHome = /^[\d.]+$/.test(url.hostname);
  const outcome = await arrival(home(), isAtHome ? (hubWithAddress(home(), url.hostname) ?? url.hostname) : CLOUD);
  return outcome === 'ok' ? (await import('./cloud/requests')).answerTo(home(), url, body) : undefined;
}
