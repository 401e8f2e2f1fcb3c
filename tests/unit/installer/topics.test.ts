/*
 * Runs the installer's pairing topics against the simulated home and checks the outcome as well as
 * the commands sent on the way. A test usually says with pairNext what is waiting to be paired,
 * lets add run a topic, and then looks at the outcome or at the recorded calls. The outcome tells
 * whether something was paired, was known already, was of another kind or failed. Home and app
 * state are set up before each test and reset afterwards, because both are shared.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { nameOf } from '../../../src/control/kind';
import { type Outcome, takeIn } from '../../../src/installer/pairing';
import { type TopicKey, topicOf } from '../../../src/installer/topics';
import { kindOf } from '../../../src/kinds';
import { securityCameras } from '../../../src/native/cameras';
import { initialAppState, useApp } from '../../../src/state/app';
import { later } from './later';

const HUB = 'a1b2c3d4e';
const FLAT = 'b7c9d0e1f';
const POOL_HOUSE = 'c30fa58b1';

beforeEach(() => {
  vi.useFakeTimers();
  simulatedHome.reset('family');
  // The site list comes from the home that has just been reset, and add searches the first site in
  // it.
  useApp.setState({ sitelist: simulatedHome.query(['Sites']), selectedsiteid: '91' });
});
afterEach(() => {
  simulatedHome.behave('*', {});
  simulatedHome.reset('family');
  useApp.setState(initialAppState);
});

/** Adds the device in the first of the ways, at the hub's first place for it. */
async function add(key: TopicKey, way = 0, isAwaited = () => true): Promise<Outcome> {
  const { places, run } = topicOf(key).ways[way] ?? {};
  const [location] = useApp.getState().sitelist;
  // A way without places has nothing to search, so it goes on with an empty list and an empty
  // place.
  const rows = (await later(places?.find(location) ?? Promise.resolve([]))) ?? [];
  const place = places?.choice(rows).options.find(({ value }) => value[0] === HUB)?.value ?? [];
  // A topic without such a way rejects, so a wrong key or number fails the test instead of passing
  // unnoticed.
  return (await later(run?.(place, isAwaited) ?? Promise.reject('no run'))) as Outcome;
}

const sent = (pattern: RegExp) => simulatedHome.calls().filter(([name = '']) => pattern.test(name));

// The topic decides what a device becomes: a waiting CGPO stays CGPO as a plug, turns into CGDO as
// a garage door and into 'CGPOTC H' as a heater control. An empty second column means that nothing
// is queued beforehand.
test.each<[TopicKey, string, string]>([
  ['PLUG_PairCGPO', 'CGPO', 'CGPO'],
  ['PLUG_PairCACR', 'CACR', 'CACR'],
  ['PLUG_PairCVFC', 'CVFC', 'CVFC'],
  ['LIGHTS_PairLight', 'CL5', 'CL5'],
  ['LIGHTS_PairCACD', 'CACD', 'CACD'],
  ['BLIND_PairCACRB', 'CACRB', 'CACRB'],
  ['GARAGE_PairHalvio', 'CGPO', 'CGDO'],
  ['GARAGE_PairHalvio', 'CACR', 'CACRGD'],
  ['GARAGE_PairHalvio', 'CVFC', 'CVFCGD'],
  ['DOOR_PairDoorStrike', 'CVFC', 'CVFCDS'],
  ['TEMPCTR_PairHeatTC', 'CGPO', 'CGPOTC H'],
  ['TEMPCTR_PairCoolTC', 'CACR', 'CACRTC C'],
  ['SWITCH_PairCRFL', 'switch', 'SWITCH'],
  ['SENSOR_PairReed', 'reed', 'Reed'],
  ['RETIC_PairSprell', '', 'Irrigation'],
  ['PWM_PairCT', 'power', 'PWRCH'],
  ['AIRCON_PairSplit', '', 'SPLITUNIT'],
  ['SECURITY_PairBosmaVideoDoorbell', '', 'SECCAMS'],
  ['SECURITY_PairBosmaIndoorCamera', '', 'SECCAMS'],
  ['SECURITY_PairBosmaDoorbellBtn', '', 'SECSENSORS'],
  ['SENSOR_PairBosmaReed', '', 'SECSENSORS'],
  ['GARAGE_LinkCenturion', '', 'SECGDS'],
  ['DOOR_PairGainsborough', 'lock', 'SECLOK'],
  ['SPEAKER_LinkSonos', 'speaker', 'SPEAKER'],
])('%s: what answers as "%s" becomes "%s"', async (key, found, type) => {
  if (found) simulatedHome.pairNext(found);
  const outcome = await add(key);
  // Throwing narrows the union, so that but and row can be read below, and names the outcome that
  // came instead.
  if (outcome.is !== 'paired') throw new Error(`It has ${outcome.is}`);
  expect(outcome.but).toBeUndefined();
  expect(outcome.row?.[6]).toBe(type);
});

