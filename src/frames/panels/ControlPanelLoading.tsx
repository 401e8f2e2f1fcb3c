import { useEffect, useEffectEvent } from 'react';

import { NO_ANSWER } from '../../control/infoMessage';
import { usePanel } from '../../control/panel';
import { LoadingPage } from '../../widgets/LoadingPage';

/** Rows are read in no time, unless there is no such component any more. */
const PATIENCE = 10_000;

/** Stands in the panel's place until the component's row is there. */
export function ControlPanelLoading() {
  const { tell } = usePanel();
  const giveUp = useEffectEvent(() => tell(NO_ANSWER));
  useEffect(() => {
    const timer = setTimeout(() => giveUp(), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return <LoadingPage />;
}
