import type { ComponentType } from 'react';

import type { RegisterStep } from '../../../state/navigation';
import { AccountBasic, AccountInfo, AccountTerms, AccountType, AccountVerify } from './accountSteps';
import { HubCheck, HubConnect, HubInstall, HubInvitation, HubLink, HubLinkLater, HubScan } from './hubSteps';
import { useStep } from './steps';

const steps: Readonly<Record<RegisterStep, ComponentType>> = {
  AccountBasic,
  AccountType,
  AccountInfo,
  AccountTerms,
  AccountVerify,
  HubInstall,
  HubConnect,
  HubCheck,
  HubScan,
  HubLink,
  HubLinkLater,
  HubInvitation,
};

/** Leads a new person to an account, and from there to a linked hub. */
export function NuScreenRegister() {
  const Step = steps[useStep().name];
  return <Step />;
}
