import { useEffect, useState } from 'react';

import { send } from '../data';
import { acSystem, deviceSystem, irrigationSystem, type Row } from '../protocol';
import { isObject, parseJson } from '../values/parse';

/** The versions of all boards of the component's hub, for `getDevFwVer`. Empty when no part of the hub tells them. */
export async function loadFirmware(row: Row): Promise<string> {
  const questions = [
    acSystem.command('infoHwlist', row),
    deviceSystem.command('infoHwlist', row),
    irrigationSystem.command('infoHwlist', row),
  ];
  for (const question of questions) {
    const reply = parseJson(await send(question));
    if (isObject(reply)) return typeof reply.Fmw === 'string' ? reply.Fmw : '';
  }
  return '';
}

/** A hub's versions, for a page; empty until the hub has told them. */
export function useFirmware(row: Row): string {
  const [firmware, setFirmware] = useState('');
  useEffect(() => {
    void loadFirmware(row).then(setFirmware);
  }, [row[0]]);
  return firmware;
}
