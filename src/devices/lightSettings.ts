/** What can be set of a lamp or dimmer. */
import { leadsTo, settings, switchLine } from '../control/settings';
import { device, type Row } from '../protocol';
import { deviceKind } from '../protocol/words/deviceKinds';
import { lightEffects } from '../protocol/words/lightEffects';
import { openExtra } from '../state/navigation';
import { type BoundInputs, boundInputLines, useBoundInputs } from './boundInputs';
import { powerOnOption, switchLed, switchType } from './choices';
import { groupLine } from './groups';
import { alarmWords } from './lightAlarm';
import { occupancySections } from './occupancySettings';

/**
 * Tests for undefined and not for a falsy value, so that a switch type of 0 still shows the lines
 * for the wall switch.
 */
const hasSwitch = (row: Row) => device.read(row).switchType !== undefined;

/**
 * Writes the same Fx field as the lamp's other effects. Switching it on therefore replaces an
 * effect that is running, and switching it off leaves the lamp with none. The states are listed as
 * off, then on.
 */
export const adaptiveBrightnessSwitch = switchLine<typeof device, BoundInputs>(device, {
  kind: 'switch',
  set: 'setLightFx',
  title: 'Adaptive Brightness',
  states: [lightEffects.none, lightEffects.autoBrightness],
  fromAfar: true,
  // Objects only on the way to on: a lamp that already adapts can be switched off even when its
  // light sensor is gone. When nothing stands against it the result is false, otherwise the text
  // to show.
  refuses: (row, { lightSensors }) =>
    device.read(row).Fx !== lightEffects.autoBrightness &&
    lightSensors.length === 0 &&
    'info|Sensor for auto brightness is not configured',
});

/**
 * The bound inputs loaded by useFacts are what the adaptive brightness switch checks for light
 * sensors, so that switch needs a page that provides them.
 */
export const lightSettings = settings(device, {
  name: 'renameLight',
  about: { Category: 'Light' },
  isLocal: true,
  useFacts: useBoundInputs,
  sections: [
    {
      lines: [
        { kind: 'picker', set: 'setWallSwitchType', title: 'Type', if: hasSwitch, choice: switchType },
        { kind: 'picker', set: 'setWallSwitchLedOn', title: 'Led On', if: hasSwitch, choice: switchLed },
        groupLine,
        ...boundInputLines,
        {
          kind: 'stepper',
          set: 'setLightBrightnessLimit',
          title: 'Minimum Brightness',
          unit: '%',
          step: 5,
          // Only dimmers have this limit; lowestBrightness in the light module likewise takes it
          // as 0 for other lamps.
          if: (row) => deviceKind(device.read(row).Type) === 'dimmer',
        },
        { kind: 'picker', set: 'setWallSwitchPowerOn', title: 'Power On', choice: powerOnOption },
        {
          kind: 'fact',
          title: 'Alarm',
          fromAfar: true,
          says: alarmWords,
          open: ({ row }) => openExtra(row, 'LightAlarm'),
        },
      ],
    },
    ...occupancySections,
    {
      note: 'Adaptive brightness will automatically adjust light brightness based on room ambient brightness.',
      lines: [adaptiveBrightnessSwitch],
    },
    { changedBy: 'installer', lines: [leadsTo('Diagnostics', 'LampDiagnosis')] },
  ],
  remove: { command: (row) => device.command('deleteDevice', row) },
});
