/** Further pages of a component: each has panels for the types of components that it is made for. */
import type { ComponentType } from 'react';

import type { Row, TypeCode } from '../../protocol';
import type { ExtraPageName } from '../../state/navigation';
import { DamperStatusPage, SkipZonePortsPage, ZoneAreasPage } from '../climate/zonePages';
import { groupPages } from '../devices/GroupPage';
import { HubNetworkPage } from '../devices/HubNetworkPage';
import { WaterRatioPage } from '../devices/irrigationPanels';
import { LampDiagnosisPage } from '../devices/LampDiagnosisPage';
import { LayoutPage, layoutPageName } from '../devices/LayoutPage';
import { LightAlarmPage } from '../devices/LightAlarmPage';
import { VoiceAssistantsPage } from '../devices/VoiceAssistantsPage';
import { ConfigPasswordPage } from '../installer/ConfigPasswordPage';
import { FaultHistoryPage } from '../installer/FaultHistoryPage';
import { SystemLockPage } from '../installer/SystemLockPage';
import { CameraPosition } from '../security/CameraPosition';
import { CameraRecords } from '../security/CameraRecords';
import { FaceCapture } from '../security/FaceCapture';
import { MembersPage } from '../settings/MembersPage';

/**
 * Only these three types have an alarm page; a component of another type that is led to LightAlarm
 * gets NoSuchPage.
 */
const alarmPages = { CL5: () => LightAlarmPage, CACD: () => LightAlarmPage, CACDSW: () => LightAlarmPage };

/**
 * What NuScreenComponentExtra needs to show a page: it takes the heading from the title, the
 * content from the panels, and puts HubGate around that content if isInstallers is set.
 */
export interface ExtraPage {
  /**
   * A function is called on each render with the panel's row and the route's entrypage, for a
   * heading that depends on them.
   */
  title: string | ((row: Row, entrypage?: string) => string);
  /**
   * Keyed by the reported type. A type that isn't listed finds nothing, which the page answers
   * with NoSuchPage.
   */
  panels: Readonly<Record<string, () => ComponentType>>;
  /** What is set there is an installer's work. */
  isInstallers?: true;
}

/**
 * Gives several types the same panel function: forAll(f, 'CL5', 'CACD') makes { CL5: f, CACD: f }.
 * The types are checked against TypeCode here, whereas the keys of a panels object written by hand
 * are plain strings.
 */
const forAll = (panel: () => ComponentType, ...types: readonly TypeCode[]): ExtraPage['panels'] =>
  Object.fromEntries(types.map((type) => [type, panel]));

/**
 * The name to look up comes from the route, so the declared type admits undefined and the caller
 * has to handle it. The satisfies at the end checks the other side: an entry for each
 * ExtraPageName and none beyond, so a new page needs both its name in navigation and its entry
 * here. Page and type must both match: Members for a Split opens MembersPage, ConfigPassword for a
 * Split gives NoSuchPage.
 */
export const extraPages: Readonly<Record<string, ExtraPage | undefined>> = {
  CameraExtraRecord: { title: 'Records', panels: { SECCAMS: () => CameraRecords } },
  CameraPosition: { title: 'Position', panels: { SECSENSORS: () => CameraPosition } },
  ConfigPassword: {
    title: 'Password',
    panels: forAll(() => ConfigPasswordPage, 'Aircon', 'Devices', 'Irrigation'),
    isInstallers: true,
  },
  DeviceGroup: { title: 'Group', panels: groupPages },
  DeviceLayout: { title: layoutPageName, panels: { Devices: () => LayoutPage } },
  FaceCapture: { title: 'Face', panels: { Security: () => FaceCapture, FACES: () => FaceCapture } },
  LightAlarm: { title: 'Alarm', panels: alarmPages },
  HubNetwork: { title: 'Network', panels: { Bridge: () => HubNetworkPage }, isInstallers: true },
  LampDiagnosis: { title: 'Diagnostics', panels: forAll(() => LampDiagnosisPage, 'CL5', 'CACD', 'CACDSW') },
  Members: {
    title: 'Settings',
    panels: forAll(() => MembersPage, 'Aircon', 'Split', 'Devices', 'Irrigation', 'Monitor'),
  },
  VoiceAssistants: { title: 'Voice Assistants', panels: { Devices: () => VoiceAssistantsPage } },
  ZonesAreaSetting: { title: 'Zone Areas', panels: { Aircon: () => ZoneAreasPage }, isInstallers: true },
  SkipZonePortsSetting: { title: 'Skip Zone Ports', panels: { Aircon: () => SkipZonePortsPage }, isInstallers: true },
  FaultHistory: { title: 'Fault History', panels: { Aircon: () => FaultHistoryPage } },
  SystemLock: { title: 'System Lock', panels: { Aircon: () => SystemLockPage } },
  WaterRatio: { title: 'Water Ratio', panels: { Irrigation: () => WaterRatioPage } },
  ZoneDamperStatus: { title: 'Damper Status', panels: { Aircon: () => DamperStatusPage } },
} satisfies Record<ExtraPageName, ExtraPage>;
