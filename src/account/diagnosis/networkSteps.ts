/** Whether the app and the hub find each other at home. */
import { brand } from '../../brand/brand';
import { appCommand, hub as hubFamily } from '../../protocol';
import { hubsFound } from '../../protocol/texts/discovery';
import { ipToInt } from '../../values/numbers';
import { hasAircon } from './hubModules';
import type { Context, Hub, Result, Step } from './step';

const HUB = `${brand.brandName} hub`;

const HOME_NETWORK = /^(10|172\.(1[6-9]|2\d|3[01])|192\.168)\./;

const NOT_AT_HOME = 'Not connected to a local network.';

/** This device's own address and subnet mask in the Wi-Fi that it uses. */
async function ownAddress({ readWifi }: Context) {
  const { type, isConnected, details } = (await readWifi()) ?? {};
  const { ipAddress = '', subnet: mask = '' } = (type === 'wifi' && details) || {};
  return { isConnected, ipAddress, mask };
}

export const network: Step = {
  title: 'Local network',
  async run(context) {
    const { isConnected, ipAddress } = await ownAddress(context);
    if (!isConnected) return ['doubtful', 'Not connected to any network.'];
    if (!ipAddress) return ['doubtful', NOT_AT_HOME];
    return HOME_NETWORK.test(ipAddress)
      ? ['passed', `Connected to local network with IP:${ipAddress}`]
      : ['doubtful', `Connected to a non-local network with IP:${ipAddress}`];
  },
};

async function nameOf({ load }: Context, uid: string): Promise<string> {
  const [row] = (await load(['GetDevKV', uid, '35', '0', '0'])) ?? [];
  return hubFamily.read(row).DeviceName;
}

export const search: Step = {
  title: 'Search for hubs',
  async run(context) {
    const found = hubsFound(await context.send(appCommand('localServices')));
    const name = brand.brandName;
    if (found.length === 0) {
      return [
        'failed',
        `No ${name} Hub is found. Please check you have grant Local Network permission to ${name} app. Also make sure your ${name} Hub is powered and connected to the same local network as your app. If your network has further restrictions, make sure UDP/12107 is allowed.`,
      ];
    }
    const hubs = found.map(async (hub): Promise<Hub> => ({ ...hub, name: await nameOf(context, hub.uid) }));
    return ['passed', '', await Promise.all(hubs)];
  },
};

export const subnet: Step = {
  title: 'Same network',
  async run(context) {
    const { ip } = context.hub;
    const { ipAddress, mask } = await ownAddress(context);
    if (!ipAddress) return ['doubtful', NOT_AT_HOME];
    const net = (address: string) => ipToInt(address) & ipToInt(mask);
    if (ipToInt(mask) !== 0 && net(ipAddress) === net(ip)) return ['passed', ''];
    return [
      'doubtful',
      `App's device current subnet mask is ${mask || 'unknown'} hence App (${ipAddress}) and ${HUB} (${ip}) may not be in the same subnet.`,
    ];
  },
};

/** Slower than this, something is wrong with the network. */
const PROMPT = 1000;

/** " Since app starts, 20 local requests sent to this hub, 75% succeed.", or nothing when none was. */
async function requestCount({ load, hub }: Context): Promise<string> {
  const [row] = (await load(['GetHostReqCounter', hub.ip, '0'])) ?? [];
  const [sent = 0, , failed = 0] = (row?.[0] ?? '').split(',').map(Number);
  if (!(sent > 0)) return '';
  const share = Math.round(((sent - failed) * 100) / sent);
  return ` Since app starts, ${sent} local requests sent to this hub, ${share}% succeed.`;
}

/** How long the hub takes to answer; undefined when it doesn't. */
async function answerTime({ now }: Context, ask: () => Promise<unknown>): Promise<number | undefined> {
  const since = now();
  try {
    await ask();
    return now() - since;
  } catch {
    return undefined;
  }
}

export const localAnswer: Step = {
  title: 'Hub answers',
  tellsMore: true,
  async run(context): Promise<Result> {
    const { hub, fetch, ping, refresh } = context;
    const count = await requestCount(context);
    const fetched = await answerTime(context, () => fetch(`http://${hub.ip}/`));
    const ms = fetched ?? (ping && (await answerTime(context, () => ping(hub.uid))));
    if (ms === undefined) {
      const advice = ping
        ? 'Make sure your local network TCP/80(HTTP) is allowed and reset your bridge.'
        : `Please check you have grant Local Network permission to ${brand.brandName} app. Also make sure TCP/80(HTTP) is allowed and reset your bridge.`;
      return ['failed', `${HUB} local API(http://${hub.ip}/) is unreachable. ${advice}`];
    }
    if (ms >= PROMPT) return ['doubtful', `${HUB}'s local API responds in ${ms} ms, please check.`];

    for (const name of hasAircon(hub) ? (['AirconSys', 'AirconZone'] as const) : (['DevicesSys'] as const)) {
      void refresh([name, hub.uid, '0']);
    }
    return ['passed', `${HUB}'s local API responds within ${ms} ms${fetched === undefined ? '' : `.${count}`}`];
  },
};
