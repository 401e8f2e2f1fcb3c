/*
 * Shows the sensors of one AC system for pairing as soon as the wizard's hook has both a plan and
 * the system, and a waiting view until then. Finishing the list leads home.
 */
import { useRoute } from '@react-navigation/native';
import { StepHeader } from '../../frames/form/StepHeader';
import { Frame } from '../../frames/ScreenFrame';
import { useWayBack } from '../../frames/useWayBack';
import { IconLoading, IconSync } from '../../icons/life';
import { useWizard } from '../../installer/wizard/useWizard';
import { goHome, type LifeRoutes } from '../../state/navigation';
import { SensorList } from './SensorList';
import { SystemAwaited } from './SystemAwaited';

/** Pairs all wireless temperature sensors of one AC system in one pass. */
export function NuScreenBatchPairs() {
  const { args = [] } = useRoute().params as LifeRoutes['LifePairSensors'];
  // Uses the same hook as the setup wizard, but only its reading side: no page of the wizard is
  // shown here.
  const wizard = useWizard(args);
  const refresh = {
    label: 'Refresh',
    icon: wizard.isReading ? <IconLoading /> : <IconSync />,
    size: 20,
    // Stays in the header in both views, so a system that hasn't come yet can be read again, too.
    onPress: () => void wizard.read(),
  };
  return (
    <Frame header={<StepHeader title="Pair Sensors" back={useWayBack(true)} shortcut={refresh} />}>
      {wizard.plan && wizard.system ? (
        <SensorList plan={wizard.plan} system={wizard.system} onDone={goHome} />
      ) : (
        <SystemAwaited {...wizard} />
      )}
    </Frame>
  );
}
