import { degrees, flag, int, oneOf, onOff, setpoint, tenths, text } from '../codecs';
import { family } from '../family';

/** Split unit. */
export const splitUnit = family({
  group: '30',
  types: ['SPLITUNIT'],
  fields: {
    present: [8, flag], // "1" = in use, "" = free index (not listed)
    On: [9, onOff],
    Mode: [10, oneOf('Cool', 'Heat', 'Vent', 'Dry', 'Auto')],
    Fan: [11, text], // brand 1: "Low", "Medium", "High", "Auto"; 2 and 3: "Auto", "Quiet", "Level 1".."Level 5"
    Setpoint: [12, setpoint], // hundredths; lowest 1700, 1000, 1600 for brand 1, 2, 3, highest 3000
    Temp: [13, tenths()], // tenths of a degree ("225" = 22.5); valid only when 19 is "1"
    Swing: [14, int()], // 0 none, 1 horizontal, 2 vertical, 3 both (brand 1: 0 and 2)
    SleepTimer: [15, text], // as AC system 11
    brand: [16, int()], // "1", "2", "3" ("Halvio", "Daikin", "Fennow")
    AlOn: [17, flag], // "1" takes part in All On, "0"
    AlOf: [18, flag], // "1" takes part in All Off, "0"
    tempValid: [19, flag], // "1" = in contact and 13 valid, "0"
  },
  commands: {
    setDevFavSettings: { args: [text] }, // favourite slot, "1" member/"0" not, brand, "On"/"Off", mode name, fan name, swing, sleep-timer label, setpoint hundredths
    delSplitUnit: { also: { present: '' } },
    renameSplitUnit: { args: [text], sets: 'name' },
    setSplitUnitSetpoint: { args: [degrees()], sets: 'Setpoint' },
    setSplitUnitSwing: { args: [int(0, 3)], sets: 'Swing' },
    toggleSplitUnitAllOffEn: { args: [flag], sets: 'AlOf' },
    toggleSplitUnitAllOnEn: { args: [flag], sets: 'AlOn' },
    toggleSplitUnitFanspeed: { args: [text, int(1, 3)], sets: 'Fan' },
    toggleSplitUnitMode: { args: [text], sets: 'Mode' },
    toggleSplitUnitPower: { args: [onOff], sets: 'On' },
    toggleSplitUnitSleepTimer: { args: [text], sets: 'SleepTimer' },
  },
});
