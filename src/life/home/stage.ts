/** What the home shows while the app starts: a pure decision over the chosen site and the first site row. */
import { brand } from '../../brand/brand';
import { type Row, START_SITE, site } from '../../protocol';

export type Stage =
  /** The home itself. */
  | 'home'
  | 'notLoggedIn'
  | 'welcome'
  | 'loading'
  | 'offline'
  /** The account is new and has no hub: it is linked on a page of its own. */
  | 'installHub'
  /** The account has no hub, or none that stands in a location. */
  | 'noHub';

interface Rule {
  stage: Stage;
  /** Selected site ids under which the word counts; without them any up to 90. */
  sites?: readonly string[];
  /** A field that must hold this text. */
  field?: readonly [index: number, text: string];
}

/** While rows like these are shown no site is selected. */
const NONE = '';

const rules: Readonly<Record<string, Rule>> = {
  NotLogin: { stage: 'notLoggedIn', sites: [START_SITE] },
  Welcome: { stage: 'welcome', sites: [START_SITE], field: [site.at.welcomeType, brand.brandWelcomeType] },
  NoNetwork: { stage: 'offline', sites: [START_SITE, NONE] },
  Loading: { stage: 'loading', sites: [START_SITE, NONE] },
  Unverified: { stage: 'installHub', field: [site.at.systems, '{}'] },
  NoneDeviceLinked: { stage: 'noHub' },
};

/** The stage after `now`: what the rows say, or still the same when they say nothing. */
export function nextStage(now: Stage, selectedsiteid: string, first: Row | undefined): Stage {
  const rule = rules[site.read(first).name];
  if (Number(selectedsiteid) > 90 || (first && !rule)) return 'home';
  if (!first || !rule) return now;

  const { stage, sites, field } = rule;
  if (sites && !sites.includes(selectedsiteid)) return now;
  if (field && first[field[0]] !== field[1]) return now;
  // Unlinking the last hub doesn't close a home that is open.
  return stage === 'noHub' && now === 'home' ? now : stage;
}
