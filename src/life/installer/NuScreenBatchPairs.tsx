import { useRoute } from '@react-navigation/native';

import { useWizard } from '../../installer/wizard/useWizard';
import type { LifeRoutes } from '../../state/navigation';
import { RegisterHeader } from '../account/RegisterHeader';
import { Frame } from '../screens/ScreenFrame';
import { SensorList } from './SensorList';
import { SystemAwaited } from './SystemAwaited';

/** Pairs all wireless temperature sensors of one AC system in one pass. */
export function NuScreenBatchPairs() {
  const { args = [] } = useRoute().params as LifeRoutes['LifePairSensors'];
  const wizard = useWizard(args);
  return (
    <Frame header={<RegisterHeader title="Pair Sensors" titleFn={() => void wizard.read()} />}>
      {wizard.plan && wizard.system ? (
        <SensorList plan={wizard.plan} system={wizard.system} />
      ) : (
        <SystemAwaited {...wizard} />
      )}
    </Frame>
  );
}
