import { acSystem, zone } from '../../protocol';
import type { Effect } from '../home';

export const zoneEffects = {
  setZoneMode(home, row, mode = '') {
    const { ZoneType, ConstClimate } = zone.read(row);
    if (mode === 'Climate' && ZoneType !== 'auto' && !(ZoneType === 'const' && ConstClimate)) return 'ERR';
    const isOn = acSystem.read(home.rows.find(row[0] ?? '', acSystem.group)).power;
    home.rows.patch(row, isOn ? { resumeMode: mode } : { Mode: 'Off', resumeMode: mode });
  },
  setAirconZoneMaxAir: (_, row, percent) => (Number(percent) < (zone.read(row).minAir ?? 0) ? 'ERR' : undefined),
  setAirconZoneMinAir: (_, row, percent) => (Number(percent) > (zone.read(row).maxAir ?? 100) ? 'ERR' : undefined),

  /** The bypass zone has no sensor of its own. */
  setZoneBypass: (home, row, on) => void (on === '1' && home.rows.patch(row, { ConstClimate: '0' })),
  setConstClimate: (home, row, on) => void (on === '1' && home.rows.patch(row, { Bypass: '0' })),
  setZoneType: (home, row, _, kind) => void (kind !== '2' && home.rows.patch(row, { Bypass: '0', ConstClimate: '0' })),

  setZoneCalib(home, row, tenths) {
    const { Calib = 0, temperature } = zone.read(row);
    if (!temperature) return;
    home.rows.patch(row, { temperature: (temperature + Number(tenths) / 10 - Calib).toFixed(1) });
  },
} satisfies Record<string, Effect>;
