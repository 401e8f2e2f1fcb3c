/*
 * Lets a place be chosen on the native map, by a suggested address or by the position of this
 * device. The map's event brings its place at once, while the other two are looked up and go
 * through `take`. Both roads end in `choose`, which shows a name for the place and hands its
 * coordinates to the parent. They share `newest`, so that a slow lookup can't replace a later
 * choice.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';

import { useTypedAddress } from '../../account/useTypedAddress';
import { useNativeEvent } from '../../data';
import { IconLoading, IconTick } from '../../icons/life';
import { PlaceMap } from '../../native/views';
import { mayLocate, positionHere, positionOf } from '../../platform/geocoder';
import { useLife } from '../../theme/LifeTheme';
import { useDialInCard } from '../../widgets/dials/useDialSize';
import { SuggestedAddress } from '../../widgets/SuggestedAddress';
import { TextBox } from '../../widgets/TextBox';
import { Button } from '../../widgets/Touch';

interface Props {
  /** Chosen before: "-31.95224,115.86140", or "-300,-300" for nothing. */
  place: string;
  /** What was chosen before, in words; "" for nothing. */
  present: string;
  /** Gets "-31.95224,115.86140". */
  onChoose: (place: string) => void;
}

const problems = {
  unknown: "This place can't be found.",
  forbidden: "This app may not use this device's location. Your device's settings can allow it.",
};

/** The map tells by a shorter text that nothing was picked. */
const NO_PLACE_LENGTH = 9;

/** A place on the map, by its address, or the one where this device is. */
export function PlacePicker({ place: before, present, onChoose }: Props) {
  const { styles, constants } = useLife();
  const { side } = useDialInCard();
  const [text, setText] = useState('');
  const [taken, setTaken] = useState('');
  const [state, setState] = useState<'looking' | keyof typeof problems>();
  const address = useTypedAddress(() => {});
  // The lookup that still counts, marked by its own promise. It's a ref because `take` has to see
  // the present value after waiting, not the one from the render it began in.
  const newest = useRef<Promise<unknown>>(undefined);
  // What was taken here goes before what the parent knew at the start.
  const chosen = taken || present;

  const choose = (name: string, place: string) => {
    setTaken(name);
    onChoose(place);
  };
  useNativeEvent('onDurorSelected', (place) => {
    // "-300,-300" has 9 characters and is dropped here, while "-31.95224,115.86140" has 19 and is
    // taken.
    if (place.length <= NO_PLACE_LENGTH) return;
    newest.current = undefined; // an address may still be looked for
    setState(undefined);
    choose('The place on the map', place);
  });

  // Waits for a lookup and takes its place, or says why there is none. Each call replaces the one
  // before as the newest; the older one runs on, but its result is dropped.
  const take = async (name: string, found: Promise<string | undefined>) => {
    newest.current = found;
    setState('looking');
    const place = await found;
    // The permission is asked about only when no place was found: if it's there the place is
    // unknown, otherwise the app is forbidden to look. As this waits too, the comparison with
    // `newest` has to come after it.
    const problem = place ? undefined : (await mayLocate()) ? 'unknown' : 'forbidden';
    if (newest.current !== found) return; // another place has been asked for meanwhile
    // Without a problem this sets undefined, which also takes the loading icon away.
    setState(problem);
    if (place) choose(name, place);
  };

  return (
    <View style={{ alignSelf: 'stretch', gap: constants.space.s, padding: constants.space.m }}>
      <PlaceMap latlon={before} style={{ width: side, height: side, alignSelf: 'center' }} />
      {!!chosen && (
        <View style={[styles.row, { gap: constants.space.s }]}>
          <IconTick style={[styles.icon, { color: constants.activeInkColor }]} />
          <Text style={[styles.text, styles.fill]}>{chosen}</Text>
        </View>
      )}
      <TextBox
        label="Address"
        value={text}
        onChangeText={(next) => {
          setText(next);
          address.type(next);
        }}
        placeholder="Street and town"
      />
      <SuggestedAddress
        address={address.suggested}
        onPress={() => {
          void take(address.suggested, positionOf(address.suggested));
          setText('');
          address.select();
        }}
      />
      {state === 'looking' && <IconLoading style={[styles.icon, { alignSelf: 'center' }]} />}
      {state && state !== 'looking' && (
        <Text role="alert" style={[styles.note, { color: constants.dangerColor }]}>
          {problems[state]}
        </Text>
      )}
      <Button title="Where I Am Now" onPress={() => void take('Where I am now', positionHere())} />
    </View>
  );
}
