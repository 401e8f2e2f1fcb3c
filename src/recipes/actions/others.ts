/** Scenes, speakers, and messages to people. */
import { type ActionOption, done, either, percent } from './option';

/** Speakers are found by their name, which stands behind the volume. */
const speakerAction = <const T extends string>(title: T, text: string) => ({
  category: 'Entertainment' as const,
  title,
  field: title.toLowerCase(),
  ...done(text),
  starts: ['30'],
  isNamed: true as const,
});

/**
 * Where an option spreads a helper, the order matters: what stands after the spread replaces what
 * the helper set. "Volume" gets its own picker and sentence that way. The helper either gives no
 * starts, so "Schedule" has to bring them.
 */
export const otherActions = [
  { category: 'Schedule', title: 'Activate', field: 'favActivate', ...done('Run this scene') },
  {
    category: 'Schedule',
    title: 'Schedule',
    field: 'scheduleEn',
    starts: ['1'],
    ...either('Turn on its schedule', 'Turn off its schedule'),
  },
  speakerAction('Play', 'Play music'),
  speakerAction('Pause', 'Pause music'),
  {
    ...speakerAction('Volume', 'Set volume to $%'),
    picker: percent(['turquoise', 'lightcyan']),
    // Only the first value is read, since the speaker's name follows it. "0" reads as muting, with
    // no "$" to fill in; "30" reads as "Set volume to 30%".
    says: ([volume]) => (volume === '0' ? ['Mute music'] : ['Set volume to $%', volume]),
  },
  {
    category: 'Farreach',
    title: 'Notification',
    field: 'notification',
    starts: [''],
    picker: { page: 'message' },
    // Without a message the sentence has no "$", so it doesn't end in an empty place.
    says: ([message]) => (message ? ['Notify me: $', message] : ['Notify me']),
  },
  {
    category: 'Farreach',
    title: 'Email',
    field: 'email',
    starts: ['', ''],
    picker: { page: 'message' },
    // The message is the second value here; the first is passed over. That is why a new action
    // starts with two empty values, joined as "|".
    says: ([, message]) => (message ? ['Email me: $', message] : ['Email me']),
  },
] as const satisfies readonly ActionOption[];
