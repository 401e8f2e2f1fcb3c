/*
 * Describes the security card. What it shows comes from different places: the alarm from the
 * system's row, the locks from the door strikes found for that row, and the garage doors from a
 * hook that gathers them, as the row alone doesn't tell of all.
 */
import { isGarageDoorAjar } from '../../../devices/garageDoor';
import { securitySystem } from '../../../protocol';
import { markEventsSeen, useHasNewEvents } from '../../../security/events';
import { armState, isArmed, toggleArmed } from '../../../security/securitySystem';
import { doorStrikesOf, onlyOne } from '../../doors';
import { doorStrikes as strikeList } from '../../lists/devices';
import {
  allGarageDoors,
  cameras,
  events,
  faces,
  securityLinks,
  sensors,
  useAllGarageDoors,
} from '../../lists/security';
import { openPage, pair } from './buttons';
import type { Card, CardButton } from './card';

const doorStrikes: CardButton = {
  face: 'lock',
  caption: 'Locks',
  if: (row) => doorStrikesOf(row).length > 0,
  only: (row) => onlyOne(doorStrikesOf(row)),
  list: strikeList,
};

export const security: Card = {
  title: () => 'Security',
  rename: (row, name) => securitySystem.command('renameSecuritySys', row, name),
  buttons: [
    {
      face: 'homeAway',
      name: 'Alarm',
      // Told from the reported row, so the face doesn't say Armed while that has only been asked
      // for.
      state: (_row, reported) => (isArmed(reported) ? 'Armed' : 'Home'),
      caption: armState,
      press: toggleArmed,
    },
    { face: 'camera', caption: 'Camera', list: cameras },
    {
      face: 'garageDoor',
      name: 'Garage Doors',
      list: allGarageDoors,
      useMembers: useAllGarageDoors,
      // Gets the doors that `useMembers` found, not the system's row. One door ajar among them
      // makes it Open.
      sum: (doors) => (doors.some(isGarageDoorAjar) ? 'Open' : 'Closed'),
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
