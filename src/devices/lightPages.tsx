/** The pages of a lamp's panel, and of the gas fire's: one for each thing that can be set. */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { usePanel } from '../panels/panel';
import { hslToRGBAVarL, paleness, rgbIntToSpectrumRGB, spectrumRGBToHSL } from '../protocol/colour';
import { useLife } from '../theme/LifeTheme';
import { BrightnessSlider } from '../widgets/dials/BrightnessSlider';
import { ColorPicker } from '../widgets/dials/ColorPicker';
import { ColorTempSlider } from '../widgets/dials/ColorTempSlider';
import { DimmerControl } from '../widgets/dials/DimmerControl';
import { FlameColorPicker } from '../widgets/dials/FlameColorPicker';
import { useDialSize } from '../widgets/dials/useDialSize';
import { VerticalSlider } from '../widgets/dials/VerticalSlider';
import { useLastOf } from '../widgets/shownValue';
import { LightFace } from './LightFace';
import { brightnessOf, lightColour, lowestBrightness, runningEffect, whiteOf } from './light';
import type { useLight } from './useLight';

export interface LightPageProps {
  light: ReturnType<typeof useLight>;
}

/** Too little room for a slider under the dial. */
function useIsLow(): boolean {
  // Adds up the heights of what stands above and below the dial and compares the rest of the
  // screen with the height of a slider row. The pages, their frame and the slider all ask this
  // same function, so they agree on where brightness is set.
  const { styles, constants } = useLife();
  const { typeZoom } = useDialSize();
  const header = styles.main_plainheader_block;
  const button = styles.main_controlpanel_actionbtn_btn;
  const rows = styles.main_controlpanel_headrow.height + 80 * typeZoom + button.height + 2 * button.margin;
  // In landscape the head row and the buttons take nothing from the height, so only the header
  // counts.
  const taken = header.height + header.marginTop + (constants.isLandscape ? 0 : rows);
  const left = constants.devHeight - taken - styles.main_controlpanel_wheel.height;
  // An exact fit counts as too low as well: with 80 left and a slider row of 80, the slider goes.
  return left <= styles.main_controlpanel_sliderow.height;
}

/** Keeps its size, so that nothing moves when another page opens. */
export function LightPage({ children }: { children: ReactNode }) {
  const { styles } = useLife();
  const { width, height } = styles.main_controlpanel_sliderow;
  // Where the slider isn't drawn, no room is kept for it either; otherwise the frame would be too
  // high for the very screens that lack the space.
  const room = useIsLow() ? 0 : height;
  return (
    <View style={[styles.centred, { width, minHeight: styles.main_controlpanel_wheel.height + room }]}>{children}</View>
  );
}

/** How bright the light is, or how fast a rotating effect goes round. */
export function Brightness({ light }: LightPageProps) {
  const { row } = usePanel();
  // Stands after the other hook and before the markup, so the same hooks run on every render,
  // whether the slider is drawn or not.
  if (useIsLow()) return null;
  return (
    <BrightnessSlider
      value={brightnessOf(row)}
      brigLimit={lowestBrightness(row)}
      fx={String(runningEffect(row))}
      setValueFn={light.brightness.set}
    />
  );
}

export function BrightPage({ light }: LightPageProps) {
  const { row } = usePanel();
  const { styles } = useLife();
  // The dial and the upright slider get the same value, lower limit and setter, so moving one
  // moves the other. The upright one appears beside the dial exactly when Brightness below draws
  // nothing, which leaves one slider on the page in either case.
  const level = { value: brightnessOf(row), brigLimit: lowestBrightness(row), setValueFn: light.brightness.set };
  return (
    <LightPage>
      <View style={styles.row}>
        <DimmerControl {...level}>
          <LightFace isOn={!!light.power.value} brightness={level.value} colour={lightColour(row)} />
        </DimmerControl>
        {useIsLow() && <VerticalSlider {...level} topLabel="100%" bottomLabel="1%" unit="%" />}
      </View>
      <Brightness light={light} />
    </LightPage>
  );
}

export function WhitesPage({ light }: LightPageProps) {
  const { row } = usePanel();
  return (
    <LightPage>
      <ColorTempSlider value={whiteOf(row)} setValueFn={light.white.set} />
      <Brightness light={light} />
    </LightPage>
  );
}

/**
 * Red, green and blue at 255 each, packed as the colours of the lamp are. Only this exact value
 * counts as white: 0xfffffe still has a hue.
 */
const WHITE = 0xffffff;

/** What a colour wheel shows and chooses, by angle and paleness. */
function useWheel({ light }: LightPageProps) {
  // The colour is one packed number in both directions: it is split into a hue for the wheel, and
  // a choice on the wheel is packed again before it is set.
  const { value, set } = light.colour;
  // White has no hue: the wheel stays where it was.
  const hue = useLastOf(value === WHITE ? undefined : spectrumRGBToHSL(value));
  // 0 is used only while no colour with a hue has been seen, for example when the panel opens on a
  // white lamp.
  return {
    value: hue ?? 0,
    // The wheel hands over an angle and a lightness, never a brightness; that stays with the
    // slider under it.
    setValueFn(angle: number, lightness: number) {
      const { r, g, b } = hslToRGBAVarL(angle, lightness);
      set(rgbIntToSpectrumRGB(r, g, b));
    },
  };
}

/**
 * Paleness comes from the present colour and not from the remembered hue, so it follows the lamp
 * to white while the angle stays.
 */
export function ColourPage({ light }: LightPageProps) {
  return (
    <LightPage>
      <ColorPicker {...useWheel({ light })} lightness={paleness(light.colour.value)} />
      <Brightness light={light} />
    </LightPage>
  );
}

/**
 * Shares the wheel's logic with the colour page but passes no paleness on to its picker.
 */
export function FlamePage({ light }: LightPageProps) {
  return (
    <LightPage>
      <FlameColorPicker {...useWheel({ light })} />
      <Brightness light={light} />
    </LightPage>
  );
}
