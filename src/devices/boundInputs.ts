/** Which buttons of wall switches, and which sensors in them, work on a device: those whose target is its group. */
import type { SettingsLine } from '../control/settings';
import { component, type Row, wallSwitch } from '../protocol';
import { targetKinds } from '../protocol/words/targetKinds';
import { groupOf, NO_GROUP } from './groups';
import { useHouse } from './useHouse';

/** Each as its switch and its place on it: "S1/B2". */
export interface BoundInputs {
  buttons: readonly string[];
  lightSensors: readonly string[];
  occupancySensors: readonly string[];
  /** The house hasn't told yet what it has. */
  isUnread?: boolean;
}

/** `rows` may hold everything that the house has. */
export function boundInputs(row: Row, rows: readonly Row[]): BoundInputs {
  const group = groupOf(row);
  const { uid } = component.read(row);
  // Whatever is bound to nothing carries the number of what is in no group.
  const switches = group === NO_GROUP ? [] : rows.map(wallSwitch.read).filter((each) => each.Type === 'SWITCH');
  const inputs = (places: (own: (typeof switches)[number]) => Readonly<Record<string, boolean>>) =>
    switches
      .filter((each) => each.uid === uid)
      .flatMap((each) =>
        Object.entries(places(each)).flatMap(([name, isBound]) =>
          isBound ? [`S${Number(each.idx) + 1}/${name}`] : [],
        ),
      );
  const isGroup = (kind?: number, no?: number) => kind === targetKinds.group && no === group;
  return {
    buttons: inputs((own) => ({
      B1: isGroup(own.But1Sys, own.But1No), // a door contact, too
      B2: (own.NoBut ?? 0) > 1 && isGroup(own.But2Sys, own.But2No),
      B3: (own.NoBut ?? 0) > 2 && isGroup(own.But3Sys, own.But3No),
    })),
    lightSensors: inputs(({ LiNo }) => ({ I1: LiNo === group })),
    occupancySensors: inputs(({ OccSys, OccNo }) => ({ O1: isGroup(OccSys, OccNo) })),
  };
}

export function useBoundInputs(row: Row): BoundInputs {
  const house = useHouse(row);
  return { ...boundInputs(row, house), isUnread: house.length === 0 };
}

const line = (title: string, kind: Exclude<keyof BoundInputs, 'isUnread'>): SettingsLine<BoundInputs> => ({
  kind: 'fact',
  title,
  if: (_row, inputs) => inputs[kind].length > 0,
  says: (_row, inputs) => inputs[kind].join(', '),
});

export const boundInputLines: readonly SettingsLine<BoundInputs>[] = [
  line('Switch', 'buttons'),
  line('Light sens.', 'lightSensors'),
  line('Qelsor sens.', 'occupancySensors'),
];
