import { isObject, parseJson } from '../../values/parse';
import { validatorUID } from '../../values/validators';
import type { Row } from '../family';

interface DemoComponent {
  /** Uid, group, index, protocol. */
  address: Row;
  /** Its row, as JSON. */
  record: string;
}

/** The record of a component, if it is one, and that of the address under which it stands. */
function readComponent([key, record]: [string, unknown]): DemoComponent | undefined {
  const address = key.split('_');
  const row = parseJson(record);
  const isAddress = address.length === 4 && validatorUID(address[0] ?? '') && address.every((part) => part !== '');
  const isItsOwn = Array.isArray(row) && address.every((part, index) => String(row[index]) === part);
  return isAddress && isItsOwn && typeof record === 'string' ? { address, record } : undefined;
}

const SYSTEMS = 1;

/** The home that the maker has made up for demonstrations: its location, and what stands in it. Only what is sound counts. */
export function readDemoPreset(preset: unknown) {
  if (!isObject(preset)) return undefined;
  const location = typeof preset.cfgs === 'string' ? preset.cfgs.split('##') : [];
  const components = isObject(preset.comps) ? Object.entries(preset.comps).map(readComponent) : [];
  return {
    /** For `manageSite.makeDemo`. */
    location,
    systems: (location[SYSTEMS] ?? '').split(','),
    components: components.filter((each) => each !== undefined),
  };
}
