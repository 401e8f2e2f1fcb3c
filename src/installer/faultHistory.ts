/** The faults that an AC unit has reported. Its hub tells them only to those on its own network. */
import { fetchWithTimeout, loadCompField } from '../data';
import { hub } from '../protocol';
import { isObject, parseJson } from '../values/parse';

export interface Fault {
  code: string;
  /** As the hub writes it. */
  time: string;
}

const REQUEST = {
  method: 'POST',
  headers: { 'Content-Type': 'application/json' },
  body: JSON.stringify({ HalvioV2Request: { Type: 4, No: 0, No1: 0 } }),
};

const ADDRESS = /^(\d{1,3}\.){3}\d{1,3}$/;

/** The hub's answer is a text that stands for another. Undefined: it is none. */
export function readFaults(answer: unknown): readonly Fault[] | undefined {
  const history = parseJson(answer);
  const entries = isObject(history) ? history.AcUnitFaultHistV2 : undefined;
  if (!Array.isArray(entries)) return undefined;
  return entries.flatMap((entry) => {
    const { Code, Time } = isObject(entry) ? entry : {};
    return typeof Code === 'string' && Code !== '' ? { code: Code, time: typeof Time === 'string' ? Time : '' } : [];
  });
}

/** Undefined when the hub can't be asked, or says something else. */
export async function loadFaults(uid: string): Promise<readonly Fault[] | undefined> {
  const address = (await loadCompField([uid, hub.group, '0', hub.at.IP])) ?? '';
  if (!ADDRESS.test(address)) return undefined;
  try {
    const response = await fetchWithTimeout(`http://${address}/HalvioRequestV2`, REQUEST);
    return readFaults(await response.json());
  } catch {
    return undefined;
  }
}
