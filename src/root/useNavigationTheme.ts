/*
 * Builds the navigation library's theme from the app's current one: the library's dark or light
 * default is the base, and four of its colours are replaced.
 */
import { DarkTheme, DefaultTheme, type Theme } from '@react-navigation/native';

import { useLife } from '../theme/LifeTheme';

/** The app's colours for what the navigation library draws itself. */
export function useNavigationTheme(): Theme {
  const { constants } = useLife();
  const base = constants.isDark ? DarkTheme : DefaultTheme;
  // The spreads keep what isn't replaced, such as the border colour, and leave the library's
  // shared objects unchanged.
  return {
    ...base,
    colors: {
      ...base.colors,
      primary: constants.btnActiveBgColor,
      background: constants.appBgColor,
      card: constants.appBgColor,
      text: constants.primaryTextColor,
    },
  };
}
