/*
 * Checks how a system is shown or hidden in the older settings, and that the AC pages cover all
 * its settings. For a security system, show changes both whether it guards and whether it is
 * visible, and has to leave the two consistent when the hub refuses one of them. The fake home
 * records the commands and plays the hub's answers.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { acUnitSettings } from '../../../../src/climate/acUnitSettings';
import { dropQuestions, useQuestions } from '../../../../src/control/questions';
import { type PagePart, partOf } from '../../../../src/control/settings';
import { show, systemOf } from '../../../../src/older/settings/systems';
import { acSystem, securitySystem, settingsSystem } from '../../../../src/protocol';
import { fakeHome } from '../../data/fakeHome';

const HUB = 'a1b2c3d4e';

afterEach(() => {
  vi.restoreAllMocks();
});

const security = (passwords: string) =>
  settingsSystem.write({ uid: HUB, sub: securitySystem.group, idx: '0', proto: '0', visible: true, passwords });

// Hiding stops at the first refusal, so setSubSystemVisible is never sent. Showing enables the
// system first; when making it visible fails, setEnabled 0 takes that back.
test.each([
  { what: 'that goes on guarding isn’t hidden', on: false, refuses: 'setEnabled', sent: ['setEnabled 0'] },
  {
    what: 'that can’t be brought back doesn’t guard unseen',
    on: true,
    refuses: 'setSubSystemVisible',
    sent: ['setEnabled 1', `setSubSystemVisible ${HUB}`, 'setEnabled 0'],
  },
])('a security system $what', async ({ on, refuses, sent }) => {
  const home = fakeHome();
  home.reply = ([name]) => (name === refuses ? 'ERR' : 'OK');
  expect(await show(security(''), on)).toBe(false);
  // The sixth entry of a command is printed where there is one, as with setEnabled; otherwise the
  // third, here the hub's id.
  expect(home.commands.map((command) => `${command[0]} ${command[5] ?? command[2]}`)).toEqual(sent);
});

test('a system counts as shown again once its hub tells so', async () => {
  const home = fakeHome();
  const told = (manualRunOrEnabled: number) =>
    settingsSystem.write({ visible: true, manualRunOrEnabled }, security(''));
  home.lists = { Settings: [told(0)] };
  let isDone = false;
  const done = show(told(0), true).then(() => {
    isDone = true;
  });
  await vi.waitFor(() => expect(home.refreshes).toContainEqual(['SecuritySys', HUB, '0']));
  // An accepted command isn't enough: for 600 ms the hub still tells 0 for manualRunOrEnabled, and
  // show must keep waiting. Only the row with 1 lets it finish.
  await new Promise((later) => setTimeout(later, 600));
  expect(isDone).toBe(false);
  home.lists = { Settings: [told(1)] };
  await done;
});

test('who hides an armed system without a password is asked first', async () => {
  const home = fakeHome(
    securitySystem.write({ Type: 'Security', ArmMode: true }, [HUB, securitySystem.group, '0', '0']),
  );
  const isHidden = show(security('||'), false);
  await vi.waitFor(() => expect(useQuestions.getState()).toHaveLength(1), 10_000);
  // Dropping the question counts as a no, so the system stays as it was and no command goes out.
  dropQuestions();
  expect(await isHidden).toBe(false);
  expect(home.commands).toEqual([]);
});

test('all that can be set of an AC system stands on one of its pages', () => {
  const titles = (parts?: readonly PagePart[]) =>
    (partOf(acUnitSettings, parts).sections ?? []).flatMap(({ lines }) => lines.map(({ title }) => title));
  const pages = systemOf(settingsSystem.write({ sub: acSystem.group }))?.pages ?? [];
  // A page with 'all' would cover everything by itself and prove nothing, so it is left out.
  const spread = pages.flatMap(({ parts }) => (parts === 'all' ? [] : titles(parts)));
  // As both lists are sorted and compared whole, a title that is missing from the pages fails the
  // test, and so does one that stands on a page too many.
  expect(spread.sort()).toEqual(titles().sort());
});
