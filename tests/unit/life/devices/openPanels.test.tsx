/*
 * Plays through the panels of blinds, garage doors, temperature controllers, hot water and
 * tablets. A test opens a panel on a row, presses buttons by their label, and may feed the home
 * new rows or change its reply; then it compares the commands sent and the state shown. With an
 * onDone callback the panel edits a scene instead, so nothing is sent and the row reaches the
 * callback on unmount.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { device, type Row, tablet } from '../../../../src/protocol';
import * as part from '../../../../src/simulator/households/parts';
import { newHub, only } from '../../frames/lists/showComponent';
import { openPanel } from '../../frames/panels/openPanel';
import { phone, press, resizeWindow, settle } from '../../widgets/show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
afterEach(() => vi.restoreAllMocks());

/** On a hub that keeps the settings of a scene's members. */
const open = (row: Row, onDone?: (row: Row) => void) =>
  openPanel(row, onDone, only(part.deviceSystem(row[0] ?? '', { CpuDetected: true })));

const openPage = (name: string) => fireEvent.click(screen.getByRole('tab', { name: new RegExp(`^${name}`) }));
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

test('a blind that somebody stops at the wall has taken its command; one that never moved has not', async () => {
  vi.useFakeTimers();
  const blind = only(part.device(newHub(), { Type: 'CACRB', Pos: 0, colourTemp: 0 }));
  const { home } = await open(blind);
  press('Open');
  await pass(5000);
  // The blind now reports 60 both as Pos and as colourTemp: it was stopped short of fully open.
  home.set(device.write({ Pos: 60, colourTemp: 60 }, blind));
  await pass(2000);
  screen.getByText('Opening');
  await pass(11_000);
  screen.getByText('60% open');
  // This makes 88 seconds since the press, longer than the 72 that bring the warning further down.
  // The move from 0 to 60 counts as the command taking effect.
  await pass(70_000);
  expect(screen.queryByRole('alert')).toBeNull();

  // No new row follows this press, so the blind stays at 60 and the command ends in a warning.
  press('Open');
  await pass(72_000);
  screen.getByText('60% open');
  expect(screen.getByRole('alert').textContent).toContain("The command didn't take effect.");
});

test('a blind that somebody holds on its way stands, whatever its hub says, and the next press moves it', async () => {
  vi.useFakeTimers();
  const hub = newHub();
  // colourTemp stays at 100 while Pos climbs from 50 to 60, so by its hub's word the blind is
  // still on its way up.
  const blind = (Pos: number) => only(part.device(hub, { Type: 'CACRB', Pos, colourTemp: 100 }));
  const { home, sent } = await open(blind(50));
  for (const position of [55, 60]) {
    home.set(blind(position));
    await pass(3000);
  }
  screen.getByText('Opening');
  // Now 16 seconds have passed without a new position and the blind counts as standing, so Close
  // goes out as a move down and not as a stop.
  await pass(13_000);
  screen.getByText('60% open');
  press('Close');
  expect(sent()).toEqual(['setRollerBlindDrv down']);
  screen.getByText('Closing');
});

// A refused or unanswered stop leaves the door 'Opening', and a second Stop while the first waits
// sends nothing more. After an OK the door reads 'Closed' again, which is what its row has said
// all along.
test.each([
  { orders: ['Open', 'Stop'], shows: 'Opening', reply: 'ERR', ends: 'Opening' },
  { orders: ['Open', 'Stop', 'Stop'], shows: 'Opening', reply: 'silence', ends: 'Opening' },
  { orders: ['Open', 'Stop'], shows: 'Opening', reply: 'OK', ends: 'Closed' },
])('a garage door on its way, told to stop: $reply', async ({ orders, shows, reply, ends }) => {
  vi.useFakeTimers();
  const { home, sent } = await open(only(part.device(newHub(), { Type: 'CGDO', Reed: 'Closed' })));
  await pass(5000); // by now its hub has told how it stands
  press(orders[0] ?? '');
  await pass(1000);
  screen.getByText(shows);
  home.reply = async () => (reply === 'silence' ? new Promise<string>(() => {}) : reply);
  for (const order of orders.slice(1)) press(order);
  await pass(1000);
  screen.getByText(ends);
  expect(sent()).toEqual(['toggleLightPower 1', 'toggleLightPower 0']);
});

// The presses come 100 ms apart. Stop drops the step made just before it, which is never sent; the
// setpoint, raised from 40 to 41, has to go out ahead of the order to fill. The 5 seconds at the
// end would show a late command.
test.each([
  {
    what: 'a blind that is stopped forgets the step before',
    row: () => part.device(newHub(), { Type: 'CACRB', Pos: 40, colourTemp: 40 }),
    presses: ['Open', 'Decrease position', 'Stop'],
    orders: ['setRollerBlindDrv up', 'setRollerBlindDrv stop'],
  },
  {
    what: 'a bath gets the temperature that was chosen before it is filled',
    row: () => part.hotWater(newHub(), { SetM: false, BSet: 40 }),
    presses: ['Increase setpoint', 'Bath Fill'],
    orders: ['setHotWaterHeaterBathSetpoint 41', 'toggleHotWaterHeaterBathFill 1'],
  },
])('$what', async ({ row, presses, orders }) => {
  vi.useFakeTimers();
  const { sent } = await open(only(row()));
  for (const name of presses) {
    press(name);
    await pass(100);
  }
  await pass(5000);
  expect(sent()).toEqual(orders);
});

