import { isObject } from '../../values/parse';
import { validatorUID } from '../../values/validators';
import type { Row } from '../family';

interface DemoComponent {
  /** Uid, group, index, protocol. */
  address: Row;
  /** Only the native side knows its form: it goes there as it came. */
  record: string;
}

function readComponent([key, record]: [string, unknown]): DemoComponent | undefined {
  const address = key.split('_');
  const isAddress = address.length === 4 && validatorUID(address[0] ?? '') && address.every((part) => part !== '');
  if (!isAddress || record == null) return undefined;
  return { address, record: typeof record === 'string' ? record : JSON.stringify(record) };
}

/** The home that the maker has made up for demonstrations. Only what is sound counts. */
export function readDemoPreset(preset: unknown) {
  if (!isObject(preset)) return undefined;
  const components = isObject(preset.comps) ? Object.entries(preset.comps).map(readComponent) : [];
  return {
    /** For `manageSite.makeDemo`. */
    location: typeof preset.cfgs === 'string' ? preset.cfgs.split('##') : [],
    /** What stands in it. */
    components: components.filter((each) => each !== undefined),
  };
}
