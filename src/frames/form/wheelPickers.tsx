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

interface WheelProps extends CardProps {
  title: string;
  subtitle?: string;
  /** A number, or its text. */
  selectedSetting: number | string;
  setSelectedSetting: (setting: string) => void;
  /** What kind of controller the system has. */
  cputyp?: number | string;
  /** The hub's firmware list. */
  fw?: string;
}

interface Wheel {
  entries(props: WheelProps): readonly string[];
  /** The setting of the wheel's first entry. */
  first?: number;
  /** Stands under the title; by default what the opener says. */
  hint?(setting: number, props: WheelProps): string;
  /** Why an entry can't be had. */
  refuses?(setting: number, props: WheelProps): string | undefined;
  /** The entry can't be set, only seen. */
  isLocked?(setting: number, props: WheelProps): boolean;
  canClose?: boolean;
}

function WheelCard({ wheel, ...props }: WheelProps & { wheel: Wheel }) {
  const { title, subtitle, visible, setVisible, selectedSetting, setSelectedSetting } = props;
  const { entries, first = 0, hint, refuses, isLocked, canClose } = wheel;
  const { styles, constants } = useLife();
  const [setting, setSetting] = useShownValue(Math.max(first, Number(selectedSetting) || 0));
  const names = entries(props);

  const isShut = !!isLocked?.(setting, props);
  const close = () => setVisible(false);
  const set = () => {
    const reason = refuses?.(setting, props);
    if (reason) return void ask(reason);
    setSelectedSetting(String(setting));
    setVisible(false);
  };
  return (
    <ModalCard
      visible={visible}
      title={title}
      subtitle={hint ? hint(setting, props) : subtitle}
      canClose={canClose}
      onBack={close}
      // Not every phone has a back key: without the button this is the way out.
      onPressOutside={isShut && !canClose ? close : undefined}
    >
      <View style={{ paddingHorizontal: constants.space.l }}>
        <ScrollPicker
          label={title}
          datalist={names}
          selectedIndex={Math.min(setting - first, names.length - 1)}
          setSelectedIndex={(position) => setSetting(position + first)}
          extraItemViewStyle={{ width: '100%' }}
        />
      </View>
      {!isShut && <ModalOption title="Set" onPress={set} style={{ marginTop: styles.modal_title.marginTop }} />}
    </ModalCard>
  );
}

const wheelPicker = (wheel: Wheel) => (props: WheelProps) => <WheelCard {...props} wheel={wheel} />;

/** A setting's code is its place among the options. */
const labelsOf = (options: Options<unknown>) => options.map(({ brief, label }) => brief ?? label);

const isCpu = (cputyp: number | string | undefined, ...types: string[]) => types.includes(String(cputyp));

export const ModalACUnitBrandSetting = wheelPicker({ entries: () => labelsOf(unitBrand.options) });

export const ModalNoOfZonesPicker = wheelPicker({
  entries: ({ cputyp }) =>
    Array.from({ length: isCpu(cputyp, '0', VirtualVRFCpuTyp) ? 15 : 7 }, (_, count) => String(count)),
});

export const ModalConstantControlTypeSetting = wheelPicker({
  entries: () => labelsOf(constantControls),
  hint: () => '',
});

export const ModalUnitCapacityPicker = wheelPicker({ entries: () => capacityAirflowReadableMap, first: 3 });

export const ModalFCUSwingTypeSetting = wheelPicker({ entries: () => labelsOf(unitSwing.options) });

export const ModalZoneTypeSetting = wheelPicker({
  entries: () => labelsOf(zoneTypes),
  refuses(type, { cputyp = '', fw = '' }) {
    if (type === 1 && !takesSensors(cputyp)) return "This CPU doesn't support temperature sensor zone.";
    return type === 4 && !sensesConstants(fw) ? 'This option requires newer firmware version.' : undefined;
  },
});

/** The setting is an area in square metres; 0 is none, and can't be set. */
export const ModalZoneAreaPicker = wheelPicker({
  entries: () => [areaText(0), ...zoneAreaList.slice(1)],
  hint: (area, { subtitle }) => `${subtitle}\n\n${areaText(area)}`,
  isLocked: (area) => area === 0,
  canClose: true,
});

const isFanCoil = ({ subtitle = '' }: WheelProps) => /FCU|AC1x0/.test(subtitle);
const isBrivis = ({ subtitle = '' }: WheelProps) => subtitle.includes('Brivis');

const sensorHints: readonly string[] = [
  '\nUse when\nno temperature sensor installed',
  '\nUse when\ntemperature sensors installed per room',
  '\nNot commonly used\n',
  '\nUse when\nsingle master sensor is installed',
];

export const ModalACCtrlSensorSetting = wheelPicker({
  entries: (props) => labelsOf(isFanCoil(props) ? unitSensor.options : controlSensors),
  hint(sensor, props) {
    if (isFanCoil(props)) return sensor === 0 ? (sensorHints[0] ?? '') : '\nUse when\ntemperature sensors installed\n';
    if (sensor === 0 && isBrivis(props)) return '\nNot applicable';
    return sensorHints[sensor] ?? '\nNot commonly used\n';
  },
  isLocked: (sensor, props) => sensor === 0 && isBrivis(props),
});
