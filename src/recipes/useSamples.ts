import { useEffect, useState } from 'react';

import { brand } from '../brand/brand';
import { fetchWithTimeout } from '../data';
import { readSamples, type SampleGroup } from './samples';
import type { UsableRows } from './services';

/** The published samples, as they fit this home. Undefined until they're there; empty when they can't be had. */
export function useSamples(usable: UsableRows): readonly SampleGroup[] | undefined {
  const [catalogue, setCatalogue] = useState<unknown>();
  useEffect(() => {
    const read = async () => (await fetchWithTimeout(brand.brandRecipeTemplateURL)).json();
    read().then(setCatalogue, () => setCatalogue([]));
  }, []);
  return catalogue === undefined ? undefined : readSamples(catalogue, usable);
}
