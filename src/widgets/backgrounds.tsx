/** A colour behind a screen's content, and the choice of one. */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { IconCircle } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Gradient } from './Gradient';
import { Touch } from './Touch';

/** What is chosen is kept as exactly this text. Empty: no colour. */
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
  onChoose: (color: string) => void;
}

/** One circle for each colour; the caller lays them out. */
export function BackgroundColorSelector({ selectcolor = '', onChoose }: BackgroundColorSelectorProps) {
  const { styles } = useLife();
  return Object.entries(backgroundColors).map(([name, color]) => (
    <Touch
      key={name}
      role="radio"
      label={name}
      aria-checked={color === selectcolor}
      onPress={() => onChoose(color)}
      style={styles.touch}
    >
      <IconCircle solid style={[styles.icon, { color: color || 'rgba(231,231,231,1)' }]} />
    </Touch>
  ));
}

/** Fills the screen and fades from white to the colour behind its content. Dark mode keeps its plain ground. */
export function GradientBackground({ basecolor, children }: PropsWithChildren<{ basecolor?: string }>) {
  const { styles, constants } = useLife();
  return (
    <View style={styles.main}>
      {!constants.isDark && !!basecolor && (
        <Gradient
          from={[30, 0]}
          to={[70, 100]}
          stops={[
            [0, 'white'],
            [1, basecolor],
          ]}
        />
      )}
      {children}
    </View>
  );
}
