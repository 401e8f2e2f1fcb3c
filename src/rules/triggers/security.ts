/** The alarm, and what cameras notice. */
import { camera, securitySystem } from '../../protocol';
import { choice } from '../option';
import { becomes, EVENT, either, happening, type Reads, STATE, type TriggerOption } from './option';

/** Cameras tell of a moment. */
const noticed = <const K extends string>(key: K, field: string, text: string, reads: Reads) => ({
  category: 'Security' as const,
  key,
  of: { cameras: [field, reads] as const },
  event: ['%2v', '', ''],
  ...happening(text),
});

/**
 * Arming can be an event or a state, while what cameras notice is an event only, with empty
 * operator and value and nothing to choose. newTrigger therefore gives none of the camera options
 * to a recipe that has its event already. Motion is the wider of the two that watch for people: it
 * asks for "human" and "windoor", where Detect Human asks for "human" alone.
 */
export const securityTriggers = [
  {
    category: 'Security',
    key: 'Armed',
    of: { system: ['ArmMode', (row) => securitySystem.read(row).ArmMode] },
    ...either('=', '0'),
    picker: {
      choices: [
        choice('armed', EVENT, '=', '1'),
        choice('disarmed', EVENT, '=', '0'),
        choice('in arm', STATE, '=', '1'),
        choice('in disarm', STATE, '=', '0'),
      ],
    },
    // Only "1" reads as armed. The condition picks between the bare "armed" of an event and the
    // "is armed" of a state.
    says: (value, _operator, condition) => [
      becomes(condition) ? '[System] $' : '[System] is $',
      value === '1' ? 'armed' : 'disarmed',
    ],
  },
  {
    ...noticed('Ring', 'Ring', '[Doorbell] rings', (row, home) => home.hasHappened(camera.read(row).camKey)),
  },
  noticed('Detect Human', 'Human', 'Human detected[| by ~]', (row, home) => home.sees(row, 'human')),
  noticed('Detect Motion', 'Motion', 'Motion detected[| by ~]', (row, home) => home.sees(row, 'human', 'windoor')),
  noticed('Detect Sound', 'Sound', 'Sound detected[| by ~]', (row, home) => home.sees(row, 'message')),
] as const satisfies readonly TriggerOption[];
