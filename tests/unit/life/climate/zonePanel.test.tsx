/*
 * Opens a climate zone's panel with an onDone callback, as the editor of a scene does. Each case
 * starts from a row whose mode is 'Not Set', picks a mode, moves the slider if that mode has one,
 * and unmounts; three fields of the row handed to the callback are then compared.
 */
import { screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { type ValuesOf, zone } from '../../../../src/protocol';
import { openPanel } from '../../frames/panels/openPanel';
import { phone, press, resizeWindow, settle } from '../../widgets/show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
afterEach(() => vi.restoreAllMocks());

/**
 * Gives each row an address of its own: zonepanl1, zonepanl2 and so on.
 */
let count = 0;
function member(values: Partial<ValuesOf<typeof zone>>, Mode: string) {
  const address = [`zonepanl${++count}`, '1', '3', '2'];
  const row = zone.write({ Type: 'ZONE', ZoneType: 'auto', SensType: 4, setpoint: 22, minAir: 0, ...values }, address);
  return row.map((text, index) => (index === zone.at.Mode ? Mode : text));
}

test.each([
  { mode: 'Climate', shows: 'Setpoint', keeps: ['Climate', '2300', '-80'] },
  { mode: 'Open', shows: 'Airflow', keeps: ['Open', '2200', '85'] },
  { mode: 'Close', shows: undefined, keeps: ['Closed', '2200', '-80'] },
])('a scene that sets the zone to $mode sends nothing and keeps $keeps', async ({ mode, shows, keeps }) => {
  const onDone = vi.fn();
  const row = member({ maxAir: -80 }, 'Not Set');
  const { sent, unmount } = await openPanel(row, onDone);
  expect(screen.getByText('Not Set')).toBeTruthy();
  press(mode);
  await settle();
  expect(screen.queryByRole('tab')).toBeNull();
  const slider = screen.queryByRole('slider');
  expect(slider?.getAttribute('aria-label')).toBe(shows);
  // One step takes the setpoint from 22 to 23, kept as '2300', or the airflow from -80 to 85, so
  // the sign goes as well.
  if (shows) press(`Increase ${shows.toLowerCase()}`);
  unmount();
  const { Mode, setpoint, maxAir } = zone.at;
  expect([Mode, setpoint, maxAir].map((field) => onDone.mock.calls[0]?.[0][field])).toEqual(keeps);
  expect(sent()).toEqual([]);
});
