/** What air conditioners and zones are to reach, and how far people may set it: the same on panels and in lines. */
import { settingsIn } from '../control/useSettings';
import type { Control } from '../data';
import { acSystem, splitUnit, vrfUnit, zone } from '../protocol';
import { isCooler } from '../protocol/words/acNames';
import { isOnlyFan, setpointRange, toggleACUnit, turnACUnitOn, wantsACUnitOn, wantsUnitOn } from './acUnit';
import { type ClimateUnit, setpointSteps } from './climateUnit';
import { controlZone } from './controlZone';
import { hasSplitSetpoint, splitBrandMinSetpointMap, toggleSplitUnit } from './splitUnit';
import { toggleVrfUnit, vrfSetpointRange } from './vrfUnit';
import { chosenZoneMode, hasClimate, setZoneMode, wantsClimate, zoneSetpointRange } from './zone';

type Setpoint = ClimateUnit['setpoint'];
type SetpointControl = Pick<Control, 'row' | 'waitsFor' | 'change'>;

export const systemSetpoint = (control: SetpointControl): Setpoint => ({
  ...settingsIn(acSystem, control)('setAirconSetpoint'),
  ...setpointRange(control.row),
  precision: 1,
  isLocked: acSystem.read(control.row).locked,
});

export const zoneSetpoint = (control: SetpointControl): Setpoint => ({
  ...settingsIn(zone, control)('setAirconZoneSetpoint'),
  ...zoneSetpointRange(control.row),
  precision: 0.5,
});

export const vrfUnitSetpoint = (control: SetpointControl): Setpoint => ({
  ...settingsIn(vrfUnit, control)('setVrfUnitSetpoint'),
  ...vrfSetpointRange(control.row),
  precision: 1,
});

export function splitSetpoint(control: SetpointControl): Setpoint {
  const { brand, Mode } = splitUnit.read(control.row);
  return {
    ...settingsIn(splitUnit, control)('setSplitUnitSetpoint'),
    min: splitBrandMinSetpointMap[brand ?? 0] ?? 15,
    max: 30,
    precision: brand === 2 ? 0.5 : 1,
    isFixed: !hasSplitSetpoint(brand, Mode),
  };
}

/** Does what the buttons beside the dial of its panel do. What is at rest asks first, as there; then `wake` sets it going. */
function stepsOf(setpoint: Setpoint, isIdle: boolean, wake: () => unknown) {
  const onStep = setpointSteps({ setpoint }, 1);
  return onStep && { onStep: isIdle ? wake : onStep, isIdle, waits: setpoint.waits };
}

const unitSteps = (setpoint: Setpoint, isOn: boolean, toggle: () => unknown) =>
  stepsOf(setpoint, !isOn, async () => (await wantsUnitOn()) && toggle());

/** What the lines of a list set. Undefined where there is no setpoint, or something else decides it. */
export const lineSteps = {
  system(control: SetpointControl) {
    const { row } = control;
    const unit = acSystem.read(row);
    const hasSetpoint = isCooler(unit) ? unit.mode === 'Auto' : !isOnlyFan(row);
    if (!hasSetpoint || controlZone(row) !== undefined) return undefined;
    return unitSteps(systemSetpoint(control), unit.power, () => toggleACUnit(control));
  },
  zone(control: SetpointControl) {
    const { row } = control;
    const { Mode } = zone.read(row);
    if (!hasClimate(row) || Mode === 'Open') return undefined; // it shows its airflow
    const wake = async () => {
      if (chosenZoneMode(row) !== 'Climate') return (await wantsClimate(row)) && setZoneMode(control, 'Climate');
      if (await wantsACUnitOn(row)) turnACUnitOn(control); // it waits for that only
    };
    return stepsOf(zoneSetpoint(control), Mode !== 'Climate', wake);
  },
  vrfUnit: (control: SetpointControl) =>
    unitSteps(vrfUnitSetpoint(control), vrfUnit.read(control.row).On, () => toggleVrfUnit(control)),
  splitUnit: (control: SetpointControl) =>
    unitSteps(splitSetpoint(control), splitUnit.read(control.row).On, () => toggleSplitUnit(control)),
};
