import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { IconPin } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { RichSwitch } from '../widgets/RichSwitch';
import { usePanelPin } from './PanelHost';
import { usePanel } from './panel';

function PinSwitch() {
  const panel = usePanel();
  const { styles, constants } = useLife();
  const [pinned, togglePin] = usePanelPin(panel);
  const height = constants.touch * 0.7;
  return (
    <View style={styles.main_controlpanel_headrow_right}>
      <Text style={styles.main_controlpanel_switch_label}>{'Pin '}</Text>
      <RichSwitch
        label="Pin to home"
        value={pinned}
        onChangeFn={togglePin}
        reset={pinned}
        width={height * 1.8}
        height={height}
        thumbdia={height * 0.9}
        trackColor={{ true: 'lightgrey', false: 'lightgrey' }}
        trueIcon={<IconPin style={styles.main_roomheader_pinswitch_thumb} />}
      />
    </View>
  );
}

interface Props {
  /** The panel's buttons, under its body: `ActionButton`s. */
  actions?: ReactNode;
  /** Something at the left end of the head row. */
  head?: ReactNode;
  children: ReactNode;
}

/** What all control panels have in common: the pin switch, the body, and the buttons beneath. */
export function PanelFrame({ actions, head, children }: Props) {
  const { styles, constants } = useLife();
  const { inScene } = usePanel();
  const floating = constants.isLandscape && { position: 'absolute' as const, top: 0, zIndex: 1 };
  return (
    <View style={styles.fill}>
      <View style={[styles.main_controlpanel_headrow, floating]} pointerEvents="box-none">
        {head ?? <View style={styles.main_controlpanel_headrow_dummy} />}
        {!inScene && <PinSwitch />}
      </View>
      <ScrollView
        contentContainerStyle={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: constants.space.m }}
      >
        {children}
      </ScrollView>
      <View style={styles.main_controlpanel_actionbtn_row}>{actions}</View>
    </View>
  );
}
