import { useState } from 'react';

import { agrees } from '../control/questions';
import { createLater, useSuggestAddress } from '../data';
import type { Place } from './signUp';

/** The pause between the last letter and the search for what it could mean. */
const PAUSE = 700;

/** An address that is typed, and the one that it could mean. */
export function useTypedAddress(onChange: (place: Partial<Place>) => void) {
  /** Counts up when the field must show something else than what was typed. */
  const [version, setVersion] = useState(0);
  const [later] = useState(createLater);
  const suggestion = useSuggestAddress((address, suburb, state, country) => {
    onChange({ address, suburb, state, country });
    setVersion((now) => now + 1);
  });

  return {
    version,
    suggested: suggestion.formatted,
    select: suggestion.select,
    type(text: string) {
      // Accounts keep their fields in one text, parted by this sign.
      const address = text.replaceAll('|', '');
      onChange({ address });
      suggestion.resetSuggestions();
      later('search', PAUSE, () => suggestion.lookUp(address));
    },
    /** Asks about an address that was suggested and not taken. Resolves to whether there was none. */
    async isSettled(title: string): Promise<boolean> {
      if (!suggestion.formatted) return true;
      if (await agrees(title, `Are you going to use ${suggestion.formatted}?`)) suggestion.select();
      else suggestion.resetSuggestions();
      return false;
    },
  };
}
export type TypedAddress = ReturnType<typeof useTypedAddress>;
