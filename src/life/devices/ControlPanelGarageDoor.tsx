/*
 * Shows a garage door as a drawing or, while its camera plays, as video, with buttons to open,
 * close and stop it. Doors that pass isVendorDoor also get VendorActions and a notice when the
 * opener is locked. The camera's state is taken once in the panel and handed down, so the button
 * that switches it and the picture go by the same value.
 */
import { View } from 'react-native';
import { usePanel } from '../../control/panel';
import { useSettings } from '../../control/useSettings';
import { garageDoorMotion, isVendorDoor, moveGarageDoor, stopGarageDoor } from '../../devices/garageDoor';
import { deviceAnswers } from '../../devices/switched';
import { useDoorCamera } from '../../devices/useDoorCamera';
import { useHoliday } from '../../devices/useHoliday';
import { ActionButton } from '../../frames/panels/ActionButton';
import { NameBlock } from '../../frames/panels/NameBlock';
import { FaultPill } from '../../frames/panels/NotePill';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { StateDisc } from '../../frames/panels/StateDisc';
import { IconCamera, IconHoliday, IconLight } from '../../icons/life';
import { GarageDoorCamera } from '../../native/views';
import { vendorDoor } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { GarageFace } from './shutterFaces';
import { TravelButtons } from './TravelButtons';

/** The lamp of the opener, its holiday mode, and the picture of its camera. */
function VendorActions({ camera }: { camera: ReturnType<typeof useDoorCamera> }) {
  const { styles } = useLife();
  const { row } = usePanel();
  // Three cases matter: undefined leaves the holiday button out, while false shows it unlit and
  // true lit.
  const holiday = useHoliday(row);
  // A tap sends the opposite of the present value, so an undefined one asks for on. This button is
  // disabled while the device doesn't answer; the holiday button has no such check.
  const lamp = useSettings(vendorDoor)('setLamp');
  // Without a camera there is no pair to take apart. The empty array then leaves play undefined,
  // and with it the button out.
  const [isPlaying, play] = camera ?? [];
  return (
    <View style={styles.row}>
      {lamp.text !== '' && (
        <ActionButton
          caption="Light"
          icon={<IconLight />}
          on={lamp.value}
          loading={lamp.waits}
          disabled={!deviceAnswers(row)}
          onPress={() => lamp.set(!lamp.value)}
        />
      )}
      {holiday.isOn !== undefined && (
        <ActionButton
          caption="Holiday"
          icon={<IconHoliday />}
          on={holiday.isOn}
          loading={holiday.waits}
          onPress={() => void holiday.toggle()}
        />
      )}
      {play && <ActionButton caption="Camera" icon={<IconCamera />} on={isPlaying} onPress={() => play(!isPlaying)} />}
    </View>
  );
}

export function ControlPanelGarageDoor() {
  const { styles, constants } = useLife();
  const panel = usePanel();
  const { reported } = panel;
  // For these doors the travel buttons are also disabled when the device doesn't answer. Other
  // doors skip that check and are held back only while the motion has a heading.
  const isVendors = isVendorDoor(reported);
  // Called for every door, since a hook can't depend on isVendors. Where it gives nothing, the
  // drawing is shown.
  const camera = useDoorCamera(reported);
  // An unknown openness is drawn as 0.5, which claims neither open nor closed. A known 0 stays 0,
  // because ?? replaces only null and undefined.
  const motion = garageDoorMotion(panel);
  // The video fills this width at 16 to 9, so 320 wide makes it 180 high.
  const { width } = styles.main_controlpanel_wheelrow;

  return (
    <PanelFrame
      actions={
        <>
          <TravelButtons
            motion={motion}
            disabled={!!motion.heading || (isVendors && !deviceAnswers(reported))}
            open={() => moveGarageDoor(panel, 'Open')}
            close={() => moveGarageDoor(panel, 'Closed')}
            stop={() => stopGarageDoor(panel)}
          />
          {isVendors && <VendorActions camera={camera} />}
        </>
      }
    >
      {camera?.[0] ? (
        <>
          <GarageDoorCamera style={{ width, height: (width * 9) / 16, borderRadius: constants.space.m }} />
          <NameBlock name={motion.state} lines={[]} />
        </>
      ) : (
        <StateDisc isPicture icon={<GarageFace openness={motion.openness ?? 0.5} />} title={motion.state} />
      )}
      {isVendors && vendorDoor.read(reported).locked && <FaultPill fault="The opener is locked" />}
    </PanelFrame>
  );
}
