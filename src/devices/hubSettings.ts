/** What can be set of a hub. Its commands are those of its lighting system. */
import { useEffect } from 'react';

import { brand } from '../brand/brand';
import { agreesToLose, ask } from '../control/questions';
import { type GivenLine, STEPPER_PAUSE, settings } from '../control/settings';
import { reportFailure, send, succeeds, useRows } from '../data';
import {
  accessibleSystem,
  acSystem,
  type Call,
  deviceSystem,
  hub,
  manageLinkedDevices,
  manageSite,
  type Row,
} from '../protocol';
import { hubsFound } from '../protocol/texts/discovery';
import { about, goHome, navigation, openExtra, pageInFront } from '../state/navigation';
import { globalPowerOn } from './choices';
import { useFirmware } from './firmware';
import { isOutdated, versionOf, versionText } from './firmwareUpdates';
import { resetHub } from './hubReset';

const { at, read } = hub;
const WIFI_BRIDGE = 'QMVT';

interface Facts {
  /** See `getDevFwVer`. */
  firmware: string;
  /** The account has linked the hub first; others were invited. */
  isOwner: boolean;
}
type Line = GivenLine<typeof hub, Facts>;

function useFacts(row: Row): Facts {
  const firmware = useFirmware(row);
  const { rows: systems = [] } = useRows(['AccessibleDevices']);
  const { uid, serverLink = 0, firmware: known } = read(row);

  // The account keeps a copy, for when the hub is out of reach.
  const isNews = firmware !== '' && firmware !== known && serverLink > 0;
  useEffect(() => {
    if (isNews) void send(manageLinkedDevices.updateFirmwareList(uid, firmware));
  }, [isNews, uid, firmware]);

  return { firmware, isOwner: systems.map(accessibleSystem.read).some((each) => each.uid === uid && each.owned) };
}

/** What it offers to those on its own network. */
const servicesOf = (row: Row): string =>
  hubsFound(read(row).serviceEntry)
    .flatMap(({ services }) => services)
    .join(', ');

/** An older bridge may also be one of which nobody knows how it is linked. */
const models: Readonly<Record<number, string>> = { 1: 'QT8B', 2: WIFI_BRIDGE };

function modelOf(row: Row, { firmware }: Facts): string {
  return models[read(row).serverLink ?? 0] ?? (firmware.includes(WIFI_BRIDGE) ? WIFI_BRIDGE : 'QT8B?');
}

const placeOf = (row: Row): string => [read(row).City, read(row).TZ].filter(Boolean).join('\n');

const general: readonly Line[] = [
  { kind: 'fact', title: 'Model', says: modelOf },
  { kind: 'fact', title: 'Place', if: (row) => placeOf(row) !== '', says: placeOf },
  {
    kind: 'fact',
    title: 'Firmware',
    if: (_row, { firmware }) => versionOf(firmware) > 0,
    says: (_row, { firmware }) => versionText(versionOf(firmware)),
    warns: (_row, { firmware }) => isOutdated(firmware),
    open({ row, tell }, { firmware }) {
      if (isOutdated(firmware)) navigation.navigate('LifeUpdates', about(row));
      else tell('info|Your hub has the newest firmware.');
    },
  },
  {
    kind: 'fact',
    title: 'Devices List',
    if: (_row, { firmware }) => firmware !== '',
    says: (_row, { firmware }) => firmware.split(',').join('\n'),
  },
  {
    kind: 'picker',
    title: 'Lights after a power failure',
    if: (row) => read(row).LiPwrOn !== undefined,
    choice: globalPowerOn,
    value: (row) => read(row).LiPwrOn,
    set: ({ row, change }, value: number) =>
      change(deviceSystem.command('setDevsSysPwrOn', row, value), { field: at.LiPwrOn, value }),
  },
  {
    kind: 'stepper',
    title: 'RF Channel',
    if: (row) => read(row).RfCh !== undefined,
    step: 1,
    range: () => [1, 8],
    value: (row) => read(row).RfCh,
    set: ({ row, change }, value) =>
      change(deviceSystem.command('setRfCh', row, value), { field: at.RfCh, value, pause: STEPPER_PAUSE }),
  },
  {
    kind: 'fact',
    title: 'Shared with',
    fromAfar: true,
    open: ({ row: [uid = ''] }) => navigation.navigate('LifeAccount', { entrypage: 'System', uid }),
  },
  {
    kind: 'fact',
    title: 'Local Services',
    if: (row) => servicesOf(row) !== '',
    says: servicesOf,
  },
  { kind: 'fact', title: 'Network', says: (row) => read(row).IP, open: ({ row }) => openExtra(row, 'HubNetwork') },
  {
    kind: 'fact',
    title: 'HomeKit',
    says: () => 'Start Pairing',
    async open({ row }) {
      const isReady = await succeeds(acSystem.command('setHomeKitUnpaired', row));
      const code = 'Please note the 8-digit code, go to iOS Home App to proceed pairing.';
      const trouble = `Please make sure you are in the same network as your ${brand.brandName} hub, and both have Internet.`;
      await ask(isReady ? 'Start Pairing HomeKit' : 'Unable to start', ['OK'], { message: isReady ? code : trouble });
    },
  },
  {
    kind: 'fact',
    title: 'Default Settings',
    async open({ row }) {
      const message =
        'Attention! This will reset zone names and types to default and clear pinned devices from homepage, would you like to proceed?';
      if (!(await agreesToLose('Default Settings', message, 'No'))) return;
      const page = pageInFront();
      if (!(await resetHub(row))) reportFailure(row);
      else if (pageInFront() === page) goHome(); // it takes a while: people may have gone on
    },
  },
];

export const hubSettings = settings(hub, {
  name: {
    value: (row) => read(row).DeviceName,
    set: ({ row, change }, name) =>
      change(deviceSystem.command('renameLightingSys', row, name), { field: at.DeviceName, value: name }),
  },
  about: { Category: 'Hub', ID: (row) => read(row).uid },
  useFacts,
  sections: [{ lines: general }],
  remove: {
    title: 'Unlink',
    isForGuests: true,
    question: (_row, { isOwner }) =>
      `After unlink, you ${isOwner ? 'and all shared user ' : ''}can no longer accessible this system. Would you like to proceed?`,
    after: ([uid = '']): readonly Call[] => [manageLinkedDevices.unlink(uid)],
    command: ([uid = '']: Row) => manageSite.unlinkHub(uid),
  },
});
