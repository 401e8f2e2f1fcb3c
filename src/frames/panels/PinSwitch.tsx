/*
 * Shows a switch for the pin state that `usePinDev` gives for the component and its site, or
 * nothing while that state is undefined or the site is `START_SITE`.
 */
import { Text, View } from 'react-native';
import { LOCATION_NEEDED } from '../../control/infoMessage';
import { usePanel } from '../../control/panel';
import { usePinDev } from '../../data';
import { IconPin } from '../../icons/life';
import { START_SITE } from '../../protocol';
import { useSiteOf } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { RichSwitch } from '../../widgets/RichSwitch';

/** Pins the panel's component to the home of the chosen location. */
export function PinSwitch() {
  const { styles, constants } = useLife();
  const { reported, tell } = usePanel();
  const siteid = useSiteOf(reported);
  const [pinned, togglePinToHome] = usePinDev(siteid, reported);
  // The switch's other sizes follow from this one: a `touch` of 40 gives a height of 28, a width
  // of 50.4 and a thumb of 25.2.
  const height = constants.touch * 0.7;

  // Only an account has a home to pin to.
  if (pinned === undefined || siteid === START_SITE) return null;
  // `undo` comes from the switch and runs only if `togglePinToHome` calls back, together with the
  // message.
  const toggle = (undo: () => void) =>
    togglePinToHome(() => {
      undo();
      tell(LOCATION_NEEDED);
    });
  return (
    <View style={[styles.row, { gap: constants.space.s }]}>
      <Text style={styles.value}>{'Pin '}</Text>
      <RichSwitch
        label="Pin to home"
        value={pinned}
        onChange={toggle}
        width={height * 1.8}
        height={height}
        thumbdia={height * 0.9}
        trackColor={{ true: 'lightgrey', false: 'lightgrey' }}
        trueIcon={<IconPin style={styles.main_roomheader_pinswitch_thumb} />}
      />
    </View>
  );
}
