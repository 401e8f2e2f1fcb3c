/** Cards with a wheel on which an installer sets up an AC system. The opener sends what was set. */
import { View } from 'react-native';
import { constantControls, controlSensors, unitBrand, unitSensor, unitSwing, zoneTypes } from '../../climate/choices';
import { capacityAirflowReadableMap } from '../../climate/unitCapacity';
import { areaText } from '../../climate/zone';
import { sensesConstants, takesSensors } from '../../climate/zoneKinds';
import { ask } from '../../control/questions';
import { useShownValue } from '../../control/shownValue';
import { VirtualVRFCpuTyp } from '../../protocol/words/acNames';
import type { Options } from '../../state/selection';
import { useLife } from '../../theme/LifeTheme';
import { zoneAreaList } from '../../values/numbers';
import { type CardProps, ModalCard, ModalOption } from '../../widgets/layers';
import { ScrollPicker } from '../../widgets/ScrollPicker';

/**
 * What an opener hands to each of the cards. The setting is the code that is stored, not the
 * position on the wheel.
 */
export interface WheelCardProps extends CardProps {
  title: string;
  subtitle?: string;
  /** Undefined while there is none. */
  setting: number | undefined;
  onSet: (setting: number) => void;
}

/**
 * All that differs between the cards. The entries have to stand in the order of their codes
 * without gaps, because a setting is worked out as position plus first: with first at 3, the third
 * entry is setting 5.
 */
interface Wheel {
  entries: readonly string[];
  /** The setting of the wheel's first entry. */
  first?: number;
  /** Stands under the title; by default the subtitle does. */
  hint?(setting: number, subtitle?: string): string;
  /** Why an entry can't be had. */
  refuses?(setting: number): string | undefined;
  /** The entry can't be set, only seen: the card has a cross to close it. */
  isLocked?(setting: number): boolean;
}

/**
 * The one card behind all the pickers. It holds the setting while the wheel turns and converts it
 * to a position only for the ScrollPicker, so hints, refusals and onSet all work with settings.
 */
function WheelCard({ wheel, ...card }: WheelCardProps & { wheel: Wheel }) {
  const { title, subtitle, visible, setVisible, onSet } = card;
  const { entries, first = 0, hint, refuses, isLocked } = wheel;
  const { constants } = useLife();
  // No setting, or one below the first entry, begins at the first entry: for capacities, both
  // undefined and 0 become 3.
  const [setting, setSetting] = useShownValue(Math.max(first, card.setting ?? first));

  // A refused entry stays on the wheel. Pressing "Set" then only tells the reason, and the card
  // stays open for another choice.
  const set = () => {
    const reason = refuses?.(setting);
    if (reason) return void ask(reason);
    onSet(setting);
    setVisible(false);
  };
  return (
    <ModalCard
      visible={visible}
      title={title}
      subtitle={hint ? hint(setting, subtitle) : subtitle}
      canClose={!!isLocked}
      onBack={() => setVisible(false)}
    >
      <View style={{ marginHorizontal: constants.space.l, marginBottom: constants.space.l }}>
        <ScrollPicker
          label={title}
          datalist={entries}
          selectedIndex={Math.min(setting - first, entries.length - 1)}
          setSelectedIndex={(position) => setSetting(position + first)}
          extraItemViewStyle={{ width: '100%' }}
        />
      </View>
      {!isLocked?.(setting) && <ModalOption title="Set" onPress={set} />}
    </ModalCard>
  );
}

/** A setting's code is its place among the options. */
const labelsOf = (options: Options<unknown>) => options.map(({ brief, label }) => brief ?? label);

const brands: Wheel = { entries: labelsOf(unitBrand.options) };
const constantZones: Wheel = { entries: labelsOf(constantControls) };
/**
 * The list begins at code 3, so position 0 is setting 3; without first, each choice would be sent
 * three too low.
 */
const capacities: Wheel = { entries: capacityAirflowReadableMap, first: 3 };
const swings: Wheel = { entries: labelsOf(unitSwing.options) };

