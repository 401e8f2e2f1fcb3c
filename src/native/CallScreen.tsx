import { useStore } from 'zustand';

import { simulatedModules } from '../simulator';
import { CallPage } from './CallPage';
import { hasModule } from './modules';

const { callScreen } = simulatedModules;

/** Stands in for the phone's own call screen while a doorbell rings. Where the maker's library is, the phone has one. */
export const CallScreen = hasModule('LibHalvio') ? () => null : DrawnCallScreen;

function DrawnCallScreen() {
  const { camKey, name, isAppClosed } = useStore(callScreen.call);
  if (!camKey) return null;
  return <CallPage name={name} isAppClosed={isAppClosed} onAnswer={callScreen.answer} onDecline={callScreen.decline} />;
}
