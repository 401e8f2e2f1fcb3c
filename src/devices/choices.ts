/** What devices can be set to, in the words that people read: for the pages that offer it, and for the lines that tell what is set. */
import { type Row, room } from '../protocol';
import { type Choice, choice, named, numbered } from '../state/selection';

/** The numbers of the rooms of a location; "0" is none. */
export const deviceRoom = (rooms: readonly Row[]): Choice<string> => ({
  intro: 'Organize device to a room',
  options: [
    { value: '0', label: 'No Room' },
    ...rooms.map(room.read).flatMap(({ roomNo, name }) => (Number(roomNo) > 0 ? { value: roomNo, label: name } : [])),
  ],
});

export const powerOnOption = choice({
  intro: 'Set device power on default setting',
  options: numbered(['Use global set', 'No change', 'Turn on', 'Turn on white']),
});

export const switchType = choice({
  intro: 'Set wall switch type',
  options: named({ 0: 'Latching', 1: 'Momentary' }),
});

export const switchLed = choice({
  intro: 'Set wall switch led on-off setting',
  options: named({ 0: 'On-On', 1: 'On-Off' }),
});

/** What a blind does when all devices are switched on, or off. */
const blindAction = (trigger: string) =>
  choice({
    intro: `Select blind action when ${trigger} is triggered`,
    options: numbered(['Disabled', 'Open', 'Close']),
    start: 0,
  });
export const blindAllOn = blindAction('All On');
export const blindAllOff = blindAction('All Off');

/** Whether a power channel generates. */
export const powerChannelType = choice({
  intro: 'Select power channel type',
  options: [
    { value: false, label: 'Consumption' },
    { value: true, label: 'Generation' },
  ],
  start: false,
});
