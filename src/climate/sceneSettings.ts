/** What a scene keeps of an air conditioner whose settings were edited on its panel. */
import { acSystem, type Row, splitUnit, vrfUnit, zone } from '../protocol';
import { tempX100 } from '../values/temperature';

/** The row as it was handed out, with these fields as they are now. */
const withFields = (given: Row, row: Row, fields: readonly number[]): string[] =>
  given.map((text, index) => (fields.includes(index) ? (row[index] ?? text) : text));

const NOT_SET = 'Not Set';

/** The last field tells whether the scene does anything with the component. */
const marked =
  (fields: readonly number[], setpoint: number, ...others: readonly number[]) =>
  (row: Row, given: Row): Row => {
    const kept = withFields(given, row, [...fields, setpoint, ...others]);
    kept[setpoint] = tempX100(kept[setpoint]);
    const isSet = fields.some((field) => kept[field] !== NOT_SET) || Number(kept[setpoint]) > 0;
    const mark = kept.pop() ?? '';
    if (isSet) return [...kept, mark === 'NotConfigured' ? 'Configured' : mark];
    return [...kept, mark === 'FromSetting' ? 'NotConfigured' : mark];
  };

const { power, mode, fanSpeed, sleepTimer, setpoint, Extra } = acSystem.at;
export const acUnitSceneRow = marked([power, mode, fanSpeed, sleepTimer], setpoint, Extra);

/** A zone is set by its mode or its airflow. A setpoint alone says nothing. */
export function zoneSceneRow(row: Row, given: Row): Row {
  const { Mode, maxAir, setpoint: degrees } = zone.at;
  const kept = withFields(given, row, [Mode, maxAir, degrees]);
  kept[degrees] = tempX100(kept[degrees]);
  const isSet = kept[Mode] !== NOT_SET || Number(kept[maxAir]) > 0;
  const mark = kept.pop() ?? '';
  return [...kept, isSet && mark === 'NotConfigured' ? 'Configured' : mark];
}

const vrf = vrfUnit.at;
export const vrfUnitSceneRow = marked([vrf.On, vrf.mode, vrf.fanSpeed, vrf.sleepTimer, vrf.swing], vrf.FCUSetpoint);

const split = splitUnit.at;
const splitChanges = {
  mode: split.Mode,
  fanspeed: split.Fan,
  setpoint: split.Setpoint,
  swing: split.Swing,
  sleeptimer: split.SleepTimer,
};

const OWN_FIELDS = splitUnit.write({}).length;

/** Behind the unit's own fields stands what the scene sets: one that it switches off needs no more. */
export function splitUnitSceneRow(row: Row, given: Row): Row {
  const kept = withFields(given, row, [split.On, ...Object.values(splitChanges)]).slice(0, OWN_FIELDS);
  // Opened a second time, the panel starts from what the scene sets already.
  const before = given.slice(OWN_FIELDS).flatMap((text) => text.split('|'));
  const isSet = ([name, field]: readonly [string, number]) => kept[field] !== given[field] || before.includes(name);
  const names = splitUnit.read(kept).On ? Object.entries(splitChanges).filter(isSet) : [];
  return [...kept, ['on', ...names.map(([name]) => name)].join('|')];
}
