/** Files that the maker puts beside its API: versions, sample recipes, the demo home, the terms. */
import { acSystem, device, type Row, zone } from '../../protocol';
import { demoHome } from '../households/demo';

export const latestVersions = { app: '3.0.21', pellar: '2.1.4' };

/** Groups of samples: name, triggers, actions. The app puts in which device of the home each one means. */
export const sampleRecipes = [
  [
    'Comfort',
    [
      [
        'Chilly morning',
        ['Time_clock_time_630|||%2t||=||630||127||0||0', 'Weather_weather_wx_Temp|||%i||<||1000'],
        [
          'Aircon_halvio2_systemsettings_power|||%0||1',
          'Aircon_halvio2_systemsettings_mode|||%0||2',
          'Aircon_halvio2_systemsettings_setpoint|||%0||=,22',
        ],
      ],
      [
        'Cool before I get home',
        ['Time_clock_time_1630|||%2t||=||1630||62||0||0', 'Weather_weather_wx_MaxTemp|||%i||>||3000'],
        ['Aircon_halvio2_systemsettings_power|||%0||1', 'Aircon_halvio2_systemsettings_mode|||%0||1'],
      ],
      [
        'Air safeguard',
        ['Air Quality_halvio2_systemsettings_IndoorAQ|||%2aql||<||fair'],
        ['Farreach_farreach_posts_notification|||%0||Time to open a window'],
      ],
    ],
  ],
  [
    'Saving',
    [
      [
        'Air off at bedtime',
        ['Time_clock_time_2200|||%2t||=||2200||127||0||0'],
        ['Aircon_halvio2_systemsettings_power|||%0||0'],
      ],
      [
        'No watering in the rain',
        ['Weather_weather_wx_F1Icon|||%i||=||+2'],
        ['Irrigation_sprell_system_rainWait|||%0||2'],
      ],
    ],
  ],
  [
    'Security',
    [
      [
        'Garage left open never again',
        ['Garage Door_lumbrel_doors_Reed|||%gdi||=||0'],
        ['Farreach_farreach_posts_notification|||%0||The garage door is still open'],
      ],
      ['Welcome light', ['Security_security_cameras_Human|||%2v||||'], ['Lighting_lumbrel_lamps_power|||%0||1']],
    ],
  ],
  [
    'Lights',
    [
      [
        'Lights at sunset',
        ['Time_clock_sunset_|||%2t||=||-15||127||0||0'],
        ['Lighting_lumbrel_lamps_power|||%0||1', 'Lighting_lumbrel_lamps_brightness|||%0||60'],
      ],
    ],
  ],
];

const storeKey = ([uid, sub, idx, proto]: Row) => [uid, sub, idx, proto].join('_');

/** A home to show to clients: what the app stores of it, and the location that holds it. */
export function demoPreset() {
  const rows = demoHome();
  const [system = []] = rows;
  const pinned = rows
    .filter(([, sub = '']) => [acSystem.group, zone.group, device.group].includes(sub))
    .map((row) => row.slice(0, 3).join('_'));
  return {
    cfgs: ['Demo home', system[0], '', pinned.slice(0, 8).join(), '', '[]'].join('##'),
    // Some records are texts, others are lists as they are.
    comps: Object.fromEntries(rows.map((row, i) => [storeKey(row), i % 2 ? row : JSON.stringify(row)])),
  };
}

export const terms = [
  'Terms of use and privacy',
  'This is the simulated cloud of a home that exists only in this device. Nothing that is entered here leaves it.',
  'An account keeps a name, an address and the systems that belong to it. It can be deleted at any time.',
  'Whoever shares a system decides who may use it, and can take that back.',
].join(String.raw`\n\r`);
