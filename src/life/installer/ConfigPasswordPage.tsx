/*
 * Takes a new configuration password in two fields and sends it to the system of the current
 * panel. Save stays off until the user may set the system up, both entries are equal and the
 * password has no problem. The page closes only once the system has taken it.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { usePanel } from '../../control/panel';
import { useBusy } from '../../control/useBusy';
import { StepBody } from '../../frames/form/StepBody';
import { StepIcon } from '../../frames/form/StepIcon';
import { IconPassword } from '../../icons/life';
import { LONGEST_PASSWORD, problemOf, setConfigPassword } from '../../installer/configPassword';
import { maySetUp, useApp } from '../../state/app';
import { useLifeNavigation } from '../../state/navigation';
import { FormTextInput } from '../../widgets/FormTextInput';

const NOT_TAKEN = 'warning|The system has not taken the password. Please try again.';

/** Gives a system another configuration password, which is typed twice. */
export function ConfigPasswordPage() {
  const { row, tell } = usePanel();
  const { goBack } = useLifeNavigation();
  const mayChange = useApp(maySetUp(row));
  const [typed, setTyped] = useState('');
  const [repeated, setRepeated] = useState('');
  const [isBusy, during] = useBusy();
  const second = useRef<TextInput>(null);
  // Compares beginnings, so that a repeat still being typed is not called wrong: with "abcd"
  // above, "ab" passes and "ax" is reported. A repeat that is merely too short shows no problem,
  // but the full comparison at the button keeps Save off.
  const isOther = repeated !== '' && !typed.startsWith(repeated);

  // After a failure the page stays open with both entries kept, so Save can be pressed again at
  // once.
  const save = async () => {
    if (await during(setConfigPassword(row, typed))) goBack();
    else tell(NOT_TAKEN);
  };
  const field = { inputType: 'password', autocomplete: 'new-password', maxlength: LONGEST_PASSWORD } as const;
  return (
    <StepBody
      picture={<StepIcon icon={<IconPassword />} />}
      title="Configuration Password"
      text="Whoever knows it can set up this system, or hide it."
      next={{
        title: 'Save',
        run: save,
        isBusy,
        isOff: !mayChange || typed === '' || typed !== repeated || !!problemOf(typed),
      }}
    >
      <FormTextInput
        {...field}
        inputtitle="New Password"
        onChangeText={setTyped}
        problem={problemOf(typed)}
        nextref={second}
      />
      <FormTextInput
        {...field}
        inputtitle="Repeat Password"
        onChangeText={setRepeated}
        problem={isOther ? 'It is not the same.' : undefined}
        inputref={second}
      />
    </StepBody>
  );
}
