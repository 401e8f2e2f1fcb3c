/** What is switched, opened and closed in the house. */
import { device } from '../../protocol';
import { choice, pictured, type Told } from '../option';
import { becomes, EVENT, either, type Reads, STATE, switched, type TriggerOption } from './option';

const isOn: Reads = (row) => device.read(row).On;
/**
 * Whatever isn't "Open" counts as shut, a missing value too. The reading tells whether the door is
 * shut, not whether it is open, which is why the garage door below has "0" for open and "1" for
 * closed.
 */
const isShut: Reads = (row) => device.read(row).Reed !== 'Open';

type Compared = readonly [operator: string, value: string];

/** What opens and closes, and how an open and a shut one compare. */
const opening = (name: string, open: Compared, shut: Compared) => ({
  ...either(...open),
  picker: {
    choices: [
      choice('opened', EVENT, ...open),
      choice('closed', EVENT, ...shut),
      choice('is open', STATE, ...open),
      choice('is closed', STATE, ...shut),
    ],
  },
  // With a common operator the value decides, otherwise the operator does. A garage door has "="
  // for both, so "1" is closed. A blind has ">" and "<", so "<" with "20" still reads as closed
  // although the choice here stores "10".
  says(value: string, operator: string, condition: string): Told {
    // A blind that was set up elsewhere may have other limits.
    const isShut = open[0] === shut[0] ? value === shut[1] : operator === shut[0];
    return becomes(condition)
      ? [`${name} $`, isShut ? 'closed' : 'opened']
      : [`${name} is $`, isShut ? 'closed' : 'open'];
  },
});

/**
 * Each number is both the end of the name that hasHappened is asked for and the value that the
 * choices below store, so the two have to stay in step.
 */
const [PRESSED, HELD] = [1, 2];
/**
 * The reader asks for a press first and then for a hold, and gives the first that has happened, or
 * 0 for neither. There is no state to start from, so newTrigger gives nothing for a recipe that
 * has its event already.
 */
const wallButton = <const B extends 1 | 2 | 3>(button: B) => ({
  category: 'Wall Switch' as const,
  key: `Button ${button}` as const,
  of: {
    switches: [
      `But${button}`,
      ([uid, group, idx], home) =>
        [PRESSED, HELD].find((how) => home.hasHappened(`${uid}_${group}_${idx}_But${button}_${how}`)) ?? 0,
    ],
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
    ...opening('[Garage door]', ['=', '0'], ['=', '1']),
    // Both options for garage doors have the same category, kind and field, so only the condition
    // tells them apart. Without this, the search would stop here for "%gdi" and "%gdi5" too, as
    // this option comes first.
    owns: (condition) => !condition.startsWith('%gdi'),
  },
  {
    category: 'Garage Door',
    key: 'Left Unclosed',
    of: { doors: ['Reed', isShut] },
    event: ['%gdi5', '=', '0'],
    picker: {
      choices: [pictured('5 Minutes', 'Clock', '%gdi5', '=', '0'), pictured('15 Minutes', 'Clock', '%gdi', '=', '0')],
    },
    // The length of time is in the condition and not in the value: "%gdi5" is 5 minutes, and plain
    // "%gdi" is 15.
    says: (_value, _operator, condition) => [`[Garage door] left open ${condition === '%gdi5' ? 5 : 15} mins`],
    owns: (condition) => condition.startsWith('%gdi'),
  },

  {
    category: 'Blind',
    key: 'Open-Close',
    of: { blinds: ['BldPos', (row) => device.read(row).Pos] },
    ...opening('[Blind]', ['>', '50'], ['<', '10']),
  },

  wallButton(1),
  wallButton(2),
  wallButton(3),
] as const satisfies readonly TriggerOption[];
