import { kind } from '../control/kind';
import { INSTALLER_SITE, zone } from '../protocol';
import { isBypass, isZoneOpen, toggleZone } from './zone';
import { zoneSettings } from './zoneSettingsPage';

export const zoneKind = kind({
  types: ['ZONE'],
  category: 'Airconditioning',
  isListed: (row) => !isBypass(row) || zone.read(row).roomId === INSTALLER_SITE,
  title: 'Zone',
  word: 'AC',
  isOn: isZoneOpen,
  refusal: (row) => (isBypass(row) ? 'info|The AC system itself opens and closes the bypass.' : undefined),
  toggle: toggleZone,
  settings: zoneSettings,
});
