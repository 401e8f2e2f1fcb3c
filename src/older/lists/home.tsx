/** Of a whole location: what people have pinned to its home, and devices of kinds that no system's card lists. */
import { Text } from 'react-native';

import { wendexKind } from '../../climate/wendex';
import { spoken } from '../../frames/lists/spoken';
import { ToggleSwitch } from '../../frames/lists/ToggleSwitch';
import { kindOf } from '../../kinds';
import { categoryOf } from '../../kinds/categories';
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
import { useOlder } from '../../theme/older';
import { DeviceLine, power, signs, useComponentLine } from './devices';
import { Cell, Line } from './Line';
import type { CardList, LineProps, ListRows } from './list';

function OtherLine({ args }: LineProps) {
  const { styles } = useOlder();
  const { control, row, kind, name, Icon, open, openSettings, state } = useComponentLine(args);
  const reading = kind?.motion?.(control).state;
  return (
    <Line name={name} leadsTo="settings" onPress={openSettings}>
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
