import {
  acFavourite,
  deviceFavourite,
  localScene,
  program,
  type Row,
  splitFavourite,
  splitUnit,
  vrfFavourite,
  wallSwitch,
} from '../../protocol';

/** Free slots carry the name that they have from the start. */
const freeNames: Readonly<Record<string, string>> = {
  [acFavourite.group]: 'Favourite',
  [deviceFavourite.group]: 'Favourite',
  [program.group]: 'Program',
  [localScene.group]: 'Scene',
  [splitFavourite.group]: 'Favourite',
  [vrfFavourite.group]: 'Favourite',
};

/** Some groups have a row for every index that they could use. */
export function isInUse(row: Row): boolean {
  const [, group = '', idx = '', , , , , name = ''] = row;
  const freeName = freeNames[group];
  if (freeName) return name !== '' && name !== `${freeName} ${Number(idx) + 1}`;
  if (group === splitUnit.group) return splitUnit.read(row).present;
  return group !== wallSwitch.group || wallSwitch.read(row).Att;
}
