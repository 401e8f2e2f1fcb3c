/*
 * Lists what recipes can do with a security system, its alarms, chime and camera light. Arming has
 * its own picker and sentence, while the others take theirs from done, which leaves nothing to
 * choose, or from switchWords for on and off. The list is joined with those of the other
 * categories, and an action finds its option again by category and field.
 */
import { choice } from '../options';
import { type ActionOption, done, switchWords } from './option';

export const securityActions = [
  {
    category: 'Security',
    title: 'Arm',
    field: 'confArmMode',
    starts: ['1'],
    picker: { choices: [choice('Arm', '1'), choice('Disarm', '0')] },
    // Only "0" reads as "Disarm"; any other value, or none, reads as "Arm".
    says: ([value]) => ['$ security system', value === '0' ? 'Disarm' : 'Arm'],
  },
  { category: 'Security', title: 'Alarm All', field: 'alarmAll', ...done('Sound all alarms') },
  { category: 'Security', title: 'Alarm', field: 'alarm', ...done('Sound the alarm') },
  { category: 'Security', title: 'Chime', field: 'dingdong', ...done('Ring the chime') },
  { category: 'Security', title: 'Light', field: 'camLED', ...switchWords("the camera's light") },
] as const satisfies readonly ActionOption[];
