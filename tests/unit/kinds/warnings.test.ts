/*
 * Pins what warningsOf finds in the neglected household and how byDay groups and orders notices.
 * For the former, each notice becomes one line of text made from its warning's subject, its row's
 * name and the finding, so a lost, doubled or reordered notice shows as a changed line.
 */
import { expect, test } from 'vitest';

import { byDay } from '../../../src/kinds/notices';
import { type Notice, warningsOf } from '../../../src/kinds/warnings';
import { acSystem, component, station } from '../../../src/protocol';
import { neglected } from '../../../src/simulator/households/neglected';

const told = (notices: readonly Notice[]) =>
  notices.map(({ row, warning }) => `${warning?.subject}: ${component.read(row).name}: ${warning?.finding(row)}`);

test('everything that is wrong is told once', () => {
  expect(told(warningsOf(neglected().rows, 0))).toMatchInlineSnapshot(`
    [
      "AC Unit: Ducted Air: Error Code: F3",
      "AC Unit: Ducted Air: Filter service reminder",
      "Zone: Kitchen: Damper Status Fault",
      "Zone: Main Bedroom: Wireless sensor battery critical",
      "Control device: 1: Switch battery critical",
      "Control device: 1: Switch battery low",
      "Sprinkler: Rose Bed: Error Code: Short(2)",
      "Sprinkler: Hedge: Error Code: Open(1)",
      "Power monitor: Oven: Device battery critical",
      "AC Unit: Flat Air: Error Code: No Comms",
      "Irrigation: Herb Garden: Error Code: 4",
    ]
  `);
});

test('zones wait until their system has started; stations of a controller with a fault are not looked at', () => {
  // Every station is given an error here, so Herbs is not left out for want of one, while other
  // sprinklers must still be told.
  const rows = neglected().rows.map((row) => {
    if (row[1] === acSystem.group) return acSystem.write({ controllerState: 300 }, row);
    return row[1] === station.group ? station.write({ Error: 1 }, row) : row;
  });
  const subjects = warningsOf(rows, 0).map(({ warning }) => warning?.subject);
  expect(subjects).not.toContain('Zone');
  expect(subjects).toContain('Sprinkler');
  expect(told(warningsOf(rows, 0))).not.toContain('Sprinkler: Herbs: Error Code: Open(1)');
});

test('the newest day comes first, and in it the latest', () => {
  // Keys are seconds from local noon: -90000 is 25 hours back, 11:00 on the day before, so it
  // comes after -86400, which is noon of that day.
  const noon = new Date(2027, 0, 5, 12).getTime() / 1000;
  const notices = [noon - 90_000, noon, noon - 86_400, noon + 60].map(
    (time): Notice => ({
      key: String(time - noon),
      row: [],
      topic: 'Security',
      time,
    }),
  );
  expect(byDay(notices).map((day) => day.notices.map(({ key }) => key))).toEqual([
    ['60', '0'],
    ['-86400', '-90000'],
  ]);
});
