import { acSystem, device, hotWater, powerChannel, powerMonitor, type Row, zone } from '../../protocol';
import { wattsOf } from '../cloud/powerLog';
import type { Home } from '../home';

const POWER = 10_000;
const AIR = 60_000;
const DEGREE_A_MINUTE = 0.1;

/** Open rooms go towards their setpoint while the unit works, the others stay as they are. */
function moveAir(home: Home) {
  for (const row of home.rows.list(zone.group)) {
    const { uid, Mode, setpoint, temperature } = zone.read(row);
    const { power } = acSystem.read(home.rows.find(uid, acSystem.group));
    if (!power || !temperature || !setpoint || (Mode !== 'Climate' && Mode !== 'Open')) continue;
    const way = setpoint - temperature;
    if (Math.abs(way) < 2 * DEGREE_A_MINUTE) continue;
    home.rows.patch(row, { temperature: (temperature + Math.sign(way) * DEGREE_A_MINUTE).toFixed(1) });
  }
}

/** Nothing flows in a circuit while what it is named after is off. */
function isFed(home: Home, circuit: Row): boolean {
  const { uid, Name } = powerChannel.read(circuit);
  if (Name === 'Air Conditioner') return acSystem.read(home.rows.find(uid, acSystem.group)).power;
  if (Name === 'Hot Water') return hotWater.read(home.rows.find(uid, hotWater.group)).On;
  const fed = home.rows.list(device.group, uid).find((row) => device.read(row).name === Name);
  return !fed || device.read(fed).On;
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
