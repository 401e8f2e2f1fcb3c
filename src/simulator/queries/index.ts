/** Everything that can be asked of the home, by the name of the query. */
import { components } from './components';
import { messages } from './messages';
import { otherLayouts } from './otherLayouts';
import { places } from './places';
import type { Query } from './query';
import { records } from './records';

export const queries: Record<string, Query> = {
  ...components,
  ...places,
  ...otherLayouts,
  ...records,
  Msgs: messages,
};

/** Knows all options of recipes, which the page fetches only when somebody looks at these. */
const RECIPE_DEVICES = 'UsableTriggersActions';

/** Fetches what a query is answered with. */
export async function prepare(name: string | undefined): Promise<void> {
  if (name === RECIPE_DEVICES) queries[name] ??= (await import('./recipeDevices')).recipeDevices;
}
