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

test.each([
  [ModalACUnitBrandSetting, { selectedSetting: '0' }, 29, 'Gree3', '29'],
  [ModalNoOfZonesPicker, { selectedSetting: '2', cputyp: '873' }, 14, '14', '14'],
  [ModalNoOfZonesPicker, { selectedSetting: '2', cputyp: 1 }, 6, '6', '6'],
  [ModalUnitCapacityPicker, { selectedSetting: '10' }, 47, '50kW (1400l/s)', '50'],
] as [ComponentType<Parameters<typeof ModalNoOfZonesPicker>[0]>, object, number, string, string][])(
  'wheel %#: its last entry is set as %s',
  (Picker, props, last, entry, setting) => {
    const setSelectedSetting = vi.fn();
    const wheel = { title: 'Wheel', selectedSetting: '', setSelectedSetting, ...card(), ...props };
    show(<Picker {...wheel} />);
    const slider = screen.getByRole('slider');
    expect(slider.getAttribute('aria-valuemax')).toBe(String(last));
    fireEvent.keyDown(slider, { key: 'End' });
    expect(slider.getAttribute('aria-valuetext')).toBe(entry);
    press('Set');
    expect(setSelectedSetting).toHaveBeenCalledWith(setting);
    expect(wheel.setVisible).toHaveBeenCalledWith(false);
  },
);

test.each([
  ['2', 'QMVT 4.28 2f5,Q306 3.67 a1', 0, 'ArrowDown', "This CPU doesn't support temperature sensor zone."],
  ['873', '', 0, 'ArrowDown', undefined],
  ['0', 'QMVT 4.27 2f5,Q306 3.67 a1', 3, 'ArrowDown', 'This option requires newer firmware version.'],
  ['0', 'QMVT 4.28 2f5,Q306 3.67 a1', 3, 'ArrowDown', undefined],
])('zone types of CPU type %s with firmware "%s"', async (cputyp, fw, selectedSetting, key, refusal) => {
  const wheel = { title: 'Type', selectedSetting, cputyp, fw, setSelectedSetting: vi.fn(), ...card() };
  show(<ModalZoneTypeSetting {...wheel} />);
  fireEvent.keyDown(screen.getByRole('slider'), { key });
  press('Set');
  await settle();
  if (refusal) {
    screen.getByText(refusal);
    press('OK');
  }
  expect(wheel.setSelectedSetting.mock.calls).toEqual(refusal ? [] : [[String(selectedSetting + 1)]]);
});

test.each(['', 'undefined', 2])(
  'a capacity of "%s" is none: the wheel begins with the smallest one',
  (selectedSetting) => {
    const setSelectedSetting = vi.fn();
    show(<ModalUnitCapacityPicker title="Capacity" {...{ selectedSetting, setSelectedSetting }} {...card()} />);
    press('Set');
    expect(setSelectedSetting).toHaveBeenCalledWith('3');
  },
);

test.each([
  ['AC1x0 FCU', '2', 'Wireless Sensor', '2'],
  ['Zones', '3', 'RF Sensor', '3'],
  ['Brivis', '0', 'Return Air Sensor', undefined],
])('control sensors of "%s"', (subtitle, selectedSetting, entry, setting) => {
  const setSelectedSetting = vi.fn();
  show(<ModalACCtrlSensorSetting title="Sensor" {...{ subtitle, selectedSetting, setSelectedSetting }} {...card()} />);
  expect(screen.getByRole('slider').getAttribute('aria-valuetext')).toBe(entry);
  expect(!!screen.queryByRole('button', { name: 'Set' })).toBe(!!setting);
  if (!setting) return;
  press('Set');
  expect(setSelectedSetting).toHaveBeenCalledWith(setting);
});

test('a sleep timer is told by its name, and the card left open', () => {
  const [props, choose] = [card(), vi.fn()];
  show(<ModalSleeptimer {...props} setACUnitSleeptimer={choose} />);
  press('Sleep Timer Off');
  expect(choose).toHaveBeenCalledWith('Sleep');
  expect(props.setVisible).not.toHaveBeenCalled();
});
