import { kind } from '../control/kind';
import { type Changeable, genToggleSplitUnitPower } from '../data';
import { type Row, splitUnit } from '../protocol';
import { hasFanLevels, type SplitFan, splitFansOf } from '../protocol/texts/splitFan';
import { splitUnitSettings } from './unitSettings';

const isSplitUnitOn = (row: Row): boolean => splitUnit.read(row).On;

export const toggleSplitUnit = ({ row, change }: Changeable) => change(genToggleSplitUnitPower(row));

/** Undefined without a valid reading. Below zero there is none either. */
export function splitTemperature(row: Row): number | undefined {
  const { Temp = 0, tempValid } = splitUnit.read(row);
  return tempValid && Temp > 0 ? Temp : undefined;
}

/** The lowest setpoints by brand, in degrees. Others go down to 15, and all of them up to 30. */
export const splitBrandMinSetpointMap: Readonly<Record<number, number | undefined>> = { 1: 17, 2: 10, 3: 16 };

export const getSplitUnitModeWithUnitBrand = () => ['Cool', 'Heat', 'Vent', 'Dry', 'Auto'] as const;

/** The fan speeds from slow to fast, without "Auto", which isn't one. */
export const getSplitUnitFanArrayWithUnitBrand = (brand?: number): readonly SplitFan[] =>
  splitFansOf(brand).filter((speed) => speed !== 'Auto');

/** Codes of `splitUnitSwingTextMap`. */
export const getSplitUnitSwingArrayWithUnitBrand = (brand?: number): readonly number[] =>
  hasFanLevels(brand) ? [0, 1, 2, 3] : [0, 2];

export const hasSplitSetpoint = (brand?: number, mode?: string): boolean => !(mode === 'Vent' && brand === 3);

/** In some modes the unit chooses its fan speed itself. */
export const hasSplitFanSpeeds = (brand?: number, mode?: string): boolean =>
  mode !== 'Dry' && !(mode === 'Auto' && (brand === 1 || brand === 3));

export const splitUnitKind = kind({
  types: ['SPLITUNIT'],
  category: 'Airconditioning',
  isThere: (row) => splitUnit.read(row).present,
  title: 'Split AC',
  word: 'AC',
  isOn: isSplitUnitOn,
  toggle: toggleSplitUnit,
  sendsInOldScenes: true,
  settings: () => splitUnitSettings,
});
