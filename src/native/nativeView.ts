import type { ComponentType } from 'react';
import { requireNativeComponent } from 'react-native';

import type { MakersModules, MakersViews } from './makersPackage';
import { hasModule } from './modules';

/** A view of the maker's where its module is there. Those without a module of their own come with the library. */
export const nativeView = <Name extends keyof MakersViews>(
  view: Name,
  standIn: ComponentType<MakersViews[Name]>,
  module: keyof MakersModules = 'LibHalvio',
): ComponentType<MakersViews[Name]> => (hasModule(module) ? requireNativeComponent<MakersViews[Name]>(view) : standIn);
