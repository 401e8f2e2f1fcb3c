/** What the pages of the wizard get. */

import type { StepBodyProps } from '../../../frames/form/StepBody';
import type { PageName } from '../../../installer/wizard/pages';
import type { Plan, System } from '../../../installer/wizard/plan';
import type { Wizard } from '../../../installer/wizard/useWizard';
import type { Row } from '../../../protocol';

export interface PageProps {
  row: Row;
  wizard: Wizard;
}
export interface ReadyProps extends PageProps {
  page: PageName;
  /** The system has been read. */
  ready: { plan: Plan; system: System };
  /** The usual buttons. */
  steps: Required<Pick<StepBodyProps, 'next'>> & Pick<StepBodyProps, 'back'>;
}
