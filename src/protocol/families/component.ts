import { common, record } from '../family';

/** What the rows of all components begin with. */
export const component = record(common);
