/** The maker's smaller native modules. Where one is missing, the simulated home's own takes its place. */
import { NativeModules } from 'react-native';

import { simulatedModules as standIns } from '../simulator';
import type { MakersModules } from './makersPackage';

/** A missing module is null on phones, and undefined in a browser. */
export const nativeModule = <Name extends keyof MakersModules>(name: Name): MakersModules[Name] | undefined =>
  NativeModules[name] ?? undefined;

export const hasModule = (name: keyof MakersModules): boolean => !!nativeModule(name);

export const moduleOr = <Name extends keyof MakersModules>(
  name: Name,
  standIn: MakersModules[Name],
): MakersModules[Name] => nativeModule(name) ?? standIn;

export const qrCapture = moduleOr('RNQRCaptureManager', standIns.qrCapture);
export const doorbellCalls = moduleOr('DoorbellCallManager', standIns.doorbellCalls);
