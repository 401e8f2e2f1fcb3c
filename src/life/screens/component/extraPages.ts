/** Further pages of a component: each has panels for the types of components that it is made for. */
import type { ComponentType } from 'react';

export interface ExtraPage {
  title: string;
  panels: Readonly<Record<string, () => ComponentType>>;
}

export const extraPages: Readonly<Record<string, ExtraPage | undefined>> = {
  CameraExtraRecord: { title: 'Records', panels: {} },
};
