/** The categories of devices: what each is called, which components belong to it, and how its page lists them. */
import type { ComponentType } from 'react';

import { brand } from '../brand/brand';
import { isConstantActive } from '../climate/zone';
import {
  IconAircon,
  IconBell,
  IconBlind,
  IconDoor,
  IconFaucet,
  IconGarageDoor,
  IconHub,
  IconLight,
  IconNoFaceAndPlus,
  IconPlug,
  IconPowerBoltSolid,
  IconRadio,
  IconSecurity,
  IconSensor,
  IconSprinkler,
  IconTablet,
  IconThermometer,
  IconWallSwitch,
  type LifeIconProps,
} from '../icons/life';
import type { Row } from '../native';
import { acSystem, splitUnit, vrfUnit, zone } from '../protocol';
