/*
 * Plays what was recorded of one event and lets the user switch between the cameras that recorded
 * it. The event and the list of cameras are loaded first; the cameras are then narrowed to those
 * named in the event's recordings. The chosen camera's key is kept at the top, and the part that
 * plays is built anew for each choice. From there the user can also open the door that caused the
 * event, or the camera's other records.
 */
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';

import { usePanel } from '../../control/panel';
import { componentKey, useRows, useToday, useWhileShown } from '../../data';
import { ControlPanelLoading } from '../../frames/panels/ControlPanelLoading';
import { PageRow } from '../../frames/panels/PageRow';
import { IconCalendar, IconDoor, IconSearch } from '../../icons/life';
import { camera, type Row, securityEvent } from '../../protocol';
import { memberQueries } from '../../protocol/memberQueries';
import { keepsRecordings, usePlayback } from '../../security/camera';
import { eventSource, eventTitle, recordingsOf, useSecurityEvent } from '../../security/events';
import { findRecording } from '../../security/recordings';
import { about, useLifeNavigation, useOpenComponent } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { toPrettyDate } from '../../values/dates';
import { EmptyPage } from '../../widgets/EmptyPage';
import { Button } from '../../widgets/Touch';
import { Between } from './Between';
import { RecordPage } from './RecordPage';

/** What was recorded of an event, which is known by its time. Several cameras may have seen what a door did. */
export function EventRecord({ time }: { time: string }) {
  const { reported } = usePanel();
  const open = useOpenComponent();
  const [event, isLoaded] = useSecurityEvent(reported, time);
  const { rows: cameras = [], isRead: areLoaded } = useRows(memberQueries.cameras(reported));
  const [chosenKey, choose] = useState(componentKey(reported));

  // Gone is told apart from not loaded yet: without the loaded flag, the page would say that the
  // event is missing while it is still being read.
  if (!event && isLoaded) {
    return (
      <EmptyPage icon={<IconSearch />} text="This event is no longer there.">
        <Button title="Show Camera" onPress={() => open(reported)} />
      </EmptyPage>
    );
  }
  if (!event || !areLoaded) return <ControlPanelLoading />;
  const keys = recordingsOf(event).map(({ camKey }) => camKey);
  const recorders = cameras.filter((each) => keys.includes(camera.read(each).camKey));
  // The panel's camera steps in where the chosen key is not among the recorders, for example when
  // the event lists no recordings.
  const chosen = recorders.find((each) => componentKey(each) === chosenKey) ?? reported;
  // Playing starts when the inner component is shown, and it passes no key of its own there. This
  // key is what makes a newly chosen camera start its own playback.
  return (
    <Recorded key={chosenKey} row={chosen} event={event}>
      {recorders.length > 1 && <Recorders {...{ recorders, chosen, choose }} />}
    </Recorded>
  );
}

interface RecordersProps {
  recorders: readonly Row[];
  chosen: Row;
  choose: (key: string) => void;
}

function Recorders({ recorders, chosen, choose }: RecordersProps) {
  // This is -1 when the chosen camera didn't record the event. Back then looks at -2 and finds
  // nothing, and forward leads to the first recorder.
  const place = recorders.findIndex((each) => componentKey(each) === componentKey(chosen));
  // Past either end the neighbour is undefined and is handed on as such, so there is no action in
  // that direction.
  const to = (next: Row | undefined) => next && (() => choose(componentKey(next)));
  return (
    <Between
      name="camera"
      back={to(recorders[place - 1])}
      forward={to(recorders[place + 1])}
      text={camera.read(chosen).name}
    />
  );
}

interface RecordedProps {
  /** The camera. */
  row: Row;
  event: Row;
  children: ReactNode;
}

/** The recording of an event, which plays at once. */
function Recorded({ row, event, children }: RecordedProps) {
  const { styles } = useLife();
  const { push } = useLifeNavigation();
  const open = useOpenComponent();
  const { play, stop } = usePlayback(row);
  const { time = 0, kind, source, image } = securityEvent.read(event);
  // For these kinds the event's image is not used as the still, and a row leading to the door is
  // shown.
  const isDoors = kind === 'reed' || kind === 'lock';
  // The search gets a check from the player, with which it can ask whether its result is still
  // wanted.
  const playEvent = () => play((isWanted) => findRecording(row, event, isWanted));
  useWhileShown(playEvent);

  const openDoor = async () => {
    // The door is looked up only on the press, and nothing opens if none is found.
    const door = await eventSource(event);
    if (door) open(door);
  };
  const [day, , clock] = toPrettyDate(time, useToday());
  return (
    <RecordPage row={row} still={isDoors ? undefined : image} onPlay={playEvent} onStop={stop}>
      <View style={styles.centred}>
        <Text style={styles.title}>{eventTitle(event)}</Text>
        <Text style={styles.value}>
          {day}, {clock}
        </Text>
      </View>
      {children}
      {isDoors && <PageRow title={source} icon={<IconDoor />} onPress={() => void openDoor()} />}
      {keepsRecordings(row) && (
        <PageRow
          title="Records"
          icon={<IconCalendar />}
          onPress={() => push('LifeComponentExtra', { ...about(row), extra: 'CameraExtraRecord' })}
        />
      )}
    </RecordPage>
  );
}
