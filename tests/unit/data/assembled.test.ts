import { expect, test } from 'vitest';

import { assemble } from '../../../src/data/assembled';
import {
  ACCOUNT,
  accessory,
  acSystem,
  camera,
  device,
  isFirstUnit,
  keyOf,
  powerChannel,
  program,
  type Query,
  type Row,
  splitUnit,
  station,
  vendorDoor,
  vrfUnit,
  wallSwitch,
  zone,
} from '../../../src/protocol';
import { freeNameOf } from '../../../src/scenes/families';
import { households } from '../../../src/simulator/households';
import { SimulatedHome } from '../../../src/simulator/simulatedHome';

const home = new SimulatedHome(households.family());
const ask = async (query: Query) => home.query([...query]);

const families = [
  acSystem,
  zone,
  device,
  wallSwitch,
  station,
  program,
  powerChannel,
  camera,
  accessory,
  splitUnit,
  vrfUnit,
];
const groups: readonly (string | undefined)[] = families.map(({ group }) => group);
const isPart = (row: Row) => groups.includes(row[1]) && row[7] !== freeNameOf(row) && !isFirstUnit(row);
const keys = (rows: readonly Row[] = []) => rows.map(keyOf).sort();

test.each(['a1b2c3d4e', 'b7c9d0e1f', 'c30fa58b1'])('hub %s tells itself what its location would tell', async (uid) => {
  const ofHub = ([owner]: Row) => owner === uid;
  const parts = home.query(['CategoryDevices', '91', 'globaldevices']).filter(ofHub);
  const own = await assemble(['CategoryDevices', uid, 'globaldevices'], ask);
  expect(keys(own?.filter(isPart))).toEqual(keys(parts.filter(isPart)));

  // Scenes of the account may run the hub's.
  const scenes = home.query(['Scenes', '91']).filter((row) => ofHub(row) || row[0] === ACCOUNT);
  expect(keys(await assemble(['Scenes', uid], ask))).toEqual(keys(scenes));
});

test('the doors of another maker are as they tell themselves, however little their list says', async () => {
  const uid = 'a1b2c3d4e';
  const named = ([, , idx = '']: Row) => vendorDoor.write({ uid, idx, name: 'Carport Door', DoorID: 'D77' });
  const brief = async (query: Query) =>
    query[0] === 'CenturionGarageDoor' ? home.query([...query]).map(named) : ask(query);
  const [door] = (await assemble(['CenturionGarageDoor', uid, '2'], brief)) ?? [];
  expect(vendorDoor.read(door)).toMatchObject({ Type: 'SECGDS', name: 'Carport Door', online: true, Reed: 'Closed' });
});

test('what one answer leaves out nobody takes for gone', async () => {
  const silent = async (query: Query) => (query[0] === 'DevicesSummaries' ? undefined : ask(query));
  expect(await assemble(['CategoryDevices', 'a1b2c3d4e', 'globaldevices'], silent)).toBeUndefined();
});
