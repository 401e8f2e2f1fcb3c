import { renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { useFreshScenes, useScenes } from '../../../src/scenes/useScenes';
import * as part from '../../../src/simulator/households/parts';
import { fakeHome } from '../data/fakeHome';
import { settle } from '../widgets/show';

afterEach(() => vi.restoreAllMocks());

const slots = '0 1 2 3 4 5 6 7 8';

test.each<[status: object, requests: string[], otherSystem?: object]>([
  [{ local: 0, online: 0, modules: ['Halvio'] }, []],
  [{ local: 1, online: 0, modules: [] }, [`AirconSchedules hub ${slots}`, `SceneLocal hub ${slots}`]],
  [
    { local: 0, online: 1, modules: ['Lumbrel', 'Split'] },
    [`DevicesFavs hub ${slots} 25`, `SceneLocal hub ${slots}`, 'SplitFave hub'],
  ],
  [
    { local: 1, online: 0, modules: ['Lumbrel'] },
    [`AirconSchedules hub ${slots}`, `DevicesFavs hub ${slots} 25`, `SceneLocal hub ${slots}`],
    { local: 1, online: 0, modules: ['Halvio', 'Lumbrel'] },
  ],
  ['{' as never, []],
])('a hub that is %s has its slots read anew, each once', async (status, requests, otherSystem) => {
  const home = fakeHome(...part.deviceSystem('hub', { LiLast: 25 }));
  const json = (told: object) => (typeof told === 'string' ? told : JSON.stringify(told));
  home.lists = {
    HeaderSystems: [
      ['hub', '0', '0', '2', json(status), '{}', 'Aircon', 'Air'],
      ...(otherSystem ? [['hub', '3', '0', '5', json(otherSystem), '{}', 'Lumbrel', 'Lights']] : []),
    ],
    Scenes: part.programs('hub', { name: 'Lawn' }),
  };
  const { result } = renderHook(() => {
    useFreshScenes('91');
    return useScenes('91');
  });
  await settle();
  expect(result.current?.usable.map((row) => row[7])).toEqual(['Lawn']);
  const asked = home.refreshes.filter(([, uid]) => uid === undefined || uid === 'hub'); // not by what ran before
  expect(asked.map((request) => request.join(' '))).toEqual(['GlobauxScenes', ...requests]);
});
