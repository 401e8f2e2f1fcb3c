/** Everything that can be asked of the home, by the name of the query. */
import { components } from './components';
import { messages } from './messages';
import { otherLayouts } from './otherLayouts';
import { places } from './places';
import type { Query } from './query';
import { recipeDevices } from './recipeDevices';
import { records } from './records';

export const queries: Readonly<Record<string, Query>> = {
  ...components,
  ...places,
  ...otherLayouts,
  ...records,
  Msgs: messages,
  UsableTriggersActions: recipeDevices,
};
