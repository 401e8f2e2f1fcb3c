import { flag, int, text } from '../codecs';
import { record } from '../family';

/** An automation that the cloud account holds: when these triggers are met, do these actions. */
export const recipe = record({
  id: [0, text], // "" in a new recipe
  index: [2, text], // by which `manageRecipe` finds it; "0" in a new recipe
  owner: [3, text], // "" own; "First Last": shared by somebody
  triggerCount: [4, int(0, 4)],
  actionCount: [5, int(0, 4)],
  Type: [6, text],
  name: [7, text],
  description: [8, text],
  enabled: [9, flag],
  rules: [12, text], // from here on the triggers, then the actions, each a field
});
