/*
 * Shows how the electricity used in a range of days divides over the circuits. PowerShares holds
 * the span and the custom range and checks the latter first, so Shares is rendered, and its log
 * loaded, only for a range without a problem. Shares turns the log into one total and the parts of
 * it, drawn as bars, and can have a custom range mailed. Each DayLine changes one end of that
 * range.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { tell } from '../../control/infoMessage';
import { ask } from '../../control/questions';
import { sendOrTell } from '../../control/sendOrTell';
import { useBusy } from '../../control/useBusy';
import { useCloudLog, useToday } from '../../data';
import { type DayRange, lastDays, rangeProblem } from '../../energy/periods';
import { measuresOf } from '../../energy/powerLog';
import { loadShares, mailReport, sharesOf } from '../../energy/powerShares';
import { usePowerMonitor } from '../../energy/usePowerMonitor';
import { PageScroll } from '../../frames/PageScroll';
import { IconCalendar } from '../../icons/life';
import type { Row } from '../../protocol';
import { appState } from '../../state/app';
import { seriesColor } from '../../theme/colors';
import { useLife } from '../../theme/LifeTheme';
import { prettyDateText } from '../../values/dates';
import { ChoiceRow } from '../../widgets/ChoiceRow';
import { ModalCalendar } from '../../widgets/ModalCalendar';
import { Button, Touch } from '../../widgets/Touch';
import { AwaitedFigures } from './ChartFrame';
import { UseBar } from './UseBar';

interface DayProps {
  title: string;
  day: Date;
  onChoose: (day: Date) => void;
}

/**
 * The calendar is mounted only while it is open, so each opening starts from the current `day`. It
 * closes through `setOpen`, which it gets as `setVisible`.
 */
function DayLine({ title, day, onChoose }: DayProps) {
  const { styles } = useLife();
  const [isOpen, setOpen] = useState(false);
  const today = useToday();
  // A Date counts in milliseconds and the text is made from seconds, hence the division.
  const text = prettyDateText(day.getTime() / 1000, 'Day') ?? '';
  return (
    <View style={styles.fill}>
      <Touch label={`${title}, ${text}`} onPress={() => setOpen(true)} style={styles.listRow}>
        <View style={styles.fill}>
          <Text style={styles.note}>{title}</Text>
          <Text style={styles.strong}>{text}</Text>
        </View>
        <IconCalendar style={styles.icon} />
      </Touch>
      {isOpen && (
        <ModalCalendar
          visible
          setVisible={setOpen}
          subtitle={title}
          today={today}
          selectedDate={day}
          setSelectedDate={onChoose}
        />
      )}
    </View>
  );
}

/**
 * The first entries are also the type of the `span` state below, so a new span needs only a new
 * line here, and a decision on which range it stands for.
 */
const spans = [
  ['last', 'Last 30 Days'],
  ['custom', 'Customize Period'],
] as const;

/** The month so far. */
function thisMonth(): DayRange {
  // Read once, so year, month and day belong to the same moment. Both ends are local midnights: on
  // 17 May this gives 1 May to 17 May, and on the first of a month both ends are the same day.
  const now = new Date();
  const [year, month] = [now.getFullYear(), now.getMonth()];
  return { from: new Date(year, month, 1), to: new Date(year, month, now.getDate()) };
}

interface SharesProps {
  uid: string;
  range: DayRange;
  /** They can be had by e-mail. */
  isMailed: boolean;
}

function Shares({ uid, range, isMailed }: SharesProps) {
  const { styles, constants } = useLife();
  const { space, warnColor } = constants;
  // `during` wraps the mailing and `isMailing` disables the button meanwhile, which keeps a second
  // tap from sending another report.
  const [isMailing, during] = useBusy();
  const { monitor, channels } = usePowerMonitor(uid);
  const { log, failed, again } = useCloudLog(loadShares, { uid, range });

  // Both figures come from the same total, each by its own factor, so energy and cost cannot drift
  // apart.
  const { energy, cost } = measuresOf(monitor);
  // Runs before the log is there too, with undefined datasets; AwaitedFigures is told by `isThere`
  // whether there is something to show.
  const { total, shares } = sharesOf(log?.datasets, channels);

  const mail = async () => {
    // Only a plain false stops here. While `signedIn` is still undefined the report is sent, and
    // sendOrTell deals with the outcome.
    if (appState().signedIn === false) return void ask('Login to farreach account is required');
    if (await sendOrTell(mailReport(uid, range, log?.datasets))) {
      tell('info|Export data file has been sent to your farreach account email.');
    }
  };

  // A part of 0.256 is written as "25.6%", while the bar takes the 0.256 itself. A share without a
  // channel uses its name as key and gets no colour, so UseBar falls back to its dim one.
  return (
    <AwaitedFigures isThere={!!log} {...{ failed, again }}>
      <View style={{ borderLeftWidth: 4, borderLeftColor: warnColor, paddingLeft: space.m }}>
        <Text style={styles.note}>Estimated power consumption</Text>
        <Text style={styles.title}>
          {`${(total * energy.factor).toFixed(1)}kWh ( ~ $${(total * cost.factor).toFixed(2)})`}
        </Text>
      </View>
      {shares.map(({ channel, name, part }) => (
        <UseBar
          key={channel ?? name}
          name={name}
          text={`${(100 * part).toFixed(1)}%`}
          part={part}
          colour={channel === undefined ? undefined : seriesColor(constants, channel)}
        />
      ))}
      {isMailed && <Button title="Export to email" disabled={isMailing} onPress={() => void during(mail())} />}
    </AwaitedFigures>
  );
}

/** What each circuit has had of all that was used, and what that has cost. */
export function PowerShares({ row: [uid = ''] }: { row: Row }) {
  const { styles, constants } = useLife();
  const { m, l, xl } = constants.space;
  const [span, setSpan] = useState<(typeof spans)[number][0]>('last');
  // The function itself is passed, not its result, so it runs for the first render only. The range
  // lives here and not in Shares, and thus survives a switch to the last 30 days and back.
  const [range, setRange] = useState(thisMonth);
  const today = useToday();
  const isCustom = span === 'custom';
  // A custom range with a problem does not block the last 30 days, as it is checked only while it
  // is in use.
  const problem = isCustom && rangeProblem(range);
  return (
    <PageScroll contentContainerStyle={{ gap: l, paddingHorizontal: m, paddingBottom: xl }}>
      <ChoiceRow label="Period" choices={spans} chosen={span} onChoose={setSpan} />
      {isCustom && (
        <View style={styles.row}>
          <DayLine title="Start date" day={range.from} onChoose={(from) => setRange({ ...range, from })} />
          <DayLine title="End date" day={range.to} onChoose={(to) => setRange({ ...range, to })} />
        </View>
      )}
      {problem ? (
        <Text role="status" style={[styles.value, { textAlign: 'center' }]}>
          {problem}
        </Text>
      ) : (
        <Shares uid={uid} range={isCustom ? range : lastDays(30, today)} isMailed={isCustom} />
      )}
    </PageScroll>
  );
}
