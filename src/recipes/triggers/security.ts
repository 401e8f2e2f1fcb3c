/** The alarm, and what cameras notice. */
import { choice } from '../options';
import { becomes, EVENT, either, happening, STATE, type TriggerOption } from './option';

export const securityTriggers = [
  {
    category: 'Security',
    title: 'Armed',
    field: 'ArmMode',
    ...either('=', '0'),
    picker: {
      choices: [
        choice('armed', EVENT, '=', '1'),
        choice('disarmed', EVENT, '=', '0'),
        choice('in arm', STATE, '=', '1'),
        choice('in disarm', STATE, '=', '0'),
      ],
    },
    says: (value, _operator, condition) => [
      becomes(condition) ? 'System $' : 'System is $',
      value === '1' ? 'armed' : 'disarmed',
    ],
  },
  { category: 'Security', title: 'Ring', field: 'Ring', event: ['%2v', '', ''], ...happening('Doorbell rings') },
  {
    category: 'Security',
    title: 'Detect Human',
    field: 'Human',
    event: ['%2v', '', ''],
    ...happening('Human detected'),
  },
  {
    category: 'Security',
    title: 'Detect Motion',
    field: 'Motion',
    event: ['%2v', '', ''],
    ...happening('Motion detected'),
  },
  {
    category: 'Security',
    title: 'Detect Sound',
    field: 'Sound',
    event: ['%2v', '', ''],
    ...happening('Sound detected'),
  },
] as const satisfies readonly TriggerOption[];
