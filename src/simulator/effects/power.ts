/*
 * Carries out commands on power circuits and solar diverters, and decides by itself when a
 * diverter's loads go on or off. followSun sums the circuits of a system into watts generated and
 * consumed, weighs them against a margin, and sets one delayed switch for each diverter that
 * should change. When the delay is over, feed writes the new state and starts or ends the loads.
 * AutoOn in the row carries the decision from one call to the next, and stopping by hand clears
 * it.
 */
import { powerChannel, type Row, solarDiverter } from '../../protocol';
import { meterOf } from '../../protocol/words/meters';
import type { Effect, Home } from '../home';
import { pairPower } from './pairing';
import { end, start } from './runs';
import { isWithin } from './schedules';

const circuitsOf = (home: Home, [uid = '']: Row, device: string) =>
  home.rows.list(powerChannel.group, uid).filter((row) => meterOf(row[2]) === Number(device));

export const powerMonitorEffects = {
  pair: pairPower,
  deleteDevice(home, row, device = '') {
    for (const circuit of circuitsOf(home, row, device)) home.rows.remove(circuit);
  },
  setPowerChannelEnable(home, row, device = '', channel = '', on = '') {
    // The channel is a place among the circuits of this meter, not the slot in the row: channel 0
    // is the first circuit of that meter.
    const circuit = circuitsOf(home, row, device)[Number(channel)];
    if (!circuit) return 'ERR';
    home.rows.patch(circuit, { Enabled: on });
  },
} satisfies Record<string, Effect>;

export const solarDiverterEffects = {
  /** Stopped by hand it also ends what the sun has started. */
  toggleSolarDiverter(home, row, on) {
    if (on === '0') home.rows.patch(row, { AutoOn: '0', LoadOn: '0' });
    (on === '1' ? start : end)(home, row);
  },
} satisfies Record<string, Effect>;

const KILOWATT = 1000;
const MINUTE = 60_000;

/** Watts that a system gives and takes. */
function balance(home: Home, uid: string): readonly [generated: number, consumed: number] {
  const circuits = home.rows.list(powerChannel.group, uid).map(powerChannel.read);
  // A circuit without AddToTotal counts, and one without Pwr adds 0.
  const sum = (generates: boolean) =>
    circuits
      .filter(({ AddToTotal = true, Generate }) => AddToTotal && Generate === generates)
      .reduce((total, { Pwr = 0 }) => total + Pwr, 0);
  return [sum(true), sum(false)];
}

function feed(home: Home, row: Row, on: boolean): void {
  const state = on ? '1' : '0';
  const changed = home.rows.patch(row, { AutoOn: state, LoadOn: state });
  // While ManualOn is set only the row changes, and the loads are left as they are.
  if (!solarDiverter.read(changed).ManualOn) (on ? start : end)(home, changed);
}

/** Starts loads once the sun has given enough for a while, and stops them once the house has needed more for a while. */
export function followSun(home: Home, time: Date): void {
  for (const row of home.rows.list(solarDiverter.group)) {
    const { uid, idx, Enabled, AutoOn, LoadPower = 0, Margins, Delays, times, days = 0 } = solarDiverter.read(row);
    const [generated, consumed] = balance(home, uid);
    const margin = KILOWATT * ((AutoOn ? Margins[1] : Margins[0]) ?? 0);
    // Starting and staying on are different tests. With LoadPower 2 and a first margin of 0.5,
    // loads start above 2500 W generated, whatever the house uses. With a second margin of 0.3 and
    // 2000 W generated, they stay on up to 2300 W consumed.
    const hasSun = AutoOn ? generated + margin >= consumed : generated > KILOWATT * LoadPower + margin;
    const wanted = Enabled && hasSun && isWithin(times, days, time);

    const key = `divert ${uid} ${idx}`;
    if (wanted === AutoOn) home.clock.after(0, () => {}, key);
    else if (!home.clock.awaits(key)) {
      // The delay counts from the first look that wants a change. Later looks leave a waiting
      // switch alone, for setting it anew each minute would keep a longer delay from ever ending.
      const delay = (wanted ? Delays[0] : Delays[1]) ?? 0;
      home.clock.after(delay * MINUTE, () => feed(home, row, wanted), key);
    }
  }
}
