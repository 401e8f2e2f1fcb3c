export * from './otherModules';
export * from './securityCameras';
