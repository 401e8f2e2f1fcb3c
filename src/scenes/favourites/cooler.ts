/** An evaporative cooler in a favourite: a mode, and the setpoint or the fan speed that belongs to it. */
import { acFavourite, type Call, type Row } from '../../protocol';
import type { SceneSettings } from '../../protocol/texts/sceneRecord';
import { ofCoolerMode } from '../memberKinds';
import { needed } from './favourite';

export function readCooler(row: Row): SceneSettings {
  const { modeCode, evapSettings } = acFavourite.read(row);
  const { setpoint, fanPercent } = evapSettings;
  if (!modeCode) return {};
  // The other one shows once the mode is changed.
  return { mode: modeCode, ...(setpoint && { setpoint }), ...(fanPercent !== undefined && { fanPercent }) };
}

/** What doesn't belong to the mode stays as it was stored. */
export function writeCooler(row: Row, settings: SceneSettings = {}): Call[] {
  const { mode = 0, setpoint, fanPercent } = ofCoolerMode(settings);
  const wanted = { ...(setpoint && { setpoint }), ...(fanPercent !== undefined && { fanPercent }) };
  const { evapSettings } = acFavourite.read(row);
  const values = acFavourite.command('setAirconScheduleYlmrSettings', row, { ...evapSettings, ...wanted });
  return needed(
    row,
    acFavourite.command('setAirconScheduleMode', row, mode),
    ...(Object.keys(wanted).length > 0 ? [values] : []),
  );
}