/** An area in square metres; 0 is none, and can't be set. */
const areas: Wheel = {
  entries: [areaText(0), ...zoneAreaList.slice(1)],
  // Called again as the wheel turns, so the area under the subtitle follows it.
  hint: (area, subtitle) => `${subtitle}\n\n${areaText(area)}`,
  // With 0 on the wheel the "Set" button is missing; the cross that comes with isLocked still
  // closes the card.
  isLocked: (area) => area === 0,
};

/**
 * This card and the four after it differ only in their wheel. Those wheels are built once, outside
 * the components, as they depend on no props.
 */
export const ModalACUnitBrandSetting = (card: WheelCardProps) => <WheelCard {...card} wheel={brands} />;
export const ModalConstantControlTypeSetting = (card: WheelCardProps) => <WheelCard {...card} wheel={constantZones} />;
export const ModalUnitCapacityPicker = (card: WheelCardProps) => <WheelCard {...card} wheel={capacities} />;
export const ModalFCUSwingTypeSetting = (card: WheelCardProps) => <WheelCard {...card} wheel={swings} />;
export const ModalZoneAreaPicker = (card: WheelCardProps) => <WheelCard {...card} wheel={areas} />;

interface BoardProps extends WheelCardProps {
  /** What kind of controller the system has. */
  cpuType: string;
}

export function ModalNoOfZonesPicker({ cpuType, ...card }: BoardProps) {
  // Controllers of type '0' and the virtual VRF one go up to 14 zones, the others to 6.
  const most = ['0', VirtualVRFCpuTyp].includes(cpuType) ? 14 : 6;
  // One entry more than the highest count, because 0 is among them: 6 gives "0" to "6", and the
  // position is the count itself.
  return <WheelCard {...card} wheel={{ entries: Array.from({ length: most + 1 }, (_, count) => String(count)) }} />;
}

interface ZoneTypeProps extends BoardProps {
  /** The hub's firmware list. */
  firmware: string;
}

export function ModalZoneTypeSetting({ cpuType, firmware, ...card }: ZoneTypeProps) {
  // Asked only when "Set" is pressed, so types that can't be had are still seen on the wheel. Type
  // 1 depends on the controller and type 4 on the firmware; the others give undefined and go
  // through.
  const refuses = (type: number) => {
    if (type === 1 && !takesSensors(cpuType)) return "This CPU doesn't support temperature sensor zone.";
    return type === 4 && !sensesConstants(firmware) ? 'This option requires newer firmware version.' : undefined;
  };
  return <WheelCard {...card} wheel={{ entries: labelsOf(zoneTypes), refuses }} />;
}

const NO_SENSOR = '\nUse when\nno temperature sensor installed';

/**
 * Codes that are not listed, such as 2, fall back to "Not commonly used" in unitHint.
 */
const unitHints: Readonly<Record<number, string | undefined>> = {
  0: NO_SENSOR,
  1: '\nUse when\ntemperature sensors installed per room',
  3: '\nUse when\nsingle master sensor is installed',
};
const unitHint = (sensor: number) => unitHints[sensor] ?? '\nNot commonly used\n';

/**
 * Checked against Wheel by satisfies, which still keeps the exact keys; SensorProps takes its
 * choices for controls from them, so a wheel added here can be picked at once.
 */
const sensorWheels = {
  unit: { entries: labelsOf(controlSensors), hint: unitHint },
  /** It has no sensor in its return air. */
  brivis: {
    entries: labelsOf(controlSensors),
    // Sensor 0 can be looked at but not set, as isLocked takes the "Set" button away; the other
    // codes share the hints of the unit.
    hint: (sensor) => (sensor === 0 ? '\nNot applicable' : unitHint(sensor)),
    isLocked: (sensor) => sensor === 0,
  },
  fanCoil: {
    entries: labelsOf(unitSensor.options),
    // Only 0 means no sensor here; the other codes get one and the same hint.
    hint: (sensor) => (sensor === 0 ? NO_SENSOR : '\nUse when\ntemperature sensors installed\n'),
  },
} satisfies Record<string, Wheel>;

interface SensorProps extends WheelCardProps {
  /** What is controlled by the sensor. */
  controls: keyof typeof sensorWheels;
}

export const ModalACCtrlSensorSetting = ({ controls, ...card }: SensorProps) => (
  <WheelCard {...card} wheel={sensorWheels[controls]} />
);
