import type { ComponentType } from 'react';

import { AccountBasic, AccountInfo, AccountTerms, AccountType, AccountVerify } from './accountSteps';
import { HubCheck, HubConnect, HubInstall, HubInvitation, HubLink, HubLinkLater, HubScan } from './hubSteps';
import { type StepName, useStep } from './steps';

const steps: Readonly<Record<StepName, ComponentType>> = {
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
