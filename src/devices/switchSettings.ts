/** What the buttons of wall switches and the sensors in them are made to do. */
import { type Removal, type SettingsLine, type SettingsPage, settings } from '../control/settings';
import { type Row, SENSORS, wallSwitch } from '../protocol';
import { batteryLevel } from '../protocol/words/batteries';
import { openSettings } from '../state/navigation';
import { wordsFor } from '../state/selection';
import { bind, bindingChoice, boundTo, type Place } from './bindings';
import { sensorsIn } from './groups';
import { useHouse } from './useHouse';

type Line = SettingsLine<readonly Row[]>;

const target = (title: string, place: Place, more?: Pick<Line, 'if'>): Line => ({
  kind: 'picker',
  title,
  value: (row) => boundTo(row, place),
  choice: bindingChoice,
  set: (panel, value) => bind(panel, place, value),
  ...more,
});

const hasButton = (count: number) => (row: Row) => (wallSwitch.read(row).NoBut ?? 0) >= count;

const places = {
  Reed: { sys: 'But1Sys', no: 'But1No' },
  LiWS: { no: 'LiNo' },
  OccWS: { sys: 'OccSys', no: 'OccNo' },
} satisfies Readonly<Record<string, Place>>;

/** Leads to a sensor in the switch, and tells what that works on. */
function sensorLine(title: string, type: keyof typeof places): Line {
  const own = (row: Row) => sensorsIn(row).find((sensor) => wallSwitch.read(sensor).Type === type);
  return {
    kind: 'fact',
    title,
    if: (row) => !!own(row),
    says(row, house) {
      const sensor = own(row) ?? [];
      return wordsFor(bindingChoice(sensor, house), boundTo(sensor, places[type]));
    },
    open: ({ row }) => openSettings(own(row) ?? row),
  };
}

const battery: SettingsLine = {
  kind: 'fact',
  title: 'Battery',
  says: (row) => batteryLevel(wallSwitch.read(row).Batt),
  warns: (row) => (wallSwitch.read(row).Batt ?? 0) > 0,
};

const remove: Removal = {
  command: (row) => wallSwitch.command('deleteSwitch', row),
  // Its sensors have the same index.
  gone: (row) => [wallSwitch.group, SENSORS].map((sub) => wallSwitch.write({ sub }, row)),
};

export const wallSwitchSettings = settings(wallSwitch, {
  about: {
    Category: 'Wall Switch',
    Type: (row) => {
      const count = wallSwitch.read(row).NoBut || 1;
      return `${count} Button${count > 1 ? 's' : ''} Wall Switch`;
    },
  },
  useFacts: useHouse,
  sections: [
    {
      lines: [
        target('Button 1', { sys: 'But1Sys', no: 'But1No' }, { if: hasButton(1) }),
        target('Button 2', { sys: 'But2Sys', no: 'But2No' }, { if: hasButton(2) }),
        target('Button 3', { sys: 'But3Sys', no: 'But3No' }, { if: hasButton(3) }),
        sensorLine('Light Sensor', 'LiWS'),
        sensorLine('Occupancy Sensor', 'OccWS'),
        battery,
      ],
    },
  ],
  remove,
});

const sensor = (Category: string, place: Place, lines: readonly SettingsLine[] = []) =>
  settings(wallSwitch, {
    about: { Category },
    useFacts: useHouse,
    sections: [{ lines: [target('Target Device', place), ...lines] }],
  });

const sensorPages = {
  /** It is all that there is of its wall switch. */
  Reed: { ...sensor('Reed Switch', places.Reed, [battery]), remove },
  LiWS: sensor('Auto Brightness Sensor', places.LiWS),
  OccWS: sensor('Occupancy Sensor', places.OccWS),
};

export const switchSensorSettings = (row: Row): SettingsPage =>
  sensorPages[wallSwitch.read(row).Type as keyof typeof sensorPages];
