/*
 * Builds a table of ready-made elements under the names by which a page can list them; a name with
 * a comma marks a variant of the same component. The elements are created once, when the module
 * loads, and their props stay as written here. Several values are picked to reach a branch of
 * their own: 21.5 degrees shows the separate decimal, a timer at 0 lies below its dial's start,
 * and `fx="5"` turns a brightness into a speed.
 */
import type { PropsWithChildren, ReactElement } from 'react';
import { View } from 'react-native';

import { ACModeButtons } from './ACModeButtons';
import { BrightnessSlider } from './BrightnessSlider';
import { ColorPicker } from './ColorPicker';
import { ColorTempSlider } from './ColorTempSlider';
import { DimmerControl } from './DimmerControl';
import { FanspeedBars } from './FanspeedBars';
import { FlameColorPicker } from './FlameColorPicker';
import { GeneralSlider } from './GeneralSlider';
import { MetaMeter } from './MetaMeter';
import { MetaMeterDummy, SpinMeterDummy } from './meterDummies';
import { ReticRatioSlider } from './ReticRatioSlider';
import { SetpointSlider } from './SetpointSlider';
import { SpinMeter } from './SpinMeter';
import { TimerSlider } from './TimerSlider';
import { VerticalSlider } from './VerticalSlider';

/**
 * Stands in for each `setValue`: a choice made on a sample is reported and dropped, so the `value`
 * passed to it never changes.
 */
const ignore = () => {};
/**
 * The width must be a plain number, since `SpinMeter` divides it to get its text and icon sizes.
 * The dummies take the same style, so their dashed frames show the room that the real meters fill.
 */
const meter = { width: 240, height: 240 };
/**
 * The step is left to each sample because it changes the face: over these 15 degrees a step of 1
 * draws 16 marks and a step of 0.5 draws 31. The measured temperatures of the samples, 26.5 and
 * 19.2, lie inside the range, so their notches stand at their true places and not at an end.
 */
const celsius = { min: 15, max: 30, setValue: ignore };

/** Shows how large something is that can't be seen. */
const Framed = ({ children }: PropsWithChildren) => (
  <View style={{ borderWidth: 1, borderStyle: 'dashed', borderColor: 'grey' }}>{children}</View>
);

/** Every dial, slider, picker and meter with sample values, for the page that shows them side by side. */
export const dialSamples: Record<string, ReactElement> = {
  SetpointSlider: <SetpointSlider {...celsius} value={24} step={1} acmode="Cool" acttemp={26.5} />,
  'SetpointSlider, heating': <SetpointSlider {...celsius} value={21.5} step={0.5} acmode="Heat" acttemp={19.2} />,
  'SetpointSlider, loading': <SetpointSlider {...celsius} value={27} step={1} acmode="Heat" loading />,
  'SetpointSlider, disabled': <SetpointSlider {...celsius} value={23} step={1} acmode="Vent" disabled />,
  'SetpointSlider, set by a zone': <SetpointSlider {...celsius} value={22} step={1} acmode="Cool" isSetByZone />,
  FanspeedBars: <FanspeedBars value="Medium" speedsArr={['Low', 'Medium', 'High']} setValue={ignore} />,
  ACModeButtons: <ACModeButtons value="Cool" modeArr={['Cool', 'Heat', 'Vent', 'Dry', 'Auto']} setValue={ignore} />,
  GeneralSlider: (
    <GeneralSlider value={10} min={-50} max={50} step={5} title="Airflow" sign="" unit="%" setValue={ignore} />
  ),
  TimerSlider: <TimerSlider value={20} min={1} max={60} step={1} setValue={ignore} />,
  'TimerSlider, none yet': <TimerSlider value={0} min={1} max={60} step={1} setValue={ignore} />,
  ReticRatioSlider: <ReticRatioSlider value={20} step={10} setValue={ignore} />,
  ColorTempSlider: <ColorTempSlider value={30} setValue={ignore} />,
  DimmerControl: <DimmerControl brigLimit={0} setValue={ignore} />,
  'DimmerControl, from 30 up': <DimmerControl brigLimit={30} setValue={ignore} />,
  ColorPicker: <ColorPicker value={210} setValue={ignore} />,
  FlameColorPicker: <FlameColorPicker value={110} setValue={ignore} />,
  BrightnessSlider: <BrightnessSlider value={60} brigLimit={10} setValue={ignore} />,
  'BrightnessSlider, speed': <BrightnessSlider value={60} brigLimit={0} fx="5" setValue={ignore} />,
  VerticalSlider: <VerticalSlider value={60} brigLimit={0} setValue={ignore} />,
  SpinMeter: <SpinMeter style={meter} typ="ZoneTempTS" title="Temperature" readstring="23.5" unit="°C" battwarn />,
  'SpinMeter, running': (
    <SpinMeter style={meter} typ="PWRCH" title="Power Load" read={1500} readstring="1.5" unit="kW" cursor />
  ),
  MetaMeter: (
    <MetaMeter
      style={meter}
      title="Air Quality"
      read={62}
      unit="AQI"
      pfstring="Good"
      rts={[
        [100, 'gainsboro'],
        [30, 'mediumseagreen'],
        [40, 'orange'],
      ]}
    />
  ),
  SpinMeterDummy: (
    <Framed>
      <SpinMeterDummy style={meter} />
    </Framed>
  ),
  MetaMeterDummy: (
    <Framed>
      <MetaMeterDummy style={meter} />
    </Framed>
  ),
};
