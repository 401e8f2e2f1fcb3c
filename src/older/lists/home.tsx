/** Of a whole location: what people have pinned to its home, and devices of kinds that no system's card lists. */
import { Text } from 'react-native';

import { wendexKind } from '../../climate/wendex';
import { nameOf } from '../../control/kind';
import { useControl } from '../../data';
import { spoken } from '../../frames/lists/spoken';
import { ToggleSwitch } from '../../frames/lists/ToggleSwitch';
import { kindOf } from '../../kinds';
import { categoryOf } from '../../kinds/categories';
import { lookOf } from '../../looks';
import {
  accessory,
  camera,
  device,
  face,
  powerChannel,
  type Row,
  splitUnit,
  station,
  vendorDoor,
  zone,
} from '../../protocol';
import { useWayTo } from '../../state/navigation';
import { useOlder } from '../../theme/older';
import { DeviceLine, power, signs, useStateColumn } from './devices';
import { Cell, Line } from './Line';
import type { CardList, LineProps, ListRows } from './list';

function OtherLine({ args }: LineProps) {
  const { styles } = useOlder();
  const wayTo = useWayTo();
  const control = useControl(args, { polls: false });
  const { row } = control;
  const kind = kindOf(row);
  const Icon = lookOf(row)?.icon;
  const name = nameOf(row, kind);
  const open = wayTo(row);
  const state = useStateColumn();
  const reading = kind?.motion?.(control).state;
  return (
    <Line name={name} leadsTo="settings" onPress={wayTo(row, true) ?? open}>
      <Cell column={power}>{kind?.toggle && <ToggleSwitch label={name} kind={kind} control={control} />}</Cell>
      <Cell column={state} label={spoken(`Open ${name}`, reading)} isLeft onPress={open}>
        {Icon && <Icon row={row} style={styles.icon} />}
        {reading && <Text style={styles.text}>{reading}</Text>}
      </Cell>
      <Cell column={signs} />
    </Line>
  );
}

const isDevice = ([, group]: Row) => group === device.group || group === vendorDoor.group;
const PlaceLine = (props: LineProps) => (isDevice(props.args) ? <DeviceLine {...props} /> : <OtherLine {...props} />);

/** The first word of the card's row is the location's id. */
export const pinned: CardList = {
  title: 'Pinned',
  query: ([siteid = '']) => ['PinnedComps', siteid],
  empty: 'Nothing is pinned.',
  Line: PlaceLine,
};

const families = [accessory, camera, device, face, powerChannel, splitUnit, station, vendorDoor, zone];
const listedElsewhere: ReadonlySet<string | undefined> = new Set(families.map(({ group }) => group));

/** What the settings list is nobody's to use. */
function isOther(row: Row): boolean {
  const kind = kindOf(row);
  if (!kind?.category || kind.isSystem || kind === wendexKind || listedElsewhere.has(row[1])) return false;
  return !categoryOf(kind.category)?.staysOff;
}
const onlyOthers = ({ rows, ...answer }: ListRows): ListRows => ({ ...answer, rows: rows?.filter(isOther) });

export const others: CardList = {
  title: 'More',
  query: ([siteid = '']) => ['CategoryDevices', siteid, 'globaldevices'],
  empty: 'There is nothing else.',
  useMore: onlyOthers,
  Line: PlaceLine,
};
