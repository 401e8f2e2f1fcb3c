/*
 * Describes the settings pages of an irrigation controller and of a single station as lists of
 * lines, each of which knows how to read its value from a row and, where it can be changed, which
 * command to send. The controller's page also gets a second row through useSettingsRow, and the RF
 * channel line reads its value from there instead of from the controller. The station's page
 * mainly shows texts worked out in irrigationStation; it changes only the soak switch and the
 * station's mode. Both pages build their error line with the same helper and differ just in the
 * function that words the fault.
 */
import {
  configPassword,
  type Fact,
  members,
  type Picker,
  STEPPER_PAUSE,
  type Stepper,
  settings,
} from '../control/settings';
import { type SettingsRow, useSettingsRow } from '../control/useSettingsRow';
import { send } from '../data';
import { appCommand, irrigationSystem, type Row, settingsSystem, station } from '../protocol';
import { about, navigation } from '../state/navigation';
import { radioChannel } from './choices';
import {
  irrigationFault,
  isStationUsed,
  lastRunText,
  nextRunText,
  runTimeText,
  stationFault,
  weeklyText,
} from './irrigationStation';

const minutes = { unit: ['min', 'mins'] } as const;

const fault = (says: (row: Row) => string): Fact<unknown> => ({
  kind: 'fact',
  title: 'Error Code',
  // An empty text stands for no fault, so a healthy device has no such line.
  if: (row) => says(row) !== '',
  says,
  // No test is needed here, because the line is only shown while there is a fault.
  warns: () => true,
});

const stationCount: Stepper<unknown> = {
  kind: 'stepper',
  title: 'Number of Stations',
  step: 1,
  range: () => [0, 24],
  value: (row) => irrigationSystem.read(row).NoOfStations,
  set({ row, reported, change }, count) {
    // The old count has to come from the reported row, since it decides which stations are
    // dropped.
    const { uid, NoOfStations = 0 } = irrigationSystem.read(reported);
    const unpin = () => {
      // Indexes start at 0: going from 8 stations to 5 sends the message for 5, 6 and 7. With a
      // higher count the loop has no turn.
      for (let idx = count; idx < NoOfStations; idx++) {
        void send(appCommand('cleanPinned', uid, station.group, String(idx)));
      }
    };
    change(irrigationSystem.command('setReticNoOfStations', row, count), { pause: STEPPER_PAUSE, onDone: unpin });
  },
};

const channelOf = (own: Row | undefined) => settingsSystem.read(own).rfChOrBeep;

const radio: Picker<SettingsRow> = {
  kind: 'picker',
  title: 'RF Channel',
  if: (_row, { own }) => channelOf(own) !== undefined,
  choice: radioChannel,
  value: (_row, { own }) => channelOf(own),
  waits: (row, { waitsFor }) => waitsFor(irrigationSystem.command('setRfCh', row, 1)),
  // The command goes to the controller, but the channel is read from the other row, so that row
  // has to show the chosen channel before the order counts as fulfilled.
  set: ({ row }, channel: number, { order }) =>
    order(irrigationSystem.command('setRfCh', row, channel), (own) => channelOf(own) === channel),
};

export const irrigationSettings = settings(irrigationSystem, {
  name: 'renameReticSys',
  about: { Category: 'Irrigation' },
  useFacts: useSettingsRow,
  sections: [
    {
      lines: [
        fault(irrigationFault),
        members('Stations'),
        stationCount,
        { kind: 'stepper', set: 'setReticSoakRepeats', title: 'Soak Repeats' },
        { kind: 'stepper', set: 'setReticSoakPauseMins', title: 'Soak Pause', ...minutes },
        { kind: 'stepper', set: 'setReticManualRunMins', title: 'Manual Run', ...minutes },
        { kind: 'stepper', set: 'setReticTestRunMins', title: 'Test Run', ...minutes },
        { kind: 'switch', set: 'ignoreLowCurrentFault', title: 'Ignore Low Current' },
        radio,
      ],
    },
    { changedBy: 'installer', lines: [configPassword] },
  ],
});

const told = (title: string, says: (row: Row) => string, open?: Fact<undefined>['open']): Fact<undefined> => ({
  kind: 'fact',
  title,
  says,
  open,
});

export const stationSettings = settings(station, {
  name: 'renameReticStation',
  about: { Category: 'Irrigation', Type: 'Station' },
  sections: [
    {
      lines: [
        fault(stationFault),
        told('Next Run', nextRunText),
        told('Run Time', runTimeText),
        told('Last Run', lastRunText),
        told('Weekly', weeklyText, ({ row }) => navigation.navigate('LifeChart', about(row))),
        { kind: 'switch', set: 'setReticStationSoak', title: 'Soak/Cycle' },
        {
          kind: 'switch',
          title: 'Enabled',
          value: isStationUsed,
          // On is mode 0, not 1: a station enabled again follows its programs and doesn't start to
          // run by hand.
          set: ({ row, change }, on) => change(station.command('setReticStationMode', row, on ? 0 : 2)),
        },
      ],
    },
  ],
});
