/** What a device does by itself once its room is empty, and when somebody comes in. */
import { type GivenLine, type Section, switchLine } from '../control/settings';
import { device, type Row } from '../protocol';
import type { BoundInputs } from './boundInputs';

const isSensing = (row: Row) => device.read(row).qelsor;

type Sensed = Section<GivenLine<typeof device, BoundInputs>, BoundInputs>;

const stage = (title: string, delay: 'occDelay1' | 'occDelay2', level: 'occLevel1' | 'occLevel2'): Sensed => ({
  title,
  if: isSensing,
  lines: [
    {
      kind: 'stepper',
      set: 'setOccSensStrategy',
      field: delay,
      title: 'Silent time',
      spoken: `${title} silent time`,
      unit: 'mins',
      among: [3, 5, 10, 15, 20, 30, 60],
    },
    {
      kind: 'stepper',
      set: 'setOccSensStrategy',
      field: level,
      title: 'Dim to',
      spoken: `${title} dim to`,
      unit: '%',
      step: 5,
    },
  ],
});

export const qelsorSwitch = switchLine<typeof device, BoundInputs>(device, {
  kind: 'switch',
  set: 'setLightQelsor',
  title: 'Qelsor',
  refuses: (row, { occupancySensors, isUnread }) =>
    !isSensing(row) && !isUnread && occupancySensors.length === 0 && 'info|Sensor for Qelsor is not configured',
});

export const occupancySections: readonly Sensed[] = [
  {
    note: 'Qelsor will automatically switch off lights when detects a room is unoccupied.',
    lines: [
      qelsorSwitch,
      { kind: 'switch', set: 'setOccSensStrategy', field: 'occAutoOn', title: 'Auto on', if: isSensing },
    ],
  },
  stage('Stage 1', 'occDelay1', 'occLevel1'),
  stage('Stage 2', 'occDelay2', 'occLevel2'),
];
