import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { NO_ANSWER } from '../../control/infoMessage';
import { usePanel } from '../../control/panel';
import { IconLoading } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

/** Rows are read in no time, unless there is no such component any more. */
const PATIENCE = 10_000;

/** Until the component's row is there. */
export function ControlPanelLoading() {
  const { styles } = useLife();
  const { tell } = usePanel();
  const giveUp = useEffectEvent(() => tell(NO_ANSWER));
  useEffect(() => {
    const timer = setTimeout(() => giveUp(), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.main_centered}>
      <IconLoading style={styles.icon_large} />
    </View>
  );
}
