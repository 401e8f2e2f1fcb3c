import { kind } from '../control/kind';

/** What runs several components at once, wherever it is kept: see `families.ts`. */
export const sceneKind = kind({
  types: ['SCHEDULE', 'VRFFAVOR', 'FAV', 'PROG', 'SPLITFAV', 'SOLARDIV', 'SCENELOCAL', 'SCENEGLOBAUX'],
  category: false,
  title: 'Scene',
});
