/*
 * Lets the signed-in user edit name and address, see linked services, reset the password or delete
 * the account. The fields appear once the user has loaded. Edits of the names go through `change`,
 * which updates the user held by `useDefaultUser` and marks the page as changed; the typed address
 * is handed the same function. Saving sends the whole user, and a native event, not the request's
 * own result, brings the page to its end.
 */
import { useState } from 'react';

import { messages } from '../../account/messages';
import { nameProblemIn } from '../../account/registration';
import { useDefaultUser } from '../../account/useDefaultUser';
import { usePasswordReset } from '../../account/usePasswordReset';
import { useRequest } from '../../account/useRequest';
import { useTypedAddress } from '../../account/useTypedAddress';
import { showSheet } from '../../control/sheetMessages';
import { useAtFirst } from '../../control/useAtFirst';
import { useBusy } from '../../control/useBusy';
import { useLeaveGuard } from '../../control/useLeaveGuard';
import { useNativeEvent } from '../../data';
import { FormDelete, FormPage, FormSection } from '../../frames/form/FormPage';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { FormTextInput } from '../../widgets/FormTextInput';
import { AddressField } from './AddressField';

/** Services by the names that the account has for them. */
const services = ['HomeKit', 'Google Home', 'Alexa', 'IFTTT', 'SmartThings'];

/** Name and address of who is signed in, and the end of the account. */
export function AccountProfile() {
  const account = useDefaultUser(showSheet);
  // `user.links` goes by position in `services`: with only places 0 and 3 set the line reads
  // "HomeKit, IFTTT", and with none set "None yet". Reordering `services` would put the wrong
  // names to the links.
  const { user, changeUser, loadDefaultUser, saveUserInfo, deleteAccount } = account;
  const { isWaiting: isResetting, reset } = usePasswordReset(account);
  const [isLoaded, setLoaded] = useState(false);
  const [isChanged, setChanged] = useState(false);
  // The fields take their text as a default value, so they are held back until the load has
  // finished. Until then saving isn't offered either.
  useAtFirst(() => loadDefaultUser().then(() => setLoaded(true)));

  const change = (changes: Parameters<typeof changeUser>[0]) => {
    changeUser(changes);
    setChanged(true);
  };
  const typed = useTypedAddress(change);
  const leave = useLeaveGuard(isChanged);
  const saving = useRequest(() => showSheet(...messages.profileNotSaved));
  // The profile counts as saved when this event comes. The mark for changes is cleared here and
  // nowhere else, so a save that isn't confirmed leaves the page changed.
  useNativeEvent('onUserProfileModified', () => {
    saving.end();
    setChanged(false);
    leave();
  });
  const [isEnding, during] = useBusy();

  async function save() {
    // The button already needs two names that aren't just spaces; this check covers the further
    // rules for names.
    const problem = nameProblemIn(user);
    if (problem) return void showSheet(...problem.message);
    // Nothing is sent while the address isn't settled; the edits then stay on the page.
    if (await typed.isSettled('Confirm New Address')) await saving.ask(saveUserInfo());
  }
  async function end() {
    if (!(await showSheet(...messages.deleteAccount))) return;
    // Runs only after a yes to the question. A falsy answer is told as unanswered, and success has
    // no step of its own here.
    if (!(await during(deleteAccount()))) void showSheet(...messages.unanswered);
  }
  return (
    <FormPage
      title="Profile"
      save={{
        title: 'Save Changes',
        isOffered: isLoaded && user.firstName.trim() !== '' && user.lastName.trim() !== '',
        isSaving: saving.isWaiting,
        run: save,
      }}
    >
      {isLoaded && (
        <>
          <FormSection title="Personal">
            <FormTextInput
              inputType="name"
              inputtitle="First Name"
              maxlength={127}
              defaultvalue={user.firstName}
              onChangeText={(firstName) => change({ firstName })}
            />
            <FormTextInput
              inputType="name"
              inputtitle="Last Name"
              maxlength={127}
              defaultvalue={user.lastName}
              onChangeText={(lastName) => change({ lastName })}
            />
          </FormSection>
          <FormSection title="Location">
            <AddressField place={user} typed={typed} />
          </FormSection>
          <FormSection title="Linked Services">
            <LineFrame title={services.filter((_, place) => user.links[place]).join(', ') || 'None yet'} />
          </FormSection>
          <FormSection title="Password">
            <LineFrame title="Reset Password" onPress={() => void reset(user.email)}>
              <ValueText text="" waits={isResetting} />
            </LineFrame>
          </FormSection>
          <FormDelete title="Delete Account" isGoing={isEnding} onPress={() => void end()} />
        </>
      )}
    </FormPage>
  );
}
