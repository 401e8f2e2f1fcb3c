/*
 * Opens the settings page for each kind of row found in three simulated households. The rows are
 * joined by the sensor copies made from them, filtered to those whose kind has settings, and
 * reduced to one per name. A page is rendered against a fake home that holds just its row, and the
 * last test steps a value while another request hangs.
 */
import { NavigationContext } from '@react-navigation/native';
import { screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { PanelHost } from '../../../../src/frames/panels/PanelHost';
import { kindOf } from '../../../../src/kinds';
import { SettingsPage } from '../../../../src/life/settings/SettingsPage';
import { acSystem, component, familyOf, type Row } from '../../../../src/protocol';
import { households } from '../../../../src/simulator/households';
import { fakeHome } from '../../data/fakeHome';
import { press, settle, show } from '../../widgets/show';

afterEach(() => vi.restoreAllMocks());

const navigation = { isFocused: () => true, canGoBack: () => false, addListener: () => () => {}, push: vi.fn() };

/** Sensors show the row of what they belong to. */
const copiesOf = (row: Row) =>
  (familyOf(row)?.copies ?? []).map((Type) => component.write({ sub: '34', Type }, row) as Row);

const rows = ['family', 'farm', 'neglected'].flatMap((name) => households[name as keyof typeof households]().rows);
const everything = rows.flatMap((row) => [row, ...copiesOf(row)]).filter((row) => kindOf(row)?.settings);
/** Air conditioners differ by their make. */
const nameOf = (row: Row) => (row[1] === acSystem.group ? acSystem.read(row).unitBrand : component.read(row).Type);
/**
 * A Map keeps one entry per key, so of several rows with the same name the last one is tested.
 */
const kinds = new Map(everything.map((row) => [nameOf(row), row] as const));

async function open(row: Row) {
  const home = fakeHome(row);
  const { settings } = kindOf(row) ?? {};
  // Settings are either a finished page or a function that makes one for this very row.
  const page = typeof settings === 'function' ? settings(row) : settings;
  if (!page) throw new Error('no page');
  show(
    <NavigationContext value={navigation as never}>
      <PanelHost row={row}>
        <SettingsPage page={page} />
      </PanelHost>
    </NavigationContext>,
  );
  await settle();
  return home;
}

test.each([...kinds])('%s has a page of settings', async (_, row) => {
  await open(row);
  expect(screen.getByText('Category')).toBeTruthy();
});

test('while a hub takes its time with one setting, another one is stepped as far as people like', async () => {
  const garden = kinds.get('Irrigation') ?? [];
  const home = await open(garden);
  // This promise never settles, so the switch stays unanswered for the rest of the test. The three
  // steps must still add up on screen, to 13 mins.
  home.reply = () => new Promise(() => {});
  press('Ignore Low Current', 'switch');
  await settle();
  for (let time = 0; time < 3; time++) press('Increase manual run');
  expect(screen.getByText('13 mins')).toBeTruthy();
});
