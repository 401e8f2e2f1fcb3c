import { useState } from 'react';
import { Text, TextInput, View } from 'react-native';

import { NOT_CONFIRMED, tell } from '../../control/infoMessage';
import { load, send, useWhileShown } from '../../data';
import { LogoHalvio } from '../../icons/modern';
import { appCommand } from '../../protocol';
import { keys } from '../../protocol/keys';
import { toggleMenu } from '../../state/navigation';
import { useModern } from '../../theme/modern';
import { validatorName30 } from '../../values/validators';
import { Touch } from '../../widgets/Touch';

/** The brand, what the home is called, and the way to the menu. */
export function Headline() {
  const { styles, constants } = useModern();
  const [name, setName] = useState('');
  const [text, setText] = useState<string>();
  useWhileShown(() => {
    void load(['AppConfigs', keys.homeName]).then((rows) => rows && setName(rows[0]?.[1] ?? ''));
    return () => {};
  });

  const save = async () => {
    const next = validatorName30(text ?? '', `My ${constants.brandName} Home`);
    setText(undefined);
    setName(next);
    if ((await send(appCommand('setAppHomeName', next))) !== 'ERR') return;
    setName(name);
    tell(NOT_CONFIRMED);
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
