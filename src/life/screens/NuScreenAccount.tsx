/*
 * Shows who is signed in and offers to log out, or to go home when nobody is. The account is
 * loaded after the first render, and until that load succeeds the frame stands empty under its
 * title. On a wall controller, or when the route carries an entry page, the 404 screen is drawn
 * instead, so the menu never mounts and loads nothing.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useDefaultUser } from '../../account/useDefaultUser';
import { showSheetFn } from '../../control/sheetMessages';
import { IconUser } from '../../icons/life';
import { IsWallController } from '../../platform/device';
import { type LifeRoutes, resetTo } from '../../state/navigation';
import { EmptyPage } from '../../widgets/EmptyPage';
import { Button } from '../../widgets/Touch';
import { NuScreen404 } from './NuScreen404';
import { ScreenFrame } from './ScreenFrame';

/** Who is signed in, and the way out. */
function AccountMenu() {
  const { user, isSignedIn, loadDefaultUser, logout } = useDefaultUser(showSheetFn);
  const [isLoaded, setLoaded] = useState(false);
  // As an effect event it calls the latest `loadDefaultUser` without being a dependency, so the
  // effect below runs on mount and not on each render.
  const begin = useEffectEvent(() => loadDefaultUser().then(() => setLoaded(true)));
  useEffect(() => void begin(), []);

  const goHome = () => resetTo({ name: 'LifeHome' });
  const leave = async () => {
    // Home opens only once the logout has resolved; if it rejects, this page stays.
    await logout();
    goHome();
  };
  // A missing name joins as an empty text, and the trim takes off the space it leaves: undefined
  // and 'Lee' give 'Lee'.
  const name = [user.firstName, user.lastName].join(' ').trim();
  return (
    <ScreenFrame title="Account">
      {isLoaded && (
        <EmptyPage icon={IconUser} text={isSignedIn ? `${name}\n${user.email}`.trim() : 'Nobody is signed in.'}>
          {isSignedIn ? (
            <Button title="Log Out" onPress={() => void leave()} />
          ) : (
            <Button title="Log in" onPress={goHome} />
          )}
        </EmptyPage>
      )}
    </ScreenFrame>
  );
}

/** The account of a phone's user. A wall controller has one of its own, which nobody signs out. */
export function NuScreenAccount() {
  const params = useRoute().params as LifeRoutes['LifeAccount'];
  return params?.entrypage || IsWallController ? <NuScreen404 /> : <AccountMenu />;
}
