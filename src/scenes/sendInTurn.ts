/** Sends what a plan names: one command after the other, each once its hub is awake and has rested from the one before. */
import { life, send, sleep, untilReady } from '../data';
import { acFavourite, type Call, device, deviceFavourite } from '../protocol';
import { sceneFamilies } from './families';

/** How long hubs rest after a command, in ms. */
const rests: readonly (readonly [RegExp, number])[] = [
  [/^set(Devs|SceneLocal|SolarDiverterLoad|SplitSchedule).*Settings$/, 3000],
  [/^rename/, 1000],
  [/^(toggle|setDevFav|setAircon)/, 500],
];
const restedAt = new Map<string, number>();

/** Old controllers lose settings while they are asleep: the system that must answer first. */
const wakes: Readonly<Record<string, string | undefined>> = {
  [acFavourite.group]: sceneFamilies[acFavourite.group]?.wakes,
  [deviceFavourite.group]: sceneFamilies[deviceFavourite.group]?.wakes,
  [device.group]: sceneFamilies[deviceFavourite.group]?.wakes,
};

async function deliver(command: Call): Promise<string> {
  const [name = '', uid = '', group = '', , proto = ''] = command;
  await sleep(Math.max(0, (restedAt.get(uid) ?? 0) - Date.now()));
  const system = uid === 'X' ? undefined : wakes[group];
  const since = Date.now();
  if (system) await untilReady([uid, system, '0', proto]);
  // Who has waited so long needs an answer, and not the same wait once more.
  const isAwake = Date.now() - since < life.timeoutMsecShort;
  const reply = isAwake ? await send(command) : 'ERR';
  const [, rest = 0] = rests.find(([names]) => names.test(name)) ?? [];
  restedAt.set(uid, Date.now() + rest);
  return reply;
}

/** Ends with the first command that is refused, which it gives. */
export async function sendInTurn(commands: readonly Call[]): Promise<Call | undefined> {
  for (const command of commands) if ((await deliver(command)) === 'ERR') return command;
  return undefined;
}
