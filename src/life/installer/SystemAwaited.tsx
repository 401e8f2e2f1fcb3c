/*
 * Fills the page while there is no system to work with: a waiting line as long as no failure is
 * reported, then a warning with a button that calls read again.
 */
import { StepBody } from '../../frames/form/StepBody';
import { IconWarning } from '../../icons/life';
import type { Wizard } from '../../installer/wizard/useWizard';
import { EmptyPage } from '../../widgets/EmptyPage';
import { Button } from '../../widgets/Touch';

/** Until the AC system has been read. */
export function SystemAwaited({ hasFailed, read }: Pick<Wizard, 'hasFailed' | 'read'>) {
  if (!hasFailed) return <StepBody waitsFor="Reading the AC system …" />;
  return (
    <EmptyPage icon={<IconWarning />} text="The AC system does not answer. Check that its controller has power.">
      <Button title="Try Again" onPress={() => void read()} />
    </EmptyPage>
  );
}
