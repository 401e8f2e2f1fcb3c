/*
 * Registers zones as a kind of component, tying their state, toggle and settings page together.
 */
import { kind } from '../control/kind';
import { INSTALLER_SITE, zone } from '../protocol';
import { lockedWithUnit } from './systemLock';
import { isBypass, isZoneOpen, toggleZone } from './zone';
import { zoneSettings } from './zoneSettingsPage';

export const zoneKind = kind({
  types: ['ZONE'],
  category: 'Airconditioning',
  // Ordinary zones are always listed, a bypass only when its roomId is INSTALLER_SITE.
  isListed: (row) => !isBypass(row) || zone.read(row).roomId === INSTALLER_SITE,
  title: 'Zone',
  word: 'AC',
  isOn: isZoneOpen,
  ...lockedWithUnit,
  toggle: toggleZone,
  settings: () => zoneSettings,
});
