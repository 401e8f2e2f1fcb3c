/*
 * Asks for e-mail and password, checks both on the spot and only then sends the login. The answer
 * comes as a native event, not from the call: a refusal marks the field concerned and shows a
 * sheet, a success empties what was typed. The checks, the refusals and the fields share one state
 * of problems, and typing in a field clears that field's mark. Nothing is drawn until the default
 * user has been loaded.
 */
import { useRef, useState } from 'react';
import { Text, type TextInput, View } from 'react-native';
import { isEmail } from '../../account/checks';
import { messages } from '../../account/messages';
import { useDefaultUser } from '../../account/useDefaultUser';
import { usePasswordReset } from '../../account/usePasswordReset';
import { useRequest } from '../../account/useRequest';
import { showSheet } from '../../control/sheetMessages';
import { useAtFirst } from '../../control/useAtFirst';
import { useNativeEvent } from '../../data';
import { IconEye } from '../../icons/life';
import { Form } from '../../platform/Form';
import { appState } from '../../state/app';
import { typeEmail } from '../../state/events';
import { navigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { FormTextInput } from '../../widgets/FormTextInput';
import { Button, Touch } from '../../widgets/Touch';

interface Problems {
  email?: string;
  password?: string;
}

/** Why the cloud refuses a sign-in: what the sheet says, and what the field is marked with. */
const refusals = {
  InvalidLoginAccount: { message: messages.emailIncorrect, marks: { email: 'Incorrect Email' } },
  IncorrectPassword: { message: messages.passwordIncorrect, marks: { password: 'Incorrect Password' } },
  AccountLocked: { message: messages.accountLocked, marks: { email: 'Account Locked' } },
} as const;

/** Asks for e-mail and password. What follows a sign-in is the app's business, not the panel's. */
export function SignInPanel() {
  const { styles, constants } = useLife();
  const account = useDefaultUser(showSheet);
  const { user, changeUser, loadDefaultUser, login } = account;
  const { isWaiting: isResetting, reset } = usePasswordReset(account);
  const [password, setPassword] = useState('');
  const [problems, setProblems] = useState<Problems>({});
  const [isReady, setReady] = useState(false);
  const passwordField = useRef<TextInput>(null);

  // The order counts: an e-mail typed earlier is put in after the default user has loaded, so it
  // wins over the loaded one. Ready comes last, because the e-mail field takes its default text
  // from the user as it is then.
  useAtFirst(async () => {
    await loadDefaultUser();
    const { typedEmail } = appState();
    if (typedEmail) changeUser({ email: typedEmail });
    setReady(true);
  });

  const { isWaiting: isBusy, ask, end } = useRequest(() => showSheet(...messages.signInUnanswered));

  const refuse = (reason: keyof typeof refusals | undefined) => {
    // Without a reason, end() isn't even called, so the waiting goes on. If end() gives false,
    // neither the marks nor the sheet appear.
    if (!reason || !end()) return;
    const { message, marks } = refusals[reason];
    setProblems(marks);
    void showSheet(...message);
  };
  // This event brings its reason along, which has to be a key of refusals; the next one stands for
  // a single reason, so that is fixed here.
  useNativeEvent('onInvalidLoginAccount', refuse);
  useNativeEvent('onIncorrectPassword', () => refuse('IncorrectPassword'));
  useNativeEvent('onLogout', end);
  useNativeEvent('onLoginSuccessfully', () => {
    // The password field isn't given its text from the state, so emptying the state alone would
    // leave the typed letters standing. Both are cleared.
    passwordField.current?.clear();
    setPassword('');
    typeEmail('');
  });

  // Worked out on each render, but shown only once signIn or resetPassword puts it among the
  // problems. Nobody is told off while still typing the first letters.
  const emailProblem = isEmail(user.email) ? undefined : 'Please input a valid email.';

  async function signIn() {
    // The form, the password field and the button all lead here, so this stops a second login
    // while one is waiting for its answer.
    if (isBusy) return;
    const found = { email: emailProblem, password: password ? undefined : 'Please input a password.' };
    // Both marks are replaced together, so old ones go as well: a valid e-mail with an empty
    // password leaves only the password marked.
    setProblems(found);
    if (found.email || found.password) return;
    await ask(login(user.email, password));
  }

  function resetPassword() {
    // A reset needs no password, so a mark on that field is dropped here. An invalid e-mail is
    // marked and nothing is sent; a second press while one is being sent does nothing either.
    setProblems({ email: emailProblem });
    if (!emailProblem && !isResetting) void reset(user.email);
  }

  // The fields take their first text only once.
  if (!isReady) return null;
  return (
    <Form onSubmit={signIn}>
      <View style={[styles.card, { paddingVertical: constants.space.s }]}>
        <FormTextInput
          inputType="email"
          inputtitle="Email"
          autocomplete="username"
          defaultvalue={user.email}
          problem={problems.email}
          onChangeText={(email) => {
            changeUser({ email });
            typeEmail(email);
            setProblems({ ...problems, email: undefined });
          }}
          nextref={passwordField}
        />
        <FormTextInput
          inputType="password"
          inputtitle="Password"
          autocomplete="current-password"
          inputref={passwordField}
          problem={problems.password}
          onChangeText={(text) => {
            setPassword(text);
            setProblems({ ...problems, password: undefined });
          }}
          onSubmit={signIn}
          rightIcon={<IconEye style={styles.icon} />}
        />
      </View>
      <View style={{ alignItems: 'flex-end' }}>
        <TextButton title={isResetting ? 'Sending …' : 'Forgot password?'} onPress={resetPassword} />
      </View>
      <Button title="Log in" loading={isBusy} onPress={() => void signIn()} />
      <View style={[styles.row, { justifyContent: 'center', marginTop: constants.space.xl }]}>
        <Text style={styles.value}>New here?</Text>
        <TextButton title="Register an account" onPress={() => navigation.navigate('LifeRegister')} />
      </View>
    </Form>
  );
}

/**
 * A button that is only text. The minimum height keeps the area for the finger at constants.touch,
 * however small the letters are.
 */
function TextButton({ title, onPress }: { title: string; onPress: () => void }) {
  const { styles, constants } = useLife();
  return (
    <Touch
      label={title}
      onPress={onPress}
      style={{ minHeight: constants.touch, justifyContent: 'center', paddingHorizontal: constants.space.s }}
    >
      <Text style={[styles.text, { color: constants.activeInkColor, fontWeight: '600' }]}>{title}</Text>
    </Touch>
  );
}
