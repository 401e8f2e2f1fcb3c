import { useId } from 'react';
import { Text, View } from 'react-native';

import { Defs, LinearGradient, Path, Stop } from '../../icons/drawing/svg';
import { useLife } from '../../theme/LifeTheme';
import { ChoiceRow } from '../ChoiceRow';
import { Dial } from './Dial';
import { arc, isOnRing, type Ring } from './dialMath';
import { Track } from './Track';
import { useDialInCard, useDialSize } from './useDialSize';

interface ThresholdProps {
  label: string;
  value: number;
  min: number;
  max: number;
  step: number;
  say: (value: number) => string;
  /** From the highest value to the lowest. */
  colours: readonly string[];
  /** Goes all the way round, and not only up the left side. */
  isRing?: boolean;
  /** How the threshold counts: what lies above it, it alone, what lies below it. */
  comparisons?: readonly (readonly [label: string, operator: string, ...rest: unknown[]])[];
  operator?: string;
  onChoose: (value: number) => void;
  onCompare?: (operator: string) => void;
}

const LOW = 20;
const HALF = 160;
const WHOLE = 340;

/** The left side of a ring, coloured from its top down to its middle. */
function HalfTrack({ ring, width, colours }: { ring: Ring; width: number; colours: readonly string[] }) {
  const id = useId();
  const top = ring.centre.y - ring.radius;
  const places = [0, 0.7, 1];
  return (
    <>
      <Defs>
        <LinearGradient id={id} gradientUnits="userSpaceOnUse" x1={0} y1={top} x2={0} y2={ring.centre.y}>
          {colours.map((colour, i) => (
            <Stop key={colour} offset={places[i] ?? 1} stopColor={colour} />
          ))}
        </LinearGradient>
      </Defs>
      <Path d={arc(LOW, HALF, ring)} fill="none" stroke={`url(#${id})`} strokeWidth={width} strokeLinecap="round" />
    </>
  );
}

/** Picks a number that a reading is compared with, and how. Only what counts is coloured. */
export function ThresholdDial({ label, value, min, max, step, say, colours, isRing, ...rest }: ThresholdProps) {
  const { comparisons = [], operator = '', onChoose, onCompare } = rest;
  const { styles, constants } = useLife();
  const { side, room } = useDialInCard();
  const { typeZoom } = useDialSize(side);
  const high = isRing ? WHOLE : HALF;
  const [first = 'white', middle = first, last = middle] = colours;
  // Up or down by so much, nothing is left out.
  const chosen = /^[+-]$/.test(operator) ? -1 : comparisons.findIndex(([, sign]) => sign === operator);
  /** In the colour of the card beneath: what doesn't count is gone. */
  const covered = (from: number, to: number, ring: Ring, width: number) => (
    <Path
      d={arc(from, to, ring)}
      fill="none"
      stroke={styles.modal_sites.backgroundColor}
      strokeWidth={width + 2} // no rim of colour shows beside it
      strokeLinecap="round"
    />
  );

  return (
    <View style={{ alignItems: 'center', gap: constants.space.m }}>
      {comparisons.length > 0 && (
        <View style={{ width: Math.min(room, 240 * constants.zoomfactor) }}>
          <ChoiceRow
            label="How it counts"
            choices={comparisons.map(([name, sign]) => [sign, name])}
            chosen={operator}
            onChoose={(sign) => onCompare?.(sign)}
          />
        </View>
      )}
      <Dial
        side={side}
        label={label}
        scale={{ min: min, max: max, step, low: LOW, high }}
        value={value}
        say={say}
        onChoose={onChoose}
        isTap={(point, ring) => isOnRing(point, ring, 22)}
        track={(ring, width, angle) => (
          <>
            {isRing ? (
              <Track ring={ring} width={width} middle={middle} low={last} high={first} />
            ) : (
              <HalfTrack ring={ring} width={width} colours={colours} />
            )}
            {chosen === 0 && angle > LOW && covered(LOW, angle, ring, width)}
            {chosen > 0 && chosen === comparisons.length - 1 && angle < high && covered(angle, high, ring, width)}
          </>
        )}
      >
        {(shown) => (
          <Text style={[styles.strong, { fontSize: 24 * typeZoom, fontVariant: ['tabular-nums'] }]}>
            {Number.isNaN(shown) ? '–' : say(shown)}
          </Text>
        )}
      </Dial>
    </View>
  );
}
