import { component, type Row } from '../protocol';

/** Controllers of the first generation can hardly be set up from here. */
export const isNewController = (row: Row): boolean => Number(component.read(row).proto) > 1;

export const notForOldControllers = (row: Row) =>
  !isNewController(row) && "info|Your AC controller doesn't support this setting.";
