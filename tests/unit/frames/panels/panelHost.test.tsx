/*
 * Mounts a one-button panel inside PanelHost and checks what the host adds around it: the warning
 * bar, the return to the old state after a refused change, the pin switch and the draft that is
 * given back to a scene. A test first puts rows into a fake home, then calls open and lets
 * outstanding work finish with settle before it reads the screen. The reply of the fake home
 * decides how a command ends, so it can be changed between two presses.
 */
import { screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { usePanel } from '../../../../src/control/panel';
import { ActionButton } from '../../../../src/frames/panels/ActionButton';
import { PanelFrame } from '../../../../src/frames/panels/PanelFrame';
import { PanelHost } from '../../../../src/frames/panels/PanelHost';
import { IconPower } from '../../../../src/icons/life';
import { device } from '../../../../src/protocol';
import { useApp } from '../../../../src/state/app';
import { type Draft, handOver, type NameOf } from '../../../../src/state/handovers';
import { fakeHome, rowOf } from '../../data/fakeHome';
import { phone, press, pressable, resizeWindow, settle, show } from '../../widgets/show';

/** One plug, one button. */
function Plug() {
  const { row, change } = usePanel();
  const isOn = device.read(row).On;
  // The wanted state is the opposite of what the row says at this render. After a refused change
  // the row reads off again, so the next press sends the same order.
  const toggle = () => change(device.command('toggleLightPower', row, !isOn));
  return (
    <PanelFrame
      actions={<ActionButton label="Power" caption={isOn ? 'On' : 'Off'} icon={<IconPower />} onPress={toggle} />}
    >
      {null}
    </PanelFrame>
  );
}

let count = 0;
let uid = '';
/** A hub of its own for each test: rows stay held. */
const plug = (fields: Record<string, string> = {}) => rowOf(uid, '4', '1', 'CGPO', { On: '0', link: '1', ...fields });
const hub = (CpuDetected: string) => rowOf(uid, '3', '0', 'Devices', { CpuDetected });
/**
 * The default row is built at each call, so it carries the uid that beforeEach has just set.
 * Passing undefined keeps it when a draft is given.
 */
const open = (args = plug().slice(0, 8), draft?: NameOf<Draft>) =>
  show(
    <PanelHost row={args} draft={draft}>
      <Plug />
    </PanelHost>,
  );

/**
 * With no alert on the screen this is undefined, which is different from a bar without text. Two
 * bars at once would make the query throw.
 */
const bar = () => screen.queryByRole('alert')?.textContent;
const power = () => pressable('Power').textContent;
const dismiss = () => press('Dismiss');

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
beforeEach(() => {
  // Padding gives panel0001, panel0002 and so on.
  uid = `panel${String(++count).padStart(4, '0')}`;
});
afterEach(() => vi.restoreAllMocks());

test('a refused change falls back with a warning, each time anew', async () => {
  const home = fakeHome(plug());
  open();
  await settle();
  expect(bar()).toBeUndefined();
  home.reply = () => 'ERR';
  for (let time = 0; time < 2; time++) {
    press('Power');
    // Read before settle: the button shows the wanted state while the command is still under way.
    expect(power()).toBe('On');
    await settle();
    expect(power()).toBe('Off');
    expect(bar()).toContain("The command didn't take effect.");
    dismiss();
    expect(bar()).toBeUndefined();
  }
});

test('a component that does not answer is told of once its row is there', async () => {
  const home = fakeHome(plug({ link: '0' }));
  open();
  expect(bar()).toBeUndefined();
  await settle();
  expect(bar()).toContain('likely unpowered');
  dismiss();
  home.reply = () => 'ERR';
  press('Power');
  await settle();
  // The first warning was dismissed before the press, so this text can only come from the refused
  // command. The last check then shows that dismissing it does not bring the older one back.
  expect(bar()).toContain("The command didn't take effect.");
  dismiss();
  expect(bar()).toBeUndefined();
});

test('without a location there is no pinning: the switch goes back', async () => {
  fakeHome(plug());
  useApp.setState({ selectedsiteid: '90' });
  open();
  await settle();
  press('Pin to home', 'switch');
  expect(screen.getByRole('switch').getAttribute('aria-checked')).toBe('false');
  expect(bar()).toContain('requires a location');
  // The store outlives the test, and restoreAllMocks does not touch it, so the site is cleared by
  // hand.
  useApp.setState({ selectedsiteid: '' });
});

// With CpuDetected '1' the press sends no toggle; with an empty one a toggle ending in '1' goes
// out. In both cases onDone gets the row with On '1'.
test.each([
  { hubs: 'keep settings of a scene’s members', CpuDetected: '1', sent: [] },
  { hubs: 'of old take the device as it is', CpuDetected: '', sent: ['1'] },
])('hubs that $hubs: what is edited goes back to the scene', async ({ CpuDetected, sent }) => {
  const home = fakeHome(plug(), hub(CpuDetected));
  const onDone = vi.fn();
  const { unmount } = open(undefined, handOver({ row: plug(), onDone }));
  expect(screen.queryByRole('switch')).toBeNull();
  press('Power');
  await settle();
  expect(power()).toBe('On');
  expect(home.commands.filter(([name]) => name === 'toggleLightPower').map((command) => command.at(-1))).toEqual(sent);
  unmount();
  expect(onDone).toHaveBeenCalledExactlyOnceWith(plug({ On: '1' }));
});

test('a draft goes with its page: opened again, the panel is that of the device itself', async () => {
  fakeHome(plug({ On: '1' }));
  // Draft and device differ on purpose: the draft is off and the device is on. The On read at the
  // end can therefore only come from the device.
  const draft = handOver({ row: plug(), onDone: () => {} });
  open(undefined, draft).unmount();
  open(undefined, draft);
  await settle();
  expect(power()).toBe('On');
  expect(screen.getByRole('switch', { name: 'Pin to home' })).toBeTruthy();
});