test.each<[TopicKey, string, readonly string[]]>([
  ['GARAGE_LinkCenturion', '', ['Carport Door']],
  ['DOOR_PairGainsborough', 'lock', ['Front Door Lock']],
  ['SPEAKER_LinkSonos', 'speaker', ['Living Room', 'Kitchen', 'Patio']],
])('%s: only what is new is paired', async (key, waits, linked) => {
  // With nothing new waiting, the topic answers with the rows that are linked already. Their names
  // are kept for comparison with the device paired next.
  simulatedHome.pairNext('nothing');
  const none = await add(key);
  if (none.is !== 'known') throw new Error(`It has ${none.is}`);
  const names = none.rows.map((row) => nameOf(row, kindOf(row)));
  expect(names).toEqual(linked);

  simulatedHome.pairNext(waits);
  const outcome = await add(key);
  if (outcome.is !== 'paired' || !outcome.row) throw new Error(`It has ${outcome.is}`);
  expect(names).not.toContain(nameOf(outcome.row, kindOf(outcome.row)));
});

test('an AC system takes one air quality sensor: the one that it has is told at once', async () => {
  expect(await add('SENSOR_TolvanAirQuality')).toMatchObject({ is: 'known' });
});

// The whole sequence is compared, so an extra or repeated command would fail as well. Way 2 has to
// set the zone type after pairing.
test.each<[TopicKey, number, string]>([
  ['AIRCON_PairWirelessTempSensor', 0, 'csrf2pair a1b2c3d4e 0 0 2 14'],
  ['AIRCON_PairWirelessTempSensor', 1, 'pair a1b2c3d4e 0 0 2 0'],
  ['AIRCON_PairWirelessTempSensor', 2, 'pair a1b2c3d4e 3 0 5 0,setZoneType a1b2c3d4e 1 0 2 3 3 255'],
  ['SWITCH_PairCSRF', 0, 'pair a1b2c3d4e 0 0 2 0'],
  ['AIRCON_Wendex', 0, 'pair a1b2c3d4e 0 0 2 0'],
])('%s, way %i: %s', async (key, way, commands) => {
  simulatedHome.clearCalls();
  expect(await add(key, way)).toEqual({ is: 'paired', but: undefined });
  expect(
    sent(/pair|set/)
      .map((call) => call.join(' '))
      .join(),
  ).toBe(commands);
});

