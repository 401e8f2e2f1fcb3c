/** What recipes may react to and act on: components and services, each with the options that it really has. */
import {
  acSystem,
  camera,
  defaultUser,
  device,
  localScene,
  powerChannel,
  program,
  type Row,
  recipeDevice,
  speaker,
  splitUnit,
  vrfUnit,
  wallSwitch,
  weather,
  zone,
} from '../../protocol';
import { isVentilation } from '../../protocol/words/acNames';
import { type DeviceKind, deviceKind } from '../../protocol/words/deviceKinds';
import type { ActionKey } from '../../rules/actions';
import type { Category } from '../../rules/members';
import type { TriggerKey } from '../../rules/triggers';
import { CLOUD } from '../home';
import { isInUse } from './isInUse';
import type { Query, Source } from './query';

interface Usable {
  category: Category | 'Air Quality' | 'Air Purifier';
  triggers?: readonly (TriggerKey | false)[];
  actions?: readonly (ActionKey | false)[];
}

const schedule: Usable = { category: 'Schedule', actions: ['Activate', 'Schedule'] };
const tempControl: Usable = { category: 'Temp Control Switch', actions: ['Power', 'Setpoint'] };
const light = (...colours: ActionKey[]): Usable => ({
  category: 'Lighting',
  triggers: ['On/Off'],
  actions: ['Power', 'Brightness', ...colours],
});

const usableDevices: Readonly<Partial<Record<DeviceKind, Usable>>> = {
  colourLight: light('Color', 'Color Temperature', 'Holiday Mode'),
  dimmer: light(),
  switched: { category: 'Smart Power', triggers: ['On-Off'], actions: ['Power'] },
  blind: { category: 'Blind', triggers: ['Open-Close'], actions: ['Open-Close'] },
  garageDoor: { category: 'Garage Door', triggers: ['Open/Close', 'Left Unclosed'], actions: ['Open/Close'] },
  heaterControl: tempControl,
  coolerControl: tempControl,
};

const usable: Readonly<Record<string, Usable | ((row: Row) => Usable | undefined)>> = {
  [acSystem.group](row) {
    const unit = acSystem.read(row);
    const { returnAirTemp, wendex } = unit;
    const hasModes = !isVentilation(unit);
    const hasEconomy = wendex !== 'WendexDisabled';
    return {
      category: 'Aircon',
      triggers: [
        'Power',
        hasModes && 'Mode',
        returnAirTemp !== undefined && 'Temp',
        'Setpoint',
        'Error Code',
        'Filter Clean',
        hasEconomy && 'Wendex',
      ],
      actions: ['Power', hasModes && 'Mode', 'Setpoint', 'Fan Speed', 'Sleep Timer', hasEconomy && 'Wendex'],
    };
  },
  [zone.group](row) {
    const { temperature, humidity } = zone.read(row);
    return {
      category: 'Aircon',
      triggers: [
        'Zone Mode',
        temperature !== undefined && 'Temp',
        'Setpoint',
        Boolean(humidity) && 'Humidity',
        'Damper Fault',
        'Sensor Battery',
        'Sensor Fault',
      ],
      actions: ['Zone Mode', 'Setpoint', 'Zone max airflow%'],
    };
  },
  [vrfUnit.group]: {
    category: 'Aircon',
    triggers: ['Power', 'Mode', 'Temp', 'Setpoint', 'Error Code'],
    actions: ['Power', 'Mode', 'Setpoint', 'Fan Speed', 'Sleep Timer'],
  },
  [splitUnit.group](row) {
    const { brand, tempValid } = splitUnit.read(row);
    const fan = brand === 1 ? 'Fan Speed' : 'Split Fan Speed';
    return {
      category: 'Aircon',
      triggers: ['Power', 'Mode', tempValid && 'Temp', 'Setpoint'],
      actions: ['Power', 'Mode', 'Setpoint', fan, 'Sleep Timer', 'Swing'],
    };
  },
  [device.group]: (row) => usableDevices[deviceKind(device.read(row).Type) ?? 'fireplace'],
  [wallSwitch.group](row): Usable | undefined {
    const { NoBut = 0 } = wallSwitch.read(row);
    const buttons = (['Button 1', 'Button 2', 'Button 3'] as const).slice(0, NoBut);
    return NoBut > 0 ? { category: 'Wall Switch', triggers: buttons } : undefined;
  },
  '7': {
    category: 'Irrigation',
    triggers: ['Program Running', 'Controller Error'],
    actions: ['Power', 'Rain Wait', 'Water Ratio'],
  },
  '8': { category: 'Irrigation', triggers: ['Station State', 'Error Code'], actions: ['Station Mode'] },
  '10': { category: 'Power Monitor', triggers: ['Device Battery'] },
  [powerChannel.group]: { category: 'Power Monitor', triggers: ['Daily Power', 'Instant Power'] },
  '20': { category: 'Security', triggers: ['Armed'], actions: ['Arm', 'Alarm All'] },
  [camera.group](row): Usable | undefined {
    const { model } = camera.read(row);
    return {
      category: 'Security',
      triggers: [model.startsWith('DBL') && 'Ring', 'Detect Human', 'Detect Motion', 'Detect Sound'],
      actions: ['Alarm', model === 'CAMBX1Q' && 'Chime', model === 'CAMBX1Q' && 'Light'],
    };
  },
  '2': schedule,
  '6': schedule,
  [program.group]: schedule,
  [localScene.group]: schedule,
  '29': schedule,
  '44': schedule,
  '19': { category: 'Entertainment', actions: ['Play', 'Pause', 'Volume'] },
};

