import { degrees, flag, int, oneOf, reading, setpoint, tenths, text, truth } from '../codecs';
import { family } from '../family';

/** Zone. */
export const zone = family({
  group: '1',
  types: ['ZONE'],
  fields: {
    Mode: [8, oneOf('Open', 'Closed', 'Climate')],
    setpoint: [9, setpoint],
    temperature: [10, reading],
    temperature2: [11, degrees()], // degrees; not shown
    maxAir: [12, int()], // percent, minAir..100
    minAir: [13, int()], // percent, 0..maxAir
    ZoneType: [14, text], // "auto" with sensor, "const" constant, "opcl" open/close
    actsAsConstant: [15, truth],
    damperFault: [16, flag], // "1" = damper not detected, "0"
    Const: [17, int()], // constant slot 0..NoOfConstants − 1; "255" = none
    constantActive: [18, text], // constant zones: "true", "false" (never "1")
    Bypass: [19, flag], // "1" = the bypass zone, "0"
    qelsor: [20, flag],
    battery: [21, int()], // wireless sensor: 0 normal, 1 half, 2 low, 3 flat
    rfSignal: [22, int()], // 0 strong, 1 fair, 2 weak
    SensType: [23, int()], // 0 touch screen, 2 Qelsor controller, 3 wireless, 4 wired, 255 none (1 wired or wireless, older screens)
    limitsOn: [24, flag], // "1": setpoint held between 26 and 25; "0"
    maxSetpoint: [25, setpoint], // hundredths (never an air-quality reading)
    minSetpoint: [26, setpoint],
    hideTemp: [27, flag], // "1" hides the temperature, "0"
    hideTemp2: [28, text], // the same, a second flag; "0"
    controlSensor: [29, flag], // copy of the AC system's controlSensor
    hideTempTile: [30, flag], // copy of 27 (read by the home tile)
    hideTemp2Tile: [31, flag], // copy of 28
    hideInductTemp: [32, flag], // copy of the AC system's flag
    masterZone: [33, int()], // zone index, "15" = none (system value)
    balanceMax: [34, int()], // percent
    balanceMin: [35, int()], // percent
    Area: [36, int()], // m², 1..250; bypass zone: 1
    Calib: [37, tenths()], // tenths of a degree, −50..50
    DamperSkip: [38, flag], // "1" port skipped, "0"
    systemConstants: [39, int()], // copy of the AC system's NoOfConstants
    systemCnstAreaEn: [40, flag], // copy of cnstCtrlAreaEn
    CnstArea: [41, int()], // copy of CnstCtrlArea, m²
    sensorFault: [42, flag], // "1" = the zone's sensor does not answer, "0"
    scrooge: [43, flag], // copy of the AC system's scrooge
    systemZones: [44, flag], // copy of NoOfZones
    humidity: [45, int()], // percent; "0" = no humidity sensor; "" = and no damper position either
    damperPosition: [46, int()], // percent; "" = not reported
    ConstClimate: [52, flag], // "1" = constant zone with temperature sensor, "0"
    temperature3: [53, degrees()], // degrees; not shown
    resumeMode: [57, text], // always the last field: mode that comes back when the AC system is switched on, "Open", "Closed", "Climate"
  },
  commands: {
    renameAirconZone: { args: [text], sets: 'name' },
    setAirconZoneMaxAir: { args: [int(0, 100)], sets: 'maxAir' },
    setAirconZoneMinAir: { args: [int(0, 100)], sets: 'minAir' },
    setAirconZoneSetpoint: { args: [degrees()], sets: 'setpoint' },
    setBalanceMax: { args: [int(0, 100)], sets: 'balanceMax' },
    setBalanceMin: { args: [int(0, 100)], sets: 'balanceMin' },
    setConstClimate: { args: [flag], sets: 'ConstClimate' },
    setDamperSkip: { args: [flag], sets: 'DamperSkip' },
    setZoneArea: { args: [int(1, 250)], sets: 'Area' },
    setZoneBypass: { args: [flag], sets: 'Bypass' },
    setZoneCalib: { args: [tenths()], sets: 'Calib' },
    setZoneMode: { args: [oneOf('Open', 'Closed', 'Climate')], sets: 'Mode' },
    setZoneType: { args: [text] }, // sensor 0..4, 255; kind 1 open/closed, 2 constant, 3 climate; slot, 255 for kinds 1 and 3
  },
});
