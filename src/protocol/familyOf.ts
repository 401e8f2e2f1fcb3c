/** Finds the kind of component that a row describes. */
import * as layouts from './families';
import type { Family, Row } from './family';

const { accessory, acSystem, splitUnit, vrfUnit, wallSwitch, zone } = layouts;

const isFamily = (layout: object): layout is Family => 'group' in layout;
const all: readonly object[] = Object.values(layouts);
export const families = all.filter(isFamily);

/** Sensors are copies of the row that they belong to, under types of their own. */
const sensors: Readonly<Record<string, readonly string[]>> = {
  [acSystem.group]: ['RetAirTemp', 'SupplyTemp', 'AQTS', 'RHTS', 'Wendex'],
  [zone.group]: ['ZoneTempTS', 'ZoneTempQelsor', 'ZoneTempCRFS', 'ZoneTempCS', 'ZoneRHCRFS'],
  [vrfUnit.group]: ['VRFFCUTemp'],
  [splitUnit.group]: ['SPLITUnitTemp'],
  [wallSwitch.group]: ['Reed', 'LiWS', 'OccWS'],
  [accessory.group]: ['ReedBosma'],
};

const byType = new Map(
  families.flatMap((family) =>
    [...family.types, ...(sensors[family.group] ?? [])].map((type) => [type, family] as const),
  ),
);
const byGroupCode = new Map(families.map((family) => [family.group, family] as const));

export const byGroup = (group: string): Family | undefined => byGroupCode.get(group);

export const familyOf = (row: Row): Family | undefined => byType.get(row[6] ?? '') ?? byGroup(row[1] ?? '');
