/*
 * Draws each simulated home page by page in the `life` interface.
 */
import { test } from 'vitest';

import { homes, openEveryPage, PATIENCE } from './everyPage';

test.each(homes)('every page of the home "%s" is drawn', (home) => openEveryPage(home, 'life'), PATIENCE);
