/** What devices can be set to, in the words that people read: for the pages that offer it, and for the lines that tell what is set. */
import { component, type Row, room } from '../protocol';
import { type Choice, choice, numbered, type Options } from '../state/selection';

/** A location's rooms by their numbers. Room "0", which holds what is in none, isn't one of them. */
export const roomOptions = (rooms: readonly Row[]): Options<string> =>
  rooms.map(room.read).flatMap(({ roomNo, name }) => (Number(roomNo) > 0 ? { value: roomNo, label: name } : []));

export const deviceRoom = (rooms: readonly Row[]): Choice<string> => {
  const options = roomOptions(rooms);
  return {
    intro: options.length > 0 ? 'Organize device to a room' : 'No room has been created. ROOM leads to the first one.',
    options: [{ value: '0', label: 'No Room' }, ...options],
  };
};

export const powerOnOption = choice({
  title: 'Power On Option',
  intro: 'Set device power on default setting',
  options: numbered(['Use global set', 'No change', 'Turn on', 'Turn on white']),
  otherwise: '',
});

/** For the lights of a hub that have no option of their own. */
export const globalPowerOn = choice({
  intro: 'Set what lights do when the power comes back',
  options: numbered(['No change', 'Turn on', 'Turn on white']),
});

export const radioChannel = choice({
  intro: 'Select the radio channel that the hub and the controller share',
  options: numbered(['1', '2', '3', '4', '5', '6', '7', '8'], 1),
});

export const switchType = choice({
  title: 'Switch Type Option',
  intro: 'Set wall switch type',
  options: numbered(['Latching', 'Momentary']),
  otherwise: 'Momentary',
});

export const switchLed = choice({
  title: 'Led On Option',
  intro: 'Set wall switch led on-off setting',
  options: numbered(['On-On', 'On-Off']),
  otherwise: 'On-Off',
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

const optionOf = (row: Row) => ({ label: component.read(row).name, row });

/** What joins the others of a group. */
export const groupMember = (rows: readonly Row[]): Choice<Row> => ({
  intro: 'Select the group target device',
  options: rows.map((row) => ({ ...optionOf(row), value: row })),
  answers: { button: 'Add to Group' },
});
