/*
 * Checks a name that becomes a text field when tapped: Enter hands the new text to onDone, while
 * Escape or a loss of focus drops it.
 */
import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { TapToName } from '../../../src/widgets/TapToName';
import { phone, press, resizeWindow, show } from './show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());

test.each([
  { by: 'Enter', saves: ['Den'], keysStay: true },
  { by: 'Escape', saves: [], keysStay: true },
  { by: 'a touch elsewhere', saves: [], keysStay: false },
])('a name left by $by saves $saves.length names', ({ by, saves, keysStay }) => {
  const onDone = vi.fn();
  show(
    <TapToName label="Zone Name" says="Rename Study" text="Study" onDone={onDone}>
      <Text>Study</Text>
    </TapToName>,
  );
  press('Rename Study');
  const field = screen.getByRole('textbox');
  fireEvent.change(field, { target: { value: 'Den' } });
  // For the first two rows the label is the key itself; the third leaves by a blur.
  if (keysStay) fireEvent.keyDown(field, { key: by });
  else fireEvent.blur(field);
  expect(onDone.mock.calls).toEqual(saves.map((name) => [name]));
  // After a key the focus must return to the button, or keyboard users would lose their place.
  // After a touch elsewhere it must not be pulled back.
  expect(document.activeElement === screen.getByRole('button', { name: 'Rename Study' })).toBe(keysStay);
});
