import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { log } from './src/native/log';
import { onUncaughtError } from './src/platform/errors';
import { App } from './src/root/App';
import { startPushNotifications } from './src/root/pushNotifications';

// The text of an error may quote what could not be read: only its kind is logged.
onUncaughtError((error, isFatal) => {
  log('hvErrorHandler', error instanceof Error ? error.name : typeof error, isFatal ?? false);
});
startPushNotifications();

// The maker's own hosts ask for the app by this name, Expo's by another.
AppRegistry.registerComponent('HalvioHomeRN', () => App);
registerRootComponent(App);
