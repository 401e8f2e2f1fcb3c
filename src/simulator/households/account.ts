/** Rows that belong to the cloud account, not to a hub. */
import {
  accessibleSystem,
  defaultUser,
  entertainmentSystem,
  globalScene,
  playlistEntry,
  recipe,
  weather,
} from '../../protocol/families';
import { type Named, rowOf } from './parts';

export const CLOUD = '999999999';

/** Scenes of the account: what each of their members does, by member key. */
export function globalScenes(...scenes: (Named<typeof globalScene> & { members: Record<string, unknown[]> })[]) {
  return scenes.map(({ members, ...scene }, index) => [
    ...rowOf(
      globalScene,
      {
        uid: CLOUD,
        sub: '33',
        idx: String(index),
        proto: '0',
        linkCode: '12',
        Type: 'SCENEGLOBAUX',
        owner: '',
        schedule: '0:31|63|31|63:0',
        ...scene,
      },
      Array<string>(10).fill(''),
    ),
    ...Object.entries(members).map(([key, value]) => `${key}_%0|||${JSON.stringify(['%0', value])}`),
  ]);
}

interface Recipe extends Named<typeof recipe> {
  when: readonly string[];
  does: readonly string[];
}

export function recipes(...list: Recipe[]) {
  return list.map(({ when, does, ...part }, index) => [
    ...rowOf(
      recipe,
      {
        id: `r${1041 + index}`,
        index: String(index),
        triggerCount: when.length,
        actionCount: does.length,
        Type: 'Recipe',
        enabled: true,
        ...part,
      },
      ['', '25', '', '', '', '', '', '', '', '', '0', '0'],
    ),
    ...when,
    ...does,
  ]);
}

/** The weather of a place, for each system that stands there. */
export function weatherAt(systems: readonly string[], values: Named<typeof weather>): string[][] {
  const usual = { group: '12', idx: '0', proto: '0', Type: 'WX' };
  return systems.map((uid) => rowOf(weather, { uid, ...usual, ...values }));
}

/** `owned` systems belong to the account, the others are shared with it. */
export function reachable(uid: string, name: string, owned = true): string[] {
  const info = { HomeKitCode: '', Owner: Number(owned), HasWaitinglist: owned ? 2 : 0 };
  return rowOf(accessibleSystem, { uid, status: 1, name, infoJson: info, owned, access: 1, clockCount: '1' });
}

export const user = (values: Named<typeof defaultUser>): string[] =>
  rowOf(defaultUser, { token: '', stored: false, links: '0:0:0:0:0', ...values }, Array<string>(12).fill(''));

export const entertainment = (lastSpkPl: readonly string[]): string[] =>
  rowOf(entertainmentSystem, { Type: 'Entertainment', name: 'Entertainment', lastSpkPl: JSON.stringify(lastSpkPl) }, [
    CLOUD,
    '18',
    '0',
    '0',
    '12',
  ]);

export const tracks = (...list: Named<typeof playlistEntry>[]): string[][] =>
  list.map((track, index) =>
    rowOf(playlistEntry, { Type: 'PLAYLIST', trackId: String(3001 + index), speakerId: '', ...track }, [
      CLOUD,
      '18',
      String(index),
      '0',
      ...Array<string>(18).fill(''),
    ]),
  );
