/*
 * Controls one speaker at a time: what it plays, its volume and its favourites. SpeakerPage polls
 * the speakers, settles which one is shown and mounts a SpeakerPlayer for it, keyed by its row so
 * that another speaker starts with fresh state. SpeakerPlayer passes the control object from
 * useSpeaker to each action, and draws from the row in that object rather than from its prop.
 * Starting a favourite also hands over the record of what was played last and the function that
 * reads it again.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { componentKey, usePolledRows } from '../../data';
import { FormSection } from '../../frames/form/FormPage';
import { PageScroll } from '../../frames/PageScroll';
import { IconLoading, IconSpeaker, IconWarning } from '../../icons/life';
import { favouriteOf, lastSpeaker, type PlayedLast } from '../../music/playedLast';
import {
  favouritesOf,
  hasStopped,
  isPlaying,
  pauseSpeaker,
  playFavourite,
  playSpeaker,
  setVolume,
} from '../../music/speaker';
import { usePlayedLast } from '../../music/usePlayedLast';
import { useSpeaker } from '../../music/useSpeaker';
import { ACCOUNT, type Row, speaker } from '../../protocol';
import { useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { ChoiceRow } from '../../widgets/ChoiceRow';
import { LevelSlider } from '../../widgets/dials/LevelSlider';
import { EmptyPage } from '../../widgets/EmptyPage';
import { Button } from '../../widgets/Touch';
import { PlayerFace, usePlayerWidth } from './PlayerFace';
import { TrackLine } from './TrackLine';

/** The speakers of the home, one at a time. It begins with the one that is given, or that was played last. */
export function SpeakerPage({ first }: { first?: string }) {
  const { constants } = useLife();
  const { push } = useLifeNavigation();
  const { rows: speakers, isSilent } = usePolledRows(['Speakers', ACCOUNT]);
  const { played, read } = usePlayedLast();
  // Stays undefined until somebody chooses, unless a speaker was given, so that the one played
  // last can be used below.
  const [chosen, setChosen] = useState(first);

  if (isSilent) return <EmptyPage icon={<IconWarning />} text="The speakers can't be asked at the moment." />;
  if (!speakers || !played) return <EmptyPage icon={<IconLoading />} text="Looking for speakers…" />;
  const keys = speakers.map((each) => speaker.read(each).speakerKey);
  // A choice wins over the speaker played last. A key that isn't found gives -1, which becomes 0,
  // the first speaker. Without speakers the place is 0 as well, and the missing row then leads to
  // the page for linking one.
  const place = Math.max(0, keys.indexOf(chosen ?? lastSpeaker(played) ?? ''));
  const row = speakers[place];
  if (!row) {
    return (
      <EmptyPage icon={<IconSpeaker />} text="No speaker has been linked yet.">
        <Button title="Link Speakers" onPress={() => push('LifeAdd', { topic: 'SPEAKER_LinkSonos' })} />
      </EmptyPage>
    );
  }
  return (
    <PageScroll>
      <View style={{ paddingHorizontal: constants.space.m }}>
        <ChoiceRow
          label="Speaker"
          choices={speakers.map((each) => speaker.read(each)).map(({ speakerKey, name }) => [speakerKey, name])}
          chosen={keys[place] ?? ''}
          onChoose={setChosen}
        />
      </View>
      <SpeakerPlayer key={componentKey(row)} row={row} played={played} onPlayed={read} />
    </PageScroll>
  );
}

interface PlayerProps {
  row: Row;
  played: PlayedLast;
  /**
   * Called by way of playFavourite; here it's the read function of usePlayedLast.
   */
  onPlayed: () => unknown;
}

function SpeakerPlayer({ played, onPlayed, ...props }: PlayerProps) {
  const { styles, constants } = useLife();
  const width = usePlayerWidth();
  const control = useSpeaker(props.row);
  const { row, reported, loading, now } = control;
  // The name stands in for a missing title. "Nothing is playing" needs both an empty title and
  // isHeard; in the other cases the artist is shown, even if it's empty.
  const { name, volume = 0 } = speaker.read(row);
  const favourites = favouritesOf(row);
  const current = favouriteOf(played, row);
  const plays = isPlaying(row);

  // Gives undefined for a place outside the list, which disables the button. With three favourites
  // and current 2, next asks for place 3 and finds none. Without a current one, previous asks for
  // -1 and finds none, while next asks for 0, the first favourite.
  const playAt = (place: number) => favourites[place] && (() => playFavourite(control, place, played, onPlayed));
  /** A speaker at rest has nothing to go on with. */
  const begin = hasStopped(reported) ? playAt(current ?? 0) : undefined;
  // A stopped speaker begins with its current favourite, or the first. If it isn't stopped, or has
  // no such favourite, it's simply told to play.
  const play = begin ?? (() => playSpeaker(control));

  return (
    <>
      <PlayerFace
        cover={now.cover}
        title={now.title || name}
        artist={now.title || !now.isHeard ? now.artist : 'Nothing is playing'}
        isPlaying={plays}
        waits={loading || now.isStarting}
        onToggle={plays ? () => pauseSpeaker(control) : play}
        onPrevious={playAt((current ?? 0) - 1)}
        onNext={playAt((current ?? -1) + 1)}
      >
        <View style={styles.row}>
          <IconSpeaker style={styles.icon} />
          <LevelSlider
            name="Volume"
            value={volume}
            setValue={(percent) => setVolume(control, percent)}
            brigLimit={0}
            least={0}
            width={width - 2 * constants.icon.normal}
            height={styles.main_controlpanel_sliderow.height}
            say={(percent) => `${percent}%`}
          />
        </View>
      </PlayerFace>
      <FormSection title="Favourites">
        {favourites.length === 0 && (
          <Text style={[styles.value, { padding: constants.space.m }]}>
            This speaker has no favourites. Add them in the speaker's own app.
          </Text>
        )}
        {favourites.map(({ id, title, artist }, place) => (
          <TrackLine
            key={id}
            title={title}
            note={artist}
            isCurrent={place === current}
            isPlaying={plays}
            onPress={() => playAt(place)?.()}
          />
        ))}
      </FormSection>
    </>
  );
}
