/*
 * Plays out what devices do over time after a command: doors run, strikes fall shut again and
 * blinds travel. An effect gets the device's row, picks a helper by kind or command, and the
 * helper patches rows at once or from the home's clock. Doors and strikes also report to the
 * security events, together with the cameras linked to them. On some hubs a blind's target is kept
 * in its colourTemp, from which resumeBlinds picks up a journey that was broken off.
 */
import { camera, device, deviceFavourite, keyOf, type Row } from '../../protocol';
import { doorRecordings } from '../../protocol/texts/doorRecordings';
import { favouriteFields } from '../../protocol/texts/favouriteSettings';
import { deviceKind } from '../../protocol/words/deviceKinds';
import { tellsWayOfBlinds } from '../generation';
import type { Effect, Home } from '../home';
import { keptNow } from './favourites';
import { noteEvent } from './securityEvents';

/**
 * Time for all 100 steps of a blind, so one step takes 300 ms and the way from 0 to 50 takes 15
 * seconds.
 */
const WHOLE_WAY = 30_000;
const DOOR_RUN = 15_000;
/**
 * The unit of a strike's pulse: 4 holds it open for two seconds.
 */
const HALF_SECOND = 500;

/**
 * Blinds have no colour, so colourTemp is free to hold where they are going. Hubs that don't tell
 * the way keep the field as it is.
 */
const noteTarget = (home: Home, row: Row, position: number) => {
  if (tellsWayOfBlinds(row[0] ?? '')) home.rows.patch(row, { colourTemp: String(position) });
};

const moveBlind = (home: Home, row: Row, position: number, arrived?: () => void) =>
  home.moveTowards(row, 'Pos', position, WHOLE_WAY / 100, arrived);

/**
 * The source key must match a camera's linkedDevice exactly: a reed at index 3 gives
 * "lumbrel_doors_3". Each linked camera adds a recording, whose time is in seconds while the clock
 * counts milliseconds. Without such a camera the list is empty and the event is still noted.
 */
function report(home: Home, row: Row, kind: 'reed' | 'lock', info: string): void {
  const { uid, idx, name } = device.read(row);
  const sourceKey = `lumbrel_${kind === 'reed' ? 'doors' : 'locks'}_${idx}`;
  const recordings = home.rows
    .list(camera.group, uid)
    .map(camera.read)
    .filter(({ linkedDevice }) => linkedDevice === sourceKey)
    .map(({ camKey }) => ({
      camKey,
      duration: '15',
      time: Math.floor(home.clock.now() / 1000),
      eventCode: '1001',
    }));
  noteEvent(home, uid, { kind, info, source: name, sourceKey, image: doorRecordings.write(recordings) });
}

/** Whatever is sent, a press starts the door, which ends at the other side; or it stops a door on its way. */
function runGarageDoor(home: Home, row: Row) {
  // One key for each door, by which the next press learns that this door is still running.
  const key = `door ${keyOf(row)}`;
  const isStopped = home.clock.awaits(key);
  // A resting door that is "Closed" goes to "Open" after 15 seconds, and an open one to "Closed".
  // A press on the way gives "Open" at once, even if the door was closing.
  const side = isStopped || device.read(row).Reed !== 'Open' ? 'Open' : 'Closed'; // "Open" is all that isn't shut
  const arrive = () => {
    home.rows.patch(row, { Reed: side });
    report(home, row, 'reed', side === 'Open' ? 'Opened' : 'Closed');
  };
  home.clock.after(isStopped ? 0 : DOOR_RUN, arrive, key);
}

/**
 * Just the opening is reported; the reed falls back to "Closed" silently when the pulse is over.
 */
function openStrike(home: Home, row: Row) {
  home.rows.patch(row, { Reed: 'Open' });
  report(home, row, 'lock', 'Opened');
  const { pulse = 1 } = device.read(row);
  home.clock.after(pulse * HALF_SECOND, () => home.rows.patch(row, { Reed: 'Closed' }), `strike ${keyOf(row)}`);
}

