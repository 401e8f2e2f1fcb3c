import type { HomeLibrary } from '../protocol/homeLibrary';

const nothing = async () => '';

/** Stands in for the native library. */
export const simulatedLibrary: HomeLibrary = {
  sendCommand: nothing,
  loadDevices: async () => [],
  refreshDevices: async () => {},
  getDefaultUser: nothing,
  loginUserWithEmailpass: nothing,
  setApi2devtyp: nothing,
  getResetPasswordEmail: nothing,
  signupUser: nothing,
  modifyUserinfo: nothing,
  logoutDefaultUser: nothing,
  getCurrentLocalDevices: nothing,
  scanDevices: nothing,
  on: () => () => {},
};
