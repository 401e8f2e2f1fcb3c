/*
 * Asks for the name and password of a Wi-Fi network and has a hub join it. The card only frames
 * the form, and the form keeps what is typed. Sending goes through a fixed order: a check of the
 * name, a question that must be agreed to, the request itself, and then a message with its
 * outcome. The card closes on success or when the question is declined, and stays open with its
 * entries when the hub refuses.
 */
import { useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';

import { brand } from '../../brand/brand';
import { agrees, ask } from '../../control/questions';
import { useLastOf, useShownValue } from '../../control/shownValue';
import { useBusy } from '../../control/useBusy';
import { joinWifi } from '../../devices/hubWifi';
import { IconEye, IconPassword, IconWifi } from '../../icons/life';
import { Form } from '../../platform/Form';
import type { Row } from '../../protocol';
import { useApp } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import { FormTextInput } from '../../widgets/FormTextInput';
import { type CardProps, ModalCard } from '../../widgets/layers';
import { Button } from '../../widgets/Touch';

const CAUTION =
  'Please check all the settings are correct and make sure you know how to reverse it back if setting was wrong. Would you like to proceed?';
const JOINED = 'WiFi config set, please allow the hub to take effect.';
const REFUSED = "The hub hasn't taken the Wi-Fi settings. Please try again.";

interface FormProps {
  /** The hub's. */
  row: Row;
  close: () => void;
  /**
   * Empty while no network is known; the form turns that into undefined, so that an empty name
   * doesn't count as a newer one.
   */
  presetssid: string;
}

function JoinForm({ row, close, presetssid }: FormProps) {
  const { styles, constants } = useLife();
  const viaHotspot = useApp((app) => app.viaHotspot);
  // A network that turns up later takes the place of what was typed.
  const preset = useLastOf(presetssid || undefined) ?? '';
  // The name field is keyed by the preset. A new preset therefore mounts a new field, which takes
  // its default value afresh; without the key it could go on showing the old text.
  const [name, setName] = useShownValue(preset);
  // Kept by the open form alone.
  const [password, setPassword] = useState('');
  // True while the request runs; it turns the button to loading and holds back a second request.
  const [isBusy, during] = useBusy();
  const passwordField = useRef<TextInput>(null);

  const join = async () => {
    // The form and the password field call this too, past the button that is disabled for an empty
    // name, so the same check is needed here.
    if (isBusy || name === '') return;
    // Declining closes the whole card, not just the question, and nothing is sent.
    if (!(await agrees('Cautious', CAUTION, 'No'))) return close();
    const isTaken = await during(joinWifi(row, { name, password }, viaHotspot));
    // Closes before the outcome is told, so that the message doesn't stand over a form that is
    // finished with.
    if (isTaken) close();
    void ask(isTaken ? JOINED : REFUSED);
  };
  const icon = [styles.icon, { marginLeft: constants.space.l }];
  return (
    <Form onSubmit={() => void join()}>
      <View style={styles.row}>
        <IconWifi style={icon} />
        <View style={styles.fill}>
          <FormTextInput
            key={preset}
            inputType="wifi"
            inputtitle="Wi-Fi Name"
            defaultvalue={name}
            autofocus
            onChangeText={setName}
            nextref={passwordField}
          />
        </View>
      </View>
      <View style={styles.row}>
        <IconPassword style={icon} />
        <View style={styles.fill}>
          <FormTextInput
            inputType="password"
            inputtitle="Wi-Fi Password"
            autocomplete="off"
            inputref={passwordField}
            onChangeText={setPassword}
            onSubmit={() => void join()}
            rightIcon={<IconEye style={styles.icon} />}
          />
        </View>
      </View>
      <View style={{ padding: constants.space.l }}>
        <Button title="Join" loading={isBusy} disabled={name === ''} onPress={() => void join()} />
      </View>
    </Form>
  );
}

interface Props extends CardProps {
  /** The hub's. */
  row: Row;
  /** The name of a network that is known to be there. */
  presetssid?: string;
}

/** Puts a hub on a Wi-Fi network. */
export function ModalJoinWifi({ row, presetssid = '', visible, setVisible }: Props) {
  const close = () => setVisible(false);
  return (
    <ModalCard
      visible={visible}
      title="Wi-Fi Network"
      subtitle={`Connect ${brand.brandName} Hub to 2.4G Wi-Fi`}
      canClose
      onBack={close}
    >
      <JoinForm row={row} close={close} presetssid={presetssid} />
    </ModalCard>
  );
}
