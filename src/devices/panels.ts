/** The control panels of everything that switches, opens, locks or heats, by type code. */
import type { PanelKind, PanelTable } from '../panels/panel';
import { device } from '../protocol';
import { ControlPanelFireplaceFennow } from './ControlPanelFireplaceFennow';
import { ControlPanelLight } from './ControlPanelLight';
import { ControlPanelPlug } from './ControlPanelPlug';
import { deviceSceneRow } from './sceneSettings';

const plug: PanelKind = {
  panel: ControlPanelPlug,
  answers: (row) => device.read(row).link,
  summary: deviceSceneRow,
  sendsInOldScenes: true,
};

const light: PanelKind = { ...plug, panel: ControlPanelLight };

export const devicePanels: PanelTable = {
  CL5: light,
  CACD: light,
  CACDSW: light,
  CGFPR: { ...light, panel: ControlPanelFireplaceFennow },
  CGPO: plug,
  CACR: plug,
  CACRSW: plug,
  CVFC: plug,
};
