/** What is switched, opened and closed in the house. */
import { device } from '../../protocol';
import { choice, type Told } from '../option';
import { becomes, EVENT, either, type Reads, STATE, switched, type TriggerOption } from './option';

const isOn: Reads = (row) => device.read(row).On;
const isShut: Reads = (row) => device.read(row).Reed !== 'Open';

const wallButton = <const B extends 1 | 2 | 3>(button: B) => ({
  category: 'Wall Switch' as const,
  key: `Button ${button}` as const,
  of: {
    switches: [`But${button}`, ([uid, group, idx], home) => home.hasHappened(`${uid}_${group}_${idx}_But${button}`)],
  } satisfies TriggerOption['of'],
  event: [EVENT, '=', '1'],
  picker: { choices: [choice('pressed', EVENT, '=', '1'), choice('hold', EVENT, '=', '2')] },
  says: (value: string): Told => [`Button ${button}[| of ~] $`, value === '2' ? 'held' : 'pressed'],
});

export const deviceTriggers = [
  { category: 'Lighting', key: 'On/Off', of: { lamps: ['On', isOn] }, ...switched('[Light]') },

  { category: 'Smart Power', key: 'On-Off', of: { plugs: ['On', isOn] }, ...switched('[Power]') },

  {
    category: 'Garage Door',
    key: 'Open/Close',
    of: { doors: ['Reed', isShut] },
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
        ? ['[Garage door] $', value === '1' ? 'closed' : 'opened']
        : ['[Garage door] is $', value === '1' ? 'closed' : 'open'],
    owns: (condition) => !condition.startsWith('%gdi'),
  },
  {
    category: 'Garage Door',
    key: 'Left Unclosed',
    of: { doors: ['Reed', isShut] },
    event: ['%gdi5', '=', '0'],
    picker: { choices: [choice('5 Minutes', '%gdi5', '=', '0'), choice('15 Minutes', '%gdi', '=', '0')] },
    says: (_value, _operator, condition) => [`[Garage door] left open ${condition === '%gdi5' ? 5 : 15} mins`],
    owns: (condition) => condition.startsWith('%gdi'),
  },

  {
    category: 'Blind',
    key: 'Open-Close',
    of: { blinds: ['BldPos', (row) => device.read(row).Pos] },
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
        ? ['[Blind] $', operator === '>' ? 'opened' : 'closed']
        : ['[Blind] is $', operator === '>' ? 'open' : 'closed'],
  },

  wallButton(1),
  wallButton(2),
  wallButton(3),
] as const satisfies readonly TriggerOption[];
