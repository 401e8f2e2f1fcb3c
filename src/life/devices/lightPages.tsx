/** The pages of a lamp's panel, and of the gas fire's: one for each thing that can be set. */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLastOf } from '../../control/shownValue';
import { brightnessOf, colourOf, lightColour, lowestBrightness, runningEffect, whiteOf } from '../../devices/light';
import type { useLight } from '../../devices/useLight';
import { useLife } from '../../theme/LifeTheme';
import { panelSizes } from '../../theme/panelSizes';
import { hslToRGBAVarL, paleness, rgbIntToSpectrumRGB, spectrumRGBToHSL } from '../../values/colour';
import { BrightnessSlider } from '../../widgets/dials/BrightnessSlider';
import { ColorPicker } from '../../widgets/dials/ColorPicker';
import { ColorTempSlider } from '../../widgets/dials/ColorTempSlider';
import { DimmerControl } from '../../widgets/dials/DimmerControl';
import { FlameColorPicker } from '../../widgets/dials/FlameColorPicker';
import { VerticalSlider } from '../../widgets/dials/VerticalSlider';
import { LightFace } from './LightFace';

export interface LightPageProps {
  light: ReturnType<typeof useLight>;
}

/** Whether there is too little room for a slider under the dial. */
function useIsLow(): boolean {
  const { styles, constants } = useLife();
  return panelSizes(constants).spare <= styles.main_controlpanel_sliderow.height;
}

interface FrameProps extends Partial<LightPageProps> {
  /** Without room for the slider below the dial, it stands upright beside it. */
  isMain?: boolean;
  children: ReactNode;
}

/**
 * Keeps its size, so that nothing moves when another page opens. Given a light, the slider under the dial sets how bright
 * it is, or how fast a rotating effect goes round.
 */
export function LightPage({ light, isMain, children }: FrameProps) {
  const { styles, constants } = useLife();
  const isLow = useIsLow();
  const { width, height } = styles.main_controlpanel_sliderow;
  const minHeight = styles.main_controlpanel_wheel.height + (isLow ? 0 : height + constants.space.m);
  const level = light && {
    value: brightnessOf(light.row),
    brigLimit: lowestBrightness(light.row),
    fx: String(runningEffect(light.row)),
    setValue: light.brightness.set,
  };
  return (
    <View style={[styles.centred, { width, minHeight }]}>
      {level && isLow && isMain ? (
        <View style={styles.row}>
          {children}
          <VerticalSlider {...level} />
        </View>
      ) : (
        children
      )}
      {level && !isLow && <BrightnessSlider {...level} />}
    </View>
  );
}

export function BrightPage({ light }: LightPageProps) {
  const { row, brightness, power } = light;
  return (
    <LightPage light={light} isMain>
      <DimmerControl brigLimit={lowestBrightness(row)} setValue={brightness.set}>
        <LightFace isOn={power.value} brightness={brightnessOf(row)} colour={lightColour(row)} />
      </DimmerControl>
    </LightPage>
  );
}

export function WhitesPage({ light }: LightPageProps) {
  return (
    <LightPage light={light}>
      <ColorTempSlider value={whiteOf(light.row)} setValue={light.white.set} />
    </LightPage>
  );
}

const WHITE = 0xffffff;

/** What a colour wheel shows and chooses. */
function useWheel({ row, colour: { set } }: LightPageProps['light']) {
  const value = colourOf(row);
  // White has no hue: the wheel stays where it was.
  const hue = useLastOf(value === WHITE ? undefined : spectrumRGBToHSL(value));
  return {
    value: hue ?? 0,
    setValue(angle: number, lightness: number) {
      const { r, g, b } = hslToRGBAVarL(angle, lightness);
      set(rgbIntToSpectrumRGB(r, g, b));
    },
  };
}

export function ColourPage({ light }: LightPageProps) {
  return (
    <LightPage light={light}>
      <ColorPicker {...useWheel(light)} lightness={paleness(colourOf(light.row))} />
    </LightPage>
  );
}

export function FlamePage({ light }: LightPageProps) {
  return (
    <LightPage light={light} isMain>
      <FlameColorPicker {...useWheel(light)} />
    </LightPage>
  );
}
