import { createContext, type PropsWithChildren, useContext } from 'react';
import { useColorScheme, useWindowDimensions } from 'react-native';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { useMoreContrast } from '../platform/useMoreContrast';
import type { ThemeName } from '../state/app';
import { type LifeConstants, lifeConstants, noInsets } from './lifeConstants';
import { type LifeStyles, lifeStyles } from './lifeStyles';
import { useLetters } from './useLetters';

export interface LifeTheme {
  styles: LifeStyles;
  constants: LifeConstants;
}

/** The style set and the constants of the life theme for one screen size. */
export function buildLifeTheme(
  isDark: boolean,
  height: number,
  width: number,
  insets?: EdgeInsets,
  look?: ThemeName,
  letters?: number,
  isClear?: boolean,
): LifeTheme {
  const constants = lifeConstants(isDark, height, width, insets, look, letters, isClear);
  return { constants, styles: lifeStyles(constants) };
}

const Theme = createContext<LifeTheme | undefined>(undefined);

/** What the system's bars and the camera cover of the whole screen; of a part of it, `constants.insets` says so. */
export const useScreenInsets = (): EdgeInsets => useContext(SafeAreaInsetsContext) ?? noInsets;

interface Props {
  look?: ThemeName;
  /** The size of a part of the screen, in layout points; by default there is all of it. */
  width?: number;
  height?: number;
  /** What the system's bars and the camera cover of it. */
  insets?: EdgeInsets;
}

/** Hands the theme to all below it; it changes with the size, that of letters included, the colour scheme and the contrast only. */
export function LifeThemeProvider({ look, children, ...part }: PropsWithChildren<Props>) {
  const { width, height, insets } = { ...useWindowDimensions(), insets: useScreenInsets(), ...part };
  const letters = useLetters();
  const isDark = useColorScheme() === 'dark';
  const isClear = useMoreContrast();
  return <Theme value={buildLifeTheme(isDark, height, width, insets, look, letters, isClear)}>{children}</Theme>;
}

export function useLife(): LifeTheme {
  const theme = useContext(Theme);
  if (!theme) throw new Error('useLife: no LifeThemeProvider above');
  return theme;
}
