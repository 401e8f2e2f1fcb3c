/** Lights, plugs, doors, blinds and whatever else is switched, opened or locked, as cells and as tiles. */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { useControl } from '../../../data';
import { blindPosition, blindState, blindWay, isBlindOpen, toggleBlind } from '../../../devices/blind';
import { isLocked, isLockInTrouble, lockAnswers, lockState, lockStatus, toggleLock } from '../../../devices/doorLock';
import { isGarageDoorOpen, stopGarageDoor, toggleGarageDoor } from '../../../devices/garageDoor';
import {
  askToTurnOnHotWater,
  heaterAnswers,
  heatsForKitchen,
  isHeaterOn,
  toggleHeater,
  toggleSetpointMode,
  waterSetpoint,
} from '../../../devices/hotWater';
import { deviceAnswers, isPowered, togglePower } from '../../../devices/switched';
import { useDoorStrike } from '../../../devices/useDoorStrike';
import {
  IconACMode,
  IconCoffee,
  IconFaucet,
  IconFireplace,
  IconGarageDoor,
  IconLight,
  IconLock,
  IconLockGainsborough,
  IconPendant,
  IconPlug,
  IconPump,
  IconRollerBlind,
  IconThermometer,
  IconTub,
  IconWarning,
  IconXmasTree,
  type LifeIconProps,
} from '../../../icons/life';
import { device } from '../../../protocol';
import { useOpenComponent } from '../../../state/navigation';
import { useLife } from '../../../theme/LifeTheme';
import { tempToDisp1F } from '../../../values/temperature';
import { useBlindGesture } from '../../devices/useBlindGesture';
import { listCell } from '../cell';
import type { Kind } from '../kind';
import { spoken } from '../spoken';
import { deviceBtn, TileFace, TileFrame, type TileProps, useTileStyle, useTileTexts } from '../tile';

/**
 * The common part of everything with a plain power switch. Changing it changes lights, plugs,
 * temperature controls, fireplaces and the door strike's cell together.
 */
const switched = { isOn: isPowered, toggle: togglePower, answers: deviceAnswers };

const light = { ...switched, icon: IconLight };
export const CategoryCellLight = listCell(light);
export const DeviceBtnLight = deviceBtn({ ...light, word: 'Light' });

/**
 * Borrows the AC mode icon with a fixed mode; it says nothing about how the plug is running.
 */
const Fan = ({ style }: LifeIconProps) => <IconACMode style={style} mode="Auto" />;

/** What hangs on a plug shows in its name. The first match counts. */
const plugIcons: readonly (readonly [RegExp, ComponentType<LifeIconProps>])[] = [
  [/\b(xmas|christmas)\d*\b/i, IconXmasTree],
  [/\b(light|pendant|lamp)[\ds]*\b/i, IconPendant],
  [/\b(fan|exhaust)[\ds]*\b/i, Fan],
  [/\bcoffee\d*\b/i, IconCoffee],
  [/\bpump[\ds]*\b/i, IconPump],
];
/**
 * Matches whole words, with digits allowed behind them: "Lamp2" gets the pendant, but "Lampshade"
 * and "Floodlight" stay with the plug. "Xmas lights" gets the tree because that pattern stands
 * before the lights, so the order of the list is part of the rule. The patterns carry no g flag,
 * so test keeps no position between calls.
 */
export const plugIcon = (name: string) => plugIcons.find(([words]) => words.test(name))?.[1] ?? IconPlug;

export const CategoryCellPlug = listCell({ ...switched, icon: IconPlug });
export const DeviceBtnPlug = deviceBtn({
  ...switched,
  // Only the tile looks at the name; the cell above shows the same plug for all. The icons in the
  // list are made once, so picking one while drawing doesn't give React a new component type each
  // time.
  icon({ row, style }) {
    const Icon = plugIcon(device.read(row).name);
    return <Icon style={style} />;
  },
  word: 'Power',
});

const temperatureControl = { ...switched, icon: IconThermometer };
export const CategoryCellTempCtrl = listCell(temperatureControl);
export const DeviceBtnTempCtl = deviceBtn({
  ...temperatureControl,
  word: 'Power',
  line(row) {
    const { temperature } = device.read(row);
    // Compared with undefined and not just tested for truth, since 0 is a real temperature that
    // has to be shown.
    return temperature === undefined ? '' : `${tempToDisp1F(temperature)} °C`;
  },
});

export const DeviceBtnFireplaceFennow = deviceBtn({
  ...switched,
  icon: IconFireplace,
  word: 'Fireplace',
  wordInRoomOnly: true,
  line(row) {
    const { On, TcSet } = device.read(row);
    // Needs both values, so a fireplace that is off shows no temperature and a missing TcSet never
    // appears as "undefined °C".
    return On && TcSet ? `${TcSet} °C` : '';
  },
});

/** Its power says nothing about the door. */
export const CategoryCellDoorStrike = listCell({
  ...switched,
  icon: ({ style }) => <IconLockGainsborough style={style} status="LOCKED_PRIVACY" />,
});

