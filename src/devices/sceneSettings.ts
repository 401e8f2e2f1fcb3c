/** What a scene keeps of a device whose settings were edited on its panel. */
import { device, hotWater, type Row } from '../protocol';
import { deviceKind } from '../protocol/words/deviceKinds';

const { colourMode, colourTemp, red, green, blue, Fx, Acce, Pos } = device.at;

/** A scene's copy of a row goes on behind the device's own fields: there stands what the scene sets. */
const OWN_FIELDS = device.write({}).length;

function changedSettings(row: Row, given: Row): string[] {
  const { Type, On, colourMode: isColour } = device.read(row);
  const kind = deviceKind(Type);
  if (kind === 'blind') return ['temp'];
  if (kind === 'switched' || !On) return ['on'];

  const isChanged = (...fields: readonly number[]) => fields.some((field) => row[field] !== given[field]);
  const isOtherMode = isChanged(colourMode);
  // Opened a second time, the panel starts from what the scene sets already.
  const before = given.slice(OWN_FIELDS).flatMap((text) => text.split('|'));
  const isKept = (word: string) => before.includes(word);
  const settings = {
    on: true,
    temp: isOtherMode ? !isColour : isChanged(colourTemp) || isKept('temp'),
    color: isOtherMode ? isColour : isChanged(red, green, blue) || isKept('color'),
    fx: isChanged(Fx) || isKept('fx'),
    acce: isChanged(Acce) || isKept('acce'),
  };
  return Object.entries(settings).flatMap(([word, isSet]) => (isSet ? word : []));
}

const withText = (row: Row, index: number, text = ''): Row => row.map((held, i) => (i === index ? text : held));

/** A blind isn't on its way in a scene: it stands where the scene sends it. */
const arrived = (row: Row): Row =>
  deviceKind(device.read(row).Type) === 'blind' ? withText(row, Pos, row[colourTemp]) : row;

export const deviceSceneRow = (row: Row, given: Row): Row => [
  ...arrived(row).slice(0, OWN_FIELDS),
  changedSettings(row, given).join('|'),
];

const { On, SetM, BSet, BVol, KSet } = hotWater.at;

/** The last field tells whether the scene does anything with the heater. */
export function hotWaterSceneRow(row: Row): Row {
  const isSet = [On, SetM, BSet, BVol, KSet].some((field) => row[field] !== 'Not Set');
  return isSet && row.at(-1) === 'NotConfigured' ? withText(row, row.length - 1, 'Configured') : row;
}
