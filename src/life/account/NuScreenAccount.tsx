/*
 * Picks the account page that the route names and draws it. Pages about one hub need a valid `uid`
 * besides the name; whatever matches nothing falls back to the menu.
 */
import { useRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';

import type { AccountPage, HubPage, LifeRoutes } from '../../state/navigation';
import { validatorUID } from '../../values/validators';
import { AccountMenu } from './AccountMenu';
import { AccountProfile } from './AccountProfile';
import { DiagnosisPage } from './diagnosis/DiagnosisPage';
import { InstallerPage } from './InstallerPage';
import { InvitePage } from './InvitePage';
import { SystemPage } from './SystemPage';
import { TermsPage } from './TermsPage';

/**
 * `satisfies` demands an entry for each page name, while the wider declared type lets any string
 * from the route be looked up.
 */
const pages: Readonly<Record<string, ComponentType>> = {
  AccountInfo: AccountProfile,
  AccountTerms: TermsPage,
  Diagnosis: DiagnosisPage,
  Installer: InstallerPage,
} satisfies Record<Exclude<AccountPage, HubPage>, ComponentType>;
/** About one hub. */
const hubPages: Readonly<Record<string, ComponentType>> = {
  System: SystemPage,
  InviteUser: InvitePage,
} satisfies Record<HubPage, ComponentType>;

/** The account, and everything about it. */
export function NuScreenAccount() {
  const { entrypage = '', uid = '' } = (useRoute().params as LifeRoutes['LifeAccount']) ?? {};
  // "System" with a valid `uid` gives `SystemPage`; with an empty one it isn't in `pages` either,
  // so `AccountMenu` appears.
  const Page = (validatorUID(uid) && hubPages[entrypage]) || pages[entrypage] || AccountMenu;
  return <Page />;
}
