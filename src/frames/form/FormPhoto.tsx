/*
 * Shows a picture with a button over its corner that lets another be chosen. The choice goes up
 * through `onPick` and comes back as `picked`, which then replaces the children. Nothing is stored
 * or uploaded here; the component itself tracks just whether picking is under way.
 */
import type { ReactElement } from 'react';
import { Text, View } from 'react-native';

import { forgetMessage, tell } from '../../control/infoMessage';
import { useBusy } from '../../control/useBusy';
import { IconCamera, IconLoading } from '../../icons/life';
import { pickPhoto } from '../../platform/photos';
import { useLife } from '../../theme/LifeTheme';
import { HeaderImage } from '../../widgets/HeaderImage';
import { Touch } from '../../widgets/Touch';

interface Props {
  /** A newly chosen one, as a data address. */
  picked: string | undefined;
  /**
   * Has to put the photo into `picked`, or the old picture stays.
   */
  onPick: (photo: string) => void;
  /** What is there until then. */
  children: ReactElement;
}

/** The picture of a location or a room, and the way to another one. */
export function FormPhoto({ picked, onPick, children }: Props) {
  const { styles, constants } = useLife();
  const [isPicking, during] = useBusy();
  // `during` keeps `isPicking` up to date for the icon and for the disabled button, which holds
  // off a second picker.
  const pick = async () => {
    forgetMessage(); // of the last one
    try {
      // The width limit comes from the theme's constants and is passed on to the picker.
      const photo = await during(pickPhoto(constants.headPhotoPickerOption.maxWidth));
      // An empty result leaves the picture as it was, without a message; a rejected promise, or an
      // `onPick` that throws, ends in the warning below.
      if (photo) onPick(photo);
    } catch {
      tell('warning|This picture could not be read.');
    }
  };
  const Icon = isPicking ? IconLoading : IconCamera;
  return (
    <View style={styles.main_richheader_block}>
      {picked ? <HeaderImage b64={picked} style={styles.main_richheader_image} /> : children}
      <Touch
        label="Change photo"
        disabled={isPicking}
        onPress={() => void pick()}
        style={[
          styles.row,
          styles.raised,
          {
            position: 'absolute',
            right: constants.space.m,
            bottom: constants.space.m,
            minHeight: constants.touch,
            paddingHorizontal: constants.space.m,
            gap: constants.space.s,
            backgroundColor: constants.cardBgColor, // no picture shines through
          },
        ]}
      >
        <Icon style={styles.icon} />
        <Text style={styles.text}>Photo</Text>
      </Touch>
    </View>
  );
}
