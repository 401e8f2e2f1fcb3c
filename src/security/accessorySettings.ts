/** What can be set of a sensor or button that works with a camera. What it measures, that camera tells. */
import { type SettingsLine, settings } from '../control/settings';
import { useRows } from '../data';
import { accessory, camera, type Row } from '../protocol';
import { memberQueries } from '../protocol/memberQueries';
import { openExtra } from '../state/navigation';
import { accessoryCode } from './accessoryCode';
import { turnsOf } from './camera';
import { type CameraSettings, useCameraSettings } from './useCameraSettings';

interface Facts extends CameraSettings {
  /** The camera that it works with; undefined until found. */
  host?: Row;
}

/** The camera that an accessory works with. */
export function useHost(row: Row): Row | undefined {
  const { camKey } = accessory.read(row);
  const { rows: cameras = [] } = useRows(memberQueries.cameras(row));
  return cameras.find((each) => camera.read(each).camKey === camKey);
}

function useFacts(row: Row): Facts {
  const host = useHost(row);
  return { ...useCameraSettings(host ?? []), host };
}

const isContact = (row: Row) => accessoryCode(row) === 'SENWD';
const REPLACE = 2;
const types: Readonly<Record<string, string>> = { BTN: 'Doorbell', SEN: 'Sensor' };

const unknown = ({ isKnown, hasFailed }: Facts) => (isKnown || hasFailed ? '–' : 'Loading');

const measured: readonly SettingsLine<Facts>[] = [
  {
    kind: 'fact',
    title: 'Status',
    says(_row, held) {
      const { sensorOpen } = held.facts;
      if (sensorOpen === undefined) return unknown(held);
      return sensorOpen ? 'Open' : 'Closed';
    },
    if: isContact,
  },
  {
    kind: 'fact',
    title: 'Battery',
    says(_row, held) {
      const { sensorBattery: left } = held.facts;
      if (left === undefined) return unknown(held);
      return left < REPLACE ? 'Replace Soon' : `${left} %`;
    },
    warns: (_row, { facts: { sensorBattery = REPLACE } }) => sensorBattery < REPLACE,
    if: isContact,
  },
  {
    kind: 'switch',
    title: 'Arm Siren',
    if: (row, { facts }) => isContact(row) && facts.sensorSiren !== undefined,
    value: (_row, { facts }) => facts.sensorSiren,
    waits: (_row, { waitsFor }) => waitsFor('sensorSiren'),
    set: (_panel, value, { set }) => set('sensorSiren', value),
  },
  {
    kind: 'fact',
    title: 'Position',
    if: (_row, { host }) => !!host && turnsOf(host).length > 0,
    says: (_row, { host }) => camera.read(host).name,
    open: ({ row }) => openExtra(row, 'CameraPosition'),
  },
];

export const accessorySettings = settings(accessory, {
  name: 'renameSecurityAcc',
  about: { Category: 'Security', Type: (row) => types[accessory.read(row).model.slice(0, 3)] ?? 'Other' },
  hasPlace: false, // it is where its camera is
  useFacts,
  sections: [{ lines: [{ kind: 'switch', set: 'setSecurityAccNotif', title: 'Notification' }, ...measured] }],
  remove: { command: (row) => accessory.command('deleteSecurityAcc', row) },
});
