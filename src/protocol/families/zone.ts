import { coded, degrees, flag, int, oneOf, reading, setpoint, tenths, text, truth } from '../codecs';
import { family } from '../family';

const percent = int(0, 100);

/** A zone of an AC system. */
export const zone = family({
  group: '1',
  types: ['ZONE'],
  asleep: '0',
  refresh: { own: 'AirconZone', several: 'AirconZones', system: 'AirconSys' },
  slow: ['ZONE'],
  inRooms: true,
  copies: ['ZoneTempTS', 'ZoneTempQelsor', 'ZoneTempCRFS', 'ZoneTempCS', 'ZoneRHCRFS'],
  last: 'resumeMode',
  lasting: [
    'systemConstants',
    'systemCnstAreaEn',
    'CnstArea',
    'scrooge',
    'systemZones',
    'humidity',
    'damperPosition',
    'temperature3',
  ],
  fields: {
    Mode: [8, oneOf('Open', 'Closed', 'Climate', 'Off')], // Off: the AC system is off
    setpoint: [9, setpoint],
    temperature: [10, reading],
    temperature2: [11, reading],
    maxAir: [12, percent],
    minAir: [13, percent],
    ZoneType: [14, oneOf('auto', 'const', 'opcl')], // with sensor, constant, open/closed
    actsAsConstant: [15, truth],
    damperFault: [16, flag],
    Const: [17, int(0, 255)], // constant slot; 255: none
    constantActive: [18, truth],
    Bypass: [19, flag],
    qelsor: [20, flag],
    battery: [21, int(0, 3)], // of a wireless sensor: 0 normal, 1 half, 2 low, 3 flat
    rfSignal: [22, int(0, 2)], // 0 strong, 1 fair, 2 weak
    SensType: [23, int()], // 0 touch screen, 1 wired or wireless, 2 Qelsor, 3 wireless, 4 wired, 255 none
    limitsOn: [24, flag], // holds the setpoint between minSetpoint and maxSetpoint
    maxSetpoint: [25, setpoint],
    minSetpoint: [26, setpoint],
    hideTemp: [27, flag], // hidden when either of the two says so
    hideTemp2: [28, flag],
    controlSensor: [29, text], // from here to masterZone as in the AC system
    hideTempTile: [30, flag],
    hideTemp2Tile: [31, flag],
    hideInductTemp: [32, flag],
    masterZone: [33, int()], // 15: none
    balanceMax: [34, percent],
    balanceMin: [35, percent],
    Area: [36, int(1, 250)], // m²
    Calib: [37, tenths(-5, 5)],
    DamperSkip: [38, flag],
    systemConstants: [39, int(0, 14)],
    systemCnstAreaEn: [40, flag],
    CnstArea: [41, int(1, 250)], // m²
    sensorFault: [42, flag],
    scrooge: [43, flag],
    systemZones: [44, int(0, 14)],
    humidity: [45, int(0, 100)], // 0: no sensor
    damperPosition: [46, int(0, 100)],
    ConstClimate: [52, flag], // a constant zone with a temperature sensor
    temperature3: [53, reading],
    resumeMode: [57, oneOf('Open', 'Closed', 'Climate')], // comes back when the AC system is switched on
  },
  commands: {
    renameAirconZone: { args: [text], sets: 'name', rests: 333 },
    setAirconZoneMaxAir: { args: [percent], sets: 'maxAir', wakes: true },
    setAirconZoneMinAir: { args: [percent], sets: 'minAir', wakes: true },
    setAirconZoneSetpoint: { args: [degrees(15, 30)], sets: 'setpoint', wakes: true },
    setBalanceMax: { args: [percent], sets: 'balanceMax' },
    setBalanceMin: { args: [percent], sets: 'balanceMin' },
    setConstClimate: { args: [flag], sets: 'ConstClimate', wakes: true },
    setDamperSkip: { args: [flag], sets: 'DamperSkip', wakes: true },
    setZoneArea: { args: [int(1, 250)], sets: 'Area' },
    setZoneBypass: { args: [flag], sets: 'Bypass', wakes: true },
    setZoneCalib: { args: [tenths(-5, 5)], sets: 'Calib' },
    setZoneMode: { args: [oneOf('Open', 'Closed', 'Climate')], sets: 'Mode', wakes: true },
    setZoneType: {
      args: [int(0, 255), coded({ opcl: '1', const: '2', auto: '3' }), int(0, 255)],
      sets: ['SensType', 'ZoneType', 'Const'], // constant slot 255 unless it is a constant zone
      wakes: true,
      rests: 333,
    },
  },
});
