import type { Row } from '../../protocol';
import type { Source } from '../home';

export type { Source };

/** Stored rows may be answered as they are: they are completed on their way out. */
export type Query = (home: Source, ...args: string[]) => readonly Row[];

export const only = (row: Row | undefined): readonly Row[] => (row ? [row] : []);
