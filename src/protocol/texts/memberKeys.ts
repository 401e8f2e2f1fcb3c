/** Scenes and recipes name what they use by member keys: "a1b2c3d4e_lumbrel_lamps_3_power". */

/** The group that a system word and a kind word stand for. Fan-coil units are looked up apart: see `vrfMembers`. */
export const recSubTyp2IntMap: Readonly<Record<string, string>> = {
  halvio_systemsettings: '0',
  halvio2_systemsettings: '0',
  halvio_zones: '1',
  halvio2_zones: '1',
  halvio_schedules: '2',
  halvio2_schedules: '2',
  lumbrel_system: '3',
  lumbrel_lamps: '4',
  lumbrel_blinds: '4',
  lumbrel_doors: '4',
  lumbrel_plugs: '4',
  lumbrel_tempctrls: '4',
  lumbrel_switches: '5',
  lumbrel_sensors: '5',
  lumbrel_favs: '6',
  sprell_system: '7',
  sprell_stations: '8',
  sprell_programs: '9',
  powermonitor_system: '10',
  powermonitor_channels: '15',
  weather_wx: '12',
  scene_locaux: '13',
  entertainment_speakers: '19',
  security_system: '20',
  security_cameras: '21',
  security_sensors: '22',
  clock_time: '26',
  clock_sunrise: '26',
  clock_sunset: '26',
  farreach_posts: '27',
  split_system: '28',
  split_faves: '29',
  split_units: '30',
  scene_globaux: '33',
};

export const vrfMembers: Readonly<Record<string, string>> = { vrf_fcus: '43', vrf_favors: '44' };

interface Member {
  uid: string;
  /** System word and kind word. */
  words: string;
  idx: string;
  /** What of it is meant: "power", "setpoint" … */
  field: string;
}

export function readMember(key: string): Member {
  const [uid = '', system = '', kind = '', idx = '', field = ''] = key.split('_');
  return { uid, words: `${system}_${kind}`, idx, field };
}
