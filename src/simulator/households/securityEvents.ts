import { type Row, securityEvent, type ValuesOf } from '../../protocol';
import { doorRecordings } from '../../protocol/texts/doorRecordings';
import { HOME } from './leeHome';

const HOUR = 3600;

/** What the cameras and doors of the home reported lately, newest first. A reload finds the same, until the hour is over. */
export function securityEvents(time: number): Row[] {
  const now = time - (time % HOUR);
  const doorbell = { source: 'Front Door', sourceKey: 'DBL7F20A11', duration: 18, eventCode: '1101' };
  const driveway = { source: 'Driveway', sourceKey: 'CAM3B91C02', duration: 12, eventCode: '1204' };
  const backyard = { source: 'Backyard', sourceKey: 'CAM90D4E77', duration: 9, eventCode: '1301' };
  const garage = (info: string) => ({
    kind: 'reed' as const,
    source: 'Garage Door',
    sourceKey: 'lumbrel_doors_21',
    info,
  });

  /** The cameras that see a door. */
  const watched: Readonly<Record<string, readonly (typeof doorbell)[]>> = {
    lumbrel_doors_21: [driveway, doorbell],
    lumbrel_locks_22: [doorbell],
  };

  const events: [hoursAgo: number, event: Partial<ValuesOf<typeof securityEvent>>][] = [
    [0.4, { ...doorbell, kind: 'human', info: 'A visitor' }],
    [1.1, garage('Closed')],
    [1.15, { ...driveway, kind: 'human', info: 'Kim' }],
    [1.2, garage('Opened')],
    [3.5, { ...doorbell, kind: 'message', info: 'Courier', duration: 24 }],
    [5.2, { ...backyard, kind: 'windoor', info: 'Laundry Door' }],
    [8.7, { kind: 'lock', source: 'Side Gate', sourceKey: 'lumbrel_locks_22', info: 'Opened' }],
    [26, { ...driveway, kind: 'human', info: 'Someone with mask' }],
    [27.3, { ...doorbell, kind: 'human', info: 'Visitors' }],
    [50, { ...backyard, kind: 'human', info: 'Someone' }],
  ];

  return events.map(([hoursAgo, event]) => {
    const time = now - Math.round(hoursAgo * HOUR);
    const image = doorRecordings.write(
      (watched[event.sourceKey ?? ''] ?? []).map(({ sourceKey, eventCode }) => ({
        camKey: sourceKey,
        duration: '15',
        time,
        eventCode,
      })),
    );
    return securityEvent.write({ Type: 'SECEVENTS', time, image, ...event }, [
      HOME,
      securityEvent.group,
      `${time}`,
      '0',
      '12',
      '0',
    ]);
  });
}
