import { NativeEventEmitter, type NativeModule } from 'react-native';

import type { HomeLibrary } from '../protocol';

export type NativeHomeLibrary = NativeModule & Omit<HomeLibrary, 'on'>;

/** The library of the device itself. */
export function nativeLibrary(module: NativeHomeLibrary): HomeLibrary {
  const events = new NativeEventEmitter(module);
  return {
    sendCommand: (command) => module.sendCommand(command),
    loadDevices: (query) => module.loadDevices(query),
    refreshDevices: (request) => module.refreshDevices(request),
    getDefaultUser: () => module.getDefaultUser(),
    loginUserWithEmailpass: (email, password) => module.loginUserWithEmailpass(email, password),
    setApi2devtyp: (deviceType) => module.setApi2devtyp(deviceType),
    getResetPasswordEmail: (email) => module.getResetPasswordEmail(email),
    signupUser: (unused) => module.signupUser(unused),
    modifyUserinfo: (fields) => module.modifyUserinfo(fields),
    logoutDefaultUser: () => module.logoutDefaultUser(),
    getCurrentLocalDevices: () => module.getCurrentLocalDevices(),
    scanDevices: () => module.scanDevices(),
    on(event, listener) {
      const subscription = events.addListener(event, (payload: unknown) =>
        listener(typeof payload === 'string' ? payload : ''),
      );
      return () => subscription.remove();
    },
  };
}
