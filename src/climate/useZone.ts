import { usePanel } from '../control/panel';
import { agrees, ask } from '../control/questions';
import { useSettings } from '../control/useSettings';
import { zone } from '../protocol';
import {
  canKeepTemperature,
  chosenZoneMode,
  hasClimate,
  openMode,
  setZoneMode,
  type ZoneMode,
  zoneModes,
  zoneSetpointRange,
  zoneTemperature,
} from './zone';

export type Zone = ReturnType<typeof useZone>;

/** The zone of this panel. */
export function useZone() {
  const panel = usePanel();
  const setting = useSettings(zone);
  const { row, refusal, inScene, waitsFor, change, tell } = panel;
  const { Mode, maxAir = 100, minAir = 0 } = zone.read(row);
  const isChanging = waitsFor(zone.at.Mode) || waitsFor(zone.at.resumeMode);

  const lacksReading = async () => {
    if (canKeepTemperature(row)) return false;
    await ask('No Temperature Sensor', ['OK'], { message: 'Climate Mode needs the temperature of this zone.' });
    return true;
  };
  const setMode = async (mode: ZoneMode) => {
    if (refusal) return tell(refusal);
    if (inScene) return change(zone.command('setZoneMode', row, mode));
    if (mode === 'Climate' && (await lacksReading())) return;
    await setZoneMode(panel, mode);
  };

  return {
    mode: Mode,
    /** It gets no air: it is closed, or its AC system is off. In a scene there may be no mode yet. */
    isIdle: Mode !== 'Open' && Mode !== 'Climate',
    canClimate: hasClimate(row),
    modes: zoneModes(row),
    /** Which mode it is on its way to. */
    pendingMode: isChanging ? chosenZoneMode(row) : undefined,
    setMode,
    temperature: zoneTemperature(row),
    setpoint: { ...setting('setAirconZoneSetpoint'), ...zoneSetpointRange(row), precision: 0.5, isLocked: !!refusal },
    maxAirflow: { ...setting('setAirconZoneMaxAir'), min: minAir, max: 100 },
    minAirflow: { ...setting('setAirconZoneMinAir'), min: 0, max: maxAir },

    async askToClimateMode() {
      if (await lacksReading()) return;
      const isWanted = await agrees('Climate Mode Required', 'Would you like to switch to Climate Mode?');
      if (isWanted) await setMode('Climate');
    },
    async askToAdaptiveOpenZone() {
      const isWanted = await agrees('Zone is Closed', 'Would you like to open the zone?');
      if (isWanted) await setMode(openMode(row));
    },
  };
}
