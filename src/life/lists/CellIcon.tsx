import type { ComponentType } from 'react';

import {
  IconACMode,
  IconAircon,
  IconBlind,
  IconCamera,
  IconDoor,
  IconDummy,
  IconFaucet,
  IconFlower,
  IconGarage,
  IconLight,
  IconLock,
  IconMonitor,
  IconPlug,
  IconPowerBolt,
  IconSprinkler,
  type IconStyle,
  IconThermometer,
  IconVideoDoorbell,
  IconZone,
  type LifeIconProps,
} from '../../icons/life';
import { camera, component, type Row } from '../../protocol';

const pictures: readonly (readonly [Icon: ComponentType<LifeIconProps>, types: readonly string[]])[] = [
  [IconAircon, ['Aircon', 'SPLITUNIT']],
  [({ style }) => <IconACMode style={style} mode="Vent" />, ['Wendex']],
  [IconZone, ['ZONE', 'VRFFCU']],
  [IconLight, ['CL5', 'CACD', 'CACDSW', 'Devices']],
  [IconBlind, ['CACRB']],
  [IconPlug, ['CGPO', 'CACR', 'CACRSW', 'CVFC']],
  [IconGarage, ['CGDO', 'CACRGD', 'CVFCGD', 'SECGDS']],
  [IconDoor, ['CACRDS', 'CVFCDS']],
  [IconLock, ['SECLOK']],
  [IconThermometer, ['CGPOTC H', 'CGPOTC C', 'CACRTC H', 'CACRTC C', 'CVFCTC H', 'CVFCTC C']],
  [IconFlower, ['Irrigation']],
  [({ style }) => <IconSprinkler style={style} status="2" />, ['STATION']],
  [IconMonitor, ['Monitor']],
  [IconPowerBolt, ['PWRCH']],
  [IconFaucet, ['HOTWATERHEATER']],
  [IconCamera, ['SECCAMS']],
];
const icons = new Map(pictures.flatMap(([Icon, types]) => types.map((type) => [type, Icon] as const)));

/** What a component is, and not how it is: for lines that only name it. */
export function CellIcon({ row, style }: { row: Row; style: IconStyle }) {
  const { Type } = component.read(row);
  const isDoorbell = Type === 'SECCAMS' && camera.read(row).model.startsWith('DBL');
  const Icon = isDoorbell ? IconVideoDoorbell : (icons.get(Type) ?? IconDummy);
  return <Icon style={style} />;
}
