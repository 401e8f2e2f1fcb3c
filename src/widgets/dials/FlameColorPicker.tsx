import { IconACMode } from '../../icons/life';
import { ColorBand, hueColor, hueName } from './ColorBand';
import { Dial } from './Dial';
import { useDialSize } from './useDialSize';

interface FlameColorPickerProps {
  /** An angle of the app's colour wheels. */
  value: number;
  /** The lightness is always that of the full colour. */
  setValue: (angle: number, lightness: number) => void;
}

/** Picks the colour of a gas fire's flame. */
export function FlameColorPicker({ value, setValue }: FlameColorPickerProps) {
  const { width } = useDialSize();
  return (
    <Dial
      label="Flame colour"
      scale={{ min: 0, max: 360, low: 0, high: 360 }}
      keyStep={5}
      value={value}
      say={hueName}
      isTap={() => true}
      onChoose={(angle) => setValue(Math.round(angle) % 360, 0.5)}
      knob={(angle) => ({ backgroundColor: hueColor(angle), borderColor: 'gainsboro', borderWidth: 3 })}
      track={(ring, band) => <ColorBand ring={ring} width={band} from={0} to={360} colorAt={hueColor} />}
    >
      {(angle) => (
        <IconACMode mode="Heat" style={{ width: width / 2.5, height: width / 2.5, color: hueColor(angle) }} />
      )}
    </Dial>
  );
}
