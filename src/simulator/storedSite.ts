import { site } from '../protocol';
import { list } from '../protocol/codecs';
import { record } from '../protocol/family';

/** A location as the account keeps it. Lists of locations leave out the keys of what has its button on the home. */
export const storedSite = record({ ...site.fields, pinnedComps: [13, list()], pinnedScenes: [14, list()] });
