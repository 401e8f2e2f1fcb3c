import { useState } from 'react';
import { View } from 'react-native';

import { IconTablet } from '../icons/life';
import { PanelFrame } from '../panels/PanelFrame';
import { usePanel } from '../panels/panel';
import { StateDisc } from '../panels/StateDisc';
import { validatorName15 } from '../protocol/validators';
import { useLife } from '../theme/LifeTheme';
import { FormTextInput } from '../widgets/FormTextInput';
import { renameTablet, tabletTitle } from './tablet';

/** A wall tablet has nothing but its name to set. */
export function ControlPanelTablet() {
  const { styles } = useLife();
  const panel = usePanel();
  const title = tabletTitle(panel.row);
  const [name, setName] = useState(title);
  const rename = () => {
    const wanted = validatorName15(name, title);
    if (wanted !== title) renameTablet(panel, wanted);
  };
  return (
    <PanelFrame hasPin={false}>
      <StateDisc icon={(style) => <IconTablet style={style} />} title={title} />
      <View style={{ width: styles.main_controlpanel_wheelrow.width }}>
        <FormTextInput
          inputtyp="name"
          inputtitle="Name"
          defaultvalue={title}
          onChangeTextFn={setName}
          onBlurFn={rename}
        />
      </View>
    </PanelFrame>
  );
}
