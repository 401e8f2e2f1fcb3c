import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import { panelSizes } from '../../theme/panelSizes';
import { PanelFrame } from './PanelFrame';

interface Props {
  /** The only one, `isAlone`. */
  button: ReactNode;
  children: ReactNode;
}

/** A control panel with one thing to see and one to press: they stand together in the middle. */
export function SwitchPanel({ button, children }: Props) {
  const { styles, constants } = useLife();
  const { isLow } = panelSizes(constants);
  return (
    <PanelFrame>
      <View style={[styles.centred, { gap: constants.space.xl }, isLow && { flexDirection: 'row' }]}>
        {children}
        {button}
      </View>
    </PanelFrame>
  );
}
