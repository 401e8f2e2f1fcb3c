/*
 * Picks the picture of a scene by the type code in the second entry of its row. The code is looked
 * up in a table keyed by group, and a code without an entry gets IconScene.
 */
import type { ComponentType } from 'react';

import {
  IconDevice,
  IconDiverter,
  IconScene,
  IconSprinkler,
  IconZoneAirWithRedDot,
  type LifeIconProps,
  type RowIconProps,
} from '../icons/life';
import { acFavourite, deviceFavourite, program, solarDiverter, splitFavourite, vrfFavourite } from '../protocol';

/**
 * SceneIcon passes on nothing but the style, so the status is fixed here.
 */
const Watering = (props: LifeIconProps) => <IconSprinkler {...props} status="2" />;

const icons: Readonly<Record<string, ComponentType<LifeIconProps>>> = {
  [acFavourite.group]: IconZoneAirWithRedDot,
  [splitFavourite.group]: IconZoneAirWithRedDot,
  [vrfFavourite.group]: IconZoneAirWithRedDot,
  [deviceFavourite.group]: IconDevice,
  [program.group]: Watering,
  [solarDiverter.group]: IconDiverter,
};

/** What kind of things a scene sets. */
export function SceneIcon({ row, style }: RowIconProps) {
  const Icon = icons[row[1] ?? ''] ?? IconScene;
  return <Icon style={style} />;
}
