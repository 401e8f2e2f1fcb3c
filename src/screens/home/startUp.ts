/** What the home shows while the app starts: a pure decision over the chosen site and the first site row. */
import { brand } from '../../brand/brand';
import type { Row } from '../../protocol/family';

const NAME = 4;
const WELCOME_TYPE = 5;
const SYSTEMS = 6;
const stateWords = ['NotLogin', 'Welcome', 'NoNetwork', 'Loading', 'Unverified', 'NoneDeviceLinked'];

export type Stage =
  /** The home itself. */
  | 'home'
  | 'notLoggedIn'
  | 'welcome'
  | 'loading'
  /** The account is verified but has no hub: it is linked on a page of its own. */
  | 'installHub';

/** Undefined: nothing that changes what is shown. */
export function stageOf(selectedsiteid: string, first: Row | undefined): Stage | undefined {
  const word = first?.[NAME] ?? '';
  if (Number(selectedsiteid) > 90 || (first && !stateWords.includes(word))) return 'home';
  if (Number(selectedsiteid) === 80) {
    if (word === 'NotLogin') return 'notLoggedIn';
    if (word === 'Welcome') return first?.[WELCOME_TYPE] === brand.brandWelcomeType ? 'welcome' : undefined;
    if (word === 'NoNetwork' || word === 'Loading') return 'loading';
  }
  return word === 'Unverified' && first?.[SYSTEMS] === '{}' ? 'installHub' : undefined;
}
