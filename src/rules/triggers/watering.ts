/** The garden. */
import { irrigationSystem, station } from '../../protocol';
import { choice } from '../option';
import { becomes, EVENT, either, fault, STATE, type TriggerOption } from './option';

/**
 * The position is the code that is stored: Auto is 0, Manual 1 and Pause 2. Picker and sentence
 * both count on this order.
 */
const stationModes = ['Auto', 'Manual', 'Pause'] as const;

/**
 * Controllers are found under "system" and their stations under "stations". For a controller's
 * error the reader gives whether there is one, so its trigger compares with "1"; a station's error
 * is read as it is and compared as not "0".
 */
export const wateringTriggers = [
  {
    category: 'Irrigation',
    key: 'Program Running',
    of: { system: ['CurrentProgram', (row) => irrigationSystem.read(row).CurrentProgram] },
    ...either('!', '9'),
    picker: { choices: [choice('start running', EVENT, '!', '9'), choice('is running', STATE, '!', '9')] },
    // Both choices have the same operator and value, so the condition alone picks the words.
    says: (_value, _operator, condition) => ['Program[| of ~] $', becomes(condition) ? 'starts running' : 'is running'],
  },
  {
    category: 'Irrigation',
    key: 'Controller Error',
    of: { system: ['CtrlErr', (row) => !['', '0'].includes(irrigationSystem.read(row).fault)] },
    ...either('=', '1'),
    ...fault('Controller error[| of ~] detected'),
  },
  {
    category: 'Irrigation',
    key: 'Station State',
    of: { stations: ['State', (row) => station.read(row).State] },
    ...either('!', '0'),
    picker: {
      choices: [
        choice('starts running', EVENT, '!', '0'),
        choice('finish running', EVENT, '=', '0'),
        choice('is running', STATE, '!', '0'),
        choice("isn't running", STATE, '=', '0'),
      ],
    },
    // The value isn't needed, since every choice compares with "0": "!" means that the station
    // runs and "=" that it doesn't.
    says(_value, operator, condition) {
      const [starts, ends] = becomes(condition)
        ? ['starts running', 'finishes running']
        : ['is running', "isn't running"];
      // "%2i" with "=" reads "finishes running", and "%i" with "!" reads "is running".
      return ['[Station] $', operator === '=' ? ends : starts];
    },
  },
  {
    category: 'Irrigation',
    key: 'Station Mode',
    of: { stations: ['Mode', (row) => station.read(row).Mode] },
    ...either('=', '0'),
    picker: {
      choices: [
        ...stationModes.map((mode, code) => choice(`set to ${mode}`, EVENT, '=', String(code))),
        choice('is in Auto Mode', STATE, '=', '0'),
        choice('is in Manual Mode', STATE, '=', '1'),
        choice('is paused', STATE, '=', '2'),
      ],
    },
    // The code is used as an index, and one beyond the list counts as Pause. "1" reads "is set to
    // Manual" as an event and "is in Manual mode" as a state.
    says(code, _operator, condition) {
      const mode = stationModes[Number(code)] ?? 'Pause';
      if (becomes(condition)) return ['[Station] is set to $', mode];
      // A pause has a sentence of its own with no "$", so no value goes with it.
      return mode === 'Pause' ? ['[Station] is paused'] : ['[Station] is in $ mode', mode];
    },
    isOld: true,
  },
  {
    category: 'Irrigation',
    key: 'Error Code',
    of: { stations: ['Error', (row) => station.read(row).Error] },
    ...either('!', '0'),
    ...fault('Station error[| of ~] detected'),
  },
] as const satisfies readonly TriggerOption[];
