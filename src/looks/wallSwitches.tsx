/** Wall switches and switch sensors: what they work on decides what they show. */
import type { ComponentType } from 'react';
import { getsAir } from '../climate/zone';
import { useContact } from '../control/contact';
import { useControl } from '../data';
import { isPowered } from '../devices/switched';
import { switchSensorKind, useTarget, wallSwitchKind } from '../devices/wallSwitch';
import { CellFrame, type CellProps } from '../frames/lists/cell';
import {
  IconBright,
  IconMotion,
  IconReedSensor,
  IconWallSwitch,
  type LifeIconProps,
  type RowIconProps,
} from '../icons/life';
import { acSystem, component, device, type Row, wallSwitch, zone } from '../protocol';
import { useWayTo } from '../state/navigation';
import { useLife } from '../theme/LifeTheme';
import { drawn } from './drawn';

/**
 * Shown for a switch whose target row has no name, which includes an empty target row.
 */
const NONE = 'Not Configured';

/** The row, what it works on, and what a tap does. */
function useSwitch({ args }: CellProps) {
  const wayTo = useWayTo();
  // Takes the reported row, and asks for no polling of its own.
  const { reported: row } = useControl(args, { polls: false });
  // The target has three cases that the cells tell apart: undefined, an empty row, and a row with
  // fields. Only the last can be read for a name or a reading.
  const target = useTarget(row);
  return { row, target, onPress: wayTo(row) };
}

const kindNames: Readonly<Record<string, string>> = { [acSystem.group]: 'ACUnit ', [zone.group]: 'Aircon ' };
/**
 * Picks the group at index 1 and the name at index 7, with defaults so that an empty row gives
 * "Not Configured" and doesn't throw. An aircon system named "Upstairs" becomes "ACUnit Upstairs";
 * a group that kindNames lacks keeps the bare name.
 */
const labelOf = ([, group = '', , , , , , name = '']: Row) => (name ? `${kindNames[group] ?? ''}${name}` : NONE);

function WallSwitchCell(props: CellProps) {
  const { constants } = useLife();
  const { row, target, onPress } = useSwitch(props);
  // One flag drives three things: without it the note says "Deleted", the contact's answers gives
  // the same falsy value, and the row takes no tap.
  const isPaired = wallSwitch.read(row).Att;
  const pressedLast = props.lastpressed && { color: constants.warnColor };
  return (
    <CellFrame
      icon={<IconWallSwitch style={pressedLast} />}
      name="Wall Switch"
      note={isPaired ? target && labelOf(target) : 'Deleted'}
      contact={useContact(row, { answers: () => isPaired })}
      onPress={isPaired ? onPress : undefined}
    />
  );
}

interface Sensor {
  icon: ComponentType<LifeIconProps>;
  name: string;
  /**
   * Called only with a target that has fields; the cell itself writes "--" for an empty one.
   */
  reading(target: Row): string;
}

/**
 * Zones are asked whether they get air, targets of other groups whether they are powered.
 */
const isOn = (target: Row) => (target[1] === zone.group ? getsAir(target) : isPowered(target));

/**
 * Looked up by the Type in the sensor's own row, while reading gets the row of its target. A
 * missing Brig counts as 0%, a missing Reed as "--".
 */
const sensors: Readonly<Record<string, Sensor>> = {
  OccWS: { icon: IconMotion, name: 'Occupancy', reading: (target) => (isOn(target) ? 'On' : 'Off') },
  LiWS: { icon: IconBright, name: 'Ambient Light', reading: (target) => `${device.read(target).Brig ?? 0}%` },
  Reed: { icon: IconReedSensor, name: 'Reed', reading: (target) => device.read(target).Reed ?? '--' },
};

function SwitchSensorCell(props: CellProps) {
  const { row, target, onPress } = useSwitch(props);
  const contact = useContact(row);
  const sensor = sensors[component.read(row).Type];
  // A Type that the table lacks draws nothing. This return has to stay below the hooks, since
  // React needs them called in the same order on each render.
  if (!sensor) return null;
  // A roomId of "0" or "" becomes the number 0 and means no room. Only then does the note name the
  // target.
  const isInRoom = Number(component.read(row).roomId) !== 0;
  return (
    <CellFrame
      icon={<sensor.icon />}
      name={sensor.name}
      note={isInRoom ? undefined : target && (component.read(target).name || NONE)}
      contact={contact}
      reading={!target ? undefined : target.length > 0 ? sensor.reading(target) : '--'}
      onPress={onPress}
    />
  );
}

export const wallSwitchRow = drawn(wallSwitchKind, {
  icon: IconWallSwitch,
  cell: WallSwitchCell,
  tile: false,
  panel: false,
});

function SensorIcon({ row, style }: RowIconProps) {
  // Unlike the cell, the icon has a fallback: an unknown Type gets the motion icon.
  const Icon = sensors[component.read(row).Type]?.icon ?? IconMotion;
  return <Icon style={style} />;
}

export const switchSensor = drawn(switchSensorKind, {
  icon: SensorIcon,
  cell: SwitchSensorCell,
  tile: false,
  panel: false,
});
