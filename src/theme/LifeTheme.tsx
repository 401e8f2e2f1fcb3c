import { createContext, type PropsWithChildren, useContext } from 'react';
import { useColorScheme, useWindowDimensions } from 'react-native';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { type LifeConstants, lifeConstants } from './lifeConstants';
import { type LifeStyles, lifeStyles } from './lifeStyles';

export interface LifeTheme {
  styles: LifeStyles;
  constants: LifeConstants;
}

/** The style set and the constants of the life theme for one screen size. */
export function buildLifeTheme(isDark: boolean, height: number, width: number, insets?: EdgeInsets): LifeTheme {
  const constants = lifeConstants(isDark, height, width, insets);
  return { constants, styles: lifeStyles(constants) };
}

const Theme = createContext<LifeTheme | undefined>(undefined);

/** Hands the theme to all below it; it changes with the size and the colour scheme only. */
export function LifeThemeProvider({ children }: PropsWithChildren) {
  const { width, height } = useWindowDimensions();
  const isDark = useColorScheme() === 'dark';
  const insets = useContext(SafeAreaInsetsContext) ?? undefined;
  return <Theme value={buildLifeTheme(isDark, height, width, insets)}>{children}</Theme>;
}

export function useLife(): LifeTheme {
  const theme = useContext(Theme);
  if (!theme) throw new Error('useLife: no LifeThemeProvider above');
  return theme;
}
