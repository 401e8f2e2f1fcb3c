/*
 * Opens a zone's panel on a draft, as a scene does, and checks that choices end up in the row
 * handed to onDone instead of going out as commands. The draft and the panel share one row: a
 * press changes the draft, the panel shows the matching slider, and the result is read after the
 * panel has been unmounted.
 */
import { NavigationContext } from '@react-navigation/native';
import { screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { climatePanels } from '../../../src/climate/panels';
import { PanelHost } from '../../../src/panels/PanelHost';
import { usePanel } from '../../../src/panels/panel';
import { type ValuesOf, zone } from '../../../src/protocol';
import { openDraft } from '../../../src/state/drafts';
import { fakeHome } from '../data/fakeHome';
import { phone, press, resizeWindow, settle, show } from '../widgets/show';

/** A screen that is open on its own. */
const navigation = { isFocused: () => true, canGoBack: () => false, addListener: () => () => {} };

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
afterEach(() => vi.restoreAllMocks());

/**
 * Draws the panel of the kind that the host has found, or nothing if there is none.
 */
function Panel() {
  const { kind } = usePanel();
  return kind ? <kind.panel /> : null;
}

let count = 0;
/**
 * The counter gives each row an address of its own, so cases don't share one. Mode is put in as
 * plain text after writing, because "Not Set" has to reach the panel literally. The last field
 * marks the member as not yet configured.
 */
function member(values: Partial<ValuesOf<typeof zone>>, Mode: string) {
  const address = [`zonepanl${++count}`, '1', '3', '2'];
  const row = zone.write({ Type: 'ZONE', ZoneType: 'auto', SensType: 4, setpoint: 22, minAir: 0, ...values }, address);
  return row.map((text, index) => (index === zone.at.Mode ? Mode : text)).concat('NotConfigured');
}

// One press raises the setpoint from 2200 to 2300, or the airflow from -80 to 85, where the sign
// is dropped too. The value that the chosen mode doesn't use stays as it was.
test.each([
  { mode: 'Climate', shows: 'Setpoint', keeps: ['Climate', '2300', '-80'] },
  { mode: 'Open', shows: 'Airflow', keeps: ['Open', '2200', '85'] },
  { mode: 'Close', shows: undefined, keeps: ['Closed', '2200', '-80'] },
])('a scene that sets the zone to $mode sends nothing and keeps $keeps', async ({ mode, shows, keeps }) => {
  const home = fakeHome();
  const onDone = vi.fn();
  const row = member({ maxAir: -80 }, 'Not Set');
  const { unmount } = show(
    <NavigationContext value={navigation as never}>
      <PanelHost args={row.slice(0, 8)} draft={openDraft(row, onDone)} kinds={climatePanels}>
        <Panel />
      </PanelHost>
    </NavigationContext>,
  );
  expect(screen.getByText('Not Set')).toBeTruthy();
  press(mode);
  await settle();
  expect(screen.queryByRole('tab')).toBeNull();
  const slider = screen.queryByRole('slider');
  // For a closed zone there is no slider, so both sides are undefined.
  expect(slider?.getAttribute('aria-label')).toBe(shows);
  if (shows) press(`Increase ${shows.toLowerCase()}`);
  unmount();
  const { Mode, setpoint, maxAir } = zone.at;
  expect([Mode, setpoint, maxAir].map((field) => onDone.mock.calls[0]?.[0][field])).toEqual(keeps);
  expect(onDone.mock.calls[0]?.[0].at(-1)).toBe('Configured');
  expect(home.commands.filter(([name]) => name !== 'localServices')).toEqual([]);
});
