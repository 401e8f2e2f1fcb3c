/*
 * Drives the wheel cards and the sleep timer card by keys and button presses and checks what
 * reaches their callbacks. Wheels are found by their slider role, whose ARIA value is a position
 * counted from 0, while onSet receives the setting that the entry stands for. The tests share only
 * the phone-sized window, which is set up before them and undone afterwards.
 */
import { fireEvent, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import * as wheels from '../../../../src/frames/form/wheelPickers';
import { ModalSleeptimer } from '../../../../src/life/climate/optionPickers';
import { phone, press, resizeWindow, settle, show } from '../../widgets/show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());

const card = () => ({ visible: true, setVisible: vi.fn() });

const {
  ModalACCtrlSensorSetting,
  ModalACUnitBrandSetting,
  ModalNoOfZonesPicker,
  ModalUnitCapacityPicker,
  ModalZoneTypeSetting,
} = wheels;

// Position and setting part ways for capacities: the smallest is 3, so the last position, 47, sets
// 47 + 3 = 50. How many zones are offered depends on cpuType: 14 for "873", 6 for "1".
test.each([
  [ModalACUnitBrandSetting, { setting: 0 }, 29, 'Gree3', 29],
  [ModalNoOfZonesPicker, { setting: 2, cpuType: '873' }, 14, '14', 14],
  [ModalNoOfZonesPicker, { setting: 2, cpuType: '1' }, 6, '6', 6],
  [ModalUnitCapacityPicker, { setting: 10 }, 47, '50kW (1400l/s)', 50],
] as [ComponentType<wheels.WheelCardProps>, { setting: number }, number, string, number][])(
  'wheel %#: its last entry is set',
  (Picker, props, last, entry, setting) => {
    const onSet = vi.fn();
    const wheel = { title: 'Wheel', onSet, ...card(), ...props };
    show(<Picker {...wheel} />);
    const slider = screen.getByRole('slider');
    expect(slider.getAttribute('aria-valuemax')).toBe(String(last));
    fireEvent.keyDown(slider, { key: 'End' });
    expect(slider.getAttribute('aria-valuetext')).toBe(entry);
    press('Set');
    expect(onSet).toHaveBeenCalledWith(setting);
    expect(wheel.setVisible).toHaveBeenCalledWith(false);
  },
);

// Each case moves one entry down from its setting. With CPU type "0" the step from 3 to 4 is
// refused at QMVT 4.27 and accepted at 4.28; CPU type "2" is refused entry 1 even at 4.28.
test.each([
  ['2', 'QMVT 4.28 2f5,Q306 3.67 a1', 0, 'ArrowDown', "This CPU doesn't support temperature sensor zone."],
  ['873', '', 0, 'ArrowDown', undefined],
  ['0', 'QMVT 4.27 2f5,Q306 3.67 a1', 3, 'ArrowDown', 'This option requires newer firmware version.'],
  ['0', 'QMVT 4.28 2f5,Q306 3.67 a1', 3, 'ArrowDown', undefined],
])('zone types of CPU type %s with firmware "%s"', async (cpuType, firmware, setting, key, refusal) => {
  const wheel = { title: 'Type', setting, cpuType, firmware, onSet: vi.fn(), ...card() };
  show(<ModalZoneTypeSetting {...wheel} />);
  fireEvent.keyDown(screen.getByRole('slider'), { key });
  press('Set');
  await settle();
  if (refusal) {
    screen.getByText(refusal);
    press('OK');
  }
  // Comparing the whole list of calls shows that a refused type is not set even once its message
  // is closed, and that an accepted one is set exactly once.
  expect(wheel.onSet.mock.calls).toEqual(refusal ? [] : [[setting + 1]]);
});

// A setting of 2 lies below the first entry, so it is treated like a missing one and 3 is set.
test.each([undefined, 2])('a capacity of "%s" is none: the wheel begins with the smallest one', (setting) => {
  const onSet = vi.fn();
  show(<ModalUnitCapacityPicker title="Capacity" {...{ setting, onSet }} {...card()} />);
  press('Set');
  expect(onSet).toHaveBeenCalledWith(3);
});

test.each([
  ['fanCoil', 2, 'Wireless Sensor', true],
  ['unit', 3, 'RF Sensor', true],
  ['brivis', 0, 'Return Air Sensor', false],
] as const)('control sensors: %s', (controls, setting, entry, canSet) => {
  const onSet = vi.fn();
  show(<ModalACCtrlSensorSetting title="Sensor" {...{ controls, setting, onSet }} {...card()} />);
  expect(screen.getByRole('slider').getAttribute('aria-valuetext')).toBe(entry);
  expect(!!screen.queryByRole('button', { name: 'Set' })).toBe(canSet);
  // A card without a Set button is left by Close, and must not have called onSet.
  press(canSet ? 'Set' : 'Close');
  expect(onSet.mock.calls).toEqual(canSet ? [[setting]] : []);
});

test('a sleep timer is told by its name, and the card left open', () => {
  const [props, choose] = [card(), vi.fn()];
  show(<ModalSleeptimer {...props} setACUnitSleeptimer={choose} />);
  press('Sleep Timer Off');
  expect(choose).toHaveBeenCalledWith('Sleep');
  expect(props.setVisible).not.toHaveBeenCalled();
});
