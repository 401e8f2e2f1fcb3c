import { Dial } from './Dial';
import { DialText } from './DialText';
import { Track } from './Track';

interface GeneralSliderProps {
  value: number | string;
  min: number;
  max: number;
  step: number;
  setValue: (value: string) => void;
  title: string;
  subtitle?: string;
  /** Stands before the value, such as "+". */
  sign: string | ((value: number) => string);
  unit: string;
  /** A sent value waits for its confirmation. */
  loading?: boolean;
}

const colours = { middle: 'rgba(148,230,238,1)', low: 'rgba(220,252,255,1)', high: 'rgba(104,216,226,1)' };

/** Picks any whole number. Only its knob moves: a touch beside it changes nothing. */
export function GeneralSlider({
  value,
  min,
  max,
  step,
  setValue,
  title,
  subtitle,
  sign,
  unit,
  loading,
}: GeneralSliderProps) {
  return (
    <Dial
      label={subtitle ? `${title} ${subtitle}` : title}
      scale={{ min, max, step }}
      value={Number(value)}
      say={(shown) => `${typeof sign === 'string' ? sign : sign(shown)}${Math.round(shown)}${unit}`}
      isBusy={loading}
      onChoose={(chosen) => setValue(String(Math.round(chosen)))}
      track={(ring, width) => <Track ring={ring} width={width} {...colours} />}
    >
      {(_, text) => <DialText titles={subtitle ? [title, subtitle] : [title]} value={text} />}
    </Dial>
  );
}
