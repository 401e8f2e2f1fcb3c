import { flag, int, text } from '../codecs';
import { record } from '../family';

/** Recipe. */
export const recipe = record({
  id: [0, text], // identifier given by the store, "" in a new recipe
  index: [2, text], // recipe index, target of manageRecipe; "0" in a new recipe
  owner: [3, text], // "" = own; "First Last" = shared by another account
  triggerCount: [4, int()], // T, 0..4
  actionCount: [5, int()], // A, 0..4
  Type: [6, text], // "Recipe"
  name: [7, text], // "" = unnamed
  description: [8, text],
  enabled: [9, flag],
  rules: [12, text], // T trigger strings, then A action strings
});
