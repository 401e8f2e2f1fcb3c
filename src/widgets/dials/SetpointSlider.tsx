import { IconLoading } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { Dial } from './Dial';
import { dialScale, isOnRing } from './dialMath';
import { inDegrees, SetpointFace } from './SetpointFace';
import { SetpointTrack } from './SetpointTrack';
import { setpointColor } from './setpointColor';
import { useDialSize } from './useDialSize';

interface SetpointSliderProps {
  /** Degrees. */
  value: number | string;
  minv: number;
  maxv: number;
  step: number;
  setValueFn: (setpoint: number) => void;
  /** A sent setpoint waits for its confirmation. */
  loading?: boolean;
  /** The setpoint can't be changed now. */
  disabled?: boolean;
  /** The measured temperature; 0: there is none. */
  acttemp?: number | string;
  /** The unit's mode: "Heat", "Cool" … */
  acmode?: string;
  /** The type code of a temperature controller: its last letter tells a heater from a cooler. */
  zonemode?: string;
  /** What decides an AC unit's setpoint: with "master" and "zones" its control zone does. */
  ras?: string;
  /** The control zone's number; "15" when there is none. */
  ctrlzone?: string;
  isEvap?: boolean;
}

const purposes: Record<string, string> = { ' H': 'Heat', ' C': 'Cool' };

/** The temperature dial: the one thing on a panel that is read from across the room. */
export function SetpointSlider({
  value,
  minv,
  maxv,
  step,
  setValueFn,
  loading,
  disabled,
  ...unit
}: SetpointSliderProps) {
  const { styles } = useLife();
  const { zoom } = useDialSize();
  const { acttemp, acmode, zonemode = '', ras = '', ctrlzone, isEvap } = unit;
  const isSetByZone = ['master', 'zones'].includes(ras) && ctrlzone !== '15' && !isEvap;
  const isLocked = disabled || isSetByZone;
  const scale = { minv, maxv, step };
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
      onChoose={(setpoint, before) => setpoint !== before && setValueFn(setpoint)}
      hasKnob={!isLocked}
      knob={(angle) => ({ backgroundColor: 'white', borderWidth: 5 * zoom, borderColor: setpointColor(angle) })}
      knobIcon={loading && <IconLoading style={[styles.icon, { color: 'grey' }]} />}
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
      {(setpoint) => (
        <SetpointFace
          title={acmode ?? purposes[zonemode.slice(-2)] ?? 'Set to'}
          setpoint={setpoint}
          scale={scale}
          isDim={disabled}
          actual={actual}
        />
      )}
    </Dial>
  );
}
