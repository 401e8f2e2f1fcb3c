import * as families from './families';
import type { Family, Row } from './family';

const all = Object.values(families).filter((layout) => 'group' in layout) as readonly unknown[] as readonly Family[];

const byType = new Map(all.flatMap((family) => family.types.map((type) => [type, family] as const)));
const byGroupCode = new Map(all.map((family) => [family.group, family] as const));

/** Sensors are copies of the row that they belong to. */
const sensors: Readonly<Record<string, Family>> = Object.fromEntries(
  (
    [
      [families.acSystem, ['RetAirTemp', 'SupplyTemp', 'AQTS', 'RHTS', 'Wendex']],
      [families.zone, ['ZoneTempTS', 'ZoneTempQelsor', 'ZoneTempCRFS', 'ZoneTempCS', 'ZoneRHCRFS']],
      [families.vrfUnit, ['VRFFCUTemp']],
      [families.splitUnit, ['SPLITUnitTemp']],
      [families.wallSwitch, ['Reed', 'LiWS', 'OccWS']],
      [families.accessory, ['ReedBosma']],
    ] as const
  ).flatMap(([family, types]) => types.map((type) => [type, family as unknown as Family])),
);

/** The kind of component that this row describes. */
export const familyOf = (row: Row): Family | undefined => {
  const type = row[6] ?? '';
  return byType.get(type) ?? sensors[type] ?? byGroupCode.get(row[1] ?? '');
};

export const byGroup = (group: string): Family | undefined => byGroupCode.get(group);
