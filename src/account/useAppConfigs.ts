import { useRef, useState } from 'react';

import { load, send, succeeds } from '../data';
import { doorbellCalls } from '../native/modules';
import { appCommand, type Call, deviceSystem } from '../protocol';
import { keys } from '../protocol/keys';

type YesNo = '' | 'yes' | 'no';

interface AppConfigs {
  homeName: string;
  /** Whether this device's clock is the hubs' too. */
  syncTime: 'Never' | 'Always';
  /** Doorbells may ring like calls. */
  phoneAccount: YesNo;
  /** The app goes on in the background, on Android. */
  foregroundService: YesNo;
}

const first: AppConfigs = { homeName: '', syncTime: 'Never', phoneAccount: '', foregroundService: '' };

const yesNo = (text: string): YesNo => (text === 'yes' || text === 'no' ? text : '');
/** How each stands in the answer. */
const readers: Readonly<Record<string, (text: string) => Partial<AppConfigs>>> = {
  [keys.homeName]: (homeName) => ({ homeName }),
  [keys.syncTime]: (text) => ({ syncTime: text === 'Always' ? 'Always' : 'Never' }),
  [keys.phoneAccount]: (text) => ({ phoneAccount: yesNo(text) }),
  [keys.foregroundService]: (text) => ({ foregroundService: yesNo(text) }),
};

const opposite = (held: YesNo) => (held === 'yes' ? 'no' : 'yes');

/** What the native side keeps of the app itself. Each setting resolves to whether it was taken; else it is as before. */
export function useAppConfigs() {
  const [configs, setConfigs] = useState(first);
  /** What was last read or taken. What is shown may still be refused. */
  const taken = useRef(first);
  const change = (changes: Partial<AppConfigs>) => setConfigs((held) => ({ ...held, ...changes }));
  const know = (changes: Partial<AppConfigs>) => {
    taken.current = { ...taken.current, ...changes };
    change(changes);
  };

  async function store<N extends keyof AppConfigs>(name: N, value: AppConfigs[N], command: Call): Promise<boolean> {
    change({ [name]: value });
    const isTaken = await succeeds(command);
    // Only this one: others may have been changed meanwhile.
    know({ [name]: isTaken ? value : taken.current[name] });
    return isTaken;
  }

  return {
    ...configs,
    async loadAppConfigs(): Promise<void> {
      const rows = (await load(['AppConfigs', ...Object.keys(readers)])) ?? [];
      for (const [key = '', text = ''] of rows) know(readers[key]?.(text) ?? {});
    },
    saveHomeName: (homeName: string) => store('homeName', homeName, appCommand('setAppHomeName', homeName)),
    toggleSyncTime() {
      const syncTime = configs.syncTime === 'Always' ? 'Never' : 'Always';
      return store('syncTime', syncTime, appCommand('setSyncTimeSetting', syncTime));
    },
    /** Sets the clocks of all hubs. */
    syncSystemTime: () => send(deviceSystem.command('setSystemTime', ['X', deviceSystem.group, '0', '5'], new Date())),
    togglePhoneAccount(): void {
      const phoneAccount = opposite(configs.phoneAccount);
      change({ phoneAccount });
      void doorbellCalls.openPhoneAccounts(phoneAccount);
    },
    toggleFgService() {
      const foregroundService = opposite(configs.foregroundService);
      return store('foregroundService', foregroundService, appCommand('setFgService', foregroundService));
    },
  };
}