/** Some hubs look for most of a minute, and tell the end in other words. */
test.each<[TopicKey, number, readonly string[], string]>([
  ['PLUG_PairCGPO', 0, [FLAT, '3', '0', '5'], `pair ${FLAT} 3 0 5`],
  ['GARAGE_LinkCenturion', 0, [FLAT, '3', '0', '5'], `requestCenturionPairingToken X ${FLAT} 0 {}`],
  ['AIRCON_PairWirelessTempSensor', 0, [FLAT, '1', '0', '2'], `csrf2pair ${FLAT} 0 0 2 0`],
  ['AIRCON_PairWirelessTempSensor', 0, [POOL_HOUSE, '43', '2', '3125'], `rfpair ${POOL_HOUSE} 42 0 3125 2`],
  ['AIRCON_PairWirelessTempSensor', 2, [POOL_HOUSE, '43', '2', '3125'], `rfpair ${POOL_HOUSE} 42 0 3125 2`],
])('%s, way %i, at %j: one order is enough', async (key, way, place, order) => {
  simulatedHome.clearCalls();
  // Run directly with a fixed place, because add would choose one at the usual hub.
  const outcome = later(topicOf(key).ways[way]?.run?.(place, () => true) ?? Promise.reject('no run'));
  expect(await outcome).toMatchObject({ is: 'paired' });
  // Case is ignored so that requestCenturionPairingToken is counted too.
  expect(sent(/pair/i).map((call) => call.join(' '))).toEqual([order]);
});

// The last column is the number of pairing commands. No device or a refusal is tried three times;
// a silent hub, or a device of the wrong kind, ends the search after one.
test.each([
  ['nothing answers', 'nothing', {}, { is: 'failed' }, 3],
  ['the hub refuses', 'CGPO', { answer: 'ERR' }, { is: 'failed' }, 3],
  ['the hub is silent', 'CGPO', { answer: 'silent' }, { is: 'failed', why: expect.stringContaining('hub') }, 1],
  ['a switch answers', 'switch', {}, { is: 'another' }, 1],
] as const)('%s', async (_, found, behaviour, outcome, attempts) => {
  simulatedHome.pairNext(found);
  simulatedHome.clearCalls();
  const { run } = topicOf('GARAGE_PairHalvio').ways[0];
  simulatedHome.behave(HUB, behaviour);
  expect(await later<unknown>(run?.([HUB, '3', '0', '5'], () => true) ?? Promise.resolve())).toEqual(outcome);
  expect(sent(/pair/)).toHaveLength(attempts);
});

// The message is made from whatever was taken in. When nothing comes, there are three attempts and
// no message.
test.each([
  ['switch', 'Switch 5 paired', 1],
  ['power', 'Power monitor device 3 paired', 1],
  ['nothing', undefined, 3],
])('a hub that takes in whatever waits: %s', async (found, message, attempts) => {
  simulatedHome.pairNext(found);
  simulatedHome.clearCalls();
  expect(await later(takeIn(['pair', HUB, '3', '0', '5']))).toBe(message);
  expect(sent(/pair/)).toHaveLength(attempts);
});

test.each([
  ['pair', 'SECURITY_PairBosmaIndoorCamera', 'security system'],
  ['pairAccessory', 'SENSOR_PairBosmaReed', 'camera “'],
] as const)('a search that is refused says why: %s', async (method, key, why) => {
  // Just the first call is refused. The spy then passes calls on, so the second add shows that the
  // topic can be tried again.
  vi.spyOn(securityCameras, method).mockRejectedValueOnce(new Error('out of reach'));
  expect(await add(key)).toEqual({ is: 'failed', why: expect.stringContaining(why) });
  expect(await add(key)).toMatchObject({ is: 'paired' });
});

test('a relay is no door strike, and stays a relay', async () => {
  simulatedHome.pairNext('CACR');
  // The device does get paired, so the outcome is still paired, and but carries the reason why it
  // is of no use here.
  expect(await add('DOOR_PairDoorStrike')).toMatchObject({
    is: 'paired',
    but: "A relay has been paired, but it can't be used as a door strike controller.",
  });
  expect(sent(/setDeviceType/)).toEqual([]);
});

test('nobody asks on for a page that has gone', async () => {
  simulatedHome.pairNext('nothing');
  simulatedHome.clearCalls();
  let asked = 0;
  // The first question is answered with yes and later ones with no, so the search may begin but
  // not repeat its command.
  await add('PLUG_PairCGPO', 0, () => asked++ < 1);
  expect(sent(/pair/)).toHaveLength(1);
});
