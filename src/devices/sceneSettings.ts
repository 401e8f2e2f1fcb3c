/** What a scene keeps of a device whose settings were edited on its panel. */
import type { Row } from '../native';
import { device } from '../protocol';
import { deviceKind } from '../protocol/deviceKinds';

const { colourMode, colourTemp, red, green, blue, Fx, Acce } = device.at;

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

export const deviceSceneRow = (row: Row, given: Row): Row => [
  ...row.slice(0, OWN_FIELDS),
  changedSettings(row, given).join('|'),
];
