/** Whether what hubs are told, and what they tell, gets through the maker's cloud. */
import { brand } from '../../brand/brand';
import { life, pollUntil, readOnceTold } from '../../data';
import { type Call, deviceSystem, hub as hubFamily, type Row } from '../../protocol';
import type { Context, Result, Step } from './step';

const HUB = `${brand.brandName} hub`;

export const cloudLink: Step = {
  title: 'Cloud link',
  async run(context) {
    const { load, refresh, isInstaller, hub, signal } = context;
    const ask = () => refresh(['DevicesSys', hub.uid, '0']);
    const read = async () => {
      const [row] = (await load(['GetDevKV', hub.uid, '35', '0', '13'])) ?? [];
      return hubFamily.read(row).serverLink;
    };
    const serverLink = (await readOnceTold(ask, read, Object.is, { signal, clock: context })) ?? 0;
    if (serverLink > 0 || isInstaller()) return ['passed', ''];
    return [
      'failed',
      `${HUB} is offline or this system has not yet been linked to your account. If you are sure system has already been linked, please check your ${HUB} is able to access Internet, the global LED on hub is ON.`,
    ];
  },
};

const LOOK = life.updtMilliSecs / 7;
const LONGEST = 180_000;
const SLOW = 70_000;

type System = ReturnType<typeof deviceSystem.read>;

async function readSystem({ load, hub }: Context): Promise<System | undefined> {
  const [row] = (await load(['GetCompKV', hub.uid, deviceSystem.group, '0'])) ?? [];
  return row && deviceSystem.read(row);
}

const addressOf = ({ hub }: Context): Row => [hub.uid, deviceSystem.group, '0', '5'];

interface RoundTrip {
  command: Call;
  /** What the command has done is back. */
  isBack(system: System): boolean;
  says: string;
  tooLate: string;
}

/** Sends a command, and waits until the hub's row shows it. */
async function roundTrip(context: Context, { command, isBack, says, tooLate }: RoundTrip): Promise<Result> {
  const { now, send, refresh, hub, signal } = context;
  const since = now();
  let isRefused = false;
  void send(command).then((reply) => {
    // A later one says only that nobody has answered: it may get there all the same.
    isRefused = reply === 'ERR' && now() - since < life.timeoutMsecShort;
  });
  const end = await pollUntil({
    every: LOOK,
    timeout: LONGEST,
    signal,
    clock: context,
    async probe() {
      if (isRefused) return 'refused';
      await refresh(['DevicesSys', hub.uid, '0', '2']);
      const system = await readSystem(context);
      return system && isBack(system) ? 'back' : undefined;
    },
  });
  if (!end) return ['failed', tooLate];
  if (end === 'refused') return ['failed', 'The hub has refused the command.'];
  const ms = Math.max(0, now() - since - LOOK);
  const text = `${says} takes ${(ms / 1000).toFixed(1)} seconds`;
  return ms < SLOW ? ['passed', text] : ['failed', `${text}. Please check.`];
}

const PATIENCE = 'This can take up to three minutes.';

export const remoteCommand: Step = {
  title: 'Remote command',
  takesLong: PATIENCE,
  tellsMore: true,
  run(context) {
    const tag = String(Math.floor(context.now() / 1000));
    return roundTrip(context, {
      command: deviceSystem.command('configTag1', addressOf(context), tag),
      isBack: ({ tag1 }) => tag1 === tag,
      says: 'The hub react to remote command and report back',
      tooLate: "Timeout. The hub doesn't react to remote command more than 3 minutes.",
    });
  },
};

/** The last page of the hub's devices: hardly anybody has so many. */
const PAGE = 9;

/** By hub: what the page is called, and what the newest test has called it. A hub may still tell that when the next one begins. */
const renamed = new Map<string, { own: string; tried: string }>();

/** The page has its own name again, whatever comes of the test. */
async function withPageRenamed<T>(context: Context, now: string, test: (tried: string) => Promise<T>): Promise<T> {
  const { send, hub } = context;
  const before = renamed.get(hub.uid);
  const mine = {
    own: before && before.tried === now ? before.own : now,
    tried: now === 'Page 10' ? 'page 10' : 'Page 10',
  };
  renamed.set(hub.uid, mine);
  try {
    return await test(mine.tried);
  } finally {
    void pollUntil({
      every: 5000,
      timeout: LONGEST,
      clock: context,
      async probe() {
        const isMine = renamed.get(hub.uid) === mine; // else a newer test sees to it
        const giveBack = deviceSystem.command('changePageName', addressOf(context), PAGE, mine.own);
        return !isMine || (await send(giveBack)) !== 'ERR' || undefined;
      },
    });
  }
}

export const dataSync: Step = {
  title: 'Data sync',
  takesLong: PATIENCE,
  tellsMore: true,
  async run(context) {
    const system = await readSystem(context);
    if (!system) return ['failed', 'The hub has told nothing of its devices. Please check again later.'];
    return withPageRenamed(context, system.pageNames[PAGE] ?? '', (name) =>
      roundTrip(context, {
        command: deviceSystem.command('changePageName', addressOf(context), PAGE, name),
        isBack: ({ pageNames }) => pageNames[PAGE] === name,
        says: 'The data synchronization from local -> cloud -> local',
        tooLate: 'Timeout. The data synchronization from local -> cloud -> local takes more than 3 minutes.',
      }),
    );
  },
};
