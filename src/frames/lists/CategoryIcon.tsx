/*
 * Draws the picture of a category. CategoryIcon looks its component up in a fixed table and gives
 * it the caller's style, or else the theme's list style with a colour that depends on `active`.
 */
import type { ComponentType } from 'react';

import type { CategoryKey } from '../../control/kind';
import {
  IconAircon,
  IconBlind,
  IconDoor,
  IconFace,
  IconFaucet,
  IconGarageDoor,
  IconHub,
  IconLight,
  IconPlug,
  IconPowerBoltSolid,
  IconRadio,
  IconSecurity,
  IconSensor,
  IconSprinkler,
  type IconStyle,
  IconTablet,
  IconThermometer,
  IconWallSwitch,
  type LifeIconProps,
} from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

/**
 * Being a Record over CategoryKey, the table won't compile while a key lacks its icon, so the
 * lookup needs no fallback.
 */
const icons: Readonly<Record<CategoryKey, ComponentType<LifeIconProps>>> = {
  Airconditioning: IconAircon,
  HotWater: IconFaucet,
  Lights: IconLight,
  // `status` stands after the spread, so no passed prop can override it.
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
  SecurityFace: IconFace,
};

interface Props {
  category: CategoryKey;
  /** Bright: there is something of it. */
  active: boolean;
  /** By default that of lists. */
  style?: IconStyle;
}

/**
 * A given `style` replaces the default whole, colour included: `active` then changes nothing.
 */
export function CategoryIcon({ category, active, style }: Props) {
  const { styles, constants } = useLife();
  const Icon = icons[category];
  const color = active ? constants.secondaryTextColor : constants.secondaryTextColorDim;
  return <Icon style={style ?? [styles.main_categorylist_row_icon, { color }]} />;
}
