/** The maker's smaller native modules. Where one is missing, the simulated home's own takes its place. */
import { NativeModules } from 'react-native';

import { simulatedModules as standIns } from '../simulator';

export const hasModule = (name: string): boolean => NativeModules[name] !== undefined;

export const moduleOr = <Module>(name: string, standIn: Module): Module =>
  (NativeModules[name] as Module | undefined) ?? standIn;

export const qrCapture = moduleOr('RNQRCaptureManager', standIns.qrCapture);
export const doorbellCalls = moduleOr('DoorbellCallManager', standIns.doorbellCalls);
