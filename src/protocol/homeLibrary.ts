import type { Row } from './family';

/** A command, query or refresh request: its name, then texts. */
export type Call = readonly string[];

/** What the app needs of the native library that talks to hubs, devices and the cloud. */
export interface HomeLibrary {
  sendCommand(command: Call): Promise<string>;
  loadDevices(query: Call): Promise<Row[]>;
  refreshDevices(request: Call): Promise<void>;

  getDefaultUser(): Promise<string>;
  loginUserWithEmailpass(email: string, password: string): Promise<string>;
  setApi2devtyp(deviceType: string): Promise<string>;
  getResetPasswordEmail(email: string): Promise<string>;
  signupUser(unused: string): Promise<string>;
  modifyUserinfo(fields: readonly string[]): Promise<string>;
  logoutDefaultUser(): Promise<string>;
  getCurrentLocalDevices(): Promise<string>;
  scanDevices(): Promise<string>;

  /** Listens to a named event; each carries one text. The result ends the listening. */
  on(event: string, listener: (payload: string) => void): () => void;
}
