/*
 * Shows a hub's weather as one picture with a temperature in whole degrees, announced together as
 * a single image such as "Rain, 18°".
 */
import type { ComponentType } from 'react';
import { Text, View } from 'react-native';

import {
  IconClouds,
  IconRainy,
  IconSnow,
  IconStorm,
  IconSun,
  IconTornado,
  IconWindy,
  type LifeIconProps,
} from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import type { readHeaderSystem } from './headerSystem';

/** By the code of the weather service; hail is shown as snow. */
const pictures: readonly (readonly [name: string, icon: ComponentType<LifeIconProps>])[] = [
  ['Sunny', IconSun],
  ['Cloudy', IconClouds],
  ['Rain', IconRainy],
  ['Storm', IconStorm],
  ['Windy', IconWindy],
  ['Snow', IconSnow],
  ['Hail', IconSnow],
  ['Tornado', IconTornado],
];

/** The weather at the hub's place; nothing while it isn't known. */
export function Weather({ now }: { now: ReturnType<typeof readHeaderSystem>['weather'] }) {
  const { styles, constants } = useLife();
  // The service's code is the index into the list, so 2 gives Rain. Without weather the index is
  // -1, which the array doesn't have: name and picture stay undefined and the next line draws
  // nothing. A code past the end of the list goes the same way.
  const [name, Icon] = pictures[now?.Icon ?? -1] ?? [];
  if (!Icon || now?.Temp === undefined) return null;
  const temperature = `${Math.round(now.Temp)}°`;
  return (
    <View accessible role="img" aria-label={`${name}, ${temperature}`} style={[styles.row, { gap: constants.space.s }]}>
      <Icon style={styles.icon} />
      <Text style={[styles.strong, { color: 'white' }]}>{temperature}</Text>
    </View>
  );
}
