/*
 * Describes the settings page of a zone as data: lines with conditions, refusals, texts and
 * setters. Many of these depend on the AC system too, so useSystem supplies its row as the second
 * argument beside the zone's own. Plain settings name a command in set, while changes that touch
 * the whole system go through functions such as toggleMasterZone, setZoneKind and
 * recountConstantArea.
 */
import { type GivenLine, settings } from '../control/settings';
import { useControl } from '../data';
import { acSystem, type Row, sensorIn, zone } from '../protocol';
import { batteryLevel } from '../protocol/words/batteries';
import { zoneSensor, zoneSensorTypes } from '../protocol/words/zoneSensors';
import { openComponent } from '../state/navigation';
import { zoneTypeChoice } from './choices';
import { isNewController, notForOldControllers } from './oldControllers';
import {
  canKeepTemperature,
  hasClimate,
  isBypass,
  isSensorBatteryWeak,
  isZoneSensorSilent,
  zoneHumidity,
  zoneTemperature,
} from './zone';
import { zoneKindOf } from './zoneKinds';
import { recountConstantArea, setZoneKind, toggleMasterZone } from './zoneSettings';

const { read } = zone;

/** The row of the AC system that the zone belongs to. */
const useSystem = ([uid = '', , , proto = '']: Row): Row => useControl([uid, acSystem.group, '0', proto]).row;
type Line = GivenLine<typeof zone, Row>;

/**
 * The index is text, so masterZone is turned into text before comparing. A missing masterZone
 * becomes 'undefined' and matches no zone.
 */
const isMaster = (row: Row) => String(read(row).masterZone) === read(row).idx;

/** The AC system goes by the temperature of this zone. */
export const masterZone = {
  kind: 'switch',
  title: 'Master Zone',
  // The current master keeps this line even if it has no climate, so that people can still see
  // which zone it is.
  if: (row: Row) => hasClimate(row) || isMaster(row),
  // The order matters: a master whose sensor is silent is told to switch on another zone, not that
  // it can't be master. The last line yields false, meaning no refusal, when the temperature is
  // known.
  refuses(row: Row) {
    if (!isNewController(row)) return 'info|Your AC controller does not support a master zone.';
    if (isMaster(row)) return 'info|To change the master zone, switch it on in another zone.';
    return !canKeepTemperature(row) && 'info|Only a zone whose sensor answers can be the master zone.';
  },
  value: isMaster,
  set: toggleMasterZone,
} as const satisfies Line;

const airBalance = { if: isNewController, unit: '%', step: 5 } as const;

