/** Pictures with a small mark in a corner: a red dot for trouble, a plus for something to add. */
import { Dotted, emptyList, WithPlus, withRedDot } from './badgeKinds';
import type { LifeIconProps } from './kinds';
import { vectorImages as images } from './vectorImages';

/** Settings that want attention. */
export function IconGearWithRedDot({ style }: LifeIconProps) {
  return <Dotted hasDot style={style} image={images.cog} />;
}

export const IconZoneAirWithRedDot = withRedDot(images.zoneair);

/** Pins something to the home. */
export function IconPinPlus({ style }: LifeIconProps) {
  return <WithPlus style={style} image={images.pin} turn={45} x={0.8} y={3.6} plusX={15.4} plusY={14.6} />;
}

export const IconNoDeviceAndPlus = emptyList(images.device);
export const IconNoDiverterAndPlus = emptyList(images.diverter);
export const IconNoFaceAndPlus = emptyList(images.face);
export const IconNoLocationAndPlus = emptyList(images.location);
export const IconNoRecipeAndPlus = emptyList(images.recipe);
export const IconNoRoomAndPlus = emptyList(images.rooms);
export const IconNoSceneAndPlus = emptyList(images.scene);
export const IconNoUpdateAndPlus = emptyList(images.update);
