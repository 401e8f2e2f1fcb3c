import { optional } from '../arguments';
import { degrees, flag, int, oneOf, onOff, setpoint, tenths, text } from '../codecs';
import { family } from '../family';
import { splitFan as fan } from '../texts/splitFan';
import { acSleepTimer } from '../words/acNames';

const mode = oneOf('Cool', 'Heat', 'Vent', 'Dry', 'Auto');

/** A split unit. */
export const splitUnit = family({
  group: '30',
  types: ['SPLITUNIT'],
  refresh: { system: 'SplitSys' },
  inRooms: true,
  copies: ['SPLITUnitTemp'],
  fields: {
    present: [8, flag], // else a free index
    On: [9, onOff],
    Mode: [10, mode],
    Fan: [11, fan], // which ones depends on the brand
    Setpoint: [12, setpoint],
    Temp: [13, tenths()], // only when tempValid
    Swing: [14, int(0, 3)], // 0 none, 1 horizontal, 2 vertical, 3 both
    SleepTimer: [15, acSleepTimer],
    brand: [16, int()], // of `splitBrands`
    AlOn: [17, flag], // takes part in All On
    AlOf: [18, flag],
    tempValid: [19, flag], // in contact
  },
  commands: {
    // Favourite's slot, member or not, brand, power, mode, fan, swing, sleep timer, setpoint
    setDevFavSettings: {
      args: [int(0, 8), flag, int(), onOff, mode, fan, int(0, 3), acSleepTimer, setpoint],
      rests: 500,
    },
    delSplitUnit: { also: { present: '' } },
    renameSplitUnit: { args: [text], sets: 'name' },
    setSplitUnitSetpoint: { args: [degrees(10, 30)], sets: 'Setpoint' },
    setSplitUnitSwing: { args: [int(0, 3)], sets: 'Swing' },
    toggleSplitUnitAllOffEn: { args: [flag], sets: 'AlOf' },
    toggleSplitUnitAllOnEn: { args: [flag], sets: 'AlOn' },
    toggleSplitUnitFanspeed: { args: [fan, optional(int())], sets: ['Fan', 'brand'] },
    toggleSplitUnitMode: { args: [mode], sets: 'Mode' },
    toggleSplitUnitPower: { args: [onOff], sets: 'On' },
    toggleSplitUnitSleepTimer: { args: [acSleepTimer], sets: 'SleepTimer' },
  },
});