const details: readonly Line[] = [
  {
    kind: 'fact',
    title: 'Temperature Sensor',
    isDetail: true,
    if: hasClimate,
    refuses: notForOldControllers,
    // zoneTemperature is undefined for a missing or hidden reading, which leaves the text empty
    // instead of showing 'undefined °C'.
    says: (row) => (zoneTemperature(row) ? `${zoneTemperature(row)} °C` : ''),
    warns: isZoneSensorSilent,
    // A missing SensType counts as no sensor, and a type without an entry in the table falls back
    // to an empty string.
    open: ({ row }) => openComponent(sensorIn(row, zoneSensorTypes[read(row).SensType ?? zoneSensor.none] ?? '')),
  },
  {
    kind: 'fact',
    title: 'Humidity Sensor',
    isDetail: true,
    if: (row) => hasClimate(row) && read(row).SensType === zoneSensor.wireless && zoneHumidity(row) > 0,
    refuses: notForOldControllers,
    says: (row) => `${zoneHumidity(row)} %`,
    warns: isZoneSensorSilent,
    open: ({ row }) => openComponent(sensorIn(row, 'ZoneRHCRFS')),
  },
  {
    kind: 'stepper',
    set: 'setZoneCalib',
    title: 'Calibration',
    isDetail: true,
    if: (row) => isNewController(row) && hasClimate(row),
    unit: '°C',
    step: 0.1,
  },
  {
    kind: 'typed',
    title: 'Zone Area',
    // This line and 'Covered Area' exclude each other through isBypass: a zone shows one of them
    // at most.
    if: (row, system) => isNewController(row) && !isBypass(row) && measuresAreas(row, system),
    unit: 'm²',
    step: 1,
    range: () => [1, 250],
    value: (row) => read(row).Area,
    set({ row, change }, area) {
      const { uid, ZoneType } = read(row);
      // Waits until the new area is done, because the recount loads all zones again and would
      // otherwise add up the old value. With constant zones of 20 and 30, raising the first to 25
      // must give 55. Zones of other types don't count towards that sum.
      const recount = () => ZoneType === 'const' && void recountConstantArea(uid);
      return change(zone.command('setZoneArea', row, area), { onDone: recount });
    },
  },
  {
    kind: 'typed',
    title: 'Covered Area',
    if: (row, system) => isNewController(row) && isBypass(row) && measuresAreas(row, system),
    unit: 'm²',
    step: 1,
    range: () => [1, 250],
    // For a bypass this is the area covered by the system's constant zones, not the zone's own
    // Area, which recountConstantArea sets to 1. Hence the command goes to the system, while the
    // change is followed in the zone's row.
    value: (row) => read(row).CnstArea,
    set: ({ row, change }, area) =>
      change(acSystem.command('setCnstCtrlArea', row, area), { field: zone.at.CnstArea, value: area }),
  },
  {
    ...airBalance,
    kind: 'stepper',
    set: 'setBalanceMax',
    title: 'Max Air Balance',
    // The two balance limits bound each other so that they can't cross: with a minimum of 20 and a
    // maximum of 80, this one runs from 20 to 100 and the other from 0 to 80.
    range: (row) => [read(row).balanceMin ?? 0, 100],
  },
  {
    ...airBalance,
    kind: 'stepper',
    set: 'setBalanceMin',
    title: 'Min Air Balance',
    range: (row) => [0, read(row).balanceMax ?? 100],
  },
  { kind: 'switch', set: 'setDamperSkip', title: 'Damper Skip', if: isNewController },
];

/** Areas count where the fan follows the open zones. */
const measuresAreas = (row: Row, system: Row) =>
  acSystem.read(system).fanType !== 'disabled' || read(row).systemCnstAreaEn;

export const zoneSettings = settings(zone, {
  name: {
    value: (row) => read(row).name,
    // The lock belongs to the system and holds for all its zones, so it is read from the system's
    // row.
    refuses: (_row, system) => acSystem.read(system).lockZoneNames && 'info|The names of the zones are locked.',
    set: ({ row, change }, name) => change(zone.command('renameAirconZone', row, name)),
  },
  about: { Category: 'Airconditioning' },
  // Matches setZoneKind, which unpins a zone once it has become the bypass.
  canBePinned: (row) => !isBypass(row),
  isLocal: true,
  useFacts: useSystem,
  sections: [
    {
      lines: [
        {
          kind: 'fact',
          title: 'Damper',
          if: (row) => read(row).damperFault,
          says: () => 'Not detected',
          warns: () => true,
        },
        {
          kind: 'fact',
          title: 'Sensor Battery',
          if: isSensorBatteryWeak,
          says: (row) => batteryLevel(read(row).battery),
          warns: () => true,
        },
        masterZone,
        {
          kind: 'picker',
          title: 'Zone Type',
          changedBy: 'installer',
          refuses: notForOldControllers,
          // The system determines what is on offer; the value is a key of zoneCtrlTypeMap, and
          // setZoneKind does nothing if the present key is chosen again.
          choice: (_row, system) => zoneTypeChoice(system),
          value: zoneKindOf,
          set: setZoneKind,
        },
      ],
    },
    { title: 'Advanced Settings', folds: true, lines: details },
  ],
});
