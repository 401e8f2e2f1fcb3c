/** Cameras, what belongs to them and what they have noticed; all garage doors of the home. */
import { nameOf } from '../../control/kind';
import { life, refreshTogether, useIntervalWhileShown, usePolledRows } from '../../data';
import { findVendorDoors } from '../../devices/vendorCloud';
import { EventPicture } from '../../frames/lists/EventPicture';
import { spoken, unsaidKind } from '../../frames/lists/spoken';
import { kindOf } from '../../kinds';
import { systemLists } from '../../kinds/systemLists';
import { lookOf, useWayTo } from '../../looks';
import { type Row, securityEvent } from '../../protocol';
import { eventRecorder, eventText, useOpenEvent } from '../../security/events';
import { about, navigation, openExtra } from '../../state/navigation';
import { useOlder } from '../../theme/older';
import { toPrettyDate } from '../../values/dates';
import { garageDoorsOf } from '../doors';
import { garageDoors } from './devices';
import { Cell, Line } from './Line';
import type { CardList, LineProps, OpenedList } from './list';

const picture = { width: 40, isPicture: true };
const clock = { width: 52 };
/** Something can be made out on it. */
const large = { width: 40, height: 40 };

/** Nothing of it is switched: a press on the line opens it. */
function OpenedLine({ args }: LineProps) {
  const { styles } = useOlder();
  const wayTo = useWayTo();
  const name = nameOf(args, kindOf(args));
  const Icon = lookOf(args)?.icon;
  return (
    <Line name={name} label={spoken(name, unsaidKind(args, name))} onPress={wayTo(args)}>
      <Cell column={picture}>{Icon && <Icon row={args} style={styles.icon} />}</Cell>
    </Line>
  );
}

export const cameras: CardList = { ...systemLists.cameras, Line: OpenedLine };

export const sensors: CardList = {
  title: 'Sensors',
  query: ([uid = '']) => ['SecuritySensors', uid],
  empty: 'No sensor has been added.',
  Line: OpenedLine,
};

export const faces: CardList = {
  title: 'Faces',
  query: ([uid = '', sub = '', idx = '', proto = '']) => ['Faces', uid, sub, idx, proto],
  empty: 'Face not set',
  Line: OpenedLine,
  ways: [{ title: 'Add Face', open: (system) => openExtra(system, 'FaceCapture') }],
};

function EventLine({ args }: LineProps) {
  const { styles } = useOlder();
  const open = useOpenEvent(eventRecorder);
  const { time = 0, info, source } = securityEvent.read(args);
  const [, , at] = toPrettyDate(time);
  return (
    <Line name={info} note={source} label={spoken(eventText(args), source, at)} onPress={() => void open(args)}>
      <Cell column={clock}>{at}</Cell>
      <Cell column={picture}>
        <EventPicture row={args} style={[styles.icon, large]} />
      </Cell>
    </Line>
  );
}

export const events: CardList = {
  title: 'Events',
  query: ([uid = '']) => ['SecurityEvents', uid],
  empty: 'Nothing has been noticed yet.',
  Line: EventLine,
  headingOf: (row, today) => toPrettyDate(securityEvent.read(row).time ?? 0, today)[0],
  isLoose: true,
};

const PERIOD = life.updtMilliSecs / 3;

/** Doors of another maker: a hub looks for them when it is asked. */
function useVendorDoors([uid = '']: Row) {
  const doors = usePolledRows(['CenturionGarageDoor', uid, '2'], PERIOD);
  const ask = async () => {
    await findVendorDoors(uid, refreshTogether);
    await doors.read();
  };
  useIntervalWhileShown(ask, PERIOD, uid);
  return doors;
}

/** The garage doors of a system, also while no list of them is open. Undefined until all are known, if there are any. */
export function useAllGarageDoors(system: Row): readonly Row[] | undefined {
  const { rows: others, isSilent } = useVendorDoors(system);
  const own = garageDoorsOf(system);
  if (others || isSilent) return [...own, ...(others ?? [])];
  return own.length > 0 ? undefined : own;
}

/** The doors on the hub, and then those of another maker. */
export const allGarageDoors: CardList = {
  ...garageDoors,
  useMore({ rows, isSilent }, system) {
    const others = useVendorDoors(system);
    const areKnown = others.rows || others.isSilent;
    return { rows: rows && areKnown ? [...rows, ...(others.rows ?? [])] : undefined, isSilent };
  },
};

export const securityLinks: OpenedList = {
  title: 'Pair',
  ways: [
    {
      title: 'Doorbell / Camera',
      open: (system) => navigation.navigate('LifeAdds', { category: 'Security', ...about(system) }),
    },
    {
      title: 'Centurion Garage',
      open: (system) => navigation.navigate('LifeAdd', { topic: 'GARAGE_LinkCenturion', ...about(system) }),
    },
  ],
};
