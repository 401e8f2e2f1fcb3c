/** Everything that can be added to a home. */
import { brand } from '../brand/brand';
import { hasAirQuality } from '../climate/sensor';
import { load, loadCompRow, refresh, send } from '../data';
import { findVendorDoors } from '../devices/vendorCloud';
import {
  acSystem,
  appCommand,
  deviceSystem,
  irrigationSystem,
  powerChannel,
  type Row,
  splitSystem,
  splitUnit,
  vendorDoor,
  vendorLock,
} from '../protocol';
import { appears, joins, membersOf } from './pairing';
import * as places from './places';
import { fitsSensor, fitsWallSwitch } from './sensors';
import {
  accessory,
  camera,
  climateAccessory,
  HOLD,
  outlet,
  powered,
  vendors,
  type Way,
  wiredSwitch,
  zoneSwitch,
} from './ways';

export interface Topic {
  /** Among the others of its category. */
  label: string;
  /** Over its page. */
  title: string;
  ways: readonly [Way, ...Way[]];
}

const { brandName } = brand;

async function airQualitySystems([uid = '']: Row) {
  await refresh(['AirconSys', uid, '0']);
  const row = await loadCompRow([uid, acSystem.group, '0']);
  return row && [row].filter(hasAirQuality);
}

const topics = {
  AIRCON_PairQMVT: {
    label: 'AC Unit Controller',
    title: `Pair ${brandName} Hub To AC Unit Controller`,
    ways: [
      {
        steps: [
          'Switch the AC unit on.',
          'Read the CPU ID and the RF channel off the label of the AC unit controller.',
        ],
        places: places.hubs,
      },
    ],
  },
  AIRCON_PairSplit: {
    label: 'Split Aircon Controller',
    title: 'Pair Split Aircon Controller',
    ways: [
      {
        steps: ['Fix the controller to the split unit and switch the unit on.', HOLD],
        places: places.splitSystems,
        run: joins({ command: (row) => splitSystem.command('rfpair', row), group: splitUnit.group, rests: true }),
      },
    ],
  },
  AIRCON_PairWirelessTempSensor: {
    label: 'Temperature Sensor',
    title: 'Pair Temperature Sensor',
    ways: [
      {
        label: 'Temperature Sensor',
        steps: [
          'Set the dip switches of the sensor to the number of its zone.',
          'Hold the "PAIR" button of the sensor.',
        ],
        places: places.climatePlaces,
        run: fitsSensor,
      },
      zoneSwitch,
      {
        label: 'Wall Switch with Sensor',
        pictured: 'SWITCH_PairCRFL',
        steps: ['Put the batteries into the wall switch.', 'Hold any of its buttons until the light flashes.'],
        places: places.zonesAndUnits,
        run: fitsWallSwitch,
      },
    ],
  },
  AIRCON_Wendex: {
    label: 'Wendex',
    title: 'Add Wendex System',
    ways: climateAccessory(['Switch the Wendex system on.', HOLD]),
  },
  AIRCON_Naked: {
    label: 'Naked Controller',
    title: 'Add Naked Controller',
    ways: climateAccessory(powered),
  },
  AIRCON_Repeater: {
    label: 'Wireless Repeater',
    title: 'Add Wireless Repeater',
    ways: climateAccessory(['Plug the repeater in halfway between the AC controller and its sensors.', HOLD]),
  },
  LIGHTS_PairLight: {
    label: 'RGB Light',
    title: 'Pair LED Light',
    ways: outlet(['Switch the light off and on five times. It then flashes.']),
  },
  LIGHTS_PairCACD: {
    label: 'Dimmer Light Module',
    title: 'Pair Dimmer Light Module',
    ways: outlet(powered),
  },
  RETIC_PairSprell: {
    label: 'Irrigation Controller',
    title: 'Pair Irrigation Controller',
    ways: [
      {
        steps: powered,
        places: places.irrigationSystems,
        run: joins({ command: (row) => irrigationSystem.command('pair', row), group: irrigationSystem.group }),
      },
    ],
  },
  GARAGE_PairHalvio: {
    label: `${brandName} Garage Controller`,
    title: `Pair ${brandName} Garage Door Controller`,
    ways: outlet(['Connect the controller to the motor of the door.', HOLD], 'garage'),
  },
  GARAGE_LinkCenturion: {
    label: 'Centurion Garage Door',
    title: 'Link Centurion Garage Door',
    ways: vendors(
      ['Set the door up in the Centurion app.', 'Begin here. The Centurion app then asks you to allow it: agree.'],
      {
        async list(place) {
          await findVendorDoors(place[0] ?? '');
          return membersOf(vendorDoor.group)(place);
        },
        begin: async ([uid = '']) => void (await send(appCommand('requestCenturionPairingToken', uid))),
      },
    ),
  },
  SENSOR_PairReed: {
    label: 'Garage Reed Switch',
    title: 'Pair Garage Reed Switch',
    ways: wiredSwitch(['Fix the switch to the frame, and its magnet to the door.', HOLD]),
  },
  SENSOR_TolvanAirQuality: {
    label: 'Tolvan Air Quality Sensor',
    title: 'Tolvan Air Quality Sensor',
    ways: [
      {
        steps: ['Connect the sensor to the AC unit controller.', 'Wait until its screen shows the air quality.'],
        places: places.acSystems,
        run: appears({ list: airQualitySystems, mayBeKnown: 'only' }),
      },
    ],
  },
  SENSOR_PairBosmaReed: {
    label: 'Window/Door Reed Switch',
    title: 'Pair Window / Door Reed Switch',
    ways: accessory(['Take the sensor close to its camera.']),
  },
  PLUG_PairCGPO: {
    label: 'Smart Plug',
    title: 'Pair Smart Plug',
    ways: outlet(['Plug it in near the hub.', HOLD]),
  },
  PLUG_PairCACR: { label: 'Relay', title: 'Pair Smart Relay', ways: outlet(powered) },
  PLUG_PairCVFC: {
    label: 'Voltage Free Contact',
    title: 'Pair Voltage Free Contact Module',
    ways: outlet(powered),
  },
  BLIND_PairCACRB: {
    label: 'Roller Blind Controller',
    title: 'Pair Roller Blind Controller',
    ways: outlet(powered),
  },
  TEMPCTR_PairHeatTC: {
    label: 'Heater Temperature Controller',
    title: 'Pair Heater Temperature Controller',
    ways: outlet(['Connect the heater to a smart plug, relay or contact.', HOLD], 'heater'),
  },
  TEMPCTR_PairCoolTC: {
    label: 'Cooler Temperature Controller',
    title: 'Pair Cooler Temperature Controller',
    ways: outlet(['Connect the cooler to a smart plug, relay or contact.', HOLD], 'cooler'),
  },
  DOOR_PairDoorStrike: {
    label: `${brandName} Door Strike`,
    title: 'Pair Door Strike',
    ways: outlet(['Connect the strike to a voltage free contact.', HOLD], 'doorStrike'),
  },
  DOOR_PairGainsborough: {
    label: 'Gainsborough Freestyle Lock',
    title: 'Pair Gainsborough Freestyle Lock',
    ways: vendors(['Set the lock up in the Gainsborough app.', `Link your ${brandName} account there.`], {
      async list(place) {
        await refresh(['SecurityLocks', place[0] ?? '', '2']);
        return membersOf(vendorLock.group)(place);
      },
    }),
  },
  SWITCH_PairCRFL: {
    label: 'Smart Wall Switch',
    title: 'Pair Smart Switch',
    ways: wiredSwitch(['Put the batteries in.', 'Hold any button until the light flashes.']),
  },
  /** Stands in no category: only a route leads here. */
  SWITCH_PairCSRF: {
    label: 'Zone Switch with Temperature Sensor',
    title: 'Pair Zone Switch with Temperature Sensor',
    ways: [{ ...zoneSwitch, places: places.zones }],
  },
  PWM_PairCT: {
    label: 'Power Monitor Device',
    title: 'Pair Power Monitor Device',
    ways: [
      {
        steps: ['Let an electrician put the clamps around the circuits.', HOLD],
        places: places.powerSystems,
        run: joins({ command: (row) => deviceSystem.command('pair', row), group: powerChannel.group }),
      },
    ],
  },
  SECURITY_PairBosmaVideoDoorbell: {
    label: 'Video Doorbell',
    title: 'Pair Video Doorbell',
    ways: camera,
  },
  SECURITY_PairBosmaIndoorCamera: {
    label: 'Indoor Camera',
    title: 'Pair Indoor Camera',
    ways: camera,
  },
  SECURITY_PairBosmaDoorbellBtn: {
    label: 'Doorbell Button',
    title: 'Pair Doorbell Button for Camera',
    ways: accessory(['Take the button close to its camera.']),
  },
  SPEAKER_LinkSonos: {
    label: 'Sonos Speakers',
    title: 'Link Sonos Speakers',
    ways: vendors(['Set the speakers up in the Sonos app.', `Put them into the same Wi-Fi as your ${brandName} hub.`], {
      async list([uid = '']) {
        await refresh(['Speakers', uid]);
        return load(['SonosSpeakers']);
      },
    }),
  },
} satisfies Readonly<Record<string, Topic>>;

