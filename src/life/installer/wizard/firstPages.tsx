/** The wizard's pages for the code that a job may come with: it does most of the work. */
import { useEffect } from 'react';
import { Text, View } from 'react-native';

import { ask } from '../../../control/questions';
import { useNativeEvent } from '../../../data';
import { StepBody } from '../../../frames/form/StepBody';
import { StepIcon } from '../../../frames/form/StepIcon';
import { IconQrcode, IconRocket } from '../../../icons/life';
import { qrCapture } from '../../../native/modules';
import { QRCapture } from '../../../native/views';
import { useLifeNavigation } from '../../../state/navigation';
import { useLife } from '../../../theme/LifeTheme';
import { Button } from '../../../widgets/Touch';
import type { PageProps } from './props';

/**
 * Offers two ways on: the camera page for those with a job code, and Start for those who set up
 * everything by hand.
 */
export function QuickPage({ wizard }: PageProps) {
  const { goBack } = useLifeNavigation();
  return (
    <StepBody
      back={goBack}
      picture={<StepIcon icon={<IconRocket />} />}
      title="Quick import configurations"
      text="If your job is provided with a preconfiguration QR code, scan it to save your configuration time."
      next={{ title: 'I have a job QR Code', run: () => wizard.goTo('QRCamera') }}
      others={[{ title: "I'll start from scratch", run: () => wizard.goTo('Start') }]}
    />
  );
}

const AGAIN = { message: 'Would you like to scan the QR Code again?', destructive: 'Configure Manually' } as const;
/**
 * Used when the page mounts and again after a refused code. The void matters for the first use:
 * React takes what an effect returns as its clean-up, and a promise would not do.
 */
const arm = () => void qrCapture.captureqrcode('installwizard');

export function QRPage({ wizard }: PageProps) {
  const { styles, constants } = useLife();
  // The empty list makes this run on mount, not after each render.
  useEffect(arm, []);
  const take = async (text: string) => {
    // What takeCode returns names the problem and goes into the question, as in "Invalid" followed
    // by it. Without a problem there is nothing left to do in this handler.
    const problem = wizard.takeCode(text);
    if (!problem) return;
    const answer = await ask(`Invalid ${problem}`, ['Try Again', 'Configure Manually'], AGAIN);
    // Every answer other than "Configure Manually" starts the capture again, so that the camera
    // page can take another code after a refusal.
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
