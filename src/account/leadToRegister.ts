/** The way of a new account: to its mailbox, to its first hub, or to a hub that somebody shares with it. */
import { appState, UNVERIFIED } from '../state/app';
import { type LifeRoutes, navigation, type RegisterStep, resetTo } from '../state/navigation';

/** The step of the registration that is open. */
export function openStep(): RegisterStep | undefined {
  const { name, params } = (navigation.isReady() && navigation.getCurrentRoute()) || {};
  return name === 'LifeRegister' ? (params as LifeRoutes['LifeRegister'])?.entrypage : undefined;
}

export function leadToRegister(entrypage: RegisterStep, invitation?: readonly [string, string]): void {
  const step = openStep();
  // Who waits there signs in again and again, and who is linking a hub has gone on from its first step.
  if (step === entrypage || (entrypage === 'HubInstall' && step?.startsWith('Hub'))) return;
  resetTo({ name: 'LifeHome' }, { name: 'LifeRegister', params: { entrypage, invitation } });
}

/** A sign-in tells that there is none yet, and so does what stands in place of the locations. */
export function leadToFirstHub(): void {
  const isVerified = appState().loginStatus !== UNVERIFIED; // before, the mailbox comes first
  if (isVerified) leadToRegister('HubInstall');
}
