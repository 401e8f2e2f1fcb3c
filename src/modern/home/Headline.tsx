/*
 * Shows the logo, the home's name and the menu button in one line, and lets the name be edited in
 * place. The name and the clock setting come from the app's configs, which are loaded when the
 * line shows. The local text decides between label and input box, and saving goes back through the
 * same configs.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Text, TextInput, View } from 'react-native';

import { useAppConfigs } from '../../account/useAppConfigs';
import { NOT_CONFIRMED, tell } from '../../control/infoMessage';
import { useWhileShown } from '../../data';
import { LogoHalvio } from '../../icons/modern';
import { toggleMenu } from '../../state/navigation';
import { useModern } from '../../theme/modern';
import { validatorName30 } from '../../values/validators';
import { Touch } from '../../widgets/Touch';

/** The brand, what the home is called, and the way to the menu. */
export function Headline() {
  const { styles, constants } = useModern();
  const { homeName: name, syncTime, loadAppConfigs, saveHomeName, syncSystemTime } = useAppConfigs();
  // undefined means that nobody is editing. A tap sets the empty text, which opens an empty box;
  // leaving the box sets undefined again and drops what was typed.
  const [text, setText] = useState<string>();
  useWhileShown(() => {
    void loadAppConfigs();
    return () => {};
  });
  // As an effect event it stays out of the dependencies, so the clocks are set when syncTime
  // becomes "Always", not on each render.
  const setClocks = useEffectEvent(() => void syncSystemTime());
  useEffect(() => {
    if (syncTime === 'Always') setClocks();
  }, [syncTime]);

  // The text is taken before it is cleared. Clearing closes the box at once, without waiting for
  // the save, and a save that fails is told by a message.
  const save = async () => {
    const next = validatorName30(text ?? '', `My ${constants.brandName} Home`);
    setText(undefined);
    if (!(await saveHomeName(next))) tell(NOT_CONFIRMED);
  };
  return (
    <View style={styles.main_headline_row}>
      <LogoHalvio style={styles.main_headline_logo} />
      {text === undefined ? (
        <Touch
          label={`Name of the home: ${name || 'not set'}`}
          onPress={() => setText('')}
          style={[styles.fill, styles.centred]}
        >
          <Text numberOfLines={1} style={styles.strong}>
            {name || '(Tap to set)'}
          </Text>
        </Touch>
      ) : (
        <TextInput
          aria-label="Name"
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => void save()}
          onBlur={() => setText(undefined)}
          autoFocus
          maxLength={15}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
          underlineColorAndroid="transparent"
          style={styles.main_headline_nameInput}
        />
      )}
      <Touch label="Menu" onPress={toggleMenu} style={styles.button}>
        <Text style={styles.buttonText}>Menu</Text>
      </Touch>
    </View>
  );
}
