/** The garden. */
import { choice } from '../options';
import { becomes, EVENT, either, happening, STATE, type TriggerOption } from './option';

export const wateringTriggers = [
  {
    category: 'Irrigation',
    title: 'Program Running',
    field: 'CurrentProgram',
    ...either('!', '9'),
    picker: { choices: [choice('start running', EVENT, '!', '9'), choice('is running', STATE, '!', '9')] },
    says: (_value, _operator, condition) => ['Program $', becomes(condition) ? 'starts running' : 'is running'],
  },
  {
    category: 'Irrigation',
    title: 'Controller Error',
    field: 'CtrlErr',
    ...either('=', '1'),
    ...happening('Controller error detected'),
  },
  {
    category: 'Irrigation',
    title: 'Station State',
    field: 'State',
    ...either('!', '0'),
    picker: {
      choices: [
        choice('starts running', EVENT, '!', '0'),
        choice('finish running', EVENT, '=', '0'),
        choice('is running', STATE, '!', '0'),
        choice("isn't running", STATE, '=', '0'),
      ],
    },
    says(_value, operator, condition) {
      const [starts, ends] = becomes(condition)
        ? ['starts running', 'finishes running']
        : ['is running', "isn't running"];
      return ['Station $', operator === '=' ? ends : starts];
    },
  },
  {
    category: 'Irrigation',
    title: 'Error Code',
    field: 'Error',
    ...either('!', '0'),
    ...happening('Station error detected'),
  },
] as const satisfies readonly TriggerOption[];
