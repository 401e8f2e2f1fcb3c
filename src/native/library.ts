import { NativeEventEmitter, type NativeModule } from 'react-native';

import type { LibHalvio } from './makersPackage';

export interface HomeLibrary extends Omit<LibHalvio, keyof NativeModule> {
  /** Listens to a named event; each carries one text. The result ends the listening. */
  on(event: string, listener: (payload: string) => void): () => void;
}

/** The library of the device itself. */
export function nativeLibrary(module: LibHalvio): HomeLibrary {
  const events = new NativeEventEmitter(module);
  return {
    sendCommand: (command) => module.sendCommand(command),
    loadDevices: (query) => module.loadDevices(query),
    refreshDevices: (request) => module.refreshDevices(request),
    getDefaultUser: () => module.getDefaultUser(),
    loginUserWithEmailpass: (email, password) => module.loginUserWithEmailpass(email, password),
    setApi2devtyp: (deviceType) => module.setApi2devtyp(deviceType),
    getResetPasswordEmail: (email) => module.getResetPasswordEmail(email),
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
