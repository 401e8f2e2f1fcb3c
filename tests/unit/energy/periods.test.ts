import { expect, test } from 'vitest';

import { periodsBack, rangeProblem } from '../../../src/energy/periods';
import { mailReport, sharesOf } from '../../../src/energy/powerShares';
import { powerChannel } from '../../../src/protocol';

const day = (text: string) => new Date(`${text}T00:00`);

test.each([
  ['day', '2026-03-01', '2026-04-30', 60], // clocks change in between
  ['day', '2026-05-02', '2026-04-30', 0],
  ['week', '2026-04-26', '2026-04-30', 0], // a Sunday
  ['week', '2026-04-25', '2026-04-30', 1],
  ['month', '2025-12-31', '2026-02-01', 2],
  ['year', '2025-12-31', '2026-01-01', 1],
] as const)('the %s of %s lies so many back from %s: %i', (period, from, now, back) => {
  expect(periodsBack(period, day(from), new Date(`${now}T23:30`))).toBe(back);
});

test.each([
  ['2026-01-10', '2026-04-10', undefined],
  ['2025-11-01', '2026-02-28', undefined],
  ['2026-01-10', '2026-05-01', 'quarter'],
  ['2026-03-20', '2026-03-05', 'after start'],
  ['2026-03-05', '2026-03-05', undefined],
])('from %s to %s: %s', (from, to, problem) => {
  const told = rangeProblem({ from: day(from), to: day(to) });
  if (problem) expect(told).toContain(problem);
  else expect(told).toBeUndefined();
});

const channel = (idx: number, Name: string, fields: object = {}) =>
  powerChannel.write({ idx: String(idx), Name, AddToTotal: false, ...fields });
const grid = channel(0, 'Grid', { AddToTotal: true });
const solar = channel(1, 'Solar', { Generate: true });
const oven = channel(2, 'Oven');
const pump = channel(3, 'Pump');

test.each([
  [
    'circuits behind a meter of the whole',
    [grid, solar, oven, pump],
    [100, 50, 25, 40],
    100,
    ['Pump 40', 'Oven 25', 'Everything else 35'],
  ],
  ['no such meter', [oven, pump], [0, 0, '30', [1]], 30, ['Oven 100', 'Pump 0']],
  ['nothing used', [oven, pump], [], 0, ['Oven 0', 'Pump 0']],
])('shares of %s', (_what, channels, datasets, total, shares) => {
  const found = sharesOf(datasets, channels);
  expect(found.total).toBe(total);
  expect(found.shares.map(({ name, part }) => `${name} ${100 * part}`)).toEqual(shares);
});

test('a report names its days in eight digits', () => {
  const report = mailReport('a1b2c3d4e', { from: day('2026-01-05'), to: day('2026-03-02') }, [1]);
  expect(JSON.parse(report.at(-1) ?? '')).toEqual({
    DeviceID: 'a1b2c3d4ePWM',
    Start: '20260105',
    End: '20260302',
    ChannelPowerInWatthours: [1],
  });
});
