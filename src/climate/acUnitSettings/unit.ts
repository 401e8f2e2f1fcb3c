import { STEPPER_PAUSE, where } from '../../control/settings';
import { acSystem, type Row } from '../../protocol';
import { configurationOf, displayUnitBrandWithOEM } from '../brandRules';
import * as choices from '../choices';
import { isNewController, notForOldControllers } from '../oldControllers';
import { capacityCommands } from '../unitCapacity';
import { wendexSwitch } from '../wendexSettings';
import { cools, hasBrand, isDucted, isUniversal, type Line, ventilates } from './line';
import { brivis, cooling, stages, temperzone, ventilation } from './makes';

const { at, read } = acSystem;

const isSilent = (row: Row) => read(row).CpuComm === '0';

/** Controllers of the first generation have none of it. */
const ofMakes: readonly Line[] = [
  ...where(ventilates, ventilation),
  ...where((row) => isUniversal(row) && !ventilates(row), stages),
  ...where(hasBrand('Brivis'), brivis),
  {
    kind: 'switch',
    title: '4-Speed Fan',
    if: hasBrand('Mitsubishi Electric'),
    value: (row) => configurationOf(read(row)) === 1,
    set: ({ row, change }, on) => change(acSystem.command('setMe4Fanspeed', row, on)),
  },
  ...where(hasBrand('Temperzone'), temperzone),
];

export const airConditioner: readonly Line[] = [
  {
    kind: 'picker',
    set: 'setACUnitBrandSet',
    title: 'Manufacturer',
    refuses: notForOldControllers,
    choice: choices.unitBrand,
    says(row) {
      const { unitBrand, oemCode } = read(row);
      if (isUniversal(row)) return 'Universal Unit Controller';
      return unitBrand === 'Unknown' && isSilent(row) ? 'No AC Unit' : displayUnitBrandWithOEM(unitBrand, oemCode);
    },
    warns: (row) => read(row).unitBrand === 'Unknown' && !isSilent(row),
  },
  {
    kind: 'picker',
    set: 'setUniversalCtrlType',
    title: 'Universal Controller Type',
    if: isUniversal,
    refuses: notForOldControllers,
    choice: choices.universalController,
  },
  ...where(isNewController, ofMakes),
  ...where(cools, cooling),
  { kind: 'picker', set: 'setRASType', title: 'Control Sensor', if: isDucted, choice: choices.controlSensor },
  {
    kind: 'switch',
    title: 'Automatic Fan',
    if: isDucted,
    value: (row) => read(row).fanType !== 'disabled',
    set: ({ row, change }, on) =>
      change(acSystem.command('setFanAutoEn', row, on), {
        field: at.fanType,
        operator: on ? '!=' : '=',
        value: 'disabled',
        shown: { [at.fanType]: on ? '' : 'disabled' }, // which type it is then only the controller knows
      }),
  },
  { kind: 'picker', set: 'setFanAutoType', title: 'Fan Speed Type', if: isDucted, choice: choices.fanType },
  {
    kind: 'picker',
    set: 'setStaticPressure',
    title: 'Static Pressure',
    if: (row) => choices.staticPressure(row).options.length > 0,
    choice: choices.staticPressure,
  },
  { ...wendexSwitch, title: 'Wendex', if: isDucted },
  { kind: 'name', set: 'setACUnitModelNo', title: 'Model' },
  { kind: 'name', set: 'setACUnitSerialNo', title: 'Serial' },
  {
    kind: 'stepper',
    title: 'Unit Capacity',
    if: isDucted,
    unit: 'kW',
    step: 1,
    range: () => [3, 50],
    value: (row) => read(row).UnitCapacity,
    set({ row, change }, kilowatts) {
      const [capacity, airflow] = capacityCommands(row, kilowatts);
      // The airflow follows it.
      return change(airflow, { after: [capacity], field: at.UnitCapacity, value: kilowatts, pause: STEPPER_PAUSE });
    },
  },
  { kind: 'stepper', set: 'setFanCapacity', title: 'Fan Capacity', if: isDucted, unit: 'l/s', step: 10 },
];
