/*
 * Keeps temperatures and power readings changing while the simulator runs. startReadings measures
 * power at once and then every ten seconds, and moves the air once a minute. Each round reads the
 * rows, works out the next value and patches it back, so the rows hold all progress between
 * rounds. Units that are off keep their temperature, and power depends on whether what a circuit
 * feeds is at work.
 */
import {
  acSystem,
  device,
  hotWater,
  powerChannel,
  powerMonitor,
  type Row,
  splitUnit,
  vrfUnit,
  zone,
} from '../../protocol';
import { type DeviceKind, deviceKind } from '../../protocol/words/deviceKinds';
import { wattsOf } from '../cloud/powerLog';
import { measuredBy } from '../generation';
import type { Home } from '../home';

const POWER = 10_000;
const AIR = 60_000;
const DEGREE_A_MINUTE = 0.1;

/** Where the air of a room is a minute later: who cools can't heat. */
function aired(now = 0, wanted = 0, mode = ''): number {
  // From 22 towards 24 the way is +2: 'Heat' gives 22.1, while 'Cool' leaves 22 as it is. 'Auto'
  // goes either way.
  const way = wanted - now;
  const helps = mode === 'Auto' || (mode === 'Cool' ? way < 0 : mode === 'Heat' && way > 0);
  // A gap under two steps counts as reached: at 23.85 with 24 wanted nothing moves. So a step
  // can't pass the setpoint, and the air doesn't swing around it.
  const step = helps && Math.abs(way) >= 2 * DEGREE_A_MINUTE ? Math.sign(way) * DEGREE_A_MINUTE : 0;
  return now + step;
}

/**
 * These kinds can only heat or only cool, so the kind stands in for a mode. Kinds without an entry
 * are passed over by moveAir.
 */
const controllers: Readonly<Partial<Record<DeviceKind, string>>> = {
  heaterControl: 'Heat',
  fireplace: 'Heat',
  coolerControl: 'Cool',
};

/** Open rooms go towards their setpoint while their unit works, the others stay as they are. */
function moveAir(home: Home) {
  for (const row of home.rows.list(acSystem.group)) {
    const { uid, power, mode, setpoint, returnAirTemp } = acSystem.read(row);
    if (!power) continue;
    if (returnAirTemp) home.rows.patch(row, { returnAirTemp: measuredBy(uid, aired(returnAirTemp, setpoint, mode)) });
    for (const part of home.rows.list(zone.group, uid)) {
      const { Mode, setpoint: wanted, temperature } = zone.read(part);
      // A zone has its own setpoint but follows the mode of its system, as its own Mode only tells
      // whether it takes part. A temperature of 0 or none counts as no sensor and is not patched.
      if (temperature && (Mode === 'Climate' || Mode === 'Open'))
        home.rows.patch(part, { temperature: measuredBy(uid, aired(temperature, wanted, mode)) });
    }
  }
  for (const row of home.rows.list(splitUnit.group)) {
    const { On, Mode, Setpoint, Temp } = splitUnit.read(row);
    // Written in tenths of a degree, unlike the other groups: 21.5 on its way up becomes 21.6 and
    // is stored as "216".
    if (On && Temp) home.rows.patch(row, { Temp: String(Math.round(10 * aired(Temp, Setpoint, Mode))) });
  }
  for (const row of home.rows.list(vrfUnit.group)) {
    const { uid, On, mode, FCUSetpoint, temperature } = vrfUnit.read(row);
    if (On && temperature)
      home.rows.patch(row, { temperature: measuredBy(uid, aired(temperature, FCUSetpoint, mode)) });
  }
  for (const row of home.rows.list(device.group)) {
    const { uid, On, Type, TcSet, temperature } = device.read(row);
    // An unknown type is looked up as 'blind', which has no entry above, and so the device is left
    // out.
    const mode = controllers[deviceKind(Type) ?? 'blind'];
    if (On && mode && temperature)
      home.rows.patch(row, { temperature: measuredBy(uid, aired(temperature, TcSet, mode)) });
  }
}

/** Whether what a circuit is named after is at work; undefined when nobody can tell. */
function isFed(home: Home, circuit: Row): boolean | undefined {
  const { uid, Name } = powerChannel.read(circuit);
  if (Name === 'Air Conditioner') return acSystem.read(home.rows.find(uid, acSystem.group)).power;
  // Off gives false. On gives undefined, since being switched on doesn't tell whether water is
  // being heated right now.
  if (Name === 'Hot Water') return hotWater.read(home.rows.find(uid, hotWater.group)).On && undefined;
  // Other circuits are matched by name with a device of the same hub. Without a match the answer
  // is undefined, not false.
  const fed = home.rows.list(device.group, uid).find((row) => device.read(row).name === Name);
  return fed && device.read(fed).On;
}

function measurePower(home: Home) {
  for (const [uid] of home.rows.list(powerMonitor.group)) {
    const circuits = home.rows.list(powerChannel.group, uid);
    for (const [row, watts] of wattsOf(circuits, home.clock.now(), (circuit) => isFed(home, circuit)))
      home.rows.patch(row, { Pwr: String(watts) });
  }
}

/** Temperatures and power readings live. */
export function startReadings(home: Home): void {
  measurePower(home);
  home.clock.every(POWER, () => measurePower(home), 'power readings');
  home.clock.every(AIR, () => moveAir(home), 'air readings');
}
