import { useState } from 'react';

import { brand } from '../brand/brand';
import { useAtFirst } from '../control/useAtFirst';
import { fetchFromWeb } from '../data';
import { readSamples } from './samples';
import type { UsableRows } from './services';

const readCatalogue = async (): Promise<unknown> => (await fetchFromWeb(brand.brandRecipeTemplateURL)).json();

/** The published samples, as they fit this home: undefined until they're there, empty when they can't be had. */
export function useSamples(usable: UsableRows) {
  const [catalogue, setCatalogue] = useState<unknown>();
  const ask = () => void readCatalogue().then(setCatalogue, () => setCatalogue([]));
  useAtFirst(ask);
  return {
    groups: catalogue === undefined ? undefined : readSamples(catalogue, usable),
    again() {
      setCatalogue(undefined);
      ask();
    },
  };
}
