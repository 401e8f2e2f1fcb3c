/** Electric latches on a relay: a pulse lets the door be pushed open. The relay's own state says nothing about the door. */
import { kind, type Motion } from '../control/kind';
import { type Control, type Shown, TAKEN } from '../data';
import { device, type Row } from '../protocol';
import { doorStrikeSettings } from './outputSettings';
import { deviceAnswers, isPowered } from './switched';

const { Reed } = device.at;
const HALF_SECOND = 500;

export const isReleased = (row: Row): boolean => device.read(row).Reed === 'Open';

export function strikeMotion({ row, waitsFor }: Shown): Motion {
  if (isReleased(row)) return { state: 'Unlocked', openness: 1 };
  return waitsFor(TAKEN.field) ? { state: 'Unlocking', heading: 'Open' } : { state: 'Locked', openness: 0 };
}

/** For as long as the relay's pulse lasts, which begins when its hub has taken the order. */
export function releaseStrike(control: Control) {
  if (strikeMotion(control).state !== 'Locked') return;
  const { row, change } = control;
  const lasts = (device.read(row).pulse ?? 1) * HALF_SECOND;
  change(device.command('toggleLightPower', row, !isPowered(row)), {
    ...TAKEN,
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
