import { acSystem, powerChannel, zone } from '../../protocol';
import type { Home } from '../home';

const POWER = 10_000;
const AIR = 60_000;
const DEGREE_A_MINUTE = 0.1;

/** Moves by a few percent, the same way in each run. */
const wander = (value: number, time: number, seed: number) =>
  Math.round(value * (1 + 0.04 * Math.sin(time / 47_000 + seed * 1.7)));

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

/** Temperatures and power readings live. */
export function startReadings(home: Home): void {
  const usual = new Map(
    home.rows.list(powerChannel.group).map((row) => [row.slice(0, 3).join(), powerChannel.read(row).Pwr ?? 0]),
  );
  home.clock.every(
    POWER,
    () => {
      for (const row of home.rows.list(powerChannel.group)) {
        const watts = usual.get(row.slice(0, 3).join()) ?? 0;
        if (watts) home.rows.patch(row, { Pwr: String(wander(watts, home.clock.now(), Number(row[2]))) });
      }
    },
    'power readings',
  );
  home.clock.every(AIR, () => moveAir(home), 'air readings');
}
