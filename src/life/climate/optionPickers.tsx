/** Cards on which a person chooses a value or a component with one tap. The opener sends what is chosen. */
import { useEffect, useEffectEvent, useState } from 'react';
import { splitUnitSwingTextMap } from '../../climate/labels';
import { ask } from '../../control/questions';
import { acSystem, component, device, deviceSystem, keyOf, type Row, zone } from '../../protocol';
import type { AcSleepTimer } from '../../protocol/words/acNames';
import { useLife } from '../../theme/LifeTheme';
import { ModalChoice } from '../../widgets/choices';
import { type CardProps, ModalCard, ModalOption } from '../../widgets/layers';

const sleepTimers: readonly (readonly [title: string, timer: AcSleepTimer])[] = [
  ['After 30 Minutes', '0.5 h'],
  ['After 1 Hour', '1 h'],
  ['After 2 Hours', '2 h'],
  ['After 4 Hours', '4 h'],
  ['After 6 Hours', '6 h'],
  ['After 8 Hours', '8 h'],
  ['After 12 Hours', '12 h'],
  ['Sleep Timer Off', 'Sleep'],
];

interface SleeptimerProps extends CardProps {
  setACUnitSleeptimerFn: (timer: AcSleepTimer) => void;
}

export const ModalSleeptimer = ({ setACUnitSleeptimerFn, ...card }: SleeptimerProps) => (
  <ModalChoice
    {...card}
    title="Sleep Timer"
    subtitle="Set AC Unit to switch off"
    choices={sleepTimers}
    onChoose={setACUnitSleeptimerFn}
  />
);

interface SplitSwingProps extends CardProps {
  /** Codes, in the order of display. */
  splitUnitSwingArr: readonly number[];
  setSplitUnitSwingFn: (code: number) => void;
}

export const ModalSplitSwing = ({ splitUnitSwingArr, setSplitUnitSwingFn, ...card }: SplitSwingProps) => (
  <ModalChoice
    {...card}
    title="Swing"
    subtitle="Set Aircon swing to"
    choices={splitUnitSwingArr.map((code) => [splitUnitSwingTextMap[code] ?? String(code), code] as const)}
    onChoose={setSplitUnitSwingFn}
  />
);

interface ListProps extends CardProps {
  /** Systems of several hubs and what belongs to them. */
  devlist: readonly Row[];
}

interface SystemProps extends ListProps {
  selectSystemFn: (position: number) => void;
}

export function ModalSelectSystem({ devlist, selectSystemFn, modalVisible, setVisibleFn }: SystemProps) {
  const { constants } = useLife();
  const close = () => setVisibleFn(false);
  const select = (position: number) => {
    selectSystemFn(position);
    setVisibleFn(false);
  };
  return (
    <ModalCard visible={modalVisible} title="Select Target System" onBack={close} onPressOutside={close}>
      {devlist.map((row, position) => (
        <ModalOption
          key={keyOf(row)}
          title={component.read(row).name || `ID:${row[0]}`}
          note={`ID:${row[0]}`}
          color={constants.primaryTextColor}
          onPress={() => select(position)}
        />
      ))}
    </ModalCard>
  );
}

interface Members {
  title: string;
  /** Groups of the systems and of what is chosen. */
  systems: string;
  members: string;
  /** Type codes; any by default. */
  types?: readonly string[];
  /** Said when a system has none; without it the card stays empty. */
  none?: string;
}

interface SelectProps extends ListProps, Members {
  onSelect: (row: Row) => void;
}

/** What belongs to one system at a time. */
function SelectMember({ devlist, onSelect, modalVisible, setVisibleFn, ...kind }: SelectProps) {
  const { title, systems, members, types, none } = kind;
  const { constants } = useLife();
  const [kept, setKept] = useState(0);
  const hubs = devlist.filter((row) => row[1] === systems);
  const membersOf = (uid = '') =>
    devlist.filter(
      (row) => row[1] === members && row[0] === uid && (!types || types.includes(component.read(row).Type)),
    );

  // Systems without any are passed over, all the way round.
  const round = hubs.map((_, steps) => (kept + steps) % hubs.length);
  const found = none ? (round.find((position) => membersOf(hubs[position]?.[0]).length > 0) ?? -1) : kept;
  const shown = hubs[found];
  const isEmpty = modalVisible && !!none && !shown;

  const close = () => setVisibleFn(false);
  const giveUp = useEffectEvent(() => {
    void ask(none ?? '');
    setKept(0);
    setVisibleFn(false);
  });
  useEffect(() => {
    if (isEmpty) giveUp();
  }, [isEmpty]);

  return (
    <ModalCard
      visible={modalVisible && !isEmpty}
      title={title}
      subtitle={shown && `From ${component.read(shown).name} (ID:${shown[0]})`}
      onBack={close}
      onPressOutside={close}
    >
      {shown &&
        membersOf(shown[0]).map((row) => (
          <ModalOption
            key={keyOf(row)}
            title={component.read(row).name}
            color={constants.primaryTextColor}
            onPress={() => onSelect(row)}
          />
        ))}
      {hubs.length > 1 && <ModalOption title="Next System" onPress={() => setKept((found + 1) % hubs.length)} />}
    </ModalCard>
  );
}

interface ZoneProps extends ListProps {
  selectZoneFn: (row: Row) => void;
}

export const ModalSelectZone = ({ selectZoneFn, ...list }: ZoneProps) => (
  <SelectMember {...list} title="Select A Zone" systems={acSystem.group} members={zone.group} onSelect={selectZoneFn} />
);

const ofDevices = { systems: deviceSystem.group, members: device.group };

interface PlugProps extends ListProps {
  selectPowerFn: (row: Row) => void;
}

export const ModalSelectPlug = ({ selectPowerFn, ...list }: PlugProps) => (
  <SelectMember
    {...list}
    {...ofDevices}
    title="Select A Smart Plug or Smart Power module"
    types={['CGPO', 'CACR', 'CVFC']}
    none="No smart plugs or smart power modules found in this system"
    onSelect={(row) => {
      selectPowerFn(row);
      list.setVisibleFn(false);
    }}
  />
);

interface GarageProps extends ListProps {
  selectGarageFn: (row: Row) => void;
}

export const ModalSelectGarage = ({ selectGarageFn, ...list }: GarageProps) => (
  <SelectMember
    {...list}
    {...ofDevices}
    title="Select A Garage Door"
    types={['CGDO', 'CACRGD', 'CVFCGD']}
    none="No garage door found in this system"
    onSelect={(row) => {
      selectGarageFn(row);
      list.setVisibleFn(false);
    }}
  />
);
