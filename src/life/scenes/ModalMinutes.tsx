/*
 * Picks a watering time in whole minutes. The choice stays in the card's own state until Set hands
 * it to onSet and closes; going back drops it.
 */
import { useState } from 'react';

import { durationText, LONGEST_RUN } from '../../devices/irrigationStation';
import { ModalCard, ModalOption } from '../../widgets/layers';
import { ScrollPicker } from '../../widgets/ScrollPicker';

/**
 * The index is the number of minutes: entry 0 is Off and entry 10 is ten minutes, so minutes and
 * picker index need no conversion.
 */
const choices = Array.from({ length: LONGEST_RUN + 1 }, (_, minutes) => (minutes > 0 ? durationText(minutes) : 'Off'));

interface Props {
  title: string;
  minutes: number;
  onSet: (minutes: number) => void;
  onClose: () => void;
}

/** How long a station waters. */
export function ModalMinutes({ title, minutes, onSet, onClose }: Props) {
  const [chosen, setChosen] = useState(minutes);
  return (
    <ModalCard
      visible
      title={title}
      subtitle={chosen > 0 ? `Waters for ${durationText(chosen)}` : "Doesn't water"}
      onBack={onClose}
      onPressOutside={onClose}
    >
      <ScrollPicker label="Minutes" datalist={choices} selectedIndex={chosen} setSelectedIndex={setChosen} />
      <ModalOption
        title="Set"
        onPress={() => {
          onSet(chosen);
          onClose();
        }}
      />
    </ModalCard>
  );
}
