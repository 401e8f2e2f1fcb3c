/** Every kind of component that the home and the rooms show as a tile, by type code. */
import type { ComponentType } from 'react';

import { component } from '../../protocol';
import * as climate from './kinds/climate';
import * as devices from './kinds/devices';
import * as security from './kinds/security';
import * as systems from './kinds/systems';
import * as watering from './kinds/watering';
import type { TileProps } from './tile';

const kinds: readonly (readonly [tile: ComponentType<TileProps>, types: readonly string[]])[] = [
  [climate.DeviceBtnACUnit, ['Aircon']],
  [climate.DeviceBtnZone, ['ZONE']],
  [climate.DeviceBtnVrfFCU, ['VRFFCU']],
  [climate.DeviceBtnSplitUnit, ['SPLITUNIT']],
  [climate.DeviceBtnWendex, ['Wendex']],
  [devices.DeviceBtnLight, ['CL5', 'CACD', 'CACDSW']],
  [devices.DeviceBtnPlug, ['CGPO', 'CACR', 'CACRSW', 'CVFC']],
  [devices.DeviceBtnTempCtl, ['CGPOTC H', 'CGPOTC C', 'CACRTC H', 'CACRTC C', 'CVFCTC H', 'CVFCTC C']],
  [devices.DeviceBtnFireplaceFennow, ['CGFPR']],
  [devices.DeviceBtnDoorStrike, ['CACRDS', 'CVFCDS']],
  [devices.DeviceBtnGarageDoor, ['CGDO', 'CACRGD', 'CVFCGD', 'SECGDS']],
  [devices.DeviceBtnBlind, ['CACRB']],
  [devices.DeviceBtnDoorLock, ['SECLOK']],
  [devices.DeviceBtnHotWater, ['HOTWATERHEATER']],
  [watering.DeviceBtnIrrigation, ['Irrigation']],
  [watering.DeviceBtnSprinkler, ['STATION']],
  [security.DeviceBtnSecuritySys, ['Security']],
  [security.DeviceBtnSecurityCamera, ['SECCAMS']],
  [security.DeviceBtnPellarCamera, ['PELLARCAMS']],
  [systems.DeviceBtnPowerMonitorChannel, ['PWRCH']],
  [systems.DeviceBtnAirQualityTolvanPlus, ['AQTS']],
  [systems.DeviceBtnPellarFm, ['PELLARFM']],
];

const tiles = new Map(kinds.flatMap(([Tile, types]) => types.map((type) => [type, Tile] as const)));

/** A component as a tile of the home or of a room: a tap switches it, a long press opens it. */
export function DeviceBtn(props: TileProps) {
  const Tile = tiles.get(component.read(props.data).Type) ?? systems.DeviceBtnUnknown;
  return <Tile {...props} />;
}
