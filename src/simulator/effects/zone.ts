/*
 * Keeps a zone's mode, sensor reading and limits in agreement when one of its settings changes.
 * Changes of type, bypass or constant climate end in endClimate, which takes a zone out of
 * "Climate" once it can't run by temperature. Commands that don't fit the zone answer "ERR", which
 * has the row put back.
 */
import { acSystem, type Row, zone } from '../../protocol';
import { generationOf, measuredBy } from '../generation';
import type { Effect, Home } from '../home';

const runsByTemperature = (row: Row): boolean => {
  const { ZoneType, ConstClimate } = zone.read(row);
  return ZoneType === 'auto' || (ZoneType === 'const' && ConstClimate);
};

/** A zone that can't run by temperature any more stays open. */
function endClimate(home: Home, row: Row): void {
  // Has to get the row that patch returned, since an older array still holds the settings from
  // before the change.
  const { Mode, resumeMode } = zone.read(row);
  if (runsByTemperature(row)) return;
  home.rows.patch(row, {
    ...(Mode === 'Climate' && { Mode: 'Open' }),
    ...(resumeMode === 'Climate' && { resumeMode: 'Open' }),
  });
}

const NO_SENSOR = '255';

/** A new sensor reads what the air that comes back has; without one there is nothing to read. */
export function fitSensor(home: Home, row: Row, sensor: string): void {
  // A reading of 0 stands for none, so a zone that already has a temperature keeps it. Without a
  // known return air temperature, 22 degrees serve.
  const [uid = ''] = row;
  const { returnAirTemp = 22 } = acSystem.read(home.rows.find(uid, acSystem.group));
  if (sensor === NO_SENSOR) home.rows.patch(row, { temperature: '0', humidity: '0' });
  else if (!zone.read(row).temperature) home.rows.patch(row, { temperature: measuredBy(uid, returnAirTemp) });
}

/** Some controllers tell the setpoint of the zone that they follow as their own. */
export function showMaster(home: Home, uid: string): void {
  const system = home.rows.find(uid, acSystem.group);
  const { controlSensor = 'RAS', masterZone } = acSystem.read(system);
  const master = home.rows.find(uid, zone.group, String(masterZone));
  if (!system || !master || generationOf(uid) === 2 || !['master', 'zones'].includes(controlSensor)) return;
  home.rows.patch(system, { setpoint: home.rows.get(master, 'setpoint') });
}

export const zoneEffects = {
  setZoneMode(home, row, mode = '') {
    if (mode === 'Climate' && !runsByTemperature(row)) return 'ERR';
    const isOn = acSystem.read(home.rows.find(row[0] ?? '', acSystem.group)).power;
    // While the AC system is off the zone stays "Off", and the mode asked for waits in resumeMode.
    home.rows.patch(row, isOn ? { resumeMode: mode } : { Mode: 'Off', resumeMode: mode });
  },
  setAirconZoneSetpoint: (home, [uid = '']) => showMaster(home, uid),
  // Equal limits pass: with a minAir of 20, a maximum of 15 is refused and 20 is accepted.
  setAirconZoneMaxAir: (_, row, percent) => (Number(percent) < (zone.read(row).minAir ?? 0) ? 'ERR' : undefined),
  setAirconZoneMinAir: (_, row, percent) => (Number(percent) > (zone.read(row).maxAir ?? 100) ? 'ERR' : undefined),

  /** The bypass zone has no sensor of its own. */
  setZoneBypass: (home, row, on) => endClimate(home, home.rows.patch(row, on === '1' ? { ConstClimate: '0' } : {})),
  setConstClimate: (home, row, on) => endClimate(home, home.rows.patch(row, on === '1' ? { Bypass: '0' } : {})),
  setZoneType(home, row, sensor = '', kind) {
    fitSensor(home, row, sensor);
    endClimate(home, home.rows.patch(row, kind === '2' ? {} : { Bypass: '0', ConstClimate: '0' }));
  },

  // The row is the one from before the command, so Calib is the old correction, taken out as the
  // new one goes in: 22.5 degrees with 0.5 before and 12 tenths now gives 23.2.
  setZoneCalib(home, row, tenths) {
    const { uid, Calib = 0, temperature } = zone.read(row);
    if (!temperature) return;
    home.rows.patch(row, { temperature: measuredBy(uid, temperature + Number(tenths) / 10 - Calib) });
  },
} satisfies Record<string, Effect>;
