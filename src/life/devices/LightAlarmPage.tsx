/*
 * Shows the wake-up alarm of the panel's light as a schedule that has no stop time, and writes
 * each change back through the same panel it was read from.
 */
import { usePanel } from '../../control/panel';
import { alarmOf, setAlarm } from '../../devices/lightAlarm';
import { ScheduleSection } from '../../frames/form/ScheduleSection';
import { PageScroll } from '../../frames/PageScroll';

/** When a light switches itself on, to wake people. */
export function LightAlarmPage() {
  const panel = usePanel();
  return (
    <PageScroll>
      <ScheduleSection
        hasNoStop
        label="Switches on by itself"
        schedule={alarmOf(panel.row)}
        onChange={(alarm) => setAlarm(panel, alarm)}
      />
    </PageScroll>
  );
}
