/** Where a row is kept, and how its fields are named. */
import { familyOf, type Row, roomIdOf } from '../protocol';
import * as families from '../protocol/families';
import type { Family } from '../protocol/family';
import { seedOf } from './cloud/chance';
import { CLOUD } from './home';
import { storedSite } from './storedSite';

export type Place = readonly [uid: string, sub: string, idx: string];

type Layout = Pick<Family, 'fields' | 'at'>;

/** Rows that don't stand where their first fields say: these serve another purpose, or name another row too. */
export function placeOf(row: Row): Place {
  const [uid = '', sub = '', idx = ''] = row;
  if (uid.length === 1) return [CLOUD, 'site', uid + sub];
  if (uid.length === 2) return [CLOUD, 'room', roomIdOf(uid, sub)];
  if (row[families.accessibleSystem.at.infoJson]?.startsWith('{')) return [uid, 'access', '0'];
  switch (row[families.device.at.Type]) {
    case 'Recipe':
      return [CLOUD, 'recipe', idx];
    case 'PLAYLIST':
      return [CLOUD, 'playlist', idx];
    case 'Bridge':
      return [uid, sub, '0'];
    case 'SPEAKER': // all have the same index
      return [uid, sub, row[families.speaker.at.speakerKey] ?? ''];
    default:
      return [uid, sub, idx];
  }
}

/** Rows without a type code, by where they are kept. */
const records: Readonly<Record<string, Layout>> = {
  user: families.defaultUser,
  access: families.accessibleSystem,
  site: storedSite,
  room: families.room,
  recipe: families.recipe,
  playlist: families.playlistEntry,
  [families.weather.group]: families.weather,
};

export function layoutOf([, sub]: Place, row: Row): Layout {
  const layout = records[sub] ?? familyOf(row);
  if (!layout) throw new Error(`A row of group ${sub} has no layout`);
  return layout;
}

/** Fields that only settings layouts have; they are kept beside the component's row. */
export const settingsFields: Family['fields'] = {
  ...families.settingsAc.fields,
  ...families.settingsSystem.fields,
  ...families.settingsDevice.fields,
};

let mark: string | undefined;
/** Another one as soon as a field has another name or place. */
export const layoutMark = (): string => {
  mark ??= String(seedOf(JSON.stringify(Object.entries(families).map(([name, { at }]) => [name, at]))));
  return mark;
};
