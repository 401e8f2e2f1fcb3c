import { usePanel } from '../control/panel';
import { agrees } from '../control/questions';
import { useSettings } from '../control/useSettings';
import { zone } from '../protocol';
import { zoneSetpoint } from './setpoints';
import {
  chosenZoneMode,
  hasClimate,
  lacksReading,
  openMode,
  setZoneMode,
  wantsClimate,
  type ZoneMode,
  zoneModes,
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

  const setMode = async (mode: ZoneMode) => {
    if (refusal) return tell(refusal);
    if (inScene) return change(zone.command('setZoneMode', row, mode));
    if (mode === 'Climate' && (await lacksReading(row))) return;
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
    setpoint: { ...zoneSetpoint(panel), isLocked: !!refusal },
    maxAirflow: { ...setting('setAirconZoneMaxAir'), min: minAir, max: 100 },
    minAirflow: { ...setting('setAirconZoneMinAir'), min: 0, max: maxAir },

    async askToClimateMode() {
      if (await wantsClimate(row)) await setMode('Climate');
    },
    async askToAdaptiveOpenZone() {
      const isWanted = await agrees('Zone is Closed', 'Would you like to open the zone?');
      if (isWanted) await setMode(openMode(row));
    },
  };
}