test.each(['Open', 'Close'])('a garage door whose contact says nothing can be told to %s', async (order) => {
  // Empties field 23, picked by its place in the row, and the panel then shows 'Unknown'. Should
  // the row's layout change, this number has to follow.
  const { sent } = await open(only(part.device(newHub(), { Type: 'CGDO' })).map((text, i) => (i === 23 ? '' : text)));
  screen.getByText('Unknown');
  press(order);
  expect(sent()).toEqual(['toggleLightPower 1']);
});

test.each([
  {
    what: 'a temperature controller its power and setpoint',
    row: () => only(part.device(newHub(), { Type: 'CGPOTC H', TcSet: 21 })),
    // Two presses together take the setpoint from 21 to 22, and Power leaves the controller on.
    edit: () => ['Increase setpoint', 'Increase setpoint', 'Power'].map((name) => press(name)),
    keeps: (row: Row) => [device.read(row).On, device.read(row).TcSet],
    kept: [true, 22],
  },
  {
    what: 'a blind where it is to stand',
    row: () => only(part.device(newHub(), { Type: 'CACRB', Pos: 100, colourTemp: 100 })),
    // Close brings the target to 0 and one step up makes it 10, which the scene keeps in
    // colourTemp.
    edit: () => ['Close', 'Increase position'].map((name) => press(name)),
    keeps: (row: Row) => device.read(row).colourTemp,
    kept: 10,
  },
])('a scene keeps of $what, and nothing is sent', async ({ row, edit, keeps, kept }) => {
  const onDone = vi.fn();
  const { sent, unmount } = await open(row(), onDone);
  edit();
  await settle();
  unmount();
  expect(keeps(onDone.mock.calls[0]?.[0] ?? [])).toEqual(kept);
  expect(sent()).toEqual([]);
});

// At the top the limit itself is sent again: 50 stays 50 and 600 stays 600. A value off the scale
// or between steps lands on an allowed one: 36 goes up to 38, not 37, and 65 goes down to 60.
test.each([
  { from: 'the top of a bath', values: { SetM: false, BSet: 50 }, name: 'Increase setpoint', sent: '50' },
  { from: 'a setpoint below the lowest', values: { SetM: false, BSet: 36 }, name: 'Increase setpoint', sent: '38' },
  { from: 'the kitchen, which gets hotter', values: { SetM: true, KSet: 64 }, name: 'Increase setpoint', sent: '65' },
  { from: 'a volume between two steps', values: { SetM: false, BVol: 65 }, name: 'Decrease volume', sent: '60' },
  { from: 'the largest bath', values: { SetM: false, BVol: 600 }, name: 'Increase volume', sent: '600' },
])('hot water from $from', async ({ values, name, sent }) => {
  vi.useFakeTimers();
  const { sent: orders } = await open(only(part.hotWater(newHub(), values)));
  if (name.endsWith('volume')) openPage('Volume');
  press(name);
  await pass(1600);
  expect(orders().map((order) => order.split(' ')[1])).toEqual([sent]);
});

const nameField = () => screen.getByRole<HTMLInputElement>('textbox');
function typeName(text: string) {
  fireEvent.change(nameField(), { target: { value: text } });
  fireEvent.blur(nameField());
}

test.each([
  ['Hall', 'Hall'],
  ['', 'PellarMini Controller'],
])('a tablet named "%s" is called %s, and takes names of up to 15 characters', async (name, title) => {
  const { sent } = await open(tablet.write({ TabletName: name }, only(part.tablet(newHub(), {}))));
  screen.getByText(title);
  // The first name has exactly 15 characters and is sent; the second has 19 and the last is empty,
  // so neither is.
  for (const text of ['A name too long', 'A name far too long', '']) typeName(text);
  await settle();
  expect(sent()).toEqual(['renameWallController A name too long']);
});

test('a tablet whose new name is refused has its old one in the field, and nobody asks again', async () => {
  const { home, sent } = await open(tablet.write({ TabletName: 'Hall' }, only(part.tablet(newHub(), {}))));
  home.reply = () => 'ERR';
  typeName('Kitchen');
  await settle();
  expect(nameField().value).toBe('Hall');
  // Leaving the field once more must not repeat the refused name, as the field holds 'Hall' again.
  fireEvent.blur(nameField());
  await settle();
  expect(sent()).toEqual(['renameWallController Kitchen']);
});
