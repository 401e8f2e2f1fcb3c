/*
 * Decides what people meet first in the wizard. If the row is not of the AC group and the wizard
 * has no system, the page offers to add a device or to look again. Otherwise a valid installer
 * code in the app's state leads to the start button, and without one only a wall controller shows
 * a form. Both forms hand their request to useEntry, which keeps the code and moves on to the
 * Quick page if the reply is OK, and shows a refusal if not.
 */
import { useState } from 'react';
import { useDefaultUser } from '../../../account/useDefaultUser';
import { brand } from '../../../brand/brand';
import { type Message, tell } from '../../../control/infoMessage';
import { showSheet } from '../../../control/sheetMessages';
import { useBusy } from '../../../control/useBusy';
import { StepBody, type StepBodyProps } from '../../../frames/form/StepBody';
import { StepIcon } from '../../../frames/form/StepIcon';
import { IconPair, IconTag } from '../../../icons/life';
import { IsWallController } from '../../../platform/device';
import { buildSettings } from '../../../platform/settings';
import { acSystem } from '../../../protocol';
import { isInstallerCode, useApp } from '../../../state/app';
import { setInstallerCode } from '../../../state/events';
import { openDiagnosis, useLifeNavigation } from '../../../state/navigation';
import { FormTextInput } from '../../../widgets/FormTextInput';
import type { PageProps } from './props';

const { brandName, brandWebsite } = brand;

const NO_HARDWARE = `We haven't detected any ${brandName} airconditioning controller or smart home device in this system.\n\nTo start adding new devices, click the following button.`;
const LOGIN = `To start commissioning ${brandName} system, login with your installer code.`;
const GET_CODE = `You can get an installer code by registering an installer account on ${brandWebsite}`;
const NO_CODE = `If you want to commission this ${brandName} airconditioning controller without registering an installer account, please provide your basic information.`;
/**
 * A template with a value in it would have the plain type string; the annotation has it checked as
 * a Message.
 */
const NOT_FOUND: Message = `info|No ${brandName} airconditioning controller has been found. Check that it has power, and its cable to the hub.`;
const NOT_TAKEN = 'This installer code has not been accepted.';
const NOT_WITHOUT = 'This system can only be set up with an installer code.';

/** The wizard's first page: only installers get beyond it. */
export function LoginPage({ row, wizard }: PageProps) {
  const { navigate, goBack } = useLifeNavigation();
  const isInstaller = useApp((app) => isInstallerCode(app.installerCode));
  const [hasCode, setHasCode] = useState(true);
  const start = () => wizard.goTo('Quick');

  // Only failure is told. After a success nothing needs to be done here, because the check below
  // lets the page through as soon as wizard.system is filled.
  const look = async () => {
    if (!(await wizard.read())) tell(NOT_FOUND);
  };
  // Either one is enough to get past: a row of another group will do once the wizard has a system.
  if (row[1] !== acSystem.group && !wizard.system) {
    return (
      <StepBody
        back={goBack}
        picture={<StepIcon icon={<IconPair />} />}
        title="Add A New Device"
        text={NO_HARDWARE}
        next={{ title: 'Add New Device', run: () => navigate('LifeAdds') }}
        others={[
          { title: 'Refresh', run: look, isBusy: wizard.isReading },
          { title: 'Diagnosis', run: openDiagnosis },
        ]}
      />
    );
  }
  // Common to the views below, which spread it first and add their own text and buttons.
  const page = { back: goBack, picture: <StepIcon icon={<IconTag />} />, title: 'Setup Aircon System' };
  if (isInstaller) return <StepBody {...page} next={{ title: 'Start', run: start }} />;
  // Elsewhere installers sign in to an account of their own.
  if (!IsWallController) return <StepBody {...page} text={`${LOGIN}\n\n${GET_CODE}`} />;
  // The forms are two component types in the same place, so switching unmounts one of them: what
  // was typed there is gone, and the other starts empty.
  const Form = hasCode ? CodeForm : InformationForm;
  // The row of the system that was read goes first, since the page's own row may be of another
  // group.
  return <Form page={page} row={wizard.system?.row ?? row} onDone={start} onOther={() => setHasCode(!hasCode)} />;
}

interface FormProps extends Pick<PageProps, 'row'> {
  page: StepBodyProps;
  onDone: () => void;
  /** The other way to come in. */
  onOther: () => void;
}

/** Sends what was typed; whoever is let in works with this code from then on. */
function useEntry(onDone: () => void) {
  const [isBusy, during] = useBusy();
  // The request is already under way when it comes in here as a promise; during only follows it.
  // The code is a separate argument because the forms differ in where it comes from.
  const enter = async (code: string, reply: Promise<string>, refusal: string) => {
    // Any reply but OK ends here, before the code is kept and before the wizard moves on, so the
    // form stays with what was typed.
    if ((await during(reply)) !== 'OK') return void showSheet('warning', refusal);
    setInstallerCode(code);
    onDone();
  };
  return { isBusy, enter };
}

function CodeForm({ page, onDone, onOther }: FormProps) {
  const { submitInstallerCode } = useDefaultUser();
  const { isBusy, enter } = useEntry(onDone);
  // Submit is off below six characters: "12345" can't be sent, "123456" can. A longer code is not
  // held back here.
  const [code, setCode] = useState('');
  return (
    <StepBody
      {...page}
      text={LOGIN}
      next={{
        title: 'Submit',
        // The typed code is used twice: it is submitted now, and kept by enter if the reply is OK.
        run: () => enter(code, submitInstallerCode(code), NOT_TAKEN),
        isBusy,
        isOff: code.length < 6,
      }}
      // The maker gives a build the code under which others are let in.
      others={buildSettings.installerLogCode ? [{ title: "Haven't got a code?", run: onOther }] : []}
    >
      <FormTextInput inputType="installercode" inputtitle="Installer Code" onChangeText={setCode} />
    </StepBody>
  );
}

/**
 * The order counts: addInstallerLog gets the answers as a plain array, with the first name at 0
 * and the company at 4. The titles are the React keys and must differ, as the type "name" occurs
 * twice.
 */
const information = [
  ['name', 'First Name'],
  ['name', 'Last Name'],
  ['email', 'Email'],
  ['phone', 'Phone'],
  ['company', 'Company'],
] as const;

function InformationForm({ page, row, onDone, onOther }: FormProps) {
  const { addInstallerLog } = useDefaultUser();
  const { isBusy, enter } = useEntry(onDone);
  // One text for each line of information, all empty at first. Continue stays off while one of
  // them is still '', so every line is required. A change replaces the array with a copy made by
  // with(), which React notices as new state.
  const [person, setPerson] = useState<readonly string[]>(information.map(() => ''));
  return (
    <StepBody
      {...page}
      text={`${GET_CODE}\n\n${NO_CODE}`}
      next={{
        title: 'Continue',
        // The code that enter keeps is the one from the build settings; what people typed goes
        // only to addInstallerLog.
        run: () => enter(buildSettings.installerLogCode, addInstallerLog(row, person), NOT_WITHOUT),
        isBusy,
        isOff: person.includes(''),
      }}
      others={[{ title: 'I have a code', run: onOther }]}
    >
      {information.map(([type, title], place) => (
        <FormTextInput
          key={title}
          inputType={type}
          inputtitle={title}
          onChangeText={(text) => setPerson((now) => now.with(place, text))}
        />
      ))}
    </StepBody>
  );
}
