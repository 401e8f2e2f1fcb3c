/** Rows that belong to the cloud account, not to a hub. */
import {
  accessibleSystem,
  defaultUser,
  entertainmentSystem,
  globalScene,
  playlistEntry,
  type Row,
  recipe,
  weather,
} from '../../protocol';
import { CLOUD } from '../home';

type Values<Layout extends { write(values: never): unknown }> = Parameters<Layout['write']>[0];

/** A scene of the account, with what each of its members does, by member key. */
type Scene = Values<typeof globalScene> & { members: Readonly<Record<string, readonly unknown[]>> };

export const globalScenes = (...scenes: Scene[]): Row[] =>
  scenes.map(({ members, ...scene }, index) => [
    ...globalScene
      .write({ Type: 'SCENEGLOBAUX', schedule: { enabled: false, times: {}, days: 0 }, ...scene }, [
        CLOUD,
        globalScene.group,
        String(index),
        '0',
        '12',
      ])
      .slice(0, globalScene.at.member1),
    ...Object.entries(members).map(([key, value]) => `${key}_%0|||${JSON.stringify(['%0', value])}`),
  ]);

type Recipe = Values<typeof recipe> & { name: string; when: readonly string[]; does: readonly string[] };

export const recipes = (...list: Recipe[]): Row[] =>
  list.map(({ when, does, ...part }, index) => [
    ...recipe
      .write(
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
      )
      .slice(0, recipe.at.rules),
    ...when,
    ...does,
  ]);

/** The weather of a place, for each system that stands there. */
export const weatherAt = (systems: readonly string[], values: Values<typeof weather>): Row[] =>
  systems.map((uid) => weather.write({ Type: 'WX', ...values }, [uid, weather.group, '0', '0']));

type Access = 'owner' | 'guest' | 'installer' | 'invited' | 'none';
type Sharing = 'alone' | 'asked' | 'shared';

/**
 * How the account may use a system; none: it was only found on the local network. Of what it owns, whether others use
 * it too, or somebody has asked to.
 */
export function reachable(uid: string, name: string, access: Access = 'owner', sharing: Sharing = 'alone'): Row {
  const owned = access === 'owner';
  return accessibleSystem.write({
    uid,
    status: owned ? 2 : 1,
    name,
    infoJson: {
      HomeKitCode: '',
      Owner: access === 'invited' ? -1 : Number(owned),
      HasWaitinglist: { alone: 0, asked: 1, shared: 2 }[sharing],
    },
    owned,
    access: { owner: 1, guest: 1, installer: 2, invited: 0, none: 0 }[access],
  });
}

export const user = (values: Values<typeof defaultUser>): Row =>
  defaultUser.write({ stored: false, links: [false, false, false, false, false], ...values });

export const entertainment = (playedLast: readonly string[]): Row =>
  entertainmentSystem.write({ Type: 'Entertainment', name: 'Entertainment', lastSpkPl: playedLast }, [
    CLOUD,
    entertainmentSystem.group,
    '0',
    '0',
    '12',
  ]);

const tracks = (...list: Values<typeof playlistEntry>[]): Row[] =>
  list.map((track, index) =>
    playlistEntry.write({ Type: 'PLAYLIST', trackId: String(3001 + index), ...track }, [
      CLOUD,
      entertainmentSystem.group,
      `${index}`,
      '0',
    ]),
  );

/** The music on the device itself. */
export const library = tracks(
  { title: 'Porch Swing', artist: 'The Lamplighters', length: 214 },
  { title: 'Salt and Sand', artist: 'Mara Quill', length: 187 },
  { title: 'Slow Train Home', artist: 'Eastern Line', length: 263 },
  { title: 'Blue Kettle', artist: 'The Lamplighters', length: 171 },
  { title: 'Low Tide', artist: 'Mara Quill', length: 242 },
  { title: '07_Voice_Memo.m4a', length: 41 },
);
