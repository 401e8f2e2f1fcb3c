/** Cameras, their accessories and the faces they know; doors and locks of other makers. */
import { accessory, camera, face, securitySystem, vendorDoor, vendorLock } from '../../protocol';
import { object, text } from '../../protocol/codecs';
import { faceKey } from '../../protocol/keys';
import { generationOf } from '../generation';
import type { Home, Service } from '../home';
import * as make from '../households/parts';
import { addAll, freeIndex, waiting } from './pairing';

/**
 * Milliseconds until the link key is written. A findDoors request that comes earlier finds no key
 * and adds no door.
 */
const PERMISSION = 5000;

/**
 * CamNext is one above the index of the last listed camera, not a count: rows with indexes 0 and 2
 * give "3", and no rows give "0". Call it after rows were added or removed, or it keeps the old
 * value.
 */
const countCameras = (home: Home, uid: string) => {
  const system = home.rows.find(uid, securitySystem.group);
  const last = home.rows.list(camera.group, uid).at(-1)?.[2] ?? '-1';
  if (system) home.rows.patch(system, { CamNext: String(Number(last) + 1) });
};

const newCamera = object({ Name: text, CamKey: text, CamSecret: text, Model: text, Version: text, SecurityCode: text });
const newAccessory = object({ Name: text, AccKey: text, Model: text, SecurityCode: text, AccPid: text, CamKey: text });
/**
 * Models that aren't listed here are stored under the code that was sent.
 */
const accessoryModels: Readonly<Record<string, string>> = { '010401': 'SENWD', '010402': 'BTNDB' };

/**
 * Commands name a door by its DoorID, not by its row index. Without a match this is undefined,
 * which the callers answer with "ERR".
 */
const doorOf = (home: Home, uid: string, DoorID: string) =>
  home.rows.list(vendorDoor.group, uid).find((row) => vendorDoor.read(row).DoorID === DoorID);
const door = object({ DoorID: text, Name: text });

/** The key of a door that has been linked to a hub, which hasn't looked for it yet. */
const linkedKey = (uid: string) => `linked_door_${uid}`;
const doorRequests = { 1: 'CenturionGarageDoor', 2: 'SecurityGarageDoors' };

/** The request upon which a hub reads its linked doors depends on its generation. */
export const findDoors =
  (request: string) =>
  (home: Home, uid = '', kind = ''): void => {
    // The delete must stay last: it uses the key up, so it may only run once kind and request fit.
    // Its result tells whether a link was waiting, so one link brings one door and a repeated
    // request adds nothing.
    if (kind !== '2' || request !== doorRequests[generationOf(uid)] || !home.keys.delete(linkedKey(uid))) return;
    // Index 0 gives DoorID "D100" and the name "Door 1", index 1 gives "D101" and "Door 2".
    const idx = String(freeIndex(home, uid, vendorDoor.group));
    const DoorID = `D${100 + Number(idx)}`;
    addAll(home, make.vendorDoor(uid, { idx, name: `Door ${Number(idx) + 1}`, DoorID, Token: 'simulated' }));
  };

export const cameraServices: Readonly<Record<string, Service>> = {
  // The free index is taken before the row is added, and CamNext is worked out after it.
  savePairedCamBosma(home, uid = '', _key, record) {
    const { Name, CamKey, CamSecret, Model, Version, SecurityCode } = newCamera.read(record);
    const idx = String(freeIndex(home, uid, camera.group));
    const keys = { camKey: CamKey, credential1: CamSecret, credential2: SecurityCode };
    addAll(home, make.camera(uid, { idx, name: Name, model: Model, firmware: Version, ...keys }));
    countCameras(home, uid);
  },
  // Rows are matched by camera key within one hub. The recount comes last, so removing the highest
  // index lowers CamNext.
  deleteCam(home, uid = '', _all, _record, camKey) {
    for (const row of home.rows.list(camera.group, uid)) if (camera.read(row).camKey === camKey) home.rows.remove(row);
    countCameras(home, uid);
  },
  saveRegistedAccBosma(home, uid = '', _key, record) {
    const { Name, AccKey, Model, SecurityCode, AccPid, CamKey } = newAccessory.read(record);
    const idx = String(freeIndex(home, uid, accessory.group));
    const model = accessoryModels[Model] ?? Model;
    const keys = { accKey: AccKey, camKey: CamKey, pid: AccPid, securityCode: SecurityCode };
    addAll(home, make.accessory(uid, { idx, name: Name, model, ...keys }));
  },

  // The picture is stored before the check for a known name: a face that is there already gets the
  // new picture but no second row. The key "face_guest" gives the name "guest".
  saveFaceLog(home, uid = '', key = '', picture = '') {
    const name = key.replace(/^face_/, '');
    home.keys.set(key, picture);
    if (home.rows.list(face.group, uid).some((row) => face.read(row).name === name)) return;
    addAll(home, make.face(uid, { idx: String(freeIndex(home, uid, face.group)), name, searchName: name }));
  },
  removeFaceModel(home, uid = '', _zero, name = '') {
    home.keys.delete(faceKey(name));
    for (const row of home.rows.list(face.group, uid)) if (face.read(row).name === name) home.rows.remove(row);
  },

  /** The maker's app asks its user, who agrees. */
  requestCenturionPairingToken(home, uid = '') {
    // Nothing is stored for a home that waits for "nothing". Otherwise just the key is set, and
    // the door's row comes with the hub's next fitting request to findDoors.
    if (waiting(home) === 'nothing') return;
    home.clock.after(PERMISSION, () => home.keys.set(linkedKey(uid), '1'));
  },
  renameCenturionGarageDoor(home, uid = '', _zero, record) {
    const { DoorID, Name } = door.read(record);
    const row = doorOf(home, uid, DoorID);
    if (!row) return 'ERR';
    home.rows.patch(row, { name: Name });
  },
  unlinkCenturionGarageDoor(home, uid = '', _zero, record) {
    const row = doorOf(home, uid, door.read(record).DoorID);
    if (!row) return 'ERR';
    home.rows.remove(row);
  },
  // The command names no lock, so all that are listed for the hub go.
  unlinkGainsborough(home, uid) {
    for (const row of home.rows.list(vendorLock.group, uid)) home.rows.remove(row);
  },
};
