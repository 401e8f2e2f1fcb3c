/*
 * Loads the faults of an AC unit when the page opens and lists each code with its time. Two states
 * tell four views apart: failed, still loading, no faults, and the list. The button on the failure
 * view runs the same load again.
 */
import { useState } from 'react';

import { usePanel } from '../../control/panel';
import { useAtFirst } from '../../control/useAtFirst';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { PageScroll } from '../../frames/PageScroll';
import { ControlPanelLoading } from '../../frames/panels/ControlPanelLoading';
import { IconTick, IconWarning } from '../../icons/life';
import { type Fault, loadFaults } from '../../installer/faultHistory';
import { EmptyPage } from '../../widgets/EmptyPage';
import { Button } from '../../widgets/Touch';

/** What an AC unit has reported so far. */
export function FaultHistoryPage() {
  const { row } = usePanel();
  // Undefined means that no answer has come yet; an empty list is an answer, and a good one.
  const [faults, setFaults] = useState<readonly Fault[]>();
  const [hasFailed, setFailed] = useState(false);
  const load = async () => {
    // Cleared before the request, so that a new try shows the loading view instead of the old
    // failure.
    setFailed(false);
    const loaded = await loadFaults(row[0] ?? '');
    // An empty array is truthy, so a unit without faults counts as loaded. Only a missing list is
    // a failure.
    if (loaded) setFaults(loaded);
    else setFailed(true);
  };
  useAtFirst(load);

  if (hasFailed) {
    return (
      <EmptyPage
        icon={<IconWarning />}
        text="The hub tells its faults only on its own network. Connect to the same Wi-Fi."
      >
        <Button title="Try Again" onPress={() => void load()} />
      </EmptyPage>
    );
  }
  if (!faults) return <ControlPanelLoading />;
  if (faults.length === 0) return <EmptyPage icon={<IconTick />} text="The AC unit has not reported any fault." />;
  return (
    <PageScroll>
      {faults.map(({ code, time }) => (
        <LineFrame key={`${code} ${time}`} title={code}>
          <ValueText text={time} />
        </LineFrame>
      ))}
    </PageScroll>
  );
}