export function DeviceBtnDoorStrike(props: TileProps) {
  const { styles } = useLife();
  const open = useOpenComponent();
  const control = useControl(props.data);
  // releasedAt is 0 while the strike is at rest. Any other value counts as released and sets the
  // look, the on state and the icon's unlocked. The row's power plays no part in it, which is why
  // this tile is built on TileFrame around the hook. The busy sign also needs a release, so
  // loading alone doesn't show it.
  const [releasedAt, release] = useDoorStrike(control);
  const isReleased = releasedAt !== 0;
  return (
    <TileFrame
      {...useTileTexts({ word: 'Door Strike' }, control.row, props)}
      icon={<IconLock style={styles.main_body_devices_btn_icon} unlocked={releasedAt} />}
      look={isReleased ? 'Active' : ''}
      isOn={isReleased}
      loading={isReleased && control.loading}
      onPress={release}
      onLongPress={() => open(control.row)}
    />
  );
}

/**
 * Has no toggle on purpose of its users: the cell and the tile each add a different one.
 */
const garageDoor: Kind = {
  answers: deviceAnswers,
  says: (row) => device.read(row).Reed ?? '',
  icon: ({ row, style }) => <IconGarageDoor style={style} devArgs={[device.read(row).Reed]} />,
  isOn: isGarageDoorOpen,
};
export const CategoryCellGarageDoor = listCell({
  ...garageDoor,
  toggle: toggleGarageDoor,
  picked: (row) => row,
});
export const DeviceBtnGarageDoor = deviceBtn({
  ...garageDoor,
  word: 'Garage Door',
  // While the control is loading, a press stops the door instead of toggling it. The cell has no
  // such case and toggles each time.
  toggle: (control) => (control.loading ? stopGarageDoor : toggleGarageDoor)(control),
});

export const CategoryCellBlind = listCell({
  icon: IconRollerBlind,
  // says gets the row but not the control, so the way the blind is moving can't be told here; the
  // tile adds it through blindWay.
  says: (row) => blindState(blindPosition(row)),
  isOn: isBlindOpen,
  toggle: toggleBlind,
  answers: deviceAnswers,
});

/**
 * Does by hand what deviceBtn does for other tiles, because the gesture's handlers have to sit on
 * the outer View. The picture and the look follow control.row, while the spoken label follows
 * control.reported, so the two can differ for a while.
 */
export function DeviceBtnBlind(props: TileProps) {
  const { styles } = useLife();
  const open = useOpenComponent();
  const control = useControl(props.data);
  const { row, loading } = control;
  const texts = useTileTexts({ word: 'Blind' }, row, props);
  // The gesture gets the tile's height and the action that opens the component. Its style is taken
  // out of the rest so that it can be laid over the tile's own style instead of replacing it when
  // the handlers are spread.
  const { style, ...gesture } = useBlindGesture(control, styles.main_body_devices_btn.height, () => open(row));
  return (
    <View
      role="button"
      aria-label={spoken(texts.name, texts.line, blindState(blindPosition(control.reported), blindWay(control)))}
      aria-busy={loading}
      style={[useTileStyle(isBlindOpen(row) ? 'Active' : ''), style]}
      {...gesture}
    >
      <TileFace
        {...texts}
        icon={<IconRollerBlind style={styles.main_body_devices_btn_icon} devArgs={[String(blindPosition(row))]} />}
        loading={loading}
      />
    </View>
  );
}

/** A lock in trouble has no picture of its own. */
const lockIcon =
  (lockedColor?: string): Kind['icon'] =>
  ({ row, style }) => {
    // Comes before the look at the lock's status, so that a lock in trouble is never drawn as
    // simply locked or unlocked.
    if (isLockInTrouble(row)) return <IconWarning style={style} />;
    // The colour is forced only while locked. The cell calls lockIcon without a colour, so there
    // it is undefined in both states.
    const color = isLocked(row) ? lockedColor : undefined;
    return <IconLockGainsborough style={style} status={lockStatus(row)} forceColor={color} />;
  };
/**
 * On means locked here, not open, so the look of an active tile stands for a closed lock.
 */
const lock = { isOn: isLocked, toggle: toggleLock, answers: lockAnswers, says: lockState };
export const CategoryCellDoorLockGainsborough = listCell({ ...lock, icon: lockIcon() });
export const DeviceBtnDoorLock = deviceBtn({
  ...lock,
  icon: lockIcon('orange'),
  word: 'Door Strike',
  // Stands after the spread and so replaces lockAnswers from the shared part. For the tile, a lock
  // in trouble counts as not answering even when it is in contact; the cell goes by lockAnswers
  // alone.
  answers: (row) => lockAnswers(row) && !isLockInTrouble(row),
});

/**
 * Leaves out toggle, since a press means something different in the cell and in the tile.
 */
const waterHeater: Kind = {
  icon: ({ row, style }) => (heatsForKitchen(row) ? <IconFaucet style={style} /> : <IconTub style={style} />),
  isOn: isHeaterOn,
  answers: heaterAnswers,
};
export const CategoryCellHotWaterHeater = listCell({
  ...waterHeater,
  toggle: toggleHeater,
});

/** While it heats, a tap changes between bath and kitchen. */
export const DeviceBtnHotWater = deviceBtn({
  ...waterHeater,
  word: 'HotWater',
  wordInRoomOnly: true,
  // Empty while the heater is off, and also when there is no setpoint or it is 0.
  line: (row) => (isHeaterOn(row) && waterSetpoint(row) ? `${waterSetpoint(row)}°C` : ''),
  // The tile never calls toggleHeater: when off it goes through askToTurnOnHotWater, and when on
  // it changes the setpoint mode. Plain switching is what the cell does.
  toggle: (control) => (isHeaterOn(control.row) ? toggleSetpointMode : askToTurnOnHotWater)(control),
});
