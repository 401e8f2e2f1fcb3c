import { useState } from 'react';

import { IconClock } from '../icons/life';
import { NotePill } from '../panels/NotePill';
import { ModalGemEta } from './adviceCards';
import type { TimeToSetpoint } from './timeToSetpoint';

/** An estimate in short; a press tells how sure it is. */
export function TimePill({ time }: { time: TimeToSetpoint }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <NotePill
        text={`${time.likely} min`}
        icon={(style) => <IconClock style={style} />}
        onPress={() => setOpen(true)}
      />
      <ModalGemEta modalVisible={isOpen} setVisibleFn={setOpen} wizardGem={time} />
    </>
  );
}
