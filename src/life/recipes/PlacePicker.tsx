import { useRef, useState } from 'react';
import { Text, View } from 'react-native';

import { useSuggestAddress } from '../../data';
import { IconLoading, IconTick } from '../../icons/life';
import { positionHere, positionOf } from '../../platform/geocoder';
import { NO_PLACE } from '../../recipes/recipe';
import { useLife } from '../../theme/LifeTheme';
import { SuggestedAddress } from '../../widgets/SuggestedAddress';
import { TextBox } from '../../widgets/TextBox';
import { Button } from '../../widgets/Touch';

interface Props {
  /** "-31.95224,115.86140". */
  value: string;
  onChoose: (place: string) => void;
}

/** A place by its address, or the one where this device is. */
export function PlacePicker({ value, onChoose }: Props) {
  const { styles, constants } = useLife();
  const [text, setText] = useState('');
  const [chosen, setChosen] = useState(value === NO_PLACE ? '' : 'The place that was chosen before');
  const [state, setState] = useState<'looking' | 'unknown'>();

  const newest = useRef<Promise<unknown>>(undefined);

  const take = async (name: string, found: Promise<string | undefined>) => {
    newest.current = found;
    setState('looking');
    const place = await found;
    if (newest.current !== found) return; // another place has been asked for meanwhile
    setState(place ? undefined : 'unknown');
    if (!place) return;
    setChosen(name);
    onChoose(place);
  };
  const { formatted, lookUp, resetSuggestions } = useSuggestAddress(() => {});

  return (
    <View style={{ alignSelf: 'stretch', gap: constants.space.s, padding: constants.space.m }}>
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
          lookUp(next);
        }}
        placeholder="Street and town"
      />
      <SuggestedAddress
        address={formatted}
        onPress={() => {
          void take(formatted, positionOf(formatted));
          setText('');
          resetSuggestions();
        }}
      />
      {state === 'looking' && <IconLoading style={[styles.icon, { alignSelf: 'center' }]} />}
      {state === 'unknown' && (
        <Text role="alert" style={[styles.note, { color: constants.dangerColor }]}>
          This place can't be found.
        </Text>
      )}
      <Button title="Where I Am Now" onPress={() => void take('Where I am now', positionHere())} />
    </View>
  );
}
