/*
 * Draws a pressable capsule for one AC system; a press opens that system. The row is read once,
 * and the mode word made from it and the unit's brand serves the spoken label, the colour of the
 * disc and the icon, so the three agree. While the system restarts, an empty placeholder takes the
 * capsule's place.
 */
import { Text, View } from 'react-native';
import { isRestarting } from '../../climate/acUnitFault';
import { controlZone } from '../../climate/controlZone';
import { DigitNumbers, IconACMode, IconRight } from '../../icons/life';
import { darkModeColorMap } from '../../looks/modeColors';
import { acSystem, type Row } from '../../protocol';
import { getACUnitModeNameWithUnitBrand } from '../../protocol/words/acNames';
import { useOpenComponent } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { inDegrees } from '../../widgets/dials/SetpointFace';
import { Touch } from '../../widgets/Touch';

/** The AC system that a zone belongs to: its mode, its setpoint unless a zone decides that, and the way to it. */
export function SystemCapsule({ system }: { system: Row }) {
  const { styles, constants } = useLife();
  const open = useOpenComponent();
  const { mode = '', unitBrand, setpoint } = acSystem.read(system);
  // This return has to stay below the hooks, which React needs in the same order on each render,
  // restarting or not.
  if (isRestarting(system)) return <View style={styles.main_controlpanel_headrow_dummy} />;

  const shownMode = getACUnitModeNameWithUnitBrand(mode, unitBrand);
  // An empty text means that there is no setpoint to show: a zone controls the system, or the
  // setpoint is missing or 0. Being falsy, it drops the degrees from the label and the digits from
  // the capsule alike.
  const degrees = controlZone(system) === undefined && setpoint ? inDegrees(setpoint) : '';
  const side = constants.touch * 0.6;
  // A radius of half the side makes the square a circle: a touch size of 50 gives a side of 30 and
  // a radius of 15. A mode without a colour of its own gets the secondary text colour.
  const disc = {
    ...styles.centred,
    width: side,
    height: side,
    borderRadius: side / 2,
    backgroundColor: darkModeColorMap[shownMode] ?? constants.secondaryTextColor,
  };
  const capsule = {
    ...styles.row,
    height: constants.touch * 0.86,
    gap: constants.space.s,
    paddingHorizontal: constants.space.m,
    borderRadius: constants.touch / 2,
    backgroundColor: constants.btnBgColor,
  };
  return (
    <Touch
      label={`AC unit, ${shownMode}${degrees && `, ${degrees}°C`}`}
      onPress={() => open(system)}
      style={{ height: constants.touch, justifyContent: 'center' }}
    >
      <View style={capsule}>
        <Text style={styles.value}>{'AC '}</Text>
        <View style={disc}>
          <IconACMode style={{ width: side * 0.7, height: side * 0.7, color: 'white' }} mode={shownMode} />
        </View>
        {!!degrees && (
          <DigitNumbers style={{ width: side, height: side, color: constants.primaryTextColor }} numstr={degrees} />
        )}
        <IconRight style={styles.icon_small} />
      </View>
    </Touch>
  );
}
