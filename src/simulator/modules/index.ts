export { cameraSigns } from '../effects/cameraSigns';
export { callScreen } from './callScreen';
export { cameraPicture, pictureTime } from './cameraPicture';
export * from './otherModules';
export * from './securityCameras';
export { webPicture } from './webPicture';
