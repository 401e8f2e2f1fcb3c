import { View } from 'react-native';

import type { RecipesHeadProps } from '../frames/panels/ownPanels';
import { PlacedPicture, type VectorImage } from '../icons/drawing/Picture';
import { G, Svg } from '../icons/drawing/svg';
import { vectorImages as images } from '../icons/older';
import { useLife } from '../theme/LifeTheme';
import { Gradient } from '../widgets/Gradient';
import { TipHalvioRecipeWelcome, TipRecipeFeatureNotEnabled } from '../widgets/tips';

/** What recipes have to do with, and where it stands on the banner. */
const things: readonly (readonly [image: VectorImage, x: number, y: number, layers?: string])[] = [
  [images.snowflake, 22, 73],
  [images.monitor, 33, 20],
  [images.music, 70, 95],
  [images.wxRainy, 78, 65, 'd+d1'],
  [images.who, 98, 25],
  [images.power, 130, 112],
  [images.split, 140, 20],
  [images.sprinkler, 153, 100, 'd+d0'],
  [images.bell, 192, 85],
  [images.plane, 203, 35],
  [images.airquality, 233, 15],
  [images.alarmClock, 255, 100, 'd+d1+d2+d3'],
  [images.fan, 270, 58],
  [images.garagedoor, 293, 30, 'd+d0'],
  [images.bulb, 300, 110, 'd+d1+d2+d3+d4+d5'],
  [images.thermometer, 315, 58, 'dbase+dlv'],
  [images.blind, 338, 25, 'd+d50'],
  [images.umbrella, 358, 88],
];
const WIDTH = 432;
const HEIGHT = 150;

function Banner() {
  const { devWidth } = useLife().constants;
  const copies = Math.max(1, Math.round(devWidth / WIDTH));
  const width = devWidth / copies;
  const height = (width * HEIGHT) / WIDTH;
  return (
    <View style={{ flexDirection: 'row', height }}>
      <Gradient
        from={[7, 75]}
        to={[93, 25]}
        stops={[
          [0, '#37adfc'],
          [1, '#37adcc'],
        ]}
      />
      {Array.from({ length: copies }, (_, copy) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all are the same
        <View key={copy}>
          <Svg style={{ width, height }} viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
            <G opacity={0.2}>
              {things.map(([image, x, y, layers = 'd']) => (
                <PlacedPicture key={`${x} ${y}`} image={image} paint={{ [layers]: 'white' }} size={28} x={x} y={y} />
              ))}
            </G>
          </Svg>
        </View>
      ))}
    </View>
  );
}

/** Stands over the recipes. In place of the first one there is advice. */
export function RecipesHead({ isEmpty, hasFeature }: RecipesHeadProps) {
  const Advice = hasFeature ? TipHalvioRecipeWelcome : TipRecipeFeatureNotEnabled;
  return (
    <>
      <Banner />
      {isEmpty && (
        <View style={{ alignItems: 'center' }}>
          <Advice />
        </View>
      )}
    </>
  );
}
