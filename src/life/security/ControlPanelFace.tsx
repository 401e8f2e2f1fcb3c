/*
 * Shows a known face with its picture, the ways to retake or delete it, and the events in which it
 * was seen. The panel's row gives the uid and name that both the picture and the sightings are
 * looked up with. Sightings are read when the page is shown and again when something is noted, and
 * replace the earlier list as a whole.
 */
import { useState } from 'react';
import { Image, Text, View } from 'react-native';

import { usePanel } from '../../control/panel';
import { removeComponent } from '../../control/removal';
import { TAKEN, useWhileShown } from '../../data';
import { NoticeList } from '../../frames/lists/NoticeList';
import { ActionButton } from '../../frames/panels/ActionButton';
import { IconBin, IconCamera, IconFace, IconLoading, IconMessage } from '../../icons/life';
import { eventsOf, useWhenNoted } from '../../kinds/notices';
import type { Notice } from '../../kinds/warnings';
import { face, securityEvent } from '../../protocol';
import { faceRemoval, useFaceImage } from '../../security/faces';
import { openExtra } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';

/** Where a person was seen, newest first; undefined until it is known. */
function useSightings(uid: string, name: string) {
  // Undefined means still reading and an empty list means nothing was found; the page shows a
  // different text for each.
  const [seen, setSeen] = useState<readonly Notice[]>();
  // Showing the page passes true, while a call without an argument leaves it false.
  const read = async (asks = false) => {
    const events = await eventsOf(uid, asks);
    // Events are matched by exact name, not by an id of the face, so a sighting under a different
    // spelling is left out.
    setSeen(events.filter(({ row }) => securityEvent.read(row).info === name));
  };
  // Both values are in the key because the result depends on both.
  useWhileShown(() => void read(true), `${uid} ${name}`);
  useWhenNoted(read);
  return seen;
}

/** Somebody whom the cameras know, and what they have seen of them. */
export function ControlPanelFace() {
  const { styles, constants } = useLife();
  const panel = usePanel();
  const { uid, name } = face.read(panel.reported);
  const image = useFaceImage({ uid, name });
  const seen = useSightings(uid, name);
  // Half of this side is the corner radius, which makes the card a circle: with a touch size of 40
  // it is 96 wide with a radius of 48.
  const side = constants.touch * 2.4;
  return (
    <View style={styles.fill}>
      <View
        style={[
          styles.row,
          { flexWrap: 'wrap', justifyContent: 'center', gap: constants.space.m, padding: constants.space.m },
        ]}
      >
        <View style={[styles.card, styles.centred, { width: side, height: side, borderRadius: side / 2 }]}>
          {image ? (
            <Image
              source={{ uri: image }}
              role="img"
              aria-label={`Picture of ${name}`}
              style={{ width: side, height: side }}
            />
          ) : (
            <IconFace style={styles.icon_large} />
          )}
        </View>
        <View style={styles.centred}>
          <Text style={styles.title}>{name}</Text>
          <View style={styles.row}>
            <ActionButton
              caption="Retake"
              icon={<IconCamera />}
              onPress={() => openExtra(panel.reported, 'FaceCapture')}
            />
            <ActionButton
              caption="Delete"
              icon={<IconBin />}
              loading={panel.waitsFor(TAKEN.field)}
              onPress={() => void removeComponent(panel, faceRemoval, undefined)}
            />
          </View>
        </View>
      </View>
      {!seen && <EmptyPage icon={<IconLoading />} text="Looking through the events…" />}
      {seen?.length === 0 && <EmptyPage icon={<IconMessage />} text={`No camera has seen ${name} lately.`} />}
      {seen && seen.length > 0 && <NoticeList notices={seen} />}
    </View>
  );
}
