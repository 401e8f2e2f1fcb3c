/** Scenes, speakers, and messages to people. */
import type { Told } from '../option';
import { type ActionOption, done, either, percent } from './option';

/** Speakers are found by their name, which stands behind the volume. */
const speakerAction = <const K extends string>(key: K, text: string) => ({
  category: 'Entertainment' as const,
  key,
  field: key.toLowerCase(),
  ...done(text),
  starts: ['30'],
  isNamed: true as const,
});
/** All speakers at once. */
const allSpeakers = <const K extends string>(key: K, text: string) => ({
  category: 'Entertainment' as const,
  key: `${key} All` as const,
  title: key,
  field: `${key.toLowerCase()}All`,
  ...done(text),
  isOld: true as const,
});
/**
 * Must be spread after speakerAction or allSpeakers: it replaces the empty picker and the empty
 * text that `done` gave them.
 */
const volume = (of: string) => ({
  picker: percent(['turquoise', 'lightcyan']),
  // Level '0' has a wording without a value; '30' fills the $ and reads as 30%.
  says: ([level]: readonly string[]): Told => (level === '0' ? [`Mute ${of}`] : [`Set volume of ${of} to $%`, level]),
});

/**
 * What both kinds of message share; each adds its own key, field, first values and wording.
 */
const post = { category: 'Farreach', picker: { page: 'message' }, hasNoDelay: true } as const;

/**
 * The fields keep one speaker and all speakers apart: 'play' is for one, 'playAll' for all. The
 * volume of one speaker keeps its start of '30', behind which newAction puts the name.
 */
export const otherActions = [
  { category: 'Schedule', key: 'Activate', field: 'favActivate', ...done('Run [this scene]') },
  {
    category: 'Schedule',
    key: 'Schedule',
    field: 'scheduleEn',
    starts: ['1'],
    ...either('Turn on [its schedule|the schedule of ~]', 'Turn off [its schedule|the schedule of ~]'),
  },
  speakerAction('Play', 'Play music[| on ~]'),
  speakerAction('Pause', 'Pause music[| on ~]'),
  {
    ...speakerAction('Volume', ''),
    ...volume('[music]'),
  },
  allSpeakers('Play', 'Play music on all speakers'),
  allSpeakers('Pause', 'Pause music on all speakers'),
  { ...allSpeakers('Volume', ''), ...volume('all speakers') },
  {
    ...post,
    key: 'Notification',
    field: 'notification',
    starts: [''],
    // A new action has no message yet, so the text then leaves out the colon and the value.
    says: ([message]) => (message ? ['Notify me: $', message] : ['Notify me']),
  },
  {
    ...post,
    key: 'Email',
    field: 'email',
    starts: ['', ''],
    // A second receiver stands in front.
    form: { read: ([, message = '']) => message, write: (message, [receiver = '']) => [receiver, message] },
    // The message is the second value, behind the receiver. `form` reads it from there and puts
    // the receiver back in front on writing, so editing the text doesn't lose it.
    says: ([, message]) => (message ? ['Email me: $', message] : ['Email me']),
  },
] as const satisfies readonly ActionOption[];
