/*
 * Shows a hub's name and ids, a large icon and two facts about its connection, with a button that
 * leads to the diagnosis. The hub's own row comes from the panel, and a second row, of the air
 * conditioning system behind it, is loaded because `hubLink` works from both.
 */
import { Text, View } from 'react-native';

import { useLoadComponents } from '../data';
import { IconDoctor, IconHub } from '../icons/life';
import { ActionButton } from '../panels/ActionButton';
import { NameBlock } from '../panels/NameBlock';
import { PanelFrame } from '../panels/PanelFrame';
import { usePanel } from '../panels/panel';
import { acSystem, hub } from '../protocol';
import { useLifeNavigation } from '../state/navigation';
import { useLife } from '../theme/LifeTheme';
import { hubAddress, hubLink } from './hub';

/** A hub: how it is reached, and the way to the diagnosis. */
export function ControlPanelBridge() {
  const { styles, constants } = useLife();
  const { navigate } = useLifeNavigation();
  const { row } = usePanel();
  const { uid, DeviceName, cpuId } = hub.read(row);
  // Asks for index 0 of the system group under the hub's own uid.
  const [[system]] = useLoadComponents(['GetCompKV', uid, acSystem.group, '0']);
  // The icon takes half the wheel's width: a wheel of 300 gives 150.
  const side = styles.main_controlpanel_wheel.width * 0.5;
  // The aircon CPU id is shown only at its full nine characters. The captions of the two facts
  // serve as React keys, so they must differ from each other.
  return (
    <PanelFrame
      hasPin={false}
      actions={
        <ActionButton
          caption="Diagnose"
          icon={IconDoctor}
          onPress={() => navigate('LifeAccount', { entrypage: 'Diagnosis' })}
        />
      }
    >
      <NameBlock name={DeviceName}>
        <Text style={styles.value}>Hub ID:{uid}</Text>
        {cpuId.length === 9 && <Text style={styles.value}>Aircon CPU ID:{cpuId}</Text>}
      </NameBlock>
      <View style={[styles.centred, styles.main_controlpanel_wheel]}>
        <IconHub style={{ width: side, height: side, color: constants.panelIconColor }} />
      </View>
      <View style={[styles.row, { width: styles.main_controlpanel_sliderow.width }]}>
        {[hubLink(row, system), hubAddress(row)].map(([value, caption]) => (
          <View key={caption} style={[styles.fill, styles.centred, { gap: constants.space.xs }]}>
            <Text style={[styles.title, { textAlign: 'center' }]}>{value}</Text>
            <Text style={[styles.note, { textAlign: 'center' }]}>{caption}</Text>
          </View>
        ))}
      </View>
    </PanelFrame>
  );
}
