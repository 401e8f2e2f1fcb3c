/*
 * Asks a lamp for its diagnosis every five seconds while the page is shown, and lists each finding
 * as a line. Findings and silence are kept apart, so the page can tell a first wait from a lamp
 * that gives no answer.
 */
import { useState } from 'react';

import { usePanel } from '../../control/panel';
import { useIntervalWhileShown } from '../../data';
import { diagnoseLamp } from '../../devices/lampDiagnosis';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { PageScroll } from '../../frames/PageScroll';
import { ControlPanelLoading } from '../../frames/panels/ControlPanelLoading';
import { IconWarning } from '../../icons/life';
import { EmptyPage } from '../../widgets/EmptyPage';

const PERIOD = 5000;

/** What a lamp tells of itself at present. */
export function LampDiagnosisPage() {
  const { reported } = usePanel();
  const [told, setTold] = useState<Awaited<ReturnType<typeof diagnoseLamp>>>();
  const [isSilent, setSilent] = useState(false);
  useIntervalWhileShown(async () => {
    const findings = await diagnoseLamp(reported);
    // A missed answer leaves the last findings on the page. The message about silence therefore
    // shows only if the lamp has never answered since the page was opened.
    setSilent(!findings);
    if (findings) setTold(findings);
  }, PERIOD);

  if (!told)
    return isSilent ? <EmptyPage icon={<IconWarning />} text="The lamp doesn't answer." /> : <ControlPanelLoading />;
  return (
    <PageScroll>
      {told.map(([title, says]) => (
        <LineFrame key={title} title={title}>
          <ValueText text={says} />
        </LineFrame>
      ))}
    </PageScroll>
  );
}
