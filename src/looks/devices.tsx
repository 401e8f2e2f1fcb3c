/** Lights, plugs, doors, blinds and whatever else is switched, opened or locked. */
import { View } from 'react-native';

import { useContact } from '../control/contact';
import { useControl } from '../data';
import { blindKind, blindMotion, blindPosition, isBlindOpen } from '../devices/blind';
import { doorLockKind, isLocked, isLockInTrouble, lockAnswers, lockStatus } from '../devices/doorLock';
import { doorStrikeKind, isReleased } from '../devices/doorStrike';
import { garageDoorKind } from '../devices/garageDoor';
import {
  askToTurnOnHotWater,
  heatsForKitchen,
  hotWaterKind,
  isHeaterOn,
  toggleSetpointMode,
  waterSetpoint,
} from '../devices/hotWater';
import { fireplaceKind, lightKind } from '../devices/light';
import { coolerControlKind, heaterControlKind, plugKind } from '../devices/plug';
import { contactWords, spoken } from '../frames/lists/spoken';
import { TileFace, type TileProps, useTileStyle, useTileTexts } from '../frames/lists/tile';
import {
  IconFaucet,
  IconFireplace,
  IconGarageDoor,
  IconLight,
  IconLock,
  IconLockGainsborough,
  IconPlug,
  IconRollerBlind,
  IconThermometer,
  IconTub,
  IconWarning,
  type RowIconProps,
} from '../icons/life';
import { device, type Row } from '../protocol';
import { useOpenComponent } from '../state/navigation';
import { useLife } from '../theme/LifeTheme';
import { tempToDisp1F } from '../values/temperature';
import { drawn } from './drawn';
import { plugIcon } from './plugIcon';
import { useBlindGesture } from './useBlindGesture';

/**
 * An empty object still builds a list line and a tile, from the kind and the icon alone; false
 * would leave them out.
 */
export const light = drawn(lightKind, { icon: IconLight, cell: {}, tile: {}, panel: 'ControlPanelLight' });

export const plug = drawn(plugKind, {
  icon: IconPlug,
  cell: {},
  tile: {
    // Replaces the icon on the tile only. The line in lists keeps IconPlug, whatever the plug is
    // called.
    icon({ row, style }) {
      const Icon = plugIcon(device.read(row).name);
      return <Icon style={style} />;
    },
  },
  panel: 'ControlPanelPlug',
});

/**
 * Shared by the heater and the cooler control, which differ only in their kind. "as const" keeps
 * the panel name a literal type; as a plain string it would widen PanelName to any string.
 */
const thermostat = {
  icon: IconThermometer,
  cell: {},
  tile: {
    line(row: Row) {
      // Only a missing temperature leaves the line empty; 0 is written out.
      const { temperature } = device.read(row);
      return temperature === undefined ? '' : `${tempToDisp1F(temperature)} °C`;
    },
  },
  panel: 'ControlPanelTempCtrl',
} as const;
export const heaterControl = drawn(heaterControlKind, thermostat);
export const coolerControl = drawn(coolerControlKind, thermostat);

export const fireplace = drawn(fireplaceKind, {
  icon: IconFireplace,
  cell: {},
  tile: {
    wordInRoomOnly: true,
    line(row) {
      // The setpoint shows only while the fire is on, and a setpoint of 0 counts as none.
      const { On, TcSet } = device.read(row);
      return On && TcSet ? `${TcSet} °C` : '';
    },
  },
  panel: 'ControlPanelFireplaceFennow',
});

export const doorStrike = drawn(doorStrikeKind, {
  icon: ({ row, style }) => <IconLock style={style} unlocked={isReleased(row)} />,
  cell: {},
  tile: {},
  panel: 'ControlPanelDoorStrike',
});

export const garageDoor = drawn(garageDoorKind, {
  icon: ({ row, style }) => <IconGarageDoor style={style} devArgs={[device.read(row).Reed]} />,
  cell: {},
  tile: {},
  panel: 'ControlPanelGarageDoor',
});

/**
 * Puts the tile together from TileFace and the tile hooks by itself, since the handlers of
 * useBlindGesture sit on the outer View. Label, busy state and style therefore have to be set
 * here, and a change to the common tile may need repeating.
 */
function BlindTile(props: TileProps) {
  const { styles } = useLife();
  const open = useOpenComponent();
  const control = useControl(props.data);
  const { row, loading } = control;
  const texts = useTileTexts(blindKind, row, props);
  const contact = useContact(row, blindKind);
  // The style is taken out of the gesture's props to be joined with that of the tile. Spread along
  // with the handlers, it would replace the tile's style altogether.
  const { style, ...gesture } = useBlindGesture(control, styles.main_body_devices_btn.height, () => open(row));
  return (
    <View
      role="button"
      aria-label={spoken(texts.name, texts.is, contactWords[contact], texts.line, blindMotion(control).state)}
      aria-busy={loading}
      style={[useTileStyle(contact, isBlindOpen(row)), style]}
      {...gesture}
    >
      <TileFace
        {...texts}
        contact={contact}
        icon={<IconRollerBlind devArgs={[String(blindPosition(row))]} />}
        loading={loading}
      />
    </View>
  );
}

export const blind = drawn(blindKind, {
  icon: IconRollerBlind,
  cell: {},
  tile: BlindTile,
  panel: 'ControlPanelBlind',
});

/** A lock in trouble has no picture of its own. */
function LockIcon({ row, style, lockedColor }: RowIconProps & { lockedColor?: string }) {
  // Trouble is tested first, so the warning shows even if the lock also reports that it is locked.
  if (isLockInTrouble(row)) return <IconWarning style={style} />;
  // Colour is forced only on a locked lock, and only where lockedColor is given. Lists use
  // LockIcon without it and keep the usual colour.
  const color = isLocked(row) ? lockedColor : undefined;
  return <IconLockGainsborough style={style} status={lockStatus(row)} forceColor={color} />;
}

/**
 * A component of its own because it calls the useLife hook for the colour, which has to happen
 * while rendering.
 */
const LockOnTile = (props: RowIconProps) => <LockIcon {...props} lockedColor={useLife().constants.warnColor} />;

export const doorLock = drawn(doorLockKind, {
  icon: LockIcon,
  cell: {},
  tile: {
    icon: LockOnTile,
    // Trouble overrides lockAnswers: a lock that would answer otherwise doesn't count as answering
    // on its tile then.
    answers: (row) => lockAnswers(row) && !isLockInTrouble(row),
  },
  panel: 'ControlPanelDoorLock',
});

export const hotWater = drawn(hotWaterKind, {
  icon: ({ row, style }) => (heatsForKitchen(row) ? <IconFaucet style={style} /> : <IconTub style={style} />),
  cell: {},
  tile: {
    wordInRoomOnly: true,
    // The line needs both a running heater and a setpoint other than 0; otherwise it stays empty.
    line: (row) => (isHeaterOn(row) && waterSetpoint(row) ? `${waterSetpoint(row)}°C` : ''),
    /** While it heats, a tap changes between bath and kitchen. */
    toggle: (control) => (isHeaterOn(control.row) ? toggleSetpointMode : askToTurnOnHotWater)(control),
  },
  panel: 'ControlPanelHotWater',
});
