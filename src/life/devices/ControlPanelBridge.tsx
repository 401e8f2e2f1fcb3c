/*
 * Shows a hub as an icon in a ring, with its name and ids, two facts about its connection, and a
 * button that opens the diagnosis. The hub's own row isn't enough for this: the aircon system
 * under the same uid is looked up as well, and its contact tells whether the hub is out of reach.
 */
import { View } from 'react-native';
import { isLost } from '../../control/contact';
import { usePanel } from '../../control/panel';
import { useControl } from '../../data';
import { hubAddress, hubLink } from '../../devices/hub';
import { ActionButton } from '../../frames/panels/ActionButton';
import { FactsPanel } from '../../frames/panels/FactsPanel';
import { NameBlock } from '../../frames/panels/NameBlock';
import { Ring } from '../../frames/panels/StateDisc';
import { IconDoctor, IconHub } from '../../icons/life';
import { acSystem, hub } from '../../protocol';
import { useApp } from '../../state/app';
import { openDiagnosis } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { useDialSize } from '../../widgets/dials/useDialSize';

/** A hub: how it is reached, and the way to the diagnosis. */
export function ControlPanelBridge() {
  const { styles, constants } = useLife();
  const { row } = usePanel();
  const { uid, DeviceName, cpuId } = hub.read(row);
  // The address is built from the hub's uid with a fixed index and type, as the panel's own row is
  // that of the hub.
  const { row: system } = useControl(acSystem.write({ uid, sub: acSystem.group, idx: '0', Type: 'Aircon' }));
  // Judged by the aircon system's row, not the hub's; only hubLink gets the result.
  const isOutOfReach = useApp(isLost(system));
  const { disc } = useDialSize();
  // The icon takes 55% of the ring, so 110 in a ring of 200, and grows with the dial.
  const side = disc * 0.55;
  // The CPU ID is listed only when it has exactly nine characters; with any other length the Hub
  // ID stands alone.
  const ids = [`Hub ID:${uid}`, ...(cpuId.length === 9 ? [`Aircon CPU ID:${cpuId}`] : [])];
  return (
    <FactsPanel
      hasPin={false}
      facts={<NameBlock name={DeviceName} lines={ids} />}
      more={
        <View
          style={[
            styles.option_row,
            // Words that are too long to stand side by side aren't broken.
            { width: styles.main_controlpanel_sliderow.width, maxWidth: '100%', rowGap: constants.space.s },
          ]}
        >
          {[hubLink(row, system, isOutOfReach), hubAddress(row)].map(([value, caption], place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: each has its place
            <View key={place} style={{ flexGrow: 1 }}>
              <NameBlock name={value} lines={[caption]} />
            </View>
          ))}
        </View>
      }
      actions={<ActionButton caption="Diagnose" icon={<IconDoctor />} onPress={openDiagnosis} />}
    >
      <Ring size={disc}>
        <IconHub style={{ width: side, height: side, color: constants.secondaryTextColor }} />
      </Ring>
    </FactsPanel>
  );
}
