/*
 * Shows what the radio plays and offers buttons to keep the station, seek the next one, and play
 * or stop. All state and all actions come from useFmRadio, which is given the panel; nothing is
 * kept here. Each button waits for its own action only, so a running seek doesn't block Stop.
 */
import { usePanel } from '../../control/panel';
import { useFmRadio } from '../../devices/fmRadio';
import { ActionButton } from '../../frames/panels/ActionButton';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { StateDisc } from '../../frames/panels/StateDisc';
import { IconForward, IconLike, IconPlay, IconRadio, IconStop } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

/** The radio of the tablet on the wall. */
export function ControlPanelPellarFMRadio() {
  const { constants } = useLife();
  const radio = useFmRadio(usePanel());
  // A playing value of 0 means stopped. Then Next is disabled, and Keep isn't lit even if the
  // station is a favourite.
  const isOn = radio.playing > 0;
  // Keep works one way: once the station is a favourite the button is disabled, so it can't be
  // taken back here.
  return (
    <PanelFrame
      hasPin={false}
      actions={
        <>
          <ActionButton
            caption={radio.isFavourite ? 'Favourite' : 'Keep'}
            icon={<IconLike solid={radio.isFavourite} />}
            on={isOn && radio.isFavourite}
            loading={radio.waits.keep}
            disabled={radio.isFavourite || radio.waits.keep}
            onPress={radio.keep}
          />
          <ActionButton
            caption="Next"
            icon={<IconForward />}
            loading={radio.waits.seek}
            disabled={!isOn || radio.waits.seek}
            onPress={radio.seek}
          />
          <ActionButton
            caption={isOn ? 'Stop' : 'Play'}
            icon={isOn ? <IconStop /> : <IconPlay />}
            on={isOn}
            loading={radio.waits.power}
            disabled={radio.waits.power}
            onPress={isOn ? radio.stop : radio.play}
          />
        </>
      }
    >
      <StateDisc icon={<IconRadio />} color={isOn ? constants.activeInkColor : undefined} title={radio.caption} />
    </PanelFrame>
  );
}
