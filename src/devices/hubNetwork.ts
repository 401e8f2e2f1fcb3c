/** How a hub is on its network: with addresses of its own, or with those that the router gives it. */
import { send, sleep, succeeds } from '../data';
import { deviceSystem, hub, type Row } from '../protocol';
import { flag, object, text } from '../protocol/codecs';
import { isObject, parseJson } from '../values/parse';

const told = object({
  IpAddress: text,
  Dhcp: flag,
  StaticIp: text,
  Mask: text,
  Gateway: text,
  PriDns: text,
  SecDns: text,
});
export type HubNetwork = ReturnType<typeof told.read>;

/** Undefined when the hub doesn't tell, or when it is another one that has answered. */
export async function loadNetwork(row: Row): Promise<HubNetwork | undefined> {
  const reply = parseJson(await send(deviceSystem.command('infoNetwork', row)));
  const network = isObject(reply) ? told.read(JSON.stringify(reply.NetworkSettings)) : undefined;
  return network?.IpAddress && network.IpAddress === hub.read(row).IP ? network : undefined;
}

/** The hub takes the settings with its next start. */
const UNTIL_STORED = 2000;

/** False: the hub hasn't taken them, and goes on as it was. */
export async function saveNetwork(row: Row, network: HubNetwork): Promise<boolean> {
  const { Dhcp, StaticIp, Mask, Gateway, PriDns, SecDns } = network;
  const order = deviceSystem.command('setHubNet', row, Dhcp, StaticIp, Mask, Gateway, PriDns, SecDns);
  if (!(await succeeds(order))) return false;
  await sleep(UNTIL_STORED);
  return succeeds(deviceSystem.command('resetBridge', row));
}
