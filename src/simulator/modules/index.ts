export { callScreen } from './callScreen';
export { cameraPicture } from './cameraPicture';
export * from './otherModules';
export * from './securityCameras';
