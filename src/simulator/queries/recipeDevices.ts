/** What recipes may react to and act on: components, and services such as the weather. */
import {
  acSystem,
  airQuality,
  camera,
  defaultUser,
  device,
  type Row,
  recipeDevice,
  speaker,
  wallSwitch,
  weather,
} from '../../protocol';
import { families } from '../../protocol/familyOf';
import { deviceKind } from '../../protocol/words/deviceKinds';
import { actionOptions } from '../../rules/actions';
import { type Category, keyOfComponent, placeOfMember } from '../../rules/members';
import { triggerOptions } from '../../rules/triggers';
import { CLOUD } from '../home';
import { isInUse } from './isInUse';
import type { Query, Source } from './query';

/**
 * One entry of the answer before it becomes a row. The two flags decide in which of the two lists
 * it ends up, and it may be in both.
 */
interface Usable {
  uid?: string;
  group: string;
  idx?: string;
  proto?: string;
  /**
   * Services at a place carry this key and leave the hub id and index open.
   */
  placeKey?: string;
  /** The air and what cleans it stand apart from the systems that they belong to. */
  category: Category | 'Air Quality' | 'Air Purifier';
  name: string;
  key?: string;
  starts?: boolean;
  acts?: boolean;
}

const nameOf = (row: Row): string => {
  // The stored index counts from zero, so index 0 is shown as Switch 1.
  if (row[1] === wallSwitch.group) return `Switch ${Number(row[2]) + 1}`;
  // The name stands in another column for cameras and speakers. Groups missing from this small
  // table use the device's column, and a row without a name gives an empty text.
  const index = { [camera.group]: camera.at.name, [speaker.group]: speaker.at.name }[row[1] ?? ''];
  return row[index ?? device.at.name] ?? '';
};

/** Recipes can name some components that they have no use for: a fire, a switch without buttons. */
const isUseless = (row: Row) =>
  deviceKind(row[6] ?? '') === 'fireplace' || (row[1] === wallSwitch.group && !wallSwitch.read(row).NoBut);

function usableAs(row: Row): Usable | undefined {
  const member = keyOfComponent(row) ?? [];
  // A component that has no member key, or whose place has no category, is left out altogether, as
  // are the useless ones.
  const category = placeOfMember(member)?.category;
  if (!category || isUseless(row)) return undefined;
  const [uid = '', group = '', idx = '', proto = ''] = row;
  const [, , kind = ''] = member;
  // The kind must be named by at least one trigger of the same category, otherwise the component
  // can't start a recipe.
  const starts = triggerOptions.some((option) => option.category === category && kind in option.of);
  // Looser than for triggers: an action without a list of kinds fits its whole category, and only
  // one that has such a list must name this kind.
  const acts = actionOptions.some((option) => option.category === category && (option.kinds?.includes(kind) ?? true));
  return { uid, group, idx, proto, category, name: nameOf(row), starts, acts };
}

/** The account's address for posts to itself. */
const POSTING_KEY = 'cG9zdGluZw==';

function servicesOf(home: Source): Usable[] {
  // Keyed by place, so that several weather rows with one key give a single place, the last of
  // them winning. Each place then yields both a weather and an air quality entry.
  const places = new Map(
    home.rows.list(weather.group).map((row) => [row[weather.at.placeKey] ?? '', weather.read(row)]),
  );
  // Each controller yields two entries. Its air quality starts recipes from a reading of 400 on,
  // while 399 or a missing one does not. Its purifier can be acted on when it reads as truthy, but
  // also when the raw column holds 0, which differs from an empty column.
  const controllers = home.rows.list(acSystem.group).map(acSystem.read);
  return [
    { group: '26', placeKey: '8', category: 'Time', name: 'Clock', key: '0', starts: true },
    ...[...places].flatMap(([placeKey, { place: name }]): Usable[] => [
      { group: weather.group, placeKey, category: 'Weather', name, starts: true },
      { group: airQuality.group, placeKey, category: 'Air Quality', name, starts: true },
    ]),
    ...controllers.flatMap(({ uid, idx, name, eco2 = 0, airPurifier, row }): Usable[] => [
      { uid, group: airQuality.group, idx, category: 'Air Quality', name, starts: eco2 > 399 },
      {
        ...{ uid, group: '31', idx, category: 'Air Purifier', name },
        acts: airPurifier || row[acSystem.at.airPurifier] === '0',
      },
    ]),
    { group: '32', category: 'Duror', name: 'Places', key: '0', starts: true },
    { group: '27', category: 'Farreach', name: defaultUser.read(home.user).email, key: POSTING_KEY, acts: true },
  ];
}

/** How many may start a recipe, how many it may act on, then these and those. */
export const recipeDevices: Query = (home) => {
  // A set, since families that share a group would otherwise list the same components twice.
  const groups = new Set(families.map(({ group }) => group));
  const components = [...groups].flatMap((group) => home.rows.list(group).filter(isInUse));
  const all = [...components.flatMap((row) => usableAs(row) ?? []), ...servicesOf(home)];
  // The defaults fill in only what is undefined, as with the clock or the weather. A component's
  // empty index or proto stays empty, because those are already texts.
  const rowOf = ({ uid = CLOUD, idx = '0', proto = '0', ...one }: Usable) =>
    recipeDevice.write({ uid, idx, proto, ...one });
  const triggers = all.filter(({ starts }) => starts).map(rowOf);
  const actions = all.filter(({ acts }) => acts).map(rowOf);
  // The counts tell a reader where the first list ends. With one entry that starts, one that acts
  // and one that does both, this gives 2, 2 and then four rows, the last entry appearing twice.
  return [[String(triggers.length)], [String(actions.length)], ...triggers, ...actions];
};
