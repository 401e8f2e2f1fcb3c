import { type ReactElement, useState } from 'react';
import { LineFrame, ValueText } from '../../../frames/form/LineFrame';
import type { WheelCardProps } from '../../../frames/form/wheelPickers';

interface Props extends Omit<WheelCardProps, 'visible' | 'setVisible'> {
  /** What is set, in words. */
  says: string;
  /** Draws the card with the wheel. */
  card: (card: WheelCardProps) => ReactElement;
}

/** A line whose value is set on a wheel. */
export function WheelLine({ says, card, ...wheel }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <LineFrame title={wheel.title} says={says} onPress={() => setOpen(true)}>
        <ValueText text={says} />
      </LineFrame>
      {card({ ...wheel, visible: isOpen, setVisible: setOpen })}
    </>
  );
}
