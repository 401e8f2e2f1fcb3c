/** The wizard's pages before anything is set: who sets the system up, and whether a code does most of it. */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

import { useDefaultUser } from '../../../account/useDefaultUser';
import { brand } from '../../../brand/brand';
import { ask } from '../../../control/questions';
import { showSheetFn } from '../../../control/sheetMessages';
import { useNativeEvent } from '../../../data';
import { IconPair, IconQrcode, IconRocket, IconTag } from '../../../icons/life';
import { qrCapture } from '../../../native/modules';
import { QRCapture } from '../../../native/views';
import { IsWallController } from '../../../platform/device';
import { acSystem } from '../../../protocol';
import { isInstallerCode, setAppState, useApp } from '../../../state/app';
import { useLifeNavigation } from '../../../state/navigation';
import { useLife } from '../../../theme/LifeTheme';
import { FormTextInput } from '../../../widgets/FormTextInput';
import { Button } from '../../../widgets/Touch';
import { StepBody } from '../../form/StepBody';
import { PageIcon } from './PageIcon';
import type { PageProps } from './props';

const { brandName, brandWebsite } = brand;

const NO_HARDWARE = `We haven't detected any ${brandName} airconditioning controller or smart home device in this system.\n\nTo start adding new devices, click the following button.`;
const LOGIN = `To start commissioning ${brandName} system, login with your installer code.`;
const GET_CODE = `You can get an installer code by registering an installer account on ${brandWebsite}`;
const NO_CODE = `If you want to commission this ${brandName} airconditioning controller without registering an installer account, please provide your basic information.`;
const NOT_TAKEN = 'This installer code has not been accepted.';

const information = [
  ['name', 'First Name'],
  ['name', 'Last Name'],
  ['email', 'Email'],
  ['phone', 'Phone'],
  ['company', 'Company'],
] as const;

export function LoginPage({ args, wizard }: PageProps) {
  const { navigate, goBack } = useLifeNavigation();
  const isInstaller = useApp((app) => isInstallerCode(app.installerCode));
  const { submitInstallerCode, addInstallerLog } = useDefaultUser(showSheetFn);
  const [hasCode, setHasCode] = useState(true);
  const [code, setCode] = useState('');
  const [person, setPerson] = useState<readonly string[]>([]);
  const [isBusy, setBusy] = useState(false);
  const picture = <PageIcon icon={IconTag} />;

  if (args[1] !== acSystem.group) {
    return (
      <StepBody
        back={goBack}
        picture={<PageIcon icon={IconPair} />}
        title="Add A New Device"
        text={NO_HARDWARE}
        next={{ title: 'Add New Device', run: () => navigate('LifeAdds') }}
      />
    );
  }
  const start = () => wizard.goTo('Quick');
  const submit = async (send: () => Promise<string>) => {
    setBusy(true);
    const reply = await send();
    setBusy(false);
    if (reply === 'OK') return start();
    void showSheetFn('warning', NOT_TAKEN);
  };
  const enter = () =>
    submit(async () => {
      const reply = await submitInstallerCode(code);
      if (reply === 'OK') setAppState({ installerCode: code });
      return reply;
    });

  if (isInstaller)
    return (
      <StepBody back={goBack} picture={picture} title="Setup Aircon System" next={{ title: 'Start', run: start }} />
    );
  // Elsewhere installers sign in to an account of their own.
  if (!IsWallController) {
    return <StepBody back={goBack} picture={picture} title="Setup Aircon System" text={`${LOGIN}\n\n${GET_CODE}`} />;
  }
  if (hasCode) {
    return (
      <StepBody
        back={goBack}
        picture={picture}
        title="Setup Aircon System"
        text={LOGIN}
        next={{ title: 'Submit', run: enter, isBusy, isOff: code.length < 6 }}
        others={[{ title: "Haven't got a code?", run: () => setHasCode(false) }]}
      >
        <FormTextInput inputtyp="installercode" inputtitle="Installer Code" onChangeTextFn={setCode} />
      </StepBody>
    );
  }
  const isComplete = information.every((_, place) => person[place]);
  return (
    <StepBody
      back={goBack}
      picture={picture}
      title="Setup Aircon System"
      text={`${GET_CODE}\n\n${NO_CODE}`}
      next={{ title: 'Continue', run: () => submit(() => addInstallerLog(args, person)), isBusy, isOff: !isComplete }}
      others={[{ title: 'I have a code', run: () => setHasCode(true) }]}
    >
      {information.map(([type, title], place) => (
        <FormTextInput
          key={title}
          inputtyp={type}
          inputtitle={title}
          defaultvalue={person[place]}
          onChangeTextFn={(text) =>
            setPerson(information.map((_, each) => (each === place ? text : (person[each] ?? ''))))
          }
        />
      ))}
    </StepBody>
  );
}

export function QuickPage({ wizard }: PageProps) {
  const { goBack } = useLifeNavigation();
  return (
    <StepBody
      back={goBack}
      picture={<PageIcon icon={IconRocket} />}
      title="Quick import configurations"
      text="If your job is provided with a preconfiguration QR code, scan it to save your configuration time."
      next={{ title: 'I have a job QR Code', run: () => wizard.goTo('QRCamera') }}
      others={[{ title: "I'll start from scratch", run: () => wizard.goTo('Start') }]}
    />
  );
}

const AGAIN = { message: 'Would you like to scan the QR Code again?', destructive: 'Configure Manually' } as const;
const arm = () => void qrCapture.captureqrcode('installwizard');

export function QRPage({ wizard }: PageProps) {
  const { styles, constants } = useLife();
  useEffect(arm, []);
  const take = async (text: string) => {
    const problem = wizard.takeCode(text);
    if (!problem) return;
    const answer = await ask(`Invalid ${problem}`, ['Try Again', 'Configure Manually'], AGAIN);
    if (answer === 'Configure Manually') wizard.goTo('Start');
    else arm();
  };
  useNativeEvent('onQRCodeCaptured', (text) => void take(text));
  return (
    <View style={styles.fill}>
      <QRCapture style={styles.fill} />
      <View style={{ gap: constants.space.m, padding: constants.space.m }}>
        <View style={[styles.row, styles.centred, { gap: constants.space.s }]}>
          <IconQrcode style={styles.icon} />
          <Text style={styles.text}>Scan Rapid Setup QR code</Text>
        </View>
        <Button title="Configure Manually" onPress={() => wizard.goTo('Start')} />
      </View>
    </View>
  );
}
