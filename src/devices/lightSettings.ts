/** What can be set of a lamp or dimmer. */
import { leadsTo, settings } from '../control/settings';
import { device, type Row, wallSwitch } from '../protocol';
import { lightEffects } from '../protocol/words/lightEffects';
import { openExtra } from '../state/navigation';
import { labelOf } from '../state/selection';
import { powerOnOption, switchLed, switchType } from './choices';
import { groupLine, NO_GROUP } from './groups';
import { alarmWords } from './lightAlarm';
import { useHouse } from './useHouse';

const DEVICE_GROUP = 1;

/** Wall switches have sensors for the group of lights that they serve. */
function useSensors(row: Row) {
  const rows = useHouse(row);
  const { uid, Group = NO_GROUP } = device.read(row);
  const switches = rows.map(wallSwitch.read).filter((each) => each.Type === 'SWITCH' && each.uid === uid);
  return {
    hasOccupancySensor:
      Group !== NO_GROUP && switches.some(({ OccSys, OccNo }) => OccSys === DEVICE_GROUP && OccNo === Group),
    hasLightSensor: Group !== NO_GROUP && switches.some(({ LiNo }) => LiNo === Group),
  };
}

const isSensing = (row: Row) => device.read(row).qelsor;
const hasSwitch = (row: Row) => device.read(row).switchType !== '';

const stage = (title: string, delay: 'occDelay1' | 'occDelay2', level: 'occLevel1' | 'occLevel2') => ({
  title,
  if: isSensing,
  lines: [
    {
      set: 'setOccSensStrategy',
      field: delay,
      title: 'Silent time',
      unit: 'mins',
      among: [3, 5, 10, 15, 20, 30, 60],
    },
    { set: 'setOccSensStrategy', field: level, title: 'Dim to', unit: '%', step: 5 },
  ] as const,
});

export const lightSettings = settings(device, {
  name: 'renameLight',
  about: { Category: 'Light' },
  hasPlace: true,
  isLocal: true,
  useFacts: useSensors,
  sections: [
    {
      lines: [
        {
          kind: 'fact',
          title: 'Type',
          if: hasSwitch,
          says: (row) => labelOf(switchType.options, device.read(row).switchType) ?? '',
        },
        {
          kind: 'fact',
          title: 'Led On',
          if: hasSwitch,
          says: (row) => labelOf(switchLed.options, device.read(row).ledMode) ?? '',
        },
        groupLine,
        { set: 'setWallSwitchPowerOn', title: 'Power On', choice: powerOnOption },
        { kind: 'fact', title: 'Alarm', says: alarmWords, open: ({ row }) => openExtra(row, 'LightAlarm') },
      ],
    },
    {
      note: 'Qelsor will automatically switch off lights when detects a room is unoccupied.',
      lines: [
        {
          set: 'setLightQelsor',
          title: 'Qelsor',
          refuses: (row, { hasOccupancySensor }) =>
            !isSensing(row) && !hasOccupancySensor && 'info|Sensor for Qelsor is not configured',
        },
      ],
    },
    stage('Stage 1', 'occDelay1', 'occLevel1'),
    stage('Stage 2', 'occDelay2', 'occLevel2'),
    {
      note: 'Adaptive brightness will automatically adjust light brightness based on room ambient brightness.',
      lines: [
        {
          set: 'setLightFx',
          title: 'Adaptive Brightness',
          states: [lightEffects.none, lightEffects.autoBrightness],
          fromAfar: true,
          refuses: (row, { hasLightSensor }) =>
            device.read(row).Fx !== lightEffects.autoBrightness &&
            !hasLightSensor &&
            'info|Sensor for auto brightness is not configured',
        },
      ],
    },
    { for: 'installer', lines: [leadsTo('Diagnostics', 'LampDiagnosis')] },
  ],
  remove: { command: (row) => device.command('deleteDevice', row) },
});
