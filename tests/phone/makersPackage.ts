/*
 * Lets the simulated home play the maker's native modules outside of the app's own context. Each
 * call puts the shared home back to `family`, and events of the library reach the app through
 * `emit`.
 */
import type { MakersModules } from '../../src/native/makersPackage';
import { simulatedLibrary, simulatedModules } from '../../src/simulator';

/** The maker's package as native modules: it lives on while the app's own timers are stopped. */
export function makersPackage(emit: (event: string, payload: string) => void): MakersModules {
  simulatedHome.reset('family');
  const { on, ...methods } = simulatedLibrary;
  const told = new Set<string>();
  const LibHalvio = {
    ...methods,
    addListener(event: string) {
      // `emit` reaches all listeners in the app, so a second subscription to the same event would
      // deliver it twice.
      if (!told.has(event)) on(event, (payload) => emit(event, payload));
      told.add(event);
    },
    removeListeners() {},
  };
  return {
    LibHalvio,
    RNSecurityCameraManager: simulatedModules.securityCameras,
    RNCenturionCameraManager: simulatedModules.garageDoorCamera,
    RNPellarCameraManager: simulatedModules.tabletCamera,
    RNFaceCameraManager: simulatedModules.faceCamera,
    RNQRCaptureManager: simulatedModules.qrCapture,
    DoorbellCallManager: simulatedModules.doorbellCalls,
  };
}
