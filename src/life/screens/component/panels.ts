/** The control panel of each type code. */

import type { PanelTable } from '../../../control/panel';
import { climatePanels } from '../../climate/panels';
import { devicePanels } from '../../devices/panels';

export const panels: PanelTable = { ...climatePanels, ...devicePanels };
