import { useEffect, useState } from 'react';

import { brand } from '../brand/brand';
import { fetchFromWeb } from '../data';
import { isObject } from '../values/parse';

interface Versions {
  /** The newest version of this app. */
  app?: string;
  /** The newest version of the wall controller's. */
  pellar?: string;
}

async function loadVersions(): Promise<Versions> {
  try {
    const file: unknown = await (await fetchFromWeb(brand.brandLatestVerURL, { cache: 'no-store' })).json();
    if (!isObject(file)) return {};
    const { app, pellar } = file;
    return { ...(typeof app === 'string' && { app }), ...(typeof pellar === 'string' && { pellar }) };
  } catch {
    return {};
  }
}

/** What the maker has out. Empty while, and when, nobody tells. */
export function useLatestVersions(): Versions {
  const [versions, setVersions] = useState<Versions>({});
  useEffect(() => void loadVersions().then(setVersions), []);
  return versions;
}
