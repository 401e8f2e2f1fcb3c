import { Text, View } from 'react-native';

import { usePanel } from '../../control/panel';
import { useWhileShown } from '../../data';
import { IconCalendar, IconSearch } from '../../icons/life';
import { securityEvent } from '../../protocol';
import { keepsRecordings, usePlayback } from '../../security/camera';
import { eventText, useSecurityEvent } from '../../security/events';
import { about, useLifeNavigation, useOpenComponent } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { toPrettyDate } from '../../values/dates';
import { EmptyPage } from '../../widgets/EmptyPage';
import { Button } from '../../widgets/Touch';
import { ControlPanelLoading } from '../panels/ControlPanelLoading';
import { PageRow } from '../panels/PageRow';
import { RecordPage } from './RecordPage';

/** What a camera has recorded of an event, which is known by its time. It plays at once. */
export function EventRecord({ time }: { time: string }) {
  const { styles } = useLife();
  const { reported } = usePanel();
  const { push } = useLifeNavigation();
  const open = useOpenComponent();
  const [row, isLoaded] = useSecurityEvent(reported, time);
  const { play, stop } = usePlayback(reported);
  const { time: start = 0, duration = 0, eventCode, image } = securityEvent.read(row);
  const playEvent = () => play({ start, code: eventCode, duration: String(duration) });

  useWhileShown(() => {
    if (row) playEvent();
  }, String(!!row));

  if (!row) {
    return isLoaded ? (
      <EmptyPage icon={IconSearch} text="This event is no longer there.">
        <Button title="Show Camera" onPress={() => open(reported)} />
      </EmptyPage>
    ) : (
      <ControlPanelLoading />
    );
  }
  const [day, , clock] = toPrettyDate(start);
  return (
    <RecordPage still={image} onPlay={playEvent} onStop={stop}>
      <View style={styles.centred}>
        <Text style={styles.title}>{eventText(row)}</Text>
        <Text style={styles.value}>
          {day}, {clock}
        </Text>
      </View>
      {keepsRecordings(reported) && (
        <PageRow
          title="Records"
          icon={IconCalendar}
          onPress={() => push('LifeComponentExtra', { ...about(reported), extra: 'CameraExtraRecord' })}
        />
      )}
    </RecordPage>
  );
}
