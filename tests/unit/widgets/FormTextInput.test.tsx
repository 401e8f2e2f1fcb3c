/*
 * Checks the text field of forms: a password that can be shown, an address that is edited in part,
 * and the return key that moves the focus on. The tests run in a window of a phone's size.
 */
import { fireEvent, screen } from '@testing-library/react';
import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { FormTextInput } from '../../../src/widgets/FormTextInput';
import { phone, press, resizeWindow, show } from './show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());

const field = (name: string) => screen.getByRole('textbox', { name }) as HTMLInputElement;

test('a password is hidden until its button shows it', () => {
  show(<FormTextInput inputType="password" inputtitle="Password" rightIcon={<i />} onChangeText={() => {}} />);
  // Looked up by its label, because a password input has no textbox role and field() would miss
  // it.
  const input = screen.getByLabelText('Password') as HTMLInputElement;
  expect(input.type).toBe('password');
  press('Show password');
  expect(input.type).toBe('text');
});

test('of an address only the part up to the first comma is edited', () => {
  const change = vi.fn();
  show(
    <FormTextInput
      inputType="address"
      inputtitle="Address"
      defaultvalue="1 High St, Perth, WA"
      onChangeText={change}
    />,
  );
  expect(field('Address').value).toBe('1 High St');
  // The rest of the address is still shown, outside the input.
  screen.getByText('Perth, WA');
  fireEvent.change(field('Address'), { target: { value: '2 High St' } });
  // The callback gets the edited part alone, without ', Perth, WA', so the rest is not in what the
  // owner receives.
  expect(change).toHaveBeenCalledWith('2 High St');
});

/**
 * A component of its own, since the ref needs a hook. Both fields share it: the first as the
 * target of its return key, the second as its own input.
 */
function Form() {
  const next = useRef<TextInput>(null);
  return (
    <>
      <FormTextInput inputType="email" inputtitle="Email" nextref={next} onChangeText={() => {}} />
      <FormTextInput inputType="phone" inputtitle="Phone" inputref={next} onChangeText={() => {}} />
    </>
  );
}

test('the return key leads to the next field', () => {
  show(<Form />);
  fireEvent.keyDown(field('Email'), { key: 'Enter' });
  expect(document.activeElement).toBe(field('Phone'));
});
