/*
 * Shows a wall tablet and lets its name be edited in a text field. Typing is only collected in
 * typed; the name is checked and sent when the field loses focus.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { usePanel } from '../../control/panel';
import { renameTablet, tabletTitle } from '../../devices/tablet';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { StateDisc } from '../../frames/panels/StateDisc';
import { IconTablet } from '../../icons/life';
import { tablet } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { validatorName15 } from '../../values/validators';
import { FormTextInput } from '../../widgets/FormTextInput';

/** A wall tablet has nothing but its name to set. */
export function ControlPanelTablet() {
  const { styles } = useLife();
  const panel = usePanel();
  const title = tabletTitle(panel.row);
  const { TabletName } = tablet.read(panel.row);
  const [typed, setTyped] = useState<string>();
  const rename = () => {
    // The present name goes along as the second argument, and nothing typed counts as an empty
    // string. If the validator returns the present name, nothing is sent.
    const wanted = validatorName15(typed ?? '', TabletName);
    // What was typed is forgotten at every blur, so a later blur without typing doesn't send it
    // again.
    setTyped(undefined);
    if (wanted !== TabletName) renameTablet(panel, wanted);
  };
  return (
    <PanelFrame hasPin={false}>
      <StateDisc icon={<IconTablet />} title={title} />
      <View style={{ width: styles.main_controlpanel_wheelrow.width }}>
        <FormTextInput
          key={TabletName} // else it would go on showing what the hub has refused
          inputType="name"
          inputtitle="Name"
          maxlength={15}
          placeholder={title}
          defaultvalue={TabletName}
          onChangeText={setTyped}
          onBlur={rename}
        />
      </View>
    </PanelFrame>
  );
}
