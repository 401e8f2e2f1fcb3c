import { flag, int, text } from '../codecs';
import { family } from '../family';

/** A hot-water heater. */
export const hotWater = family({
  group: '39',
  types: ['HOTWATERHEATER'],
  refresh: { system: 'HotWaterSys' },
  inRooms: true,
  fields: {
    Name: [7, text],
    On: [8, flag],
    SetM: [9, flag], // the setpoint in use: kitchen; else bath
    BSet: [10, int(37, 50)],
    BVol: [11, int(30, 600)], // litres of a bath
    KSet: [12, int(37, 65)],
    ActV: [13, int()], // litres in the bath so far
    Att: [14, flag],
    BthF: [15, flag], // fills a bath
    Pht: [16, flag], // preheats
    CTap: [18, text],
    Pwr: [19, flag], // powered and in contact
  },
  commands: {
    renameHotWaterHeater: { args: [text], sets: 'Name' },
    setHotWaterHeaterBathSetpoint: { args: [int(37, 50)], sets: 'BSet' },
    setHotWaterHeaterBathVolume: { args: [int(30, 600)], sets: 'BVol' },
    setHotWaterHeaterKitchenSetpoint: { args: [int(37, 65)], sets: 'KSet' },
    toggleHotWaterHeaterBathFill: { args: [flag], sets: 'BthF' },
    toggleHotWaterHeaterPower: { args: [flag], sets: 'On' },
    toggleHotWaterHeaterPreheat: { args: [flag], sets: 'Pht' },
    toggleHotWaterHeaterSetpointMode: { args: [flag], sets: 'SetM' },
  },
});
