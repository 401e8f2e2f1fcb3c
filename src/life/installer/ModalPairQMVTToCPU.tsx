/*
 * Asks for the ID and the radio channel of an AC unit controller in a card and hands both to the
 * caller as strings. The fields are mounted only while the card is visible, which is how their
 * state is dropped between openings. Nothing is checked or sent here: that is up to whoever passes
 * `onPair`.
 */
import { useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';

import { brand } from '../../brand/brand';
import { IconPassword, IconWifi } from '../../icons/life';
import { Form } from '../../platform/Form';
import { useLife } from '../../theme/LifeTheme';
import { FormTextInput } from '../../widgets/FormTextInput';
import { type CardProps, ModalCard } from '../../widgets/layers';
import { Button } from '../../widgets/Touch';

/**
 * The caller also owns whether the card is open, through the props that every card has.
 */
interface Props extends CardProps {
  /** Gets both as they were typed. */
  onPair: (id: string, channel: string) => void;
}

/** The numbers that are printed on an AC unit controller, for the hub to find it by. */
export function ModalPairQMVTToCPU({ visible, setVisible, onPair }: Props) {
  return (
    <ModalCard
      visible={visible}
      title={`Pair ${brand.brandName} Hub to CPU`}
      subtitle="Input target CPU ID and RF channel"
      canClose
      onBack={() => setVisible(false)}
    >
      {visible && (
        <Numbers
          onPair={(...typed) => {
            // Closes before it hands over, so the card is already on its way out when the caller
            // reports a problem or starts the search.
            setVisible(false);
            onPair(...typed);
          }}
        />
      )}
    </ModalCard>
  );
}

/** Each opening starts empty. */
function Numbers({ onPair }: Pick<Props, 'onPair'>) {
  const { styles, constants } = useLife();
  const [id, setId] = useState('');
  const [channel, setChannel] = useState('');
  // Lets the keyboard go on from the ID to the channel without a touch.
  const channelField = useRef<TextInput>(null);
  // The form, the last field and the button all end here. Empty entries pass as well, so the
  // caller must be ready for them.
  const pair = () => onPair(id, channel);
  const icon = [styles.icon, { marginLeft: constants.space.l }];
  return (
    <Form onSubmit={pair}>
      <View style={styles.row}>
        <IconPassword style={icon} />
        <View style={styles.fill}>
          <FormTextInput
            inputType="number"
            inputtitle="CPU ID"
            maxlength={9}
            autofocus
            onChangeText={setId}
            nextref={channelField}
          />
        </View>
      </View>
      <View style={styles.row}>
        <IconWifi style={icon} />
        <View style={styles.fill}>
          <FormTextInput
            inputType="number"
            inputtitle="CPU RF Channel"
            maxlength={1}
            inputref={channelField}
            onChangeText={setChannel}
            onSubmit={pair}
          />
        </View>
      </View>
      <View style={{ padding: constants.space.l }}>
        <Button title="Pair" onPress={pair} />
      </View>
    </Form>
  );
}
