/** The control panels of everything that switches, opens, locks or heats, by type code. */
import type { PanelKind, PanelTable } from '../panels/panel';
import { device } from '../protocol';
import { ControlPanelPlug } from './ControlPanelPlug';
import { deviceSceneRow } from './sceneSettings';

const plug: PanelKind = {
  panel: ControlPanelPlug,
  answers: (row) => device.read(row).link,
  summary: deviceSceneRow,
  sendsInOldScenes: true,
};

export const devicePanels: PanelTable = { CGPO: plug, CACR: plug, CACRSW: plug, CVFC: plug };
