/** The way to the native library. Where it is missing (a browser, a plain phone build), a simulated home answers. */
import { NativeModules } from 'react-native';
import type { Call, HomeLibrary, Row } from '../protocol';
import { simulatedLibrary } from '../simulator';
import { type NativeHomeLibrary, nativeLibrary } from './library';
import { hasModule } from './modules';

export const library: HomeLibrary = hasModule('LibHalvio')
  ? nativeLibrary(NativeModules.LibHalvio as NativeHomeLibrary)
  : simulatedLibrary;

export const sendCommand = (command: Call): Promise<string> => library.sendCommand(command);
export const loadDevices = (query: Call): Promise<Row[]> => library.loadDevices(query);
export const refreshDevices = (request: Call): Promise<void> => library.refreshDevices(request);
export const onNativeEvent = (event: string, listener: (payload: string) => void) => library.on(event, listener);
