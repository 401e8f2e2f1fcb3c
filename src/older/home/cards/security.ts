import { isGarageDoorAjar } from '../../../devices/garageDoor';
import { securitySystem } from '../../../protocol';
import { markEventsSeen, useHasNewEvents } from '../../../security/events';
import { armState, isArmed, toggleArmed } from '../../../security/securitySystem';
import { doorStrikes as strikeList } from '../../lists/devices';
import { allGarageDoors, cameras, events, faces, securityLinks, sensors } from '../../lists/security';
import { onlyDoor, openPage, pair } from './buttons';
import type { Card, CardButton } from './card';

const doorStrikes: CardButton = {
  face: 'lock',
  caption: 'Locks',
  if: (row) => securitySystem.read(row).strikeSummary.length > 0,
  only: (row) =>
    onlyDoor(row, securitySystem.read(row).strikeSummary, ({ idx, relay, pulse }) => ({
      idx,
      Type: 'CACRDS',
      name: 'Door',
      On: relay,
      pulse,
    })),
  list: strikeList,
};

export const security: Card = {
  title: () => 'Security',
  rename: (row, name) => securitySystem.command('renameSecuritySys', row, name),
  buttons: [
    {
      face: 'homeAway',
      name: 'Alarm',
      state: (_row, reported) => (isArmed(reported) ? 'Armed' : 'Home'),
      caption: armState,
      press: toggleArmed,
    },
    { face: 'camera', caption: 'Camera', list: cameras },
    {
      face: 'garageDoor',
      name: 'Garage Doors',
      list: allGarageDoors,
      sum: (rows) => (rows.some(isGarageDoorAjar) ? 'Open' : 'Closed'),
      press: openPage('LifeComponent'),
    },
    doorStrikes,
    {
      face: 'events',
      caption: 'Event',
      useIsNew: useHasNewEvents,
      list: events,
      onOpen: markEventsSeen,
    },
    { face: 'windoor', caption: 'Sensors', list: sensors },
    { face: 'faces', caption: 'Faces', list: faces },
    { ...pair, list: securityLinks },
  ],
};
