import type { Row } from '../protocol';

export type Scenario = 'family' | 'new' | 'installer' | 'wall' | 'farm' | 'neglected' | 'large' | 'empty';

/**
 * What a scenario starts with. Its rows are made when the home is first asked, never while modules load,
 * and anew at each start: times in them may count from now.
 */
export interface Household {
  /**
   * Everything that has an address in its first three fields: hubs, systems, components, favourites, scenes,
   * recipes, speakers, weather, sites and rooms. Summaries, sensors, settings layouts, messages and copies of
   * another row's fields are computed: leave them empty.
   */
  readonly rows: readonly Row[];
  /** The account record (`defaultUser`). */
  readonly user: Row;
  /** Systems that the account may reach or that are found locally (`accessibleSystem`). */
  readonly systems: readonly Row[];
  readonly playlist?: readonly Row[];
  /** Stored keys that differ from their first value. */
  readonly keys?: Readonly<Record<string, string>>;
}
