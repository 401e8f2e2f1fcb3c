/*
 * Checks the title and subtitle that a row yields, and how the component page behaves inside a
 * real stack navigator. For the page, a test fakes a home, opens the page with the head of a row
 * and moves the clock with fake timers; some then change what the home holds. The texts shown and
 * the current route tell whether the page stayed, left or filled in.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { subtitleOf, titleOf } from '../../../../src/kinds';
import { NuScreenComponent } from '../../../../src/life/component/NuScreenComponent';
import type { Row } from '../../../../src/protocol';
import { currentRoute, type LifeRoutes, navigation } from '../../../../src/state/navigation';
import { fakeHome, rowOf } from '../../data/fakeHome';
import { phone, press, resizeWindow, show } from '../../widgets/show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
beforeEach(() => void vi.useFakeTimers());
afterEach(() => vi.restoreAllMocks());

interface Titled {
  Type: string;
  fields: Record<string, string>;
  title: string;
  subtitle: string;
}

// Where a case gives a name, that is the subtitle; without one, or with an empty one, a general
// word such as 'Aircon' or 'Camera' stands in. For 'Gas Heat' the title follows gasHeatType: 11
// gives 'Ventilation', 3 gives 'Universal Controller'.
test.each<Titled>([
  { Type: 'ZONE', fields: { name: 'Living' }, title: 'Zone', subtitle: 'Living' },
  { Type: 'Aircon', fields: { name: 'Air', cpuType: '2' }, title: 'Evaporation AC', subtitle: 'Air' },
  { Type: 'Aircon', fields: { unitBrand: 'Gas Heat', gasHeatType: '11' }, title: 'Ventilation', subtitle: 'Aircon' },
  {
    Type: 'Aircon',
    fields: { unitBrand: 'Gas Heat', gasHeatType: '3' },
    title: 'Universal Controller',
    subtitle: 'Aircon',
  },
  { Type: 'SECCAMS', fields: { model: 'DBLBOSP', name: '' }, title: 'Video Doorbell', subtitle: 'Camera' },
  {
    Type: 'VRFFCUTemp',
    fields: { controlSensor: '0' },
    title: 'Temperature Sensor',
    subtitle: 'Return Air Temperature',
  },
  { Type: 'VRFFCUTemp', fields: { controlSensor: '2' }, title: 'Temperature Sensor', subtitle: 'Wireless Sensor' },
  { Type: 'SECSENSORS', fields: { model: 'SENWD', name: 'Patio' }, title: 'Window / Door Sensor', subtitle: 'Patio' },
])('$Type $fields is titled "$title", "$subtitle"', ({ Type, fields, title, subtitle }) => {
  const row = rowOf('titles001', '4', '1', Type, fields);
  expect([titleOf(row), subtitleOf(row)]).toEqual([title, subtitle]);
});

const Stack = createStackNavigator<LifeRoutes>();
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

/** Opens the page of a component above the home. */
async function open(row: Row) {
  // The first two pages draw nothing, so the headings and texts looked up later belong to the
  // component page.
  show(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="LifeHome">{() => null}</Stack.Screen>
        <Stack.Screen name="LifeCategories">{() => null}</Stack.Screen>
        <Stack.Screen name="LifeComponent" component={NuScreenComponent} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The navigator has to be mounted before navigation.navigate can reach it.
  await pass(100);
  // Just the first 8 fields go along. The page still looks for the component in the home, which is
  // why a plug the home lacks is reported as not found.
  act(() => navigation.navigate('LifeComponent', { args: row.slice(0, 8) }));
  await pass(3000);
}

test('when its address gets another kind of component, the screen makes way for the categories', async () => {
  const plug = rowOf('replaced1', '4', '7', 'CGPO', { name: 'Heater', link: '1' });
  const home = fakeHome(plug);
  await open(plug);
  expect(screen.getByRole('heading').textContent).toBe('Smart Plug');
  expect(currentRoute()).toBe('LifeComponent');

  // Same hub and same address, but another Type: the plug has become a blind, so the open page no
  // longer fits.
  home.set(rowOf('replaced1', '4', '7', 'CACRB', { name: 'Blind' }));
  await pass(3000);
  expect(currentRoute()).toBe('LifeCategories');
});

test("a kind of component without a panel isn't called a fault", async () => {
  const wallSwitch = rowOf('nopanel01', '5', '0', 'SWITCH');
  fakeHome(wallSwitch);
  await open(wallSwitch);
  // getByText throws when nothing matches, so this line is a check by itself.
  screen.getByText("This page doesn't exist.");
});

test('an address without a component says so and leads home; a component that turns up late is shown', async () => {
  const plug = rowOf('missing01', '4', '7', 'CGPO', { name: 'Heater', link: '1' });
  const home = fakeHome();
  await open(plug);
  screen.getByText("This device can't be found. It may have been removed.");
  // The page is still open and has to pick the plug up without being navigated to again.
  home.set(plug);
  await pass(3000);
  screen.getByRole('button', { name: /^Power/ });

  await open(rowOf('missing01', '4', '8', 'CGPO'));
  press('Go to Home');
  expect(currentRoute()).toBe('LifeHome');
});
