import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { type LifeTheme, useLife } from './LifeTheme';

type Styles = Readonly<Record<string, ViewStyle | TextStyle | ImageStyle>>;

const made = new WeakMap<LifeTheme['styles'], Map<unknown, Styles>>();

/**
 * Styles that only one component has. They stand beside it, and are made once for each theme:
 *
 *   const parts = ({ styles, constants }: LifeTheme) => ({ day: { ...styles.centred, width: constants.touch } }) as const;
 *   const own = useOwnStyles(parts);
 */
export function useOwnStyles<Own extends Styles>(parts: (theme: LifeTheme) => Own): Own {
  const theme = useLife();
  const ofTheme = made.get(theme.styles) ?? new Map<unknown, Styles>();
  made.set(theme.styles, ofTheme);
  const own = (ofTheme.get(parts) as Own | undefined) ?? StyleSheet.create(parts(theme));
  ofTheme.set(parts, own);
  return own;
}
