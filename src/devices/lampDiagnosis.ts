/** What a lamp tells of itself, for whoever looks for a fault. */
import { send } from '../data';
import { device, type Row } from '../protocol';
import { isObject, parseJson } from '../values/parse';

const NOT_SET = 65_535;
const NONE = 255;

const yesNo = (value: number) => (value === 1 ? 'Yes' : 'No');
/**
 * The two special values come before the percentage: 255 reads "None", 0 reads "Off" and 40 reads
 * "40%".
 */
const level = (value: number) => (value === NONE ? 'None' : value === 0 ? 'Off' : `${value}%`);

type Finding = readonly [title: string, says: string];

/** Undefined when the hub says something else. */
export function readDiagnosis(reply: unknown): readonly Finding[] | undefined {
  // A reply without a lamp object ends as undefined, which callers can tell from a lamp whose
  // values are all 0.
  const answer = parseJson(reply);
  const lamp = isObject(answer) ? answer.LumbrelDiagLamp : undefined;
  if (!isObject(lamp)) return undefined;
  // A missing or unreadable number becomes NaN and then 0, so one absent field shows as "No",
  // "Off" or 0 and the rest of the list survives.
  const of = (name: string) => Number(lamp[name]) || 0;
  // The readings of a sensor are listed only if its flag is exactly 1; otherwise an empty list is
  // spread and its rows vanish.
  const senses = (name: string, findings: readonly Finding[]) => (of(name) === 1 ? findings : []);
  // Temp counts hundredths of a degree: 4150 is shown as 41.5°C.
  return [
    ['Powered', yesNo(of('Powered'))],
    ['Internal Temperature', `${(of('Temp') / 100).toFixed(1)}°C`],
    ['Safety Reduction', `${of('Reduction')}%`],
    ['Light Sensor', yesNo(of('LiTimeout'))],
    ...senses('LiTimeout', [
      ['Light Reading', String(of('LightReading'))],
      ['Light Setpoint', of('LightSetpoint') === NOT_SET ? 'Not Set' : String(of('LightSetpoint'))],
      ['Auto Brightness', `${of('TempBrightness')}%`],
    ]),
    ['Qelsor', yesNo(of('OccTimeout'))],
    ...senses('OccTimeout', [
      ['Occupancy Reading', String(of('OccupancyReading'))],
      ['Time Since Last Move', `${of('OccPresentTimeout')} min`],
      ['Action Required', level(of('OccCurrentAction'))],
    ]),
    ['Current Override', level(of('LampOverride'))],
  ];
}

export const diagnoseLamp = async (row: Row) => readDiagnosis(await send(device.command('infoLampDiag', row)));
