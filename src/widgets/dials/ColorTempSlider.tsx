/*
 * Sets a white tone from 0 to 100 percent on a Dial whose disc shows the tone itself and its name.
 * The value stays a percentage throughout; kelvins are worked out just for the wording.
 */
import { Text, View } from 'react-native';
import { useLife } from '../../theme/LifeTheme';
import { getColorTempNameByKelvin, percentage2Kelvin, whiteTone } from '../../values/colour';
import { Dial } from './Dial';
import { Track } from './Track';
import { useDialSize } from './useDialSize';

interface ColorTempSliderProps {
  /** From 0 (cool) to 100 (warm). */
  value: number | string;
  setValue: (percent: number) => void;
}

const toCoolAndWarm = {
  middle: 'white',
  low: 'rgba(181,253,245,1)',
  lowReach: 0.5,
  high: 'rgba(251,224,184,1)',
  highReach: 1.25,
};
/**
 * Rounds first, so that the name and the kelvins belong to the whole percent that setValue gets:
 * 41.6 is worded as 42.
 */
const kelvinOf = (percent: number) => percentage2Kelvin(Math.round(percent));

/**
 * Takes the percent unrounded, so the disc can change colour in finer steps than the wording does.
 */
function toneOf(percent: number): string {
  const { r, g, b } = whiteTone(percent);
  return `rgb(${r},${g},${b})`;
}

/** Picks the white of a light. */
export function ColorTempSlider({ value, setValue }: ColorTempSliderProps) {
  const { styles, constants } = useLife();
  const { disc, typeZoom } = useDialSize();
  // A radius of more than half the side still draws a circle. At 0.9 of the disc, a rim of the
  // disc stays visible around the tone.
  const glass = { width: 0.9 * disc, height: 0.9 * disc, borderRadius: disc };
  return (
    <Dial
      label="Colour temperature"
      scale={{ min: 0, max: 100 }}
      value={Number(value)}
      say={(percent) => `${getColorTempNameByKelvin(kelvinOf(percent))}, ${kelvinOf(percent)} K`}
      isTap={() => true}
      onChoose={(percent) => setValue(Math.round(percent))}
      knob={() => ({ backgroundColor: constants.btnBorderColor })}
      track={(ring, width) => <Track ring={ring} width={width} {...toCoolAndWarm} />}
    >
      {(percent, text) => (
        <View style={[styles.centred, glass, { backgroundColor: toneOf(percent) }]}>
          <Text style={{ fontSize: 16 * typeZoom, color: constants.inkColor }}>
            {Number.isNaN(percent) ? text : getColorTempNameByKelvin(kelvinOf(percent))}
          </Text>
        </View>
      )}
    </Dial>
  );
}
