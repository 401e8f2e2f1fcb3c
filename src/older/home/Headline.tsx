import { useEffect, useEffectEvent } from 'react';
import { Text, View } from 'react-native';

import type { useAppConfigs } from '../../account/useAppConfigs';
import { reportFailure, useWhileShown } from '../../data';
import { IconHome } from '../../icons/older';
import { toggleMenu } from '../../state/navigation';
import { useOlder } from '../../theme/older';
import { validatorName30 } from '../../values/validators';
import { TapToName } from '../../widgets/TapToName';
import { Touch } from '../../widgets/Touch';
import { Logo } from '../Logo';

type Props = Pick<
  ReturnType<typeof useAppConfigs>,
  'homeName' | 'syncTime' | 'loadAppConfigs' | 'saveHomeName' | 'syncSystemTime'
>;

/** The brand, what the home is called, and the way to the menu. */
export function Headline({ homeName: name, syncTime, loadAppConfigs, saveHomeName, syncSystemTime }: Props) {
  const { styles, constants } = useOlder();
  useWhileShown(() => void loadAppConfigs());
  const setClocks = useEffectEvent(() => void syncSystemTime());
  useEffect(() => {
    if (syncTime === 'Always') setClocks();
  }, [syncTime]);

  const save = async (typed: string) => {
    const next = validatorName30(typed, `My ${constants.brandName} Home`);
    if (!(await saveHomeName(next))) reportFailure();
  };
  return (
    <View role="banner" style={styles.main_headline_row}>
      <Logo width={Math.min(120, 1.5 * constants.buttonWidth)} />
      <TapToName
        label="Name"
        says={`Name of the home: ${name || '(Tap to set)'}`}
        text=""
        onDone={(typed) => void save(typed)}
        style={[styles.fill, styles.centred, { minHeight: 44 }]}
        inputStyle={styles.main_headline_nameInput}
      >
        <Text numberOfLines={2} style={[styles.strong, { textAlign: 'center' }]}>
          {name || '(Tap to set)'}
        </Text>
      </TapToName>
      <Touch label="Menu" onPress={toggleMenu} style={styles.button}>
        {constants.devtyp === 'mobile' ? <Text style={styles.buttonText}>Menu</Text> : <IconHome style={styles.icon} />}
      </Touch>
    </View>
  );
}
