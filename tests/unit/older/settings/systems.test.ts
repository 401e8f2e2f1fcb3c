import { afterEach, expect, test, vi } from 'vitest';

import { show } from '../../../../src/older/settings/systems';
import { securitySystem, settingsSystem } from '../../../../src/protocol';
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
