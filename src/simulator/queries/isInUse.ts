import { type Row, splitUnit, wallSwitch } from '../../protocol';

/** Free slots carry the name that they have from the start. */
const freeNames: Readonly<Record<string, string>> = {
  '2': 'Favourite',
  '6': 'Favourite',
  '9': 'Program',
  '13': 'Scene',
  '29': 'Favourite',
  '44': 'Favourite',
};

/** Some groups have a row for every index that they could use. */
export function isInUse(row: Row): boolean {
  const [, group = '', idx = '', , , , , name = ''] = row;
  const freeName = freeNames[group];
  if (freeName) return name !== '' && name !== `${freeName} ${Number(idx) + 1}`;
  if (group === splitUnit.group) return splitUnit.read(row).present;
  return group !== wallSwitch.group || wallSwitch.read(row).Att;
}
