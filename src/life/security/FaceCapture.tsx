/*
 * Takes a picture of a face and has it saved under a name, either the known person's or one typed
 * here. The native camera view shows the preview, and the capture is started with the uid of the
 * panel's row. Both the result and the report of a camera that isn't ready arrive later, so the
 * page checks that it is still in front before it asks or goes back.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { usePanel } from '../../control/panel';
import { ask } from '../../control/questions';
import { useNativeEvent } from '../../data';
import { FormName } from '../../frames/form/FormName';
import { component, face } from '../../protocol';
import { captureFace, useCapture } from '../../security/faces';
import { useLife } from '../../theme/LifeTheme';
import { panelSizes } from '../../theme/panelSizes';
import { validatorInputName15, validatorName15 } from '../../values/validators';
import { ControlsScroll } from '../../widgets/ControlsScroll';
import { FaceCameraView } from '../../widgets/cameraViews';
import { Button } from '../../widgets/Touch';

const NO_CAMERA = 'Please check your device has a front camera and you have granted this App to use camera.';

/** Takes somebody's face: of a known person anew, or, opened for a security system, of another one. */
export function FaceCapture() {
  const { styles, constants } = useLife();
  const { reported } = usePanel();
  const { goBack, isFocused } = useNavigation();
  const { uid, Type } = component.read(reported);
  // Empty for anything but a known face, which is what brings up the name field and makes typing a
  // name necessary.
  const known = Type === 'FACES' ? face.read(reported).name : '';
  const [typed, setTyped] = useState('');
  const isSaving = useCapture(({ name }) => name !== '');

  const take = async () => {
    const outcome = await captureFace(uid, known || validatorName15(typed, 'Anonymous'));
    // The user may have left during the capture; going back then would close some other page.
    if (!outcome || !isFocused()) return;
    // A failure keeps the page open, so the picture can be taken again with the name still there.
    if (outcome === 'failed') await ask('Create face model failed, please try again', ['OK']);
    if (outcome === 'saved') goBack();
  };
  // It may be told with the preview, before anybody takes a picture.
  const isTold = useRef(false);
  const leave = async () => {
    if (isTold.current || !isFocused()) return;
    // Set before the question is awaited, so that further reports while it is open don't ask a
    // second time.
    isTold.current = true;
    await ask('Front Camera Not Ready', ['OK'], { message: NO_CAMERA });
    isTold.current = false;
    // Checked again, because the page may have lost focus while the question was open.
    if (isFocused()) goBack();
  };
  useNativeEvent('onFaceCameraNotReady', () => void leave());
  const { body } = panelSizes(constants);
  // The square fits the width and leaves height for the rest. Upright, with a width of 400, a
  // space of 20 and a body of 700, it is the smaller of 360 and 420, so 360.
  const side = Math.min(constants.devWidth - 2 * constants.space.l, body * (constants.isLandscape ? 0.55 : 0.6));
  return (
    <ControlsScroll contentContainerStyle={{ flexGrow: 1 }}>
      {!known && (
        <View style={styles.column}>
          <FormName
            value={typed}
            tidy={validatorInputName15}
            onChange={setTyped}
            placeholder="Please input a name"
            maxLength={15}
          />
        </View>
      )}
      <View style={[styles.main_controlpanel_page, { padding: constants.space.l }]}>
        <FaceCameraView style={{ width: side, height: side, borderRadius: constants.space.m }} />
        <Button title="Take Picture" loading={isSaving} disabled={!known && typed === ''} onPress={() => void take()} />
      </View>
    </ControlsScroll>
  );
}
