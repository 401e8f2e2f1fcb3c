/** Lights, plugs, blinds and doors: a switch, how each of them is, and signs of what else works on it. */
import { Text, View } from 'react-native';

import { type Kind, nameOf } from '../../control/kind';
import { ask } from '../../control/questions';
import { useControl } from '../../data';
import { blindKind, blindPosition, switchBlind } from '../../devices/blind';
import { isVendorDoor } from '../../devices/garageDoor';
import { brightnessOf } from '../../devices/light';
import { spoken } from '../../frames/lists/spoken';
import { ToggleSwitch } from '../../frames/lists/ToggleSwitch';
import { Picture, type VectorImage } from '../../icons/drawing/Picture';
import { vectorImages } from '../../icons/older';
import { kindOf } from '../../kinds';
import { systemLists } from '../../kinds/systemLists';
import { lookOf, useWayTo } from '../../looks';
import { device, type Row, vendorDoor } from '../../protocol';
import { type DeviceKind, deviceKind } from '../../protocol/words/deviceKinds';
import { lightEffects } from '../../protocol/words/lightEffects';
import { about, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { useOlder, warningColor } from '../../theme/older';
import { doorStrikesOf, garageDoorsOf } from '../doors';
import { Cell, Line } from './Line';
import type { CardList, LineProps } from './list';

export const power = { width: 60, isPicture: true };
const state = { width: 96 };
/** Without a picture beside the text. */
const narrowState = { width: 74 };
export const signs = { width: 44, isPicture: true };

/** What the line of any component shows, and where it leads. */
export function useComponentLine(args: Row) {
  const { isNarrow } = useLife().constants;
  const wayTo = useWayTo();
  const control = useControl(args, { polls: false });
  const { row } = control;
  const kind = kindOf(row);
  const look = lookOf(row);
  return {
    control,
    row,
    kind,
    name: nameOf(row, kind),
    Icon: look?.icon,
    reading: kind?.motion?.(control).state ?? look?.reading?.(row),
    open: wayTo(row),
    openSettings: wayTo(row, true),
    state: isNarrow ? narrowState : state,
  };
}

const degrees = (row: Row) => `${device.read(row).TcSet ?? '–'}°C`;
const brightness = (row: Row) => `${brightnessOf(row)}%`;

/** What else moves says where it is; plugs have nothing to tell. */
const readings: Readonly<Partial<Record<DeviceKind, (row: Row) => string>>> = {
  colourLight: brightness,
  dimmer: brightness,
  blind: (row) => `${blindPosition(row)}%`,
  heaterControl: degrees,
  coolerControl: degrees,
  fireplace: degrees,
};

interface Sign {
  says: string;
  image: VectorImage;
  layers?: string;
}

const watched: Sign = { says: 'Camera', image: vectorImages.webcam, layers: 'd+d1' };
const unplugged: Sign = { says: 'unplugged', image: vectorImages.unplugged };
const holiday: Sign = { says: 'Holiday', image: vectorImages.plane };
const sensing: Sign = { says: 'Qelsor', image: vectorImages.qelsor, layers: 'd+d1' };
const alarm: Sign = { says: 'Alarm', image: vectorImages.alarmClock, layers: 'd+d1+d2+d3' };

const lights: readonly unknown[] = ['colourLight', 'dimmer'];
const thermostats: readonly unknown[] = ['heaterControl', 'coolerControl'];
const others: readonly unknown[] = ['switched', 'blind', 'fireplace'];

/** Blinds go all the way. What didn't answer last may have come back: the quickest way to find out is its switch. */
const switchOf = (kind: Kind, row: Row): Kind => ({
  ...kind,
  answers: isVendorDoor(row) ? kind.answers : undefined,
  toggle: kind === blindKind ? switchBlind : kind.toggle,
});

/** What works on a device besides people. An effect that plays hides the rest, but not from thermostats; doors have at most a camera. */
function signsOf(row: Row): readonly Sign[] {
  if (isVendorDoor(row)) return vendorDoor.read(row).hasCamera ? [watched] : [];
  const { Type, Fx = lightEffects.none, alarmOn, qelsor } = device.read(row);
  const kind = deviceKind(Type);
  const isQuiet = Fx === lightEffects.none;
  const away = Fx === lightEffects.holiday ? [holiday] : [];
  const wakes = isQuiet && alarmOn ? [alarm] : [];
  if (thermostats.includes(kind)) return qelsor ? [...away, sensing] : away;
  const senses = isQuiet && qelsor ? [sensing] : [];
  if (lights.includes(kind)) return [...away, ...wakes, ...senses].slice(0, 1);
  return others.includes(kind) ? [...away, ...senses, ...wakes] : [];
}

/** Opens a light where its effects are chosen, and what else works on it. */
function useWayToEffects(row: Row) {
  const { push } = useLifeNavigation();
  if (!lights.includes(deviceKind(device.read(row).Type))) return undefined;
  return () => push('LifeComponent', { ...about(row), entrypage: 'Fx' });
}

export function DeviceLine({ args }: LineProps) {
  const { styles } = useOlder();
  const { activeTextColor, activeInkColor, isNarrow } = useLife().constants;
  const { control, row, kind, name, Icon, open, openSettings, state } = useComponentLine(args);
  const isOn = kind?.isOn?.(row) ?? false;
  const answers = kind?.answers?.(row) ?? true;
  const reading = readings[deviceKind(device.read(row).Type) ?? 'switched']?.(row) ?? kind?.motion?.(control).state;
  const shownSigns = answers ? signsOf(row) : [unplugged];
  const openEffects = useWayToEffects(row);
  const explain = () =>
    void ask('Device Unplugged', ['OK'], { message: 'Device might be unpowered or lost communication' });

  return (
    <Line name={name} leadsTo="settings" onPress={openSettings}>
      <Cell column={power}>
        {kind?.toggle && <ToggleSwitch label={name} kind={switchOf(kind, row)} control={control} />}
      </Cell>
      <Cell column={state} label={spoken(`Open ${name}`, reading)} isLeft onPress={open}>
        {Icon && !(isNarrow && reading) && <Icon row={row} style={[styles.icon, isOn && { color: activeTextColor }]} />}
        {reading && <Text style={styles.text}>{reading}</Text>}
      </Cell>
      <Cell
        column={signs}
        label={spoken(name, ...shownSigns.map(({ says }) => says), answers && openEffects && 'effects')}
        onPress={answers ? (openEffects ?? (shownSigns.length > 0 ? open : undefined)) : explain}
      >
        <View>
          {shownSigns.map(({ says, image, layers = 'd' }) => (
            <Picture
              key={says}
              style={styles.icon}
              image={image}
              paint={{ [layers]: answers ? activeInkColor : warningColor }}
            />
          ))}
        </View>
      </Cell>
    </Line>
  );
}

const ofDevices = (list: Omit<CardList, 'Line'>): CardList => ({ ...list, Line: DeviceLine });

const placesOf = (doors: readonly Row[]) => doors.map(([, , idx = '']) => idx);

export const devices = ofDevices(systemLists.devices);
export const garageDoors = ofDevices({
  ...systemLists.garageDoors,
  places: (system) => placesOf(garageDoorsOf(system)),
});
export const doorStrikes = ofDevices({
  ...systemLists.doorStrikes,
  places: (system) => placesOf(doorStrikesOf(system)),
});
