import { useState } from 'react';
import type { TimeToSetpoint } from '../../climate/timeToSetpoint';
import { UNDER_DEV } from '../../data';
import { IconClock } from '../../icons/life';
import { NotePill } from '../panels/NotePill';
import { ModalGemEta } from './adviceCards';

/** From here on an estimate says little. */
const TOO_LONG = 100; // minutes

/** When the setpoint will be reached; a press tells how sure that is. */
export function TimePill({ time }: { time?: TimeToSetpoint }) {
  const [isOpen, setOpen] = useState(false);
  if (!UNDER_DEV || !time || time.likely >= TOO_LONG) return null;
  return (
    <>
      <NotePill
        text={`Ready in ${time.likely} min`}
        icon={(style) => <IconClock style={style} />}
        onPress={() => setOpen(true)}
      />
      <ModalGemEta modalVisible={isOpen} setVisibleFn={setOpen} wizardGem={time} />
    </>
  );
}
