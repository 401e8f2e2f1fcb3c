import { useEffect, useState } from 'react';

import { send } from '../data';
import { acSystem, deviceSystem, type Row } from '../protocol';
import { isObject, parseJson } from '../values/parse';

/** The versions of all boards of the component's hub, for `getDevFwVer`. Empty when neither part of the hub tells them. */
export async function loadFirmware(row: Row): Promise<string> {
  for (const question of [acSystem.command('infoHwlist', row), deviceSystem.command('infoHwlist', row)]) {
    const reply = parseJson(await send(question));
    if (isObject(reply)) return typeof reply.Fmw === 'string' ? reply.Fmw : '';
  }
  return '';
}

/** The same for a page; empty until the hub has told them. */
export function useFirmware(row: Row): string {
  const [firmware, setFirmware] = useState('');
  useEffect(() => {
    void loadFirmware(row).then(setFirmware);
  }, [row[0]]);
  return firmware;
}
