/** Cameras, and the sensors and buttons that work with them. */
import { kind } from '../control/kind';
import { accessory, camera, face, type Row, wallTabletCamera } from '../protocol';
import { accessoryCode } from './accessoryCode';
import { accessorySettings } from './accessorySettings';
import { cameraSettings } from './cameraSettings';

const models: Readonly<Record<string, string>> = { CAMBX1Q: 'Indoor Camera', DBLBOSP: 'Video Doorbell' };

export const cameraKind = kind({
  types: ['SECCAMS'],
  category: 'Security',
  title: (row) => models[camera.read(row).model] ?? 'Security Camera',
  subtitle: (row) => camera.read(row).name || 'Camera',
  name: (row) => camera.read(row).name,
  settings: () => cameraSettings,
  word: 'Camera',
});

export const wallCameraKind = kind({
  types: ['PELLARCAMS'],
  category: 'Security',
  title: 'Pellar Camera',
  subtitle: (row) => wallTabletCamera.read(row).Name || 'Camera',
  name: (row) => wallTabletCamera.read(row).Name || 'Camera',
  word: 'Camera',
});

const accessories: Readonly<Record<string, string>> = {
  SENWD: 'Window / Door Sensor',
  SENPI: 'Motion Sensor',
  BTNDB: 'Doorbell Button',
};

const works = {
  settings: () => accessorySettings,
  title: (row: Row) => accessories[accessoryCode(row)] ?? 'Unknown Accessory',
  subtitle: (row: Row) => accessory.read(row).name,
  name: (row: Row) => accessory.read(row).name,
};
export const accessoryKind = kind({ ...works, types: ['SECSENSORS'], category: 'Security' });
/** A camera's window sensor, among the sensors. */
export const reedSensorKind = kind({ ...works, types: ['ReedBosma'], category: 'Sensor' });

export const faceKind = kind({
  types: ['FACES'],
  category: 'SecurityFace',
  title: 'Face',
  name: (row) => face.read(row).name,
});
