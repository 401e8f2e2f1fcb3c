import { powerChannel, type Row, solarDiverter } from '../../protocol';
import type { Effect, Home } from '../home';
import { runMembers } from './favourites';
import { pairPower } from './pairing';

const circuitsOf = (home: Home, [uid = '']: Row, device: string) =>
  home.rows.list(powerChannel.group, uid).filter((row) => Math.floor(Number(row[2]) / 3) === Number(device));

export const powerMonitorEffects = {
  pair: pairPower,
  deleteDevice(home, row, device = '') {
    for (const circuit of circuitsOf(home, row, device)) home.rows.remove(circuit);
  },
  setPowerChannelEnable(home, row, device = '', channel = '', on = '') {
    const circuit = circuitsOf(home, row, device)[Number(channel)];
    if (!circuit) return 'ERR';
    home.rows.patch(circuit, { Enabled: on });
  },
} satisfies Record<string, Effect>;

export const solarDiverterEffects = {
  toggleSolarDiverter(home, row, on) {
    if (on === '0') home.rows.patch(row, { LoadOn: '0' });
    runMembers(home, row[0] ?? '', solarDiverter.read(row).loads, on === '1');
  },
} satisfies Record<string, Effect>;
