/** Further pages of a component: each has panels for the types of components that it is made for. */
import type { PanelTable } from '../../../control/panel';

export interface ExtraPage {
  title: string;
  panels: PanelTable;
}

export const extraPages: Readonly<Record<string, ExtraPage | undefined>> = {
  CameraExtraRecord: { title: 'Records', panels: {} },
};
