/** The native camera modules. */
import { camera, type Row } from '../protocol';
import { simulatedModules as standIns } from '../simulator';
import type { Cam } from './makersPackage';
import { moduleOr } from './modules';

export const securityCameras = moduleOr('RNSecurityCameraManager', standIns.securityCameras);
/** The wall tablet's camera. */
export const tabletCamera = moduleOr('RNPellarCameraManager', standIns.tabletCamera);
export const garageDoorCamera = moduleOr('RNCenturionCameraManager', standIns.garageDoorCamera);
/** Takes pictures of faces, for cameras to know them. */
export const faceCamera = moduleOr('RNFaceCameraManager', standIns.faceCamera);

/** Readies the cameras, before the first picture or call. */
export const initCamSDK = (): Promise<void> => securityCameras.initCamSDK();

const modelCodes: Readonly<Record<string, string>> = {
  DBLBOSP: '010501',
  CAMBOX1: '010320',
  CAMBX1Q: '010395',
  CAMBOEX: '010801',
  CAMBOEP: '010802',
};

/** What every method of `securityCameras` begins with: `securityCameras.liveView(...camOf(row))`. Holds secrets. */
export function camOf(row: Row): Cam {
  const { camKey, credential1, credential2, modelCode, model, firmware } = camera.read(row);
  return [camKey, credential1, credential2, modelCode || (modelCodes[model] ?? '010501'), firmware];
}
