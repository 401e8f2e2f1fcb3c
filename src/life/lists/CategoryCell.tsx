/** Every kind of component that lists show, by cell code: its type code, with a suffix for warnings and events. */
import type { ComponentType } from 'react';

import { component, type Row } from '../../protocol';
import type { CellProps } from './cell';
import * as climate from './kinds/climate';
import * as devices from './kinds/devices';
import * as security from './kinds/security';
import * as sensors from './kinds/sensors';
import * as systems from './kinds/systems';
import * as wallSwitches from './kinds/wallSwitches';
import { CategoryCellWarning } from './kinds/warnings';
import * as watering from './kinds/watering';

const kinds: readonly (readonly [cell: ComponentType<CellProps>, codes: readonly string[]])[] = [
  [climate.CategoryCellACUnit, ['Aircon']],
  [climate.CategoryCellZone, ['ZONE']],
  [climate.CategoryCellWendex, ['Wendex']],
  [climate.CategoryCellVrfFCU, ['VRFFCU']],
  [climate.CategoryCellSplitUnit, ['SPLITUNIT']],
  [devices.CategoryCellHotWaterHeater, ['HOTWATERHEATER']],
  [devices.CategoryCellLight, ['CL5', 'CACD', 'CACDSW']],
  [devices.CategoryCellPlug, ['CGPO', 'CACR', 'CACRSW', 'CVFC']],
  [devices.CategoryCellGarageDoor, ['CGDO', 'CACRGD', 'CVFCGD', 'SECGDS']],
  [devices.CategoryCellBlind, ['CACRB']],
  [devices.CategoryCellDoorStrike, ['CACRDS', 'CVFCDS']],
  [devices.CategoryCellDoorLockGainsborough, ['SECLOK']],
  [devices.CategoryCellTempCtrl, ['CGPOTC H', 'CGPOTC C', 'CACRTC H', 'CACRTC C', 'CVFCTC H', 'CVFCTC C']],
  [wallSwitches.CategoryCellWallSwitch, ['SWITCH']],
  [watering.CategoryCellReticSys, ['Irrigation']],
  [watering.CategoryCellReticStn, ['STATION']],
  [sensors.CategoryCellSensorRetAirTemp, ['RetAirTemp']],
  [sensors.CategoryCellSensorSupplyTemp, ['SupplyTemp']],
  [sensors.CategoryCellSensorTolvanPlus, ['AQTS', 'RHTS']],
  [sensors.CategoryCellSensorZoneTemp, ['ZoneTempTS', 'ZoneTempQelsor', 'ZoneTempCRFS', 'ZoneTempCS', 'ZoneRHCRFS']],
  [sensors.CategoryCellSensorSplitUnitTemp, ['SPLITUnitTemp']],
  [sensors.CategoryCellSensorVrfFCUTemp, ['VRFFCUTemp']],
  [wallSwitches.CategoryCellSensorSwitch, ['OccWS', 'LiWS', 'Reed']],
  [security.CategoryCellSecuritySys, ['Security']],
  [security.CategoryCellCamera, ['SECCAMS']],
  [security.CategoryCellSensorBosma, ['SECSENSORS', 'ReedBosma']],
  [security.CategoryCellSecurityFaceProfile, ['FACES']],
  [systems.CategoryCellPowerMonitorSys, ['Monitor']],
  [systems.CategoryCellPowerMonitorChannel, ['PWRCH']],
  [systems.CategoryCellBridge, ['Bridge']],
  [systems.CategoryCellTablet, ['Tablet']],
  [security.CategoryCellPellarCamera, ['PELLARCAMS']],
  [systems.CategoryCellPellarFMRadio, ['PELLARFM']],
  [systems.CategoryCellScene, ['SCHEDULE', 'VRFFAVOR', 'FAV', 'PROG', 'SPLITFAV']],
  [
    CategoryCellWarning,
    [
      'AirconInstLogs',
      'AirconACError',
      'AirconFilter',
      'ZONEDmpFlt',
      'ZONEBattVolt',
      'SWITCHBatt1',
      'SWITCHBatt2',
      'STATIONError',
      'PWRCHBatt',
    ],
  ],
  [security.CategoryCellSecurityEventHuman, ['SECEVENTShuman']],
  [security.CategoryCellSecurityEventVoiceMessage, ['SECEVENTSmessage']],
  [security.CategoryCellSecurityEventWindoor, ['SECEVENTSwindoor']],
  [security.CategoryCellSecurityEventReed, ['SECEVENTSreed']],
];

const cells = new Map(kinds.flatMap(([Cell, codes]) => codes.map((code) => [code, Cell] as const)));

/** Some rows, as those of device systems, have no line of their own. */
export const hasCategoryCell = (row: Row): boolean => cells.has(component.read(row).Type);

interface Props extends CellProps {
  /** By default the row's type code. */
  cell?: string;
}

/** A component as a line of a list. Nothing for a code that no kind has. */
export function CategoryCell({ cell, ...props }: Props) {
  const Cell = cells.get(cell ?? component.read(props.args).Type);
  return Cell ? <Cell {...props} /> : null;
}
