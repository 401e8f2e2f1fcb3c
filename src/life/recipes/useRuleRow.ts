import { nameOf } from '../../control/kind';
import { useLoadComponents } from '../../data';
import { kindOf } from '../../kinds';
import type { Row } from '../../protocol';
import type { Rule } from '../../protocol/texts/rule';
import { type Category, componentOf, placeOf } from '../../recipes/words';

const services: Partial<Readonly<Record<Category, string>>> = {
  Time: 'Time of day',
  Weather: 'Weather',
  Duror: 'Geolocation',
  Farreach: 'Notification',
};

interface About {
  /** Undefined for a service, until it has been read, and when it's gone. */
  row: Row | undefined;
  name: string;
}

/** The component or the service that a rule is about. */
export function useRuleRow({ key }: Rule): About {
  const { category } = placeOf(key) ?? {};
  const service = category && services[category];
  const address = componentOf(key);
  const [[row], isLoaded] = useLoadComponents(address ? ['GetCompKV', ...address] : []);
  if (service !== undefined) return { row: undefined, name: service };
  return { row, name: row ? nameOf(row, kindOf(row)) : isLoaded ? 'Device that is gone' : '' };
}
