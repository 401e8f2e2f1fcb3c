/** Electric latches on a relay: a pulse lets the door be pushed open. */

import { kind } from '../control/kind';
import { doorStrikeSettings } from './outputSettings';
import { deviceAnswers, isPowered, togglePower } from './switched';

export const doorStrikeKind = kind({
  types: ['CACRDS', 'CVFCDS', 'CGPODS'],
  category: 'Doors',
  title: 'Door Strike',
  word: 'Door Strike',
  isOn: isPowered,
  toggle: togglePower,
  answers: deviceAnswers,
  settings: doorStrikeSettings,
});
