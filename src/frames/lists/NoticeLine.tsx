/*
 * Draws one notice as a line, in one of two forms. A notice with a warning gets a line whose press
 * either opens the component or, after a question, sends the remedy's command; any other is read
 * as a security event, and a press opens that. Both share CellFrame for their look.
 */
import { type ComponentType, useState } from 'react';

import { ask } from '../../control/questions';
import { changeComponent } from '../../data';
import { useTarget } from '../../devices/wallSwitch';
import {
  IconAircon,
  IconBatt,
  IconLoading,
  IconSprinkler,
  IconWarning,
  IconZone,
  type LifeIconProps,
} from '../../icons/life';
import type { Notice, Warning } from '../../kinds/warnings';
import { component, securityEvent } from '../../protocol';
import { eventText, useOpenEvent } from '../../security/events';
import { useOpenComponent } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { toPrettyDate } from '../../values/dates';
import { CellFrame } from './cell';
import { EventPicture } from './EventPicture';

const pictures: Readonly<Record<Warning['picture'], ComponentType<LifeIconProps>>> = {
  warning: IconWarning,
  aircon: IconAircon,
  zone: IconZone,
  // The wrappers fix the one prop that tells these pictures apart, after the spread so that it
  // wins.
  sprinkler: (props) => <IconSprinkler {...props} status={0} />,
  batteryLow: (props) => <IconBatt {...props} lv="low" />,
  batteryFlat: (props) => <IconBatt {...props} lv="flat" />,
};

interface Props {
  notice: Notice;
  /** It has been seen to: the list is no longer right. Resolves when it is again. */
  onMended?: () => Promise<void>;
}

/** A wall switch is known by what it works on. */
function useName({ row }: Notice): string {
  const { Type, name } = component.read(row);
  // Hooks must run on every render, so other types call it too, with an empty row.
  const target = useTarget(Type === 'SWITCH' ? row : []);
  return Type === 'SWITCH' ? component.read(target).name || 'Wall Switch' : name;
}

function WarningLine({ notice, warning, onMended }: Props & { warning: Warning }) {
  const { constants } = useLife();
  const open = useOpenComponent();
  const name = useName(notice);
  const { row } = notice;
  // The warning decides what a press does: without a remedy, mend() opens the component and asks
  // nothing.
  const { remedy } = warning;
  const [waits, setWaits] = useState(false);
  const Icon = waits ? IconLoading : pictures[warning.picture];

  const mend = async () => {
    if (!remedy) return open(row, true);
    const { title, message, otherwise, command } = remedy;
    // Any answer but 'Yes' ends here, before anything is sent or the line looks busy.
    if ((await ask(title, ['Yes', otherwise], { message, dismissable: true })) !== 'Yes') return;
    setWaits(true);
    // Waiting for onMended keeps the spinner until the list is right again. Without the await, the
    // old warning would come back for a moment and could be pressed.
    if ((await changeComponent(row, command(row))) === 'confirmed') await onMended?.();
    // Also reached when the change isn't confirmed: the warning returns and can be pressed again.
    setWaits(false);
  };
  return (
    <CellFrame
      icon={<Icon style={{ color: constants.dangerColor }} />}
      name={warning.isNameless ? warning.subject : `${warning.subject}: ${name}`}
      note={waits ? 'One moment…' : warning.finding(row)}
      onPress={waits ? undefined : () => void mend()}
    />
  );
}

function EventLine({ notice: { row, time } }: Props) {
  const open = useOpenEvent();
  // Only the third part of the date is shown here.
  const [, , clock] = toPrettyDate(time);
  return (
    <CellFrame
      icon={<EventPicture row={row} />}
      name={eventText(row)}
      note={`${clock}   ${securityEvent.read(row).source}`}
      onPress={() => void open(row)}
    />
  );
}

/** A warning with the way to mend it, or what the security system has noticed. */
export const NoticeLine = (props: Props) =>
  props.notice.warning ? <WarningLine {...props} warning={props.notice.warning} /> : <EventLine {...props} />;
