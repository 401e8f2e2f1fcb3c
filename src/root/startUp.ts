/** The app's first words with the native library, once the root view is there. */
import { brand } from '../brand/brand';
import { followReach } from '../control/reach';
import { send } from '../data';
import { IsWallController } from '../platform/device';
import { appCommand } from '../protocol';
import { keys } from '../protocol/keys';
import { appState, themeWords } from '../state/app';
import { followNetwork } from './followNetwork';
import { followFront } from './notifications';
import { getDefaultUser } from './reloadAccount';
import { listenToRootEvents } from './rootEvents';
import { tellArrivals } from './tellArrivals';

/** Everything that it starts ends with the result. */
export function startUp(): () => void {
  // The sends below go out in this order, but none is awaited: `void` drops their promises, so
  // startup goes on without their answers.
  void send(appCommand('setMMKV', keys.demoNetwork, ''));
  // Just one of the two keys is written: a wall controller gets the network type 'wifi', any other
  // device its brand's welcome type.
  void send(
    IsWallController
      ? appCommand('setMMKV', keys.networkType, 'wifi')
      : appCommand('setMMKV', keys.welcomeType, brand.brandWelcomeType),
  );
  void send(appCommand('setMMKV', keys.defaultHeaderPhoto, brand.brandDefaultHeaderPhoto));
  void send(appCommand('resetDefautUsrLoginStatus'));
  void send(appCommand('checkPreferTheme', themeWords[appState().theme]));
  // Comes before 'setAppInitialed' is sent, so that the listeners are asked for ahead of whatever
  // that command sets off.
  const endEvents = listenToRootEvents();
  void send(appCommand('setAppInitialed'));
  void getDefaultUser();
  const endNetwork = followNetwork();
  const endReach = followReach();
  const endFront = followFront();
  const endArrivals = tellArrivals();
  // Ends the five followers in the order in which they began. The commands sent above and
  // getDefaultUser are not undone by it.
  return () => {
    endEvents();
    endNetwork();
    endReach();
    endFront();
    endArrivals();
  };
}