/**
 * The row is read anew because the blind may have moved since it was passed in. A direction other
 * than "up" or "down" makes the present position the target, which halts the blind there.
 */
function driveBlind(home: Home, row: Row, direction = '') {
  const { Pos = 0 } = device.read(home.rows.now(row));
  const target = { up: 100, down: 0 }[direction] ?? Pos;
  noteTarget(home, row, target);
  moveBlind(home, row, target);
}

/**
 * Power, temperature, brightness and the occupancy delay follow the device; the other values are
 * fixed.
 */
const diagnosis = (home: Home, row: Row) => {
  const { On, Brig = 0, occDelay1 = 0 } = device.read(home.rows.now(row));
  return JSON.stringify({
    LumbrelDiagLamp: {
      Powered: Number(On),
      Temp: On ? 4150 : 2680,
      Reduction: 0,
      LiTimeout: 0,
      LightReading: 240,
      LightSetpoint: 65_535,
      TempBrightness: Brig,
      OccTimeout: occDelay1,
      OccupancyReading: 0,
      OccPresentTimeout: 0,
      OccCurrentAction: 255,
      LampOverride: 0,
    },
  });
};

export const deviceEffects = {
  toggleLightPower(home, row) {
    const kind = deviceKind(device.read(row).Type);
    if (kind === 'garageDoor') runGarageDoor(home, row);
    if (kind === 'doorStrike') openStrike(home, row);
  },
  // A level below the device's limit is raised to it: 10 with a limit of 20 stores "20".
  setLightBrightness(home, row, percent) {
    const { brigLimit = 0 } = device.read(row);
    if (Number(percent) < brigLimit) home.rows.patch(row, { Brig: String(brigLimit) });
  },

  setRollerBlindPos: (home, row, position) => moveBlind(home, row, Number(position)),
  setRollerBlindDrv: driveBlind,
  // The way up starts from the arrival at 0. Started together, the two movements would pull the
  // same position in opposite directions.
  calibrateRollerBlind: (home, row) =>
    moveBlind(home, row, 0, () => {
      noteTarget(home, row, 100);
      moveBlind(home, row, 100);
    }),

  /** Garage doors have a command of their own, which knows plain outlets alone. */
  setDeviceType: (_, row, type) => ([device.read(row).Type, type].includes('CGDO') ? 'ERR' : undefined),
  setCGPOGarage: (_, row) => (device.read(row).Type.startsWith('CGPOTC') ? 'ERR' : undefined),
  deleteDevice: (home, row) => home.rows.remove(row),
  infoLampDiag: diagnosis,
  // The result of the patch is dropped, so that it isn't taken for the command's answer.
  setDevSyncToExt: (home, row, service, on = '') =>
    void home.rows.patch(row, { [service === '1' ? 'appleSync' : 'googleSync']: on }),

  // The settings sent are laid over a copy of the row, in the order of favouriteFields, and packed
  // by keptNow. The device itself stays as it is; just its own entry in the favourite changes.
  setDevFavSettings(home, row, _, slot, member, ...fields) {
    const favourite = home.rows.find(row[0] ?? '', deviceFavourite.group, slot);
    if (!favourite) return 'ERR';
    const sent = [...row];
    for (const [i, field] of favouriteFields.entries()) sent[device.at[field]] = fields[i] ?? '';
    home.rows.patch(favourite, { [`deviceSettings.${row[2]}`]: keptNow(sent, member === '1') });
  },
} satisfies Record<string, Effect>;

/** Blinds go on where they were. */
export function resumeBlinds(home: Home): void {
  // A blind at 40 whose noted target is 100 travels the remaining 60 steps in 18 seconds. One that
  // stands at its target is left alone.
  for (const row of home.rows.list(device.group)) {
    const { uid, Type, Pos, colourTemp } = device.read(row);
    const isOnItsWay = deviceKind(Type) === 'blind' && tellsWayOfBlinds(uid) && Pos !== colourTemp;
    if (isOnItsWay && colourTemp !== undefined) moveBlind(home, row, colourTemp);
  }
}
