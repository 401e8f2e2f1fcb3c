import type { ComponentType } from 'react';
import { Text, View } from 'react-native';

import { logout } from '../../account/session';
import { isInvitation } from '../../account/sharing';
import { brand } from '../../brand/brand';
import { getSiteList, send, useIntervalWhileShown, usePolledRows } from '../../data';
import { Splash } from '../../frames/Splash';
import { IsWallController } from '../../platform/device';
import { accessibleSystem, appCommand } from '../../protocol';
import { appState, type Standing, UNVERIFIED, useApp } from '../../state/app';
import { networkChangeSiteListReset, resetSiteList } from '../../state/events';
import { navigation, openDiagnosis } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { later } from '../../widgets/later';
import { PageHeading } from '../../widgets/PageHeading';
import { Button, Touch } from '../../widgets/Touch';
import { NuScreenLoading } from './NuScreenLoading';

const SignInPanel = later(() => import('../../frames/form/SignInPanel'), 'SignInPanel');

const MINUTE = 60_000;
const LOOK_AGAIN = 5000;

interface Notice {
  title: string;
  text: string;
  /** The first is the usual one. */
  actions: Readonly<Record<string, () => unknown>>;
}

/** The companion device of a wall controller names its account; the app then signs in. */
const askCompanion = () => send(appCommand('helloDravel'));

/** The welcome holds the locations back until it has been read. */
function leaveWelcome(): void {
  if (appState().signedIn) {
    networkChangeSiteListReset();
    void getSiteList();
  } else resetSiteList();
}

/** There is no menu yet, and whoever has no home has an account all the same. */
const account = { Account: () => navigation.navigate('LifeAccount'), 'Log Out': logout };

const noHub: Notice = {
  title: 'No hub yet',
  text: `Your home shows here as soon as a ${brand.brandName} Hub is linked to your account.`,
  actions: {
    'Link a Hub': () => navigation.navigate('LifeRegister', { entrypage: 'HubInstall' }),
    Diagnosis: openDiagnosis,
    ...account,
  },
};

const unverified: Notice = {
  title: 'Check your mailbox',
  text: 'Your home shows here as soon as you have followed the link in our e-mail.',
  actions: {
    Continue: () => navigation.navigate('LifeRegister', { entrypage: 'AccountVerify' }),
    'Log Out': logout,
  },
};

/** Homes show only hubs that stand in a location. */
const noLocation: Notice = {
  title: 'No location yet',
  text: 'Your home shows here as soon as your hub belongs to a location.',
  actions: {
    'Create Location': () => navigation.navigate('LifeSite'),
    ...account,
  },
};

const notices = {
  welcome: {
    title: `Welcome to the new ${brand.brandName}`,
    text: 'It looks different. Your home, its devices and scenes are all still there.',
    actions: { Continue: leaveWelcome },
  },
  offline: {
    title: 'No network',
    text: 'Your home shows again by itself as soon as there is a connection.',
    actions: { Diagnosis: openDiagnosis },
  },
  /** A wall controller has an account of its own, and nobody types on it. */
  wallSignedOut: {
    title: 'Not signed in',
    text: 'This wall controller signs in by itself as soon as it can.',
    actions: { 'Try Again': askCompanion, Diagnosis: openDiagnosis },
  },
} satisfies Record<string, Notice>;

function NoticePage({ title, text, actions }: Notice) {
  const { styles, constants } = useLife();
  const { s, l, xl } = constants.space;
  return (
    <Splash>
      <View style={{ alignItems: 'center', gap: s }}>
        <PageHeading keepsPageName title={title} style={[styles.title, { textAlign: 'center' }]} />
        <Text style={[styles.value, { textAlign: 'center' }]}>{text}</Text>
      </View>
      <View style={{ alignSelf: 'stretch', gap: s, marginTop: xl - l }}>
        {Object.entries(actions).map(([label, act], index) =>
          index === 0 ? (
            <Button key={label} title={label} onPress={() => void act()} />
          ) : (
            <Touch key={label} label={label} onPress={() => void act()} style={styles.modal_option}>
              <Text style={styles.modal_button}>{label}</Text>
            </Touch>
          ),
        )}
      </View>
    </Splash>
  );
}

const page = (notice: Notice) => () => <NoticePage {...notice} />;

const pages: Readonly<Record<Exclude<Standing, 'home'>, ComponentType>> = {
  loading: NuScreenLoading,
  signedOut: IsWallController ? WallSignedOut : SignInPage,
  welcome: page(notices.welcome),
  offline: page(notices.offline),
  noHub: NothingHere,
  installHub: NewAccount,
};

/** Who has put off the answer to an invitation finds it here again. */
const withInvitation = (invitation: readonly [uid: string, name: string]): Notice => ({
  ...noHub,
  actions: {
    'Answer the Invitation': () => navigation.navigate('LifeRegister', { entrypage: 'HubInvitation', invitation }),
    ...noHub.actions,
  },
});

function NothingHere() {
  // An owner may invite this account, or let it in.
  const { rows: hubs = [], isRead: isLoaded } = usePolledRows(['SiteUsableSys', ''], LOOK_AGAIN);
  const { rows: inReach = [] } = usePolledRows(['AccessibleDevices'], LOOK_AGAIN);
  const shared = inReach.map(accessibleSystem.read).find(isInvitation);
  if (!isLoaded) return <NuScreenLoading />;
  if (hubs.length > 0) return <NoticePage {...noLocation} />;
  return <NoticePage {...(shared ? withInvitation([shared.uid, shared.name]) : noHub)} />;
}

function NewAccount() {
  const isUnverified = useApp((app) => app.loginStatus === UNVERIFIED);
  return <NoticePage {...(isUnverified ? unverified : noHub)} />;
}

function WallSignedOut() {
  useIntervalWhileShown(askCompanion, MINUTE);
  return <NoticePage {...notices.wallSignedOut} />;
}

function SignInPage() {
  return (
    <Splash>
      <SignInPanel />
    </Splash>
  );
}

/** What the start cover shows while it lies over the home. */
export function StartPage({ stage }: { stage: Exclude<Standing, 'home'> }) {
  const Page = pages[stage];
  return <Page />;
}
