import { useState } from 'react';

import { ModalCard, ModalOption } from '../../widgets/layers';
import { ScrollPicker } from '../../widgets/ScrollPicker';

const MOST = 240;
const choices = Array.from({ length: MOST }, (_, index) => `${index + 1} min`);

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
    <ModalCard visible title={title} subtitle={`Waters for ${chosen} min`} onBack={onClose} onPressOutside={onClose}>
      <ScrollPicker
        label="Minutes"
        datalist={choices}
        selectedIndex={chosen - 1}
        setSelectedIndexFn={(index) => setChosen(index + 1)}
      />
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
