/** What can be set of the sensors of zones. They show their zone's row, and take its commands. */
import { settings } from '../control/settings';
import { type Row, zone } from '../protocol';
import { batteryLevel, CRITICAL } from '../protocol/words/batteries';
import { isNewController } from './oldControllers';

const typeNames: Readonly<Record<string, string>> = {
  ZoneTempTS: 'Touch Screen',
  ZoneTempQelsor: 'Qelsor Controller',
  ZoneTempCS: 'Wired Sensor',
};
const signals = ['Strong', 'Fair', 'Weak'];

const measuresHumidity = (row: Row) => zone.read(row).Type === 'ZoneRHCRFS';
const isWireless = (row: Row) => zone.read(row).Type in typeNames === false;
/** A touch screen is part of the controller that tells of it. */
const isSilent = (row: Row) => zone.read(row).Type !== 'ZoneTempTS' && zone.read(row).sensorFault;

export const zoneSensorSettings = settings(zone, {
  about: {
    'Host Zone': (row) => zone.read(row).name,
    Category: (row) => (measuresHumidity(row) ? 'Zone Humidity Sensor' : 'Zone Temperature Sensor'),
    Type: (row) => typeNames[zone.read(row).Type] ?? 'Wireless Sensor',
  },
  hasPlace: false, // it is where its zone is
  sections: [
    {
      lines: [
        { kind: 'fact', title: 'Status', says: (row) => (isSilent(row) ? 'No Comms' : 'OK'), warns: isSilent },
        {
          kind: 'fact',
          title: 'Battery',
          if: isWireless,
          says: (row) => batteryLevel(zone.read(row).battery),
          warns: (row) => (zone.read(row).battery ?? 0) >= CRITICAL,
        },
        {
          kind: 'fact',
          title: 'RF Signal',
          if: isWireless,
          says: (row) => signals[zone.read(row).rfSignal ?? 0] ?? '',
        },
      ],
    },
    {
      title: 'Settings',
      if: (row) => !measuresHumidity(row) && isNewController(row),
      lines: [{ kind: 'stepper', set: 'setZoneCalib', title: 'Calibration', unit: '°C', step: 0.1 }],
    },
  ],
});
