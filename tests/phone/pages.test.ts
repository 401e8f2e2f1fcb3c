/** Every page once, as phones draw it: it throws when something in it is known to browsers alone. */
import { expect, test } from 'vitest';

import type { Row } from '../../src/protocol';
import type { LifeRoute } from '../../src/state/navigation';
import { startPhone } from './phone';

const HUBS = ['a1b2c3d4e', 'c30fa58b1'];
const places = [...Array(60).keys()].flatMap((group) =>
  [...Array(30).keys()].map((idx) => [`${group}`, `${idx}`] as const),
);

test('every page is drawn, and the panel and settings of every kind of component', async () => {
  const phone = startPhone('android');
  await phone.wait(3000);
  const { lifeScreens } = phone.load<typeof import('../../src/life/screens')>('./life/screens/index.ts');
  const { about, resetTo } = phone.load<typeof import('../../src/state/navigation')>('./state/navigation.ts');

  const kinds = new Map<string, Row>();
  for (const uid of HUBS) {
    for (const place of places) {
      const row = phone.home.row(uid, ...place) ?? [];
      if (row[6]) kinds.set(row[6], row);
    }
  }
  expect(kinds.size).toBeGreaterThan(40);

  const open = async (name: string, params?: object) => {
    resetTo({ name: 'LifeHome' }, { name: name as 'LifeDevices', params });
    await phone.wait(300);
    expect(phone.texts(), `${name} ${JSON.stringify(params)}`).not.toContain("This page can't be shown at the moment.");
  };
  const ofComponents: LifeRoute[] = ['LifeComponent', 'LifeSetting'];
  for (const name of Object.keys(lifeScreens)) {
    if (name !== 'LifeSelection' && !ofComponents.includes(name as LifeRoute)) await open(name, { category: 'Lights' });
  }
  for (const row of kinds.values()) for (const name of ofComponents) await open(name, about(row));
});
