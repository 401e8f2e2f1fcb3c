import { useState } from 'react';

import { ModalCard, ModalOption } from '../../widgets/layers';
import { ScrollPicker } from '../../widgets/ScrollPicker';

const MOST = 240;
const choices = Array.from({ length: MOST + 1 }, (_, minutes) => (minutes > 0 ? `${minutes} min` : 'Off'));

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
      subtitle={chosen > 0 ? `Waters for ${chosen} min` : "Doesn't water"}
      onBack={onClose}
      onPressOutside={onClose}
    >
      <ScrollPicker label="Minutes" datalist={choices} selectedIndex={chosen} setSelectedIndexFn={setChosen} />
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
