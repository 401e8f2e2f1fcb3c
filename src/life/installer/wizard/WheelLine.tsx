import { type ComponentProps, type ComponentType, useState } from 'react';
import { LineFrame, ValueText } from '../../../frames/form/LineFrame';
import type { ModalUnitCapacityPicker } from '../../../frames/form/wheelPickers';

type CardProps = ComponentProps<typeof ModalUnitCapacityPicker>;

interface Props extends Pick<CardProps, 'title' | 'subtitle' | 'cputyp' | 'fw'> {
  /** The card with the wheel. */
  card: ComponentType<CardProps>;
  /** What is set, in words. */
  says: string;
  setting: number | undefined;
  onSet: (setting: number) => void;
  warns?: boolean;
}

/** A line whose value is set on a wheel. */
export function WheelLine({ card: Card, says, setting = 0, onSet, warns, ...wheel }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <LineFrame title={wheel.title} says={says} warns={warns} onPress={() => setOpen(true)}>
        <ValueText text={says} />
      </LineFrame>
      <Card
        {...wheel}
        visible={isOpen}
        setVisible={setOpen}
        selectedSetting={setting}
        setSelectedSetting={(chosen) => onSet(Number(chosen))}
      />
    </>
  );
}
