/** The maker's smaller native modules. Where one is missing, the simulated home's own takes its place. */
import { NativeModules } from 'react-native';

import { simulatedModules as standIns } from '../simulator';

/** A missing module is null on phones, and undefined in a browser. */
export const hasModule = (name: string): boolean => NativeModules[name] != null;

export const moduleOr = <Module>(name: string, standIn: Module): Module =>
  hasModule(name) ? NativeModules[name] : standIn;

export const qrCapture = moduleOr('RNQRCaptureManager', standIns.qrCapture);
export const doorbellCalls = moduleOr('DoorbellCallManager', standIns.doorbellCalls);
