/*
 * Shows one of two forms: a field for the installer code, or the installer's tools once
 * `isInstaller` is true. Applying, revoking, training and the demo all run through `during`, which
 * shares one `busy` state among them, so that the right line shows the wait. Log entries come by a
 * native event and stand beneath either form.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { goToDemoMode, resetTraining } from '../../account/demoHome';
import { messages } from '../../account/messages';
import { useDefaultUser } from '../../account/useDefaultUser';
import { type Message, tell } from '../../control/infoMessage';
import { agrees, agreesToLose } from '../../control/questions';
import { showSheet } from '../../control/sheetMessages';
import { useAtFirst } from '../../control/useAtFirst';
import { useNativeEvent } from '../../data';
import { FormPage, FormSection } from '../../frames/form/FormPage';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { Form } from '../../platform/Form';
import type { EventValue } from '../../protocol/events';
import { appState } from '../../state/app';
import { setInstallerCode } from '../../state/events';
import { goHome } from '../../state/navigation';
import { FormTextInput } from '../../widgets/FormTextInput';
import { PageButton } from '../../widgets/Touch';

/**
 * The keys are derived from what `resetTraining` returns, so a new outcome there doesn't compile
 * until it has a message here.
 */
const trainingSays: Readonly<Record<Awaited<ReturnType<typeof resetTraining>>, Message>> = {
  done: 'info|The demo system is as new. It stands in the location Demo.',
  noRoom: 'warning|There is no room for the demo system: an account has nine locations.',
  refused: 'warning|The demo system could not be reset. Please try again.',
};

/** The code that makes an installer, and what installers learn and work with. */
export function InstallerPage() {
  const account = useDefaultUser(showSheet);
  const { isInstaller, loadDefaultUser, submitInstallerCode, revokeInstallerCode } = account;
  const [code, setCode] = useState('');
  // Names the job that runs, or undefined for none. 'code' serves both applying and revoking,
  // which can share it because their controls are never shown together.
  const [busy, setBusy] = useState<'code' | 'training' | 'demo'>();
  // Each event replaces the whole list. A "$" in an entry's text is shown as a line break, so
  // "a$b" takes two lines.
  const [logs, setLogs] = useState<EventValue<'onRecvInstallerLogSuccessfully'>>([]);
  const { isFocused } = useNavigation();

  useAtFirst(loadDefaultUser);
  useNativeEvent('onRecvInstallerLogSuccessfully', setLogs);

  // While a job is marked as busy, another call returns without starting its work or queueing it.
  async function during(what: typeof busy, work: () => Promise<unknown>) {
    if (busy) return;
    setBusy(what);
    await work();
    setBusy(undefined);
  }
  const apply = () =>
    during('code', async () => {
      // Anything but 'OK' ends the attempt: the code isn't stored and the user isn't loaded again.
      if ((await submitInstallerCode(code)) !== 'OK') {
        // Read after the request, not at render, so the message fits the connection as it is now:
        // a refusal if the cloud answers, otherwise no answer.
        const { cloudAnswers } = appState();
        return void showSheet(...(cloudAnswers ? messages.installerCodeRefused : messages.unanswered));
      }
      void showSheet(...messages.installerCodeTaken);
      setInstallerCode(code);
      // Loads the user again, since `isInstaller` comes from there and decides whether the tools
      // replace the code form.
      await loadDefaultUser();
    });
  async function revoke() {
    const message = 'You need the code to open the installer tools again.';
    // Asked before `during`, so no line shows a wait while the question is open, and a no leaves
    // `busy` untouched. `train` keeps the same order.
    if (!(await agreesToLose('Revoke Installer Code', message))) return;
    await during('code', async () => {
      if (!(await revokeInstallerCode())) void showSheet(...messages.unanswered);
    });
  }
  async function train() {
    const message =
      'This would set demo system to factory default and ready for commissioning, would you like to proceed?';
    if (!(await agrees('Installer Training', message))) return;
    // Each outcome has its message, success included, so the user is told in every case how the
    // reset ended.
    await during('training', async () => tell(trainingSays[await resetTraining()]));
  }
  const showDemo = () =>
    during('demo', async () => {
      if (!(await goToDemoMode())) void showSheet(...messages.unanswered);
      else if (isFocused()) goHome();
    });

  return (
    <FormPage title="Installer">
      {isInstaller ? (
        <FormSection title="Installer Tools">
          <LineFrame title="Installer Training" onPress={() => void train()}>
            <ValueText text="" waits={busy === 'training'} />
          </LineFrame>
          <LineFrame title="Demo Mode" onPress={() => void showDemo()}>
            <ValueText text="" waits={busy === 'demo'} />
          </LineFrame>
          <LineFrame title="Revoke Installer Code" onPress={() => void revoke()}>
            <ValueText text="" waits={busy === 'code'} />
          </LineFrame>
        </FormSection>
      ) : (
        <FormSection title="Installer Code" note="Certified installers have one. It opens the tools of their trade.">
          <Form onSubmit={() => void apply()}>
            <FormTextInput
              inputType="installercode"
              inputtitle="Six digits"
              onChangeText={setCode}
              onSubmit={() => void apply()}
            />
            <PageButton title="Apply" loading={busy === 'code'} disabled={code === ''} onPress={() => void apply()} />
          </Form>
        </FormSection>
      )}
      {logs.length > 0 && (
        <FormSection title="Installer Log">
          {logs.map(({ Time, Text }) => (
            <LineFrame key={`${Time} ${Text}`} title={Text.replaceAll('$', '\n')}>
              <ValueText text={Time} />
            </LineFrame>
          ))}
        </FormSection>
      )}
    </FormPage>
  );
}