/** The account's address for posts to itself. */
const POSTING_KEY = 'cG9zdGluZw==';

interface Listed extends Usable {
  uid?: string;
  group: string;
  idx?: string;
  proto?: string;
  placeKey?: string;
  name: string;
  key?: string;
}

function servicesOf(home: Source): Listed[] {
  const places = new Map(home.rows.list('12').map((row) => [row[weather.at.placeKey] ?? '', weather.read(row)]));
  const controllers = home.rows.list(acSystem.group).map(acSystem.read);
  return [
    { group: '26', placeKey: '8', category: 'Time', name: 'Clock', key: '0', triggers: ['Time', 'Sunrise', 'Sunset'] },
    ...[...places].flatMap(([placeKey, { place }]): Listed[] => [
      {
        group: '12',
        placeKey,
        category: 'Weather',
        name: place,
        triggers: [
          'Condition',
          'Current Temp',
          'Max Temp',
          'Min Temp',
          'Forecast Weather',
          'Forecast Max Temp',
          'UV Index',
          'Tide',
          'Precipitation',
        ],
      },
      {
        group: '16',
        placeKey,
        category: 'Air Quality',
        name: place,
        triggers: ['Outdoor Air Quality', 'Outdoor Humidity'],
      },
    ]),
    ...controllers.flatMap(({ uid, idx, name, eco2 = 0, airPurifier, row }): Listed[] => {
      const isMeasured = eco2 > 399;
      const hasPurifier = airPurifier || row[acSystem.at.airPurifier] === '0';
      return [
        {
          ...{ uid, group: '16', idx, category: 'Air Quality', name },
          triggers: [isMeasured && 'Indoor Air Quality', isMeasured && 'Indoor Humidity'],
        },
        { uid, group: '31', idx, name, category: 'Air Purifier', actions: [hasPurifier && 'Air Purifier'] },
      ];
    }),
    { group: '32', category: 'Duror', name: 'Places', key: '0', triggers: ['Arrive at a place', 'Leave a place'] },
    {
      group: '27',
      category: 'Farreach',
      name: defaultUser.read(home.user).email,
      key: POSTING_KEY,
      actions: ['Email', 'Notification'],
    },
  ];
}

const nameOf = (row: Row): string => {
  if (row[1] === wallSwitch.group) return `Switch ${Number(row[2]) + 1}`;
  const index = { [camera.group]: camera.at.name, [speaker.group]: speaker.at.name }[row[1] ?? ''];
  return row[index ?? device.at.name] ?? '';
};

/** How many may start a recipe, how many it may act on, then these and those. */
export const recipeDevices: Query = (home) => {
  const components: Listed[] = Object.entries(usable).flatMap(([group, options]) =>
    home.rows
      .list(group)
      .filter(isInUse)
      .flatMap((row) => {
        const found = typeof options === 'function' ? options(row) : options;
        const [uid = '', , idx = '', proto = ''] = row;
        return found ? [{ uid, group, idx, proto, name: nameOf(row), ...found }] : [];
      }),
  );
  const all = [...components, ...servicesOf(home)];
  const offering = (what: 'triggers' | 'actions') =>
    all.flatMap(({ [what]: offered = [], uid = CLOUD, idx = '0', proto = '0', placeKey = '', key = '', ...one }) => {
      const options = offered.filter((option) => option !== false);
      const head = { uid, idx, proto, placeKey, key, group: one.group, category: one.category, name: one.name };
      return options.length > 0 ? [[...recipeDevice.write(head).slice(0, 9), ...options]] : [];
    });
  const [triggers, actions] = [offering('triggers'), offering('actions')];
  return [[String(triggers.length)], [String(actions.length)], ...triggers, ...actions];
};
