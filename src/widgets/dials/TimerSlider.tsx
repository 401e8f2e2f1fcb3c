import { Dial } from './Dial';
import { DialText } from './DialText';
import { Track } from './Track';

interface TimerSliderProps {
  /** Minutes. */
  value: number | string;
  minv: number;
  maxv: number;
  step: number;
  setValueFn: (minutes: string) => void;
}

const sayMinutes = (minutes: number) => `${Math.round(minutes)} ${Math.round(minutes) > 1 ? 'mins' : 'min'}`;
const colors = { middle: 'rgba(211,211,211,1)', low: 'rgba(235,235,235,1)', high: 'rgba(192,192,192,1)' };

/** Picks a run time. The dial begins at one minute, whatever `minv` is: that only shortens its span. */
export function TimerSlider({ value, minv, maxv, step, setValueFn }: TimerSliderProps) {
  return (
    <Dial
      label="Run Time"
      scale={{ minv: 1, maxv: 1 + maxv - minv, step }}
      value={Number(value)}
      say={sayMinutes}
      isTap={() => true}
      onChoose={(minutes) => setValueFn(String(Math.round(minutes)))}
      track={(ring, width) => <Track ring={ring} width={width} {...colors} />}
    >
      {(minutes, text) => <DialText titles={['Run Time']} value={text} fontSize={minutes > 0 ? 32 : 24} />}
    </Dial>
  );
}
