/** What needs somebody's attention, found in the rows of all hubs. */
import { version } from '../../../package.json';
import {
  acSystem,
  device,
  irrigationSystem,
  message,
  powerChannel,
  powerMonitor,
  type Row,
  station,
  wallSwitch,
  zone,
} from '../../protocol';
import { meterOf } from '../../protocol/words/meters';
import { ended } from '../generation';
import { CLOUD } from '../home';
import type { Query, Source } from './query';

/**
 * `problem` may be '' when only `service` has something to tell.
 */
type Found = readonly [subject: string, problem: string, service?: string];

/**
 * Each function returns undefined when its row is in order. Groups that are whole numbers come out
 * of Object.entries in ascending order, however they are written here.
 */
const faults: Readonly<Record<string, (row: Row, home: Source) => Found | undefined>> = {
  [acSystem.group](row) {
    const { name, status, filterReminder } = acSystem.read(row);
    // A due filter reminder is told even when the status is OK.
    if (!status.includes('OK') || filterReminder) return [name, status, filterReminder];
  },
  [zone.group](row) {
    const { name, battery = 0, rfSignal = 0 } = zone.read(row);
    // Battery 0 with signal 2 gives '' and "3": one message covers both.
    if (battery >= 2 || rfSignal >= 2) return [name, battery >= 2 ? '2' : '', rfSignal >= 2 ? '3' : ''];
  },
  [wallSwitch.group](row) {
    const { idx, Att, Batt = 0 } = wallSwitch.read(row);
    // A switch that isn't attached is passed over, whatever its battery says.
    if (Att && Batt > 0) return [idx, Batt === 1 ? '1' : '2'];
  },
  [irrigationSystem.group](row) {
    const { Tag2, fault } = irrigationSystem.read(row);
    if (fault && fault !== '0') return [Tag2, fault];
  },
  [station.group](row) {
    const { Name, Error: error } = station.read(row);
    if (error) return [Name, String(error)];
  },
  [powerMonitor.group](row, { rows }) {
    // A channel with no battery reading counts as 3, thus not weak. Only the first weak channel is
    // named, so a monitor has one message at the most.
    const weak = rows.list(powerChannel.group, row[0]).find((channel) => (powerChannel.read(channel).battery ?? 3) < 2);
    if (weak) return [row[powerMonitor.at.Tag2] ?? '', String(meterOf(weak[2]))];
  },
};

export const messages: Query = (home) => {
  const found = Object.entries(faults).flatMap(([group, fault]) =>
    home.rows.list(group).flatMap((row) => {
      const [subject, problem, service = ''] = fault(row, home) ?? [];
      // Compares with undefined because an empty problem is still a message.
      if (subject === undefined || problem === undefined) return [];
      const [uid = '', sub = '', idx = '', proto = ''] = row;
      const Type = row[device.at.Type] ?? '';
      return [ended(message.write({ uid, sub, idx, proto, Type, subject, problem, service }))];
    }),
  );
  // The news goes away once the key holds this very version, and returns with the next one.
  const isNew = home.keys.get('whatsnew') !== version;
  const news = message.write({ uid: CLOUD, sub: '0', idx: '0', proto: '0', version, Type: 'WhatsNew' });
  return isNew ? [...found, news] : found;
};
