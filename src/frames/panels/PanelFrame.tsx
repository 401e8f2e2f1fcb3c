import type { ReactNode } from 'react';
import { View } from 'react-native';
import { usePanel } from '../../control/panel';
import { useLife } from '../../theme/LifeTheme';
import { ControlsScroll } from '../../widgets/ControlsScroll';
import { PinSwitch } from './PinSwitch';

interface Props {
  /** The panel's buttons, under its body: `ActionButton`s. */
  actions?: ReactNode;
  /** Something at the left end of the head row. */
  head?: ReactNode;
  /** Whether the component can be pinned to the home. */
  hasPin?: boolean;
  children: ReactNode;
}

/** What all control panels have in common: the pin switch, the body, and the buttons beneath. */
export function PanelFrame({ actions, head, hasPin = true, children }: Props) {
  const { styles, constants } = useLife();
  const { inScene } = usePanel();
  const { isWide, hasNaviBar, space, devWidth, zoomfactor } = constants;
  /** Over the corners, where there is nothing else. */
  const floating = isWide && devWidth > 640 * zoomfactor && { position: 'absolute' as const, top: 0, zIndex: 1 };
  return (
    <ControlsScroll contentContainerStyle={{ flexGrow: 1 }}>
      <View style={[styles.main_controlpanel_headrow, floating]} pointerEvents="box-none">
        {head ?? <View style={styles.main_controlpanel_headrow_dummy} />}
        {hasPin && !inScene && <PinSwitch />}
      </View>
      <View style={styles.main_controlpanel_page}>{children}</View>
      <View style={[styles.option_row, (isWide || !hasNaviBar) && { paddingBottom: space.m }]}>{actions}</View>
    </ControlsScroll>
  );
}
