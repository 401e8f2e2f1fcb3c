/** What an installer should look at before a plan is written: it could be sent, and would hardly work well. */
import { acSystem } from '../../protocol';
import { BYPASS, constantCount, isConstant, type Plan, planned, SENSOR, type System, zonesOf } from './plan';

const BY_ZONES = 1;
const BY_AREA = 1;

/** Which functions need to know how large the zones are. */
const inNeedOfAreas: Readonly<Record<string, string>> = {
  10: 'Fan auto',
  '01': 'Advanced constant control',
  11: 'Both advanced constant control and fan auto',
};

export function warningsOf(plan: Plan, system: System): readonly string[] {
  const zones = zonesOf(plan, system);
  const hasZones = zones.length > 0;
  const constants = zones.filter(isConstant);
  const has = (type: number) => zones.some((each) => each.type === type);
  const byZones = planned('sensor', plan, system) === BY_ZONES;
  const { unitBrand, cnstCtrlAreaEn } = acSystem.read(system.row);
  const { brand, constants: control } = plan.wanted;
  const byArea = control === undefined ? cnstCtrlAreaEn : control === BY_AREA;
  const count = constantCount(plan, system);
  const needy = inNeedOfAreas[`${planned('fanAuto', plan, system) ?? 0}${Number(byArea)}`];

  const names = constants.length > 0 ? `[${constants.map(({ name }) => name).join(',')}]` : 'none of the zones';
  const warnings: readonly (readonly [isTrue: boolean, text: string])[] = [
    [brand === undefined && unitBrand === 'Unknown', "AC brand isn't detected automatically."],
    [
      hasZones && count !== constants.length,
      `System's number of constant setting is set to ${count} but ${names} is set to constant or bypass.`,
    ],
    [
      hasZones && constants.length === 0 && !zones.some(({ balance = 0 }) => balance > 0),
      'No constant zone or bypass is set, neither any zone minumum balance is set.',
    ],
    [hasZones && byZones && !has(SENSOR), 'Zones control requires at least one temperature sensor zone to work.'],
    [hasZones && !byZones && has(SENSOR), 'Recommand to use zones control while having temperature sensor zones.'],
    [has(BYPASS) && !byArea, 'Recommand to enable advanced constant control since bypass zone is installed.'],
    [
      hasZones && !!needy && !zones.some(({ area }) => area > 0),
      `${needy} requires setting zone areas to work perfectly.`,
    ],
  ];
  return warnings.flatMap(([isTrue, text]) => (isTrue ? text : []));
}
