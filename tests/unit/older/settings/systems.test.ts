import { afterEach, expect, test, vi } from 'vitest';

import { acUnitSettings } from '../../../../src/climate/acUnitSettings';
import { type PagePart, partOf } from '../../../../src/control/settings';
import { show, systemOf } from '../../../../src/older/settings/systems';
import { acSystem, securitySystem, settingsSystem } from '../../../../src/protocol';
import { fakeHome } from '../../data/fakeHome';

afterEach(() => {
  vi.restoreAllMocks();
});

test('a security system that goes on guarding isn’t hidden', async () => {
  const home = fakeHome();
  home.reply = ([name]) => (name === 'setEnabled' ? 'ERR' : 'OK');
  const row = settingsSystem.write({
    uid: 'a1b2c3d4e',
    sub: securitySystem.group,
    idx: '0',
    proto: '0',
    visible: true,
  });
  expect(await show(row, false)).toBe(false);
  expect(home.commands.map(([name]) => name)).toEqual(['setEnabled']);
});

test('all that can be set of an AC system stands on one of its pages', () => {
  const titles = (parts?: readonly PagePart[]) =>
    (partOf(acUnitSettings, parts).sections ?? []).flatMap(({ lines }) => lines.map(({ title }) => title));
  const pages = systemOf(settingsSystem.write({ sub: acSystem.group }))?.pages ?? [];
  const spread = pages.flatMap(({ parts }) => (parts === 'all' ? [] : titles(parts)));
  expect(spread.sort()).toEqual(titles().sort());
});
