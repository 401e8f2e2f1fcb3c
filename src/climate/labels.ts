/** What people read for the values of air conditioners that come as codes. */
import { type AcSleepTimer, acunitSleepTimerMap } from '../protocol/words/acNames';
import { nextOf } from '../values/lists';

/** Short, for a button. */
export const acunitSleeptimerTextMap: Readonly<Record<string, string | undefined>> = {
  Sleep: 'Sleep',
  '0.5 h': '30 Minutes',
  '1 h': '1 Hour',
  '2 h': '2 Hours',
  '4 h': '4 Hours',
  '6 h': '6 Hours',
  '8 h': '8 Hours',
  '12 h': '12 Hours',
};

/** What stands on the buttons that lead to the modes of a zone. */
export const zoneModeTexts = { Open: 'Open', Closed: 'Close', Climate: 'Climate' } as const;

/** The ways to swing of split and fan-coil units, by their codes. */
export const splitUnitSwingTextMap = ['No Swing', 'Horizontal', 'Vertical', 'Both'] as const;

/** Scenes also know a timer that isn't set. */
export const isSleepTimerOn = (timer = 'Sleep'): boolean => timer !== 'Sleep';

/** One tap leads to the next longer timer, and from the longest to none. */
export const nextSleepTimer = (timer?: string): AcSleepTimer =>
  nextOf(Object.values(acunitSleepTimerMap), timer) ?? 'Sleep';
