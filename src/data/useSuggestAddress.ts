import { useRef, useState } from 'react';

import { type FoundAddress, findAddress } from '../platform/geocoder';

const none: FoundAddress = { formatted: '', street: '', suburb: '', state: '', country: '' };

/** What a typed address could mean. `SuggestedAddress` shows it as a row to take it from. */
export function useSuggestAddress(onSelect: (street: string, locality: string, area: string, country: string) => void) {
  const [found, setFound] = useState(none);
  const newest = useRef('');

  const resetSuggestions = () => {
    newest.current = '';
    setFound(none);
  };
  const search = async (text: string) => {
    newest.current = text;
    const next = await findAddress(text);
    if (next && newest.current === text) setFound({ ...next, street: next.formatted.split(',')[0] ?? '' });
  };

  return {
    ...found,
    select() {
      onSelect(found.street, found.suburb, found.state, found.country);
      resetSuggestions();
    },
    resetSuggestions,
    lookUp: (text: string): void => void search(text),
  };
}
