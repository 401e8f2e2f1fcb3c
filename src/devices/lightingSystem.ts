/** What hangs off a hub: people see its devices, and installers set it up as one. */
import { kind } from '../control/kind';
import { configPassword, leadsTo, members, settings } from '../control/settings';
import { forgetFailure, reportFailure } from '../data';
import { deviceSystem } from '../protocol';
import { toPrettyDate } from '../values/dates';
import { setHubClock } from './hubClock';
import { useLastButton } from './useLastPressed';

/**
 * Has no isOn and no toggle, unlike the kinds for lamps and stations: the entry serves to reach
 * the settings below.
 */
export const lightingSystemKind = kind({
  types: ['Devices'],
  category: false,
  isSystem: true,
  title: 'Devices',
  settings: settings(deviceSystem, {
    name: 'renameLightingSys',
    about: { Category: 'Devices' },
    useFacts: useLastButton,
    sections: [
      {
        lines: [
          members('Devices and Switches'),
          leadsTo('Voice Assistants', 'VoiceAssistants'),
          {
            kind: 'fact',
            title: 'Last Button Pressed',
            // The text comes from useLastButton, and an empty one hides the line.
            if: (_row, pressed: string) => pressed !== '',
            says: (_row, pressed: string) => pressed,
          },
          {
            kind: 'fact',
            title: 'Set Clock',
            says(row) {
              // The hub's clock is in milliseconds and is divided to get seconds. The middle one
              // of the three parts is left out, and trim removes the space that an empty day or
              // time would leave.
              const [day, , time] = toPrettyDate(Number(deviceSystem.read(row).clock) / 1000);
              return `${day} ${time}`.trim();
            },
            /** To this device's own. */
            async open({ row }) {
              // An earlier failure is cleared before the new attempt, so that whatever is reported
              // afterwards belongs to this one. Success is silent.
              forgetFailure(row);
              if (!(await setHubClock(row))) reportFailure(row);
            },
          },
        ],
      },
      { changedBy: 'installer', lines: [configPassword] },
    ],
  }),
});
