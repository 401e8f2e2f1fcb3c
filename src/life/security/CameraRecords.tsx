/*
 * Shows either the recording of one event or a whole day of a camera's recordings, depending on a
 * route parameter. In the day view one records object holds the day, the starts and the cursor,
 * and the steppers, the timeline and the calendar all change it through its methods. Play is
 * offered only once a recording is chosen.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { usePanel, usePanelAction } from '../../control/panel';
import { useRecordings } from '../../security/recordings';
import type { LifeRoutes } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { toPrettyDate } from '../../values/dates';
import { ModalCalendar } from '../../widgets/ModalCalendar';
import { Button } from '../../widgets/Touch';
import { Between } from './Between';
import { EventRecord } from './EventRecord';
import { RecordPage } from './RecordPage';
import { Timeline } from './Timeline';

/** The recordings of a camera: that of one event, or all of a day. */
export function CameraRecords() {
  const { entrypage } = (useRoute().params ?? {}) as LifeRoutes['LifeComponentExtra'];
  // The key gives another event a fresh page, so nothing chosen for the previous one is carried
  // over.
  return entrypage ? <EventRecord key={entrypage} time={entrypage} /> : <DayOfRecordings />;
}

function DayOfRecordings() {
  const { styles, constants } = useLife();
  const [isCalendarOpen, openCalendar] = useState(false);
  const { reported } = usePanel();
  const records = useRecordings(reported);
  const { today, day, isToday, starts, hasFailed, note, chosen, cursor } = records;
  // Stepping is measured from the chosen recording, or from the cursor while none is chosen. With
  // starts at 100 and 500 and the cursor at 300, both arrows work; once 500 is chosen, only the
  // way back is left, as the comparisons are strict.
  const from = chosen ?? cursor;
  usePanelAction({ icon: 'calendar', onPress: () => openCalendar(true) });
  return (
    <RecordPage row={reported} onPlay={chosen === undefined ? undefined : records.play} onStop={records.stop}>
      <Between
        name="day"
        back={() => records.shiftDay(-1)}
        forward={!isToday && (() => records.shiftDay(1))}
        text={toPrettyDate(day.getTime() / 1000, today)[0]}
      />
      {starts && !note ? (
        <>
          <Between
            name="recording"
            back={starts.some((start) => start < from) && (() => records.step(-1))}
            forward={starts.some((start) => start > from) && (() => records.step(1))}
            text={timeOfDay(day, cursor)}
          />
          <Timeline day={day} starts={starts} chosen={chosen} cursor={cursor} onMove={records.moveTo} />
        </>
      ) : (
        <View style={[styles.centred, { height: constants.touch * 2.5 + constants.space.s, gap: constants.space.s }]}>
          <Text aria-live="polite" style={styles.value}>
            {note}
          </Text>
          {hasFailed && <Button title="Try Again" onPress={records.tryAgain} />}
        </View>
      )}
      <ModalCalendar
        visible={isCalendarOpen}
        setVisible={openCalendar}
        today={today}
        selectedDate={day}
        setSelectedDate={records.openDay}
      />
    </RecordPage>
  );
}

/**
 * Seconds are added to the day's own start, so 3661 after midnight reads 01:01:01 on a day without
 * a clock change.
 */
const timeOfDay = (day: Date, seconds: number) =>
  new Date(day.getTime() + seconds * 1000).toLocaleTimeString('en-GB', {
    ...{ hour: '2-digit', minute: '2-digit', second: '2-digit' },
  });
