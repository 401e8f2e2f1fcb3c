import { Dial } from './Dial';
import { dialScale, isOnRing } from './dialMath';
import { inDegrees, SetpointFace } from './SetpointFace';
import { SetpointTrack } from './SetpointTrack';
import { setpointColor } from './setpointColor';
import { useDialSize } from './useDialSize';

interface SetpointSliderProps {
  /** Degrees. */
  value: number | string;
  min: number;
  max: number;
  step: number;
  setValue: (setpoint: number) => void;
  /** A sent setpoint waits for its confirmation. */
  loading?: boolean;
  /** The setpoint can't be changed now. */
  disabled?: boolean;
  /** The measured temperature; 0: there is none. */
  acttemp?: number | string;
  /** The unit's mode: "Heat", "Cool" … */
  acmode?: string;
  /** The AC unit takes its setpoint from a zone: it is shown here and set there. */
  isSetByZone?: boolean;
}

/** The temperature dial: the one thing on a panel that is read from across the room. */
export function SetpointSlider({
  value,
  min,
  max,
  step,
  setValue,
  loading,
  disabled,
  acttemp,
  acmode = 'Set to',
  isSetByZone,
}: SetpointSliderProps) {
  const { zoom } = useDialSize();
  const isLocked = disabled || isSetByZone;
  const scale = { min, max, step };
  const { angleOf, hold } = dialScale(scale);
  const actual = Number(acttemp) || undefined;

  return (
    <Dial
      label="Setpoint"
      scale={scale}
      value={Number(value)}
      say={(setpoint) => `${inDegrees(setpoint)}°C${actual ? `, now ${inDegrees(actual)}°C` : ''}`}
      isTap={(point, ring) => isOnRing(point, ring, 20 * zoom)}
      isLocked={isLocked}
      isBusy={loading}
      onChoose={(setpoint, before) => setpoint !== before && setValue(setpoint)}
      hasKnob={!isLocked}
      knob={(angle) => ({ backgroundColor: 'white', borderWidth: 5 * zoom, borderColor: setpointColor(angle) })}
      track={(ring, width, angle) => (
        <SetpointTrack
          ring={ring}
          width={width}
          angle={angle}
          actual={actual && hold(angleOf(actual))}
          isGrey={disabled}
        />
      )}
    >
      {(setpoint) => <SetpointFace title={acmode} setpoint={setpoint} scale={scale} isDim={disabled} actual={actual} />}
    </Dial>
  );
}
