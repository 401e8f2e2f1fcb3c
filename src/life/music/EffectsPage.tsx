/*
 * Shows an equalizer and a button that makes the lamps follow the room's sound, with a list of the
 * lamps concerned. The player store says what the device does and whether it is still starting,
 * and the polled lamp rows say which lights can dance and which are on. Together they decide the
 * drawing, the text and what the button does. While the page is mounted it also polls each listed
 * lamp, and when it goes it ends the listening.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';

import { componentKey, usePolledRows, usePolling } from '../../data';
import { isPowered } from '../../devices/switched';
import { FormSection } from '../../frames/form/FormPage';
import { PageScroll } from '../../frames/PageScroll';
import { Equalizer } from '../../icons/drawing/Equalizer';
import { CategoryCell } from '../../looks/CategoryCell';
import { listen, stopPlayer, usePlayer } from '../../music/player';
import { ACCOUNT } from '../../protocol';
import { useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { Button, PageButton } from '../../widgets/Touch';
import { TipUseLightEffect } from '../../widgets/tips';

/** Lamps that dance to the sound in the room, for as long as the page is open. */
export function EffectsPage() {
  const { styles, constants } = useLife();
  const { navigate } = useLifeNavigation();
  const { rows: lamps } = usePolledRows(['MusicLights', ACCOUNT]);
  const does = usePlayer((player) => player.does);
  const isStarting = usePlayer((player) => player.isStarting);
  const listens = does === 'listens';
  // True for listening and for playing the device's own tracks alike, once the start is over. With
  // rows still undefined or empty it's false, so the next line may use lamps without a check.
  const isHeard = !!does && !isStarting && !!lamps?.length;
  const dances = isHeard && lamps.some(isPowered);
  const side = Math.min(constants.devWidth * 0.4, constants.devHeight * 0.25);

  const poll = usePolling();
  // One string rather than an array, because every render makes a new array and the effect below
  // would run each time. An empty string has to be caught there: ''.split(' ') gives [''], which
  // is one key and not none.
  const keys = lamps?.map(componentKey).join(' ') ?? '';
  useEffect(() => poll(keys === '' ? [] : keys.split(' ')), [keys, poll]);
  // Runs on unmount. It reads the store at that moment, since a value from the first render would
  // be out of date, and it leaves a playing playlist alone.
  useEffect(
    () => () => {
      if (usePlayer.getState().does === 'listens') void stopPlayer();
    },
    [],
  );

  return (
    <PageScroll>
      <View style={[styles.centred, { gap: constants.space.m, padding: constants.space.m }]}>
        <Equalizer
          style={{ width: side, height: side }}
          color={dances ? constants.activeTextColor : constants.secondaryTextColorDim}
          plays={dances}
        />
        {dances && !listens && <Text style={styles.value}>They dance to what this device plays.</Text>}
        {isHeard && !dances && <Text style={styles.value}>All lights that dance are off.</Text>}
        <Button
          title={listens ? 'Stop' : isHeard ? 'Dance to the Room Instead' : 'Let the Lights Dance'}
          loading={isStarting}
          disabled={!lamps?.length}
          onPress={() => (listens ? void stopPlayer() : listen())}
        />
      </View>
      <FormSection title="Lights That Dance">
        {lamps?.length === 0 && (
          <View style={{ padding: constants.space.m, gap: constants.space.m }}>
            <Text style={styles.value}>No light follows the music. Choose the effect "Music" for a colour light.</Text>
            <PageButton title="Go to Lights" onPress={() => navigate('LifeCategory', { category: 'Lights' })} />
          </View>
        )}
        {lamps?.map((lamp) => (
          <CategoryCell key={componentKey(lamp)} args={lamp} isGrouped />
        ))}
      </FormSection>
      <TipUseLightEffect />
    </PageScroll>
  );
}
