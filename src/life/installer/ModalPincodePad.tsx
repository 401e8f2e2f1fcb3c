/*
 * Asks for the code of a system lock on a number pad and shows only dots. To unlock, one entry is
 * enough and goes straight to the caller. A new lock takes three steps through the same button:
 * the code, its repeat, and the choice of the delay. The state lives in the inner component, which
 * is unmounted on closing, so no code outlasts the card.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { LONGEST_CODE, lockDelay, USUAL_DELAY } from '../../installer/systemLock';
import { OptionLine } from '../../looks/OptionLine';
import { useLife } from '../../theme/LifeTheme';
import { DELETE } from '../../values/typedNumber';
import { type CardProps, ModalCard } from '../../widgets/layers';
import { NumPad } from '../../widgets/NumPad';
import { Button } from '../../widgets/Touch';

interface PadProps {
  /** The system is locked: the code opens it. */
  isLocked: boolean;
  /** While nothing is typed. */
  subtitle: string;
  /**
   * `days` comes with a new lock only; for unlocking it is undefined. Closing the card early calls
   * nothing.
   */
  onCode: (code: string, days?: number) => void;
}

/** The code of a lock, typed unseen; for a new lock also when it begins. The hub decides whether the code is right. */
export function ModalPincodePad({ visible, setVisible, ...pad }: CardProps & PadProps) {
  const close = () => setVisible(false);
  return visible ? <Pad {...pad} close={close} /> : null;
}

function Pad({ isLocked, subtitle, onCode, close }: PadProps & { close: () => void }) {
  const { constants } = useLife();
  const [code, setCode] = useState('');
  /** A new lock's code is typed twice: nobody sees what is typed. */
  const [first, setFirst] = useState<string>();
  const [isOther, setOther] = useState(false);
  const [days, setDays] = useState<number>();
  const type = (key: string) => {
    // Deleting from an empty code leaves it empty. Keys that are not a single digit, and digits
    // beyond the longest code, are ignored.
    if (key === DELETE) setCode(code.slice(0, -1));
    else if (/^\d$/.test(key) && code.length < LONGEST_CODE) setCode(code + key);
  };
  // The delay doubles as the mark of the last step: it is set only after both entries have
  // matched.
  const isChoosing = days !== undefined;
  const delay = lockDelay.options.find(({ value }) => value === days)?.label ?? '';
  const typed = isChoosing
    ? `System will lock out ${delay.charAt(0).toLowerCase()}${delay.slice(1)}`
    : '•'.repeat(code.length);
  // For a new lock, typing 2580 keeps it as `first` and empties the pad. 2580 again moves on to
  // the delay, with the code still held for the caller. 2850 instead forgets both entries, and the
  // user starts over.
  const next = () => {
    if (isLocked || isChoosing) {
      onCode(code, days);
      close();
    } else if (code === first) setDays(USUAL_DELAY);
    else {
      // A mismatch is noted only if there was an entry to compare with. The next first entry
      // clears the note again.
      setOther(first !== undefined);
      setFirst(first === undefined ? code : undefined);
      setCode('');
    }
  };
  // Seen only while no dots stand in its place. The request for the repeat goes before the note of
  // a mismatch, which belongs to the new first entry.
  const asks = isLocked
    ? "Please contact your installer if you don't know the code"
    : first !== undefined
      ? 'Type the code once more'
      : isOther
        ? 'Code not matched, please try again'
        : subtitle;
  return (
    <ModalCard
      visible
      title={`Input ${isLocked ? 'Unlock' : 'Lock'} Code`}
      subtitle={typed || asks}
      canClose
      onBack={close}
    >
      {isChoosing ? (
        <View role="radiogroup" aria-label="Lock">
          {lockDelay.options.map((option) => (
            <OptionLine
              key={option.value}
              option={option}
              isTicked={option.value === days}
              onPress={() => setDays(option.value)}
            />
          ))}
        </View>
      ) : (
        <NumPad onKey={type} />
      )}
      <View style={{ padding: constants.space.l }}>
        <Button title={isLocked ? 'Unlock' : isChoosing ? 'Set' : 'Next'} disabled={code === ''} onPress={next} />
      </View>
    </ModalCard>
  );
}
