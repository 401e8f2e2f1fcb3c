/** New firmware for the Wi-Fi bridge of a hub, and what is told while it gets there. */
import { brand } from '../brand/brand';
import { buildSettings } from '../platform/settings';
import type { EventValue } from '../protocol/events';
import { getDevFwVer } from '../protocol/texts/firmware';

export interface FirmwareUpdate {
  board: 'QMVT';
  /** 4028 is 4.28. */
  version: number;
  released: Date;
  /** In bytes. */
  size: number;
  file: string;
  notes: string;
}

const newest: FirmwareUpdate = {
  board: 'QMVT',
  version: 4028,
  released: new Date(Date.UTC(2024, 10, 3)),
  size: 1_561_016,
  file: `${buildSettings.firmwareHost}/qmvt/qmvt_2f5_4028.dat`,
  notes: `${brand.brandWebsite}/faqs/hub-firmware`,
};

export const versionText = (version: number): string => `${Math.floor(version / 1000)}.${version % 1000}`;
/** 0 while nobody has told it. */
export const versionOf = (firmware: string): number => getDevFwVer(firmware, newest.board);

/** What there is for a hub with this firmware. */
export const updatesFor = (firmware: string): readonly FirmwareUpdate[] =>
  versionOf(firmware) > 0 && versionOf(firmware) < newest.version ? [newest] : [];
export const isOutdated = (firmware: string): boolean => updatesFor(firmware).length > 0;

/** A file on its way, as the last report that counts has it. */
export interface Transfer {
  /** -1: it has failed. */
  percent: number;
  highest: number;
  report: string;
}
export const notBegun: Transfer = { percent: 0, highest: 0, report: '' };
export const isThere = ({ percent }: Transfer): boolean => percent > 100;

/** Reports come twice, or after newer ones. */
export function follow(transfer: Transfer, { percent = 0, report }: EventValue<'onDownloadFile'>): Transfer {
  if (percent > transfer.highest) return { percent, highest: percent, report };
  return percent === -1 ? { ...transfer, percent, report } : transfer;
}
