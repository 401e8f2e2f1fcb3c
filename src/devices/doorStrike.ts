/** Electric latches on a relay: a pulse lets the door be pushed open. The relay's own state says nothing about the door. */
import { kind, type Motion } from '../control/kind';
import { type Control, type Shown, TAKEN } from '../data';
import { device, type Row } from '../protocol';
import { doorStrikeSettings } from './outputSettings';
import { deviceAnswers, isPowered } from './switched';

const { On, Reed } = device.at;
const HALF_SECOND = 500;
/** A pulse that lasts so long is seen in the relay's row, whoever reads it in between. */
const SEEN = 5000;
/** Stands in place of what the contact says for as long as the pulse lasts. */
const RELEASED = 'Released';

export const isReleased = (row: Row): boolean => row[Reed] === RELEASED;
const isAsked = ({ waitsFor }: Pick<Shown, 'waitsFor'>) => waitsFor(TAKEN.field) || waitsFor(On);

export function strikeMotion(shown: Shown): Motion {
  if (isReleased(shown.row)) return { state: 'Unlocked', openness: 1 };
  if (isAsked(shown)) return { state: 'Unlocking', heading: 'Open' };
  return device.read(shown.row).Reed === 'Open' ? { state: 'Open', openness: 1 } : { state: 'Locked', openness: 0 };
}

/**
 * For as long as the relay's pulse lasts. It has begun when the relay shows it; of a short one only the hub's reply tells.
 * What the contact says holds nobody back: the door may stand ajar, and the next visitor is at it.
 */
export function releaseStrike(control: Control) {
  const { row, change } = control;
  if (isReleased(row) || isAsked(control)) return;
  const lasts = (device.read(row).pulse ?? 1) * HALF_SECOND;
  change(device.command('toggleLightPower', row, !isPowered(row)), {
    ...(lasts < SEEN && TAKEN),
    effect: { lasts, shown: { [Reed]: RELEASED } },
  });
}

export const doorStrikeKind = kind({
  types: ['CACRDS', 'CVFCDS', 'CGPODS'],
  category: 'Doors',
  title: 'Door Strike',
  word: 'Door Strike',
  isOn: isReleased,
  motion: strikeMotion,
  toggle: releaseStrike,
  answers: deviceAnswers,
  settings: () => doorStrikeSettings,
});
