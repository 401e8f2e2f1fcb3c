export { cameraPicture } from './cameraPicture';
export * from './otherModules';
export * from './securityCameras';
