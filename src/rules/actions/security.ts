/*
 * Lists what recipes can do with security systems and cameras, as plain data that the index joins
 * to the other lists and searches by category and field. Shared helpers supply most wordings and
 * pickers; arming brings its own.
 */
import { choice } from '../option';
import { type ActionOption, done, switchWords } from './option';

export const securityActions = [
  {
    category: 'Security',
    key: 'Arm',
    field: 'confArmMode',
    starts: ['1'],
    picker: { choices: [choice('Arm', '1'), choice('Disarm', '0')] },
    // Only '0' disarms in the wording; a missing value reads 'Arm'.
    says: ([value]) => ['$ [security system]', value === '0' ? 'Disarm' : 'Arm'],
  },
  { category: 'Security', key: 'Alarm All', field: 'alarmAll', ...done('Sound all alarms') },
  { category: 'Security', key: 'Alarm', field: 'alarm', ...done('Sound the alarm[| of ~]') },
  { category: 'Security', key: 'Chime', field: 'dingdong', ...done('Ring the chime[| of ~]') },
  { category: 'Security', key: 'Light', field: 'camLED', ...switchWords("[the camera]'s light") },
] as const satisfies readonly ActionOption[];
