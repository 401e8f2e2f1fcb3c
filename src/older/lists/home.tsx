/** Lists of a whole location: what people have pinned to its home, and devices of kinds that no system's card lists. */
import { Text } from 'react-native';
import { wendexKind } from '../../climate/wendex';
import { useRows } from '../../data';
import { spoken } from '../../frames/lists/spoken';
import { ToggleSwitch } from '../../frames/lists/ToggleSwitch';
import { kindOf } from '../../kinds';
import { categoryOf } from '../../kinds/categories';
import {
  accessory,
  acSystem,
  camera,
  DEMO_SITE,
  device,
  face,
  powerChannel,
  powerMonitor,
  type Row,
  splitUnit,
  station,
  vendorDoor,
  zone,
} from '../../protocol';
import { familyOfScene } from '../../scenes/families';
import { useOlder } from '../../theme/older';
import { DeviceLine, power, signs, useComponentLine } from './devices';
import { SceneLine } from './favourites';
import { Cell, Line } from './Line';
import type { CardList, LineProps, ListRows } from './list';

function OtherLine({ args }: LineProps) {
  const { styles } = useOlder();
  const { control, row, kind, name, Icon, reading, open, openSettings, state } = useComponentLine(args);
  return (
    <Line name={name} leadsTo="settings" onPress={openSettings}>
      <Cell column={power}>{kind?.toggle && <ToggleSwitch label={name} kind={kind} control={control} />}</Cell>
      <Cell column={state} label={spoken(`Open ${name}`, reading)} isLeft onPress={open}>
        {Icon && <Icon row={row} style={styles.icon} />}
        {typeof reading === 'string' ? <Text style={styles.text}>{reading}</Text> : reading}
      </Cell>
      <Cell column={signs} />
    </Line>
  );
}

const isDevice = ([, group]: Row) => group === device.group || group === vendorDoor.group;

function PlaceLine(props: LineProps) {
  if (familyOfScene(props.args)) return <SceneLine {...props} />;
  return isDevice(props.args) ? <DeviceLine {...props} /> : <OtherLine {...props} />;
}

function useScenesToo({ rows, ...answer }: ListRows, [siteid = '']: Row): ListRows {
  const { rows: scenes = [] } = useRows(siteid ? ['PinnedScenes', siteid] : []);
  return { ...answer, rows: rows && [...scenes, ...rows] };
}

/** The first word of the card's row is the location's id. */
export const pinned: CardList = {
  title: 'Pinned',
  query: ([siteid = '']) => ['PinnedComps', siteid],
  empty: 'Nothing is pinned.',
  useMore: useScenesToo,
  Line: PlaceLine,
};

const families = [accessory, camera, device, face, powerChannel, splitUnit, station, vendorDoor, zone];
const listedElsewhere: ReadonlySet<string | undefined> = new Set(families.map(({ group }) => group));

/** What the settings list is nobody's to use. */
function isUsed(row: Row): boolean {
  const kind = kindOf(row);
  return !!kind?.category && kind !== wendexKind && !categoryOf(kind.category)?.staysOff;
}
const isOther = (row: Row) => isUsed(row) && !kindOf(row)?.isSystem && !listedElsewhere.has(row[1]);
/** Systems have no cards in the demo. These have a page of their own. */
const systemsOfDemo: readonly unknown[] = [acSystem.group, powerMonitor.group];
const isOfDemo = (row: Row) => isUsed(row) && (!kindOf(row)?.isSystem || systemsOfDemo.includes(row[1]));

const onlyOthers = ({ rows, ...answer }: ListRows, [siteid]: Row): ListRows => ({
  ...answer,
  rows: rows?.filter(siteid === DEMO_SITE ? isOfDemo : isOther),
});

export const others: CardList = {
  title: 'More',
  query: ([siteid = '']) => ['CategoryDevices', siteid, 'globaldevices'],
  places: () => [],
  empty: 'There is nothing else.',
  useMore: onlyOthers,
  Line: PlaceLine,
};
