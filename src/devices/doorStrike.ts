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

export const isReleased = (row: Row): boolean => device.read(row).Reed === 'Open';

export function strikeMotion({ row, waitsFor }: Shown): Motion {
  if (isReleased(row)) return { state: 'Unlocked', openness: 1 };
  return waitsFor(TAKEN.field) || waitsFor(On)
    ? { state: 'Unlocking', heading: 'Open' }
    : { state: 'Locked', openness: 0 };
}

/** For as long as the relay's pulse lasts. It has begun when the relay shows it; of a short one only the hub's reply tells. */
export function releaseStrike(control: Control) {
  if (strikeMotion(control).state !== 'Locked') return;
  const { row, change } = control;
  const lasts = (device.read(row).pulse ?? 1) * HALF_SECOND;
  change(device.command('toggleLightPower', row, !isPowered(row)), {
    ...(lasts < SEEN && TAKEN),
    effect: { lasts, shown: { [Reed]: 'Open' } },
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
  settings: doorStrikeSettings,
});
