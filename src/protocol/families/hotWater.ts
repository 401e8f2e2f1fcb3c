import { flag, int, text } from '../codecs';
import { family } from '../family';

/** Hot-water heater. */
export const hotWater = family({
  group: '39',
  types: ['HOTWATERHEATER'],
  fields: {
    Name: [7, text],
    On: [8, flag],
    SetM: [9, text], // "0" bath, "1" kitchen
    BSet: [10, int()], // bath setpoint, whole degrees 37..50
    BVol: [11, int()], // bath volume, litres 30..600
    KSet: [12, int()], // kitchen setpoint, whole degrees 37..65
    ActV: [13, int()], // litres filled by the running bath fill
    Att: [14, flag], // "1" attached
    BthF: [15, flag], // bath fill "1" running, "0"
    Pht: [16, flag], // preheat "1", "0"
    CTap: [18, text], // "0"
    Pwr: [19, flag], // "1" powered and in contact, "0"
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
