/** The doors of a hub, as short as its systems tell of them: enough to show and to switch one until its own row is read. */
import { device, deviceSystem, type Row, securitySystem } from '../protocol';

const summaryOf = (system: Row) => (system[1] === securitySystem.group ? securitySystem : deviceSystem).read(system);

const doorOf = ([uid = '']: Row, fields: Parameters<typeof device.write>[0]) =>
  device.write({ uid, sub: device.group, proto: '5', ...fields });

export const garageDoorsOf = (system: Row): readonly Row[] =>
  summaryOf(system).garageSummary.map(({ idx, open, relay }) =>
    doorOf(system, { idx, Type: 'CGDO', name: 'Garage Door', On: relay, Reed: open ? 'Open' : 'Closed' }),
  );

export const doorStrikesOf = (system: Row): readonly Row[] =>
  summaryOf(system).strikeSummary.map(({ idx, relay, pulse }) =>
    doorOf(system, { idx, Type: 'CACRDS', name: 'Door', On: relay, pulse }),
  );

/** The one door of a hub that has no other: the card's button stands for it. */
export const onlyOne = ([door, another]: readonly Row[]): Row | undefined => (another ? undefined : door);
