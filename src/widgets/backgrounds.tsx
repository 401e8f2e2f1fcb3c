import { type PropsWithChildren, useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { Defs, LinearGradient, Rect, Stop, Svg } from '../icons/drawing/svg';
import { IconCircle } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

/** Rooms keep the chosen colour as exactly this text. Empty: no colour. */
const backgroundColors = {
  'No colour': '',
  Grey: 'rgba(178,182,182,1)',
  'Light blue': 'rgba(175, 215, 236,1)',
  'Pale pink': 'rgba(248,199,190,1)',
  Pink: 'rgba(240,145,161,1)',
  Red: 'rgba(216,8,53,1)',
  Orange: 'rgba(238,120,31,1)',
  Amber: 'rgba(253,186,32,1)',
  Green: 'rgba(0,125,98,1)',
  'Sky blue': 'rgba(48,174,207,1)',
  'Dark blue': 'rgba(0,78,162,1)',
  Lavender: 'rgba(165,154,200,1)',
  Brown: 'rgba(124,70,34,1)',
  Charcoal: 'rgba(53,53,56,1)',
};

interface BackgroundColorSelectorProps {
  selectcolor?: string;
  setSelectColorFn: (color: string) => void;
}

/** One circle for each colour; the caller lays them out. */
export function BackgroundColorSelector({ selectcolor = '', setSelectColorFn }: BackgroundColorSelectorProps) {
  const { styles } = useLife();
  return Object.entries(backgroundColors).map(([name, color]) => (
    <Touch
      key={name}
      role="radio"
      label={name}
      aria-checked={color === selectcolor}
      onPress={() => setSelectColorFn(color)}
      style={styles.touch}
    >
      <IconCircle solid style={[styles.main_navi_btn_icon, { color: color || 'rgba(231,231,231,1)' }]} />
    </Touch>
  ));
}

/** Fills the screen and fades from white to the colour behind its content. Dark mode keeps its plain ground. */
export function GradientBackground({ basecolor, children }: PropsWithChildren<{ basecolor?: string }>) {
  const { styles, constants } = useLife();
  const id = useId(); // a browser looks gradients up in the whole page
  return (
    <View style={styles.main}>
      {!constants.isDark && !!basecolor && (
        <Svg stretch style={[StyleSheet.absoluteFill, { width: '100%', height: '100%' }]} viewBox="0 0 1 1">
          <Defs>
            <LinearGradient id={id} x1="30%" y1="0%" x2="70%" y2="100%">
              <Stop offset="0" stopColor="rgba(255, 255, 255,1)" />
              <Stop offset="1" stopColor={basecolor} />
            </LinearGradient>
          </Defs>
          <Rect width="1" height="1" fill={`url(#${id})`} />
        </Svg>
      )}
      {children}
    </View>
  );
}
