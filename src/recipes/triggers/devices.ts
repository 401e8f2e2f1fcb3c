/** What is switched, opened and closed in the house. */
import { choice, type Told } from '../options';
import { becomes, EVENT, either, STATE, switched, type TriggerOption } from './option';

const wallButton = <const B extends 1 | 2 | 3>(button: B) => ({
  category: 'Wall Switch' as const,
  title: `Button ${button}` as const,
  field: `But${button}`,
  event: [EVENT, '=', '1'],
  picker: { choices: [choice('pressed', EVENT, '=', '1'), choice('hold', EVENT, '=', '2')] },
  says: (value: string): Told => [`Button ${button} $`, value === '2' ? 'held' : 'pressed'],
});

export const deviceTriggers = [
  { category: 'Lighting', title: 'On/Off', field: 'On', ...either('=', '1'), ...switched('Light') },

  { category: 'Smart Power', title: 'On-Off', field: 'On', ...either('=', '1'), ...switched('Power') },

  {
    category: 'Garage Door',
    title: 'Open/Close',
    field: 'Reed',
    ...either('=', '0'),
    picker: {
      choices: [
        choice('opened', EVENT, '=', '0'),
        choice('closed', EVENT, '=', '1'),
        choice('is open', STATE, '=', '0'),
        choice('is closed', STATE, '=', '1'),
      ],
    },
    says: (value, _operator, condition) =>
      becomes(condition)
        ? ['Garage door $', value === '1' ? 'closed' : 'opened']
        : ['Garage door is $', value === '1' ? 'closed' : 'open'],
    owns: (condition) => !condition.startsWith('%gdi'),
  },
  {
    category: 'Garage Door',
    title: 'Left Unclosed',
    field: 'Reed',
    event: ['%gdi5', '=', '0'],
    picker: { choices: [choice('5 Minutes', '%gdi5', '=', '0'), choice('15 Minutes', '%gdi', '=', '0')] },
    says: (_value, _operator, condition) => [`Garage door left open ${condition === '%gdi5' ? 5 : 15} mins`],
    owns: (condition) => condition.startsWith('%gdi'),
  },

  {
    category: 'Blind',
    title: 'Open-Close',
    field: 'BldPos',
    ...either('>', '50'),
    picker: {
      choices: [
        choice('opened', EVENT, '>', '50'),
        choice('closed', EVENT, '<', '10'),
        choice('is open', STATE, '>', '50'),
        choice('is closed', STATE, '<', '10'),
      ],
    },
    says: (_value, operator, condition) =>
      becomes(condition)
        ? ['Blind $', operator === '>' ? 'opened' : 'closed']
        : ['Blind is $', operator === '>' ? 'open' : 'closed'],
  },

  wallButton(1),
  wallButton(2),
  wallButton(3),
] as const satisfies readonly TriggerOption[];
