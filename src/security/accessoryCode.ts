import { accessory, type Row } from '../protocol';

/** The kind of an accessory: models have longer codes, which begin with it. */
export const accessoryCode = (row: Row): string => accessory.read(row).model.slice(0, 5);