export type TopicKey = keyof typeof topics;

export const isTopic = (key: string): key is TopicKey => Object.hasOwn(topics, key);
export const topicOf = (key: TopicKey): Topic => topics[key];

/** Categories by the keys of their pages, with what can be added in each. */
const byCategory: Readonly<Record<string, readonly TopicKey[]>> = {
  Airconditioning: [
    'AIRCON_PairQMVT',
    'AIRCON_PairSplit',
    'AIRCON_PairWirelessTempSensor',
    'AIRCON_Wendex',
    'AIRCON_Naked',
    'AIRCON_Repeater',
  ],
  Lights: ['LIGHTS_PairLight', 'LIGHTS_PairCACD'],
  Irrigation: ['RETIC_PairSprell'],
  Garage: ['GARAGE_PairHalvio', 'GARAGE_LinkCenturion'],
  Sensor: ['SENSOR_PairReed', 'AIRCON_PairWirelessTempSensor', 'SENSOR_TolvanAirQuality', 'SENSOR_PairBosmaReed'],
  Plugs: ['PLUG_PairCGPO', 'PLUG_PairCACR', 'PLUG_PairCVFC'],
  Blinds: ['BLIND_PairCACRB'],
  Doors: ['DOOR_PairDoorStrike', 'DOOR_PairGainsborough'],
  TempCtrl: ['TEMPCTR_PairHeatTC', 'TEMPCTR_PairCoolTC'],
  Power: ['PWM_PairCT'],
  Switch: ['SWITCH_PairCRFL'],
  Security: [
    'SECURITY_PairBosmaVideoDoorbell',
    'SECURITY_PairBosmaIndoorCamera',
    'SECURITY_PairBosmaDoorbellBtn',
    'SENSOR_PairBosmaReed',
  ],
  Speakers: ['SPEAKER_LinkSonos'],
};

/** Undefined: nothing of the category can be added here. */
export const topicsOf = (category: string): readonly TopicKey[] | undefined =>
  Object.hasOwn(byCategory, category) ? byCategory[category] : undefined;
