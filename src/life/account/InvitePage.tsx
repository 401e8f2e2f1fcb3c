/*
 * Takes an email address and invites its owner to the hub whose `uid` came with the route. `send`
 * checks the address and the present sharers before it calls `invite`, and goes back only on
 * success. The form, the return key and the button all lead to `send`.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { isEmail } from '../../account/checks';
import { useSharing } from '../../account/useSharing';
import { FormPage } from '../../frames/form/FormPage';
import { Form } from '../../platform/Form';
import { type LifeRoutes, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { FormTextInput } from '../../widgets/FormTextInput';
import { PageButton } from '../../widgets/Touch';

/** Lets somebody else use a hub too. */
export function InvitePage() {
  const { styles, constants } = useLife();
  const { uid = '' } = useRoute().params as NonNullable<LifeRoutes['LifeAccount']>;
  const { goBack } = useLifeNavigation();
  const { system, sharers, invite, isBusy } = useSharing(uid);
  const [email, setEmail] = useState('');
  const [problem, setProblem] = useState<string>();
  const { m } = constants.space;

  async function send() {
    if (isBusy) return;
    if (!isEmail(email)) return setProblem('Please input a valid email.');
    // Compared and sent in lower case, so capitals don't make a sharer look like somebody new.
    const address = email.toLowerCase();
    // Pending sharers don't count, so they can be invited again. While the list hasn't loaded, the
    // result is undefined and the invitation goes ahead without this check.
    const isIn = sharers?.some((sharer) => !sharer.isPending && sharer.email.toLowerCase() === address);
    if (isIn) return setProblem('This person can use the system already.');
    if (await invite(address)) goBack();
  }
  return (
    <FormPage title="Invite" subtitle={system?.name}>
      <View style={{ padding: m, gap: m }}>
        <Text role="heading" aria-level={2} style={styles.title}>
          Add additional users
        </Text>
        <Text style={styles.value}>Would you like to share this system with additional users?</Text>
      </View>
      <Form onSubmit={() => void send()}>
        <FormTextInput
          autofocus
          inputType="email"
          inputtitle="Email Address"
          autocomplete="email"
          problem={problem}
          onChangeText={(text) => {
            setEmail(text);
            // The problem was about the earlier text, so it goes with the next keystroke.
            setProblem(undefined);
          }}
          onSubmit={() => void send()}
        />
        <PageButton title="Invite" loading={isBusy} onPress={() => void send()} />
      </Form>
    </FormPage>
  );
}
