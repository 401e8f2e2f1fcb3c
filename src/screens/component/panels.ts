/** The control panel of each type code. */
import { climatePanels } from '../../climate/panels';
import { devicePanels } from '../../devices/panels';
import type { PanelTable } from '../../panels/panel';

export const panels: PanelTable = { ...climatePanels, ...devicePanels };
