/** A file of its own: it runs beside that of the usual interface. */
import { test } from 'vitest';

import { homes, openEveryPage, PATIENCE } from './everyPage';

test.each(homes)(
  'every page of "%s" is drawn in the older interface',
  (home) => openEveryPage(home, 'modern'),
  PATIENCE,
);
