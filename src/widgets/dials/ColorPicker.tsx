/*
 * Nests two dials to pick a colour: the outer one sets the hue, and the inner one, standing on its
 * disc, sets the lightness. Both report through choose, which updates the shown pair and then
 * passes it to setValue. The hue under the outer knob also tints the inner track, its knob and the
 * patch in the middle, so these follow a drag on the outer ring.
 */
import { View } from 'react-native';
import { useShownValue } from '../../control/shownValue';
import { hslToRGBAVarL } from '../../values/colour';
import { ColorBand, hueColor, hueName } from './ColorBand';
import { Dial } from './Dial';
import { isOnRing } from './dialMath';
import { useDialSize } from './useDialSize';

interface ColorPickerProps {
  /** An angle of the app's colour wheels. */
  value: number;
  /** By default that of a control panel's dial. */
  side?: number;
  /** By default the full colour. */
  lightness?: number;
  /** The lightness runs from 0.5, the full colour, to 1, white. */
  setValue: (angle: number, lightness: number) => void;
}

/**
 * Lightness of the full colour and the low end of the inner dial. Paleness is worded from here:
 * 0.75 gives (0.75 - 0.5) * 200, so 50%.
 */
const FULL = 0.5;

/**
 * The inner ring turns its angles into lightness with FULL + (angle - 20) / 640, so the 320
 * degrees from 20 to 340 span 0.5 to 1; 180 gives 0.75.
 */
const tint = (hue: number, lightness: number) => {
  const { r, g, b } = hslToRGBAVarL(hue % 360, lightness);
  return `rgb(${r},${g},${b})`;
};

/** Picks the colour of a light: its hue on the outer ring, then how pale it is on the inner one. */
export function ColorPicker({ value, side, lightness: given = FULL, setValue }: ColorPickerProps) {
  // Takes the same side as the outer Dial, so this is the disc which that Dial draws and the inner
  // dial at 0.94 of it stays inside.
  const { disc, zoom } = useDialSize(side);
  const [hue, setHue] = useShownValue(value);
  const [lightness, setLightness] = useShownValue(given);
  // A new hue comes with FULL and so drops any paleness chosen before; a new paleness keeps the
  // hue.
  const choose = (nextHue: number, nextLightness: number) => {
    setHue(nextHue);
    setLightness(nextLightness);
    // Rounding can reach 360, which the remainder folds back: 359.7 is sent as 0.
    setValue(Math.round(nextHue) % 360, nextLightness);
  };

  return (
    <Dial
      side={side}
      label="Colour"
      scale={{ min: 0, max: 360, low: 0, high: 360 }}
      keyStep={5}
      value={hue}
      say={hueName}
      isTap={(point, ring) => isOnRing(point, ring, 22 * zoom)}
      onChoose={(angle) => choose(angle, FULL)}
      knob={(angle) => ({ backgroundColor: hueColor(angle), borderColor: 'white', borderWidth: 3 })}
      track={(ring, width) => <ColorBand ring={ring} width={width} from={0} to={360} colorAt={hueColor} />}
      inner={(shownHue) => (
        <Dial
          side={disc * 0.94}
          label="Paleness"
          scale={{ min: FULL, max: 1, step: 0.01 }}
          value={lightness}
          say={(shown) => `${Math.round((shown - FULL) * 200)}%`}
          isTap={(point, ring) => isOnRing(point, ring, 22 * zoom)}
          onChoose={(next) => choose(hue, next)}
          knob={(angle) => ({
            backgroundColor: tint(shownHue, FULL + (angle - 20) / 640),
            borderColor: 'white',
            borderWidth: 3,
          })}
          track={(ring, width) => (
            <ColorBand
              ring={ring}
              width={width}
              from={20}
              to={340}
              colorAt={(angle) => tint(shownHue, FULL + (angle - 20) / 640)}
            />
          )}
        >
          {(shownLightness) => (
            <View
              style={{
                width: disc / 4,
                height: disc / 4,
                borderRadius: disc / 8,
                backgroundColor: tint(shownHue, shownLightness),
              }}
            />
          )}
        </Dial>
      )}
    />
  );
}
