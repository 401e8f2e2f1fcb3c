import { useStore } from 'zustand';

import { simulatedModules } from '../simulator';
import { hasModule } from './modules';

const { call, answer, decline } = simulatedModules.callScreen;

/** The doorbell's call that the app has to show in place of the phone. Where the maker's library is, the phone does. */
export const usePhoneCall = hasModule('LibHalvio') ? () => undefined : useSimulatedCall;

function useSimulatedCall() {
  const { camKey, name, isAppClosed } = useStore(call);
  return camKey ? { name, isAppClosed, answer, decline } : undefined;
}
