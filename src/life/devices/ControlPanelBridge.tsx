import { View } from 'react-native';
import { isLost } from '../../control/contact';
import { usePanel } from '../../control/panel';
import { useControl } from '../../data';
import { hubAddress, hubLink } from '../../devices/hub';
import { ActionButton } from '../../frames/panels/ActionButton';
import { NameBlock } from '../../frames/panels/NameBlock';
import { PanelFrame } from '../../frames/panels/PanelFrame';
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
  const { row: system } = useControl(acSystem.write({ uid, sub: acSystem.group, idx: '0', Type: 'Aircon' }));
  const isOutOfReach = useApp(isLost(system));
  const { disc } = useDialSize();
  const side = disc * 0.55;
  return (
    <PanelFrame hasPin={false} actions={<ActionButton caption="Diagnose" icon={IconDoctor} onPress={openDiagnosis} />}>
      <NameBlock
        name={DeviceName}
        lines={[`Hub ID:${uid}`, ...(cpuId.length === 9 ? [`Aircon CPU ID:${cpuId}`] : [])]}
      />
      <Ring size={disc}>
        <IconHub style={{ width: side, height: side, color: constants.secondaryTextColor }} />
      </Ring>
      <View
        style={[
          styles.row,
          // Words that are too long to stand side by side aren't broken.
          { width: styles.main_controlpanel_sliderow.width, flexWrap: 'wrap', rowGap: constants.space.s },
        ]}
      >
        {[hubLink(row, system, isOutOfReach), hubAddress(row)].map(([value, caption], place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: each has its place
          <View key={place} style={{ flexGrow: 1, flexShrink: 1 }}>
            <NameBlock name={value} lines={[caption]} />
          </View>
        ))}
      </View>
    </PanelFrame>
  );
}
