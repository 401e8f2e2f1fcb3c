/*
 * Sets up a `Dial` for minutes, with a grey track and the chosen time as text in its middle. The
 * value may come in as a string, is a number inside the dial, and goes back to `setValue` as a
 * string of whole minutes.
 */
import { Dial } from './Dial';
import { DialText } from './DialText';
import { Track } from './Track';

interface TimerSliderProps {
  /** Minutes. */
  value: number | string;
  min: number;
  max: number;
  step: number;
  setValue: (minutes: string) => void;
}

/**
 * Rounds before it picks the word, so that both agree: 1.4 gives "1 min" and 1.6 gives "2 mins"; 0
 * gives "0 min".
 */
const sayMinutes = (minutes: number) => `${Math.round(minutes)} ${Math.round(minutes) > 1 ? 'mins' : 'min'}`;
const colours = { middle: 'rgba(211,211,211,1)', low: 'rgba(235,235,235,1)', high: 'rgba(192,192,192,1)' };

/** Picks a run time. The dial begins at one minute, whatever `min` is: that only shortens its span. */
export function TimerSlider({ value, min, max, step, setValue }: TimerSliderProps) {
  return (
    <Dial
      label="Run Time"
      scale={{ min: 1, max: 1 + max - min, step }}
      value={Number(value)}
      say={sayMinutes}
      isTap={() => true}
      onChoose={(minutes) => setValue(String(Math.round(minutes)))}
      track={(ring, width) => <Track ring={ring} width={width} {...colours} />}
    >
      {(minutes, text) => <DialText titles={['Run Time']} value={text} fontSize={minutes > 0 ? 32 : 24} />}
    </Dial>
  );
}
