/** What the pages of the wizard get. */
import type { PageName } from '../../../installer/wizard/pages';
import type { Plan, System } from '../../../installer/wizard/plan';
import type { Wizard } from '../../../installer/wizard/useWizard';
import type { Row } from '../../../protocol';
import type { StepBodyProps } from '../../form/StepBody';

export interface PageProps {
  args: Row;
  wizard: Wizard;
}
export interface ReadyProps extends PageProps {
  page: PageName;
  /** The system has been read. */
  ready: { plan: Plan; system: System };
  /** The usual buttons. */
  steps: Required<Pick<StepBodyProps, 'next'>> & Pick<StepBodyProps, 'back'>;
}
