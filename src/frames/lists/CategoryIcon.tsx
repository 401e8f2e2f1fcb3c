import type { ComponentType } from 'react';

import {
  IconACMode,
  IconAircon,
  IconAirQuality,
  IconBell,
  IconBlind,
  IconDoor,
  IconFaucet,
  IconGarageDoor,
  IconHub,
  IconIndoorCam,
  IconLight,
  IconNakedController,
  IconPlug,
  IconPowerBoltSolid,
  IconRadio,
  IconReedSensor,
  IconSecurity,
  IconSensor,
  IconSpeaker,
  IconSprinkler,
  type IconStyle,
  IconTablet,
  IconTempSensor,
  IconThermometer,
  IconVideoDoorbell,
  IconWallSwitch,
  IconWifi,
  type LifeIconProps,
} from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

const icons: Readonly<Record<string, ComponentType<LifeIconProps>>> = {
  Airconditioning: IconAircon,
  HotWater: IconFaucet,
  Lights: IconLight,
  Irrigation: (props) => <IconSprinkler {...props} status="2" />,
  Garage: IconGarageDoor,
  Plugs: IconPlug,
  Blinds: IconBlind,
  Doors: IconDoor,
  TempCtrl: IconThermometer,
  Security: IconSecurity,
  Power: IconPowerBoltSolid,
  Switch: IconWallSwitch,
  Sensor: IconSensor,
  Bridge: IconHub,
  Tablet: IconTablet,
  FMRadio: IconRadio,

  // Only in the catalogue of devices to add
  NakedCtrl: IconNakedController,
  Repeater: IconWifi,
  Speakers: IconSpeaker,
  Reed: IconReedSensor,
  AirQuality: IconAirQuality,
  AirPurifier: (props) => <IconACMode {...props} mode="Vent" />,
  VideoDoorbell: IconVideoDoorbell,
  Camera: IconIndoorCam,
  Bell: IconBell,
  TempSensor: IconTempSensor,
};

interface Props {
  category: string;
  /** Bright: there is something of it. */
  active: boolean;
  /** By default that of lists. */
  style?: IconStyle;
}

export function CategoryIcon({ category, active, style }: Props) {
  const { styles, constants } = useLife();
  const Icon = icons[category];
  const color = active ? constants.secondaryTextColor : constants.secondaryTextColorDim;
  return Icon ? <Icon style={style ?? [styles.main_categorylist_row_icon, { color }]} /> : null;
}
