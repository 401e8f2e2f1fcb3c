import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { CategoryCell } from '../../../../src/looks/CategoryCell';
import { DeviceBtn } from '../../../../src/looks/DeviceBtn';
import * as part from '../../../../src/simulator/households/parts';
import { newHub, only, showComponent } from './showComponent';

test('a tile and a line that throw leave a sign of warning, and their neighbours alone', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const [lamp, plug] = part.device(newHub(), { name: 'Lamp', Type: 'CL5' }, { name: 'Heater', Type: 'CGPO' });
  const broken = only(part.device(newHub(), { name: 'Blind', Type: 'CACRB' }));
  const spoilt = new Proxy(broken, {
    get: (row, field) => {
      if (field === '24') throw new Error('spoilt');
      return Reflect.get(row, field);
    },
  });
  showComponent(
    <>
      <DeviceBtn data={lamp ?? []} />
      <DeviceBtn data={spoilt} />
      <CategoryCell args={spoilt} />
      <CategoryCell args={plug ?? []} />
    </>,
  );
  expect(screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'))).toEqual([
    'Lamp, Light',
    'Blind',
    'Blind',
    'Heater, Smart Plug',
  ]);
});
