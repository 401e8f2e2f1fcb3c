/*
 * Plays the device's playlist and shows it as a list with the current track marked. PlaylistPage
 * waits for both the tracks and the record of what was played last, then hands them to Player.
 * Player combines them with the live state of the player store to find the current place, from
 * which the cover, the progress and the previous and next buttons follow. Every start goes through
 * playTrack with the whole list and a place in it.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

import { refresh, usePolledRows, useWhileShown } from '../../data';
import { FormSection } from '../../frames/form/FormPage';
import { PageScroll } from '../../frames/PageScroll';
import { IconLoading, IconMusic, IconWarning } from '../../icons/life';
import { findCover } from '../../music/covers';
import { lastTrack } from '../../music/playedLast';
import { playTrack, stopPlayer, usePlayer } from '../../music/player';
import { isSpeakers, lengthText, neighbour, type Track, trackOf, trackPlace } from '../../music/playlist';
import { usePlayedLast } from '../../music/usePlayedLast';
import { ACCOUNT, playlistEntry, type Row } from '../../protocol';
import { openMusic, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { Button } from '../../widgets/Touch';
import { PlayerFace, usePlayerWidth } from './PlayerFace';
import { TrackLine } from './TrackLine';

/** "" while it's looked for, and when there is none. */
function useCover({ title, artist }: Track): string {
  // Title and artist in one string, so that an answer can be matched to the track it was found
  // for.
  const name = `${artist}\n${title}`;
  const [found, setFound] = useState({ name: '', cover: '' });
  useEffect(() => {
    // Set to false when the track changes or the page goes, so that a slow answer for an earlier
    // track can't replace a newer one.
    let isWanted = true;
    void findCover({ title, artist }).then((cover) => isWanted && setFound({ name, cover }));
    return () => {
      isWanted = false;
    };
  }, [name, title, artist]);
  // On the first render after a change, found still belongs to the track before. Comparing the
  // names hides that cover at once, without waiting for the new search.
  return found.name === name ? found.cover : '';
}

/** How far a track has come. */
function Progress({ position, length }: { position: number; length: number }) {
  const { styles, constants } = useLife();
  const width = usePlayerWidth();
  const height = constants.space.xs;
  // The inner maximum avoids dividing by zero when the length is unknown, and the outer minimum
  // keeps the bar within its track. Position 30 of 120 gives 0.25, so 25%; 130 of 120 gives 1.
  const part = Math.min(1, position / Math.max(1, length));
  return (
    <View
      role="progressbar"
      aria-label="Position"
      aria-valuenow={position}
      aria-valuemax={length}
      style={{ width, gap: constants.space.xs, paddingVertical: constants.space.s }}
    >
      <View style={{ height, borderRadius: height / 2, backgroundColor: constants.idleColor }}>
        <View
          style={{
            width: `${part * 100}%`,
            height,
            borderRadius: height / 2,
            backgroundColor: constants.activeTextColor,
          }}
        />
      </View>
      <View style={[styles.row, { justifyContent: 'space-between' }]}>
        <Text style={styles.note}>{lengthText(position)}</Text>
        <Text style={styles.note}>{lengthText(length)}</Text>
      </View>
    </View>
  );
}

function useChooseTracks() {
  const { push } = useLifeNavigation();
  // Pushes a further LifeMusic screen, so that going back from the library returns to this
  // playlist.
  return () => push('LifeMusic', { entrypage: 'Library' });
}

/** The music of this device. */
export function PlaylistPage() {
  useWhileShown(() => void refresh(['Playlist', ACCOUNT, '0']));
  const { rows: tracks, isSilent } = usePolledRows(['Playlist', ACCOUNT, '0', '0']);
  const { played } = usePlayedLast();
  const plays = usePlayer(({ does }) => does === 'plays');
  const choose = useChooseTracks();
  if (isSilent) return <EmptyPage icon={<IconWarning />} text="The playlist can't be read at the moment." />;
  if (!tracks || !played) return <EmptyPage icon={<IconLoading />} text="Reading the playlist…" />;
  // An empty playlist isn't enough for this page: a track that was removed may still be playing,
  // and then the player must stay so that it can be stopped.
  if (tracks.length === 0 && !plays) {
    return (
      <EmptyPage icon={<IconMusic />} text="The playlist is empty.">
        <Button title="Choose Tracks" onPress={choose} />
      </EmptyPage>
    );
  }
  return <Player tracks={tracks} last={lastTrack(played)} />;
}

function Player({ tracks, last }: { tracks: readonly Row[]; last: number }) {
  const { styles, constants } = useLife();
  const { does, isStarting, track: chosen, position } = usePlayer();
  const plays = does === 'plays';
  // Below zero when the chosen track isn't in the list. At rest the last played place is used
  // instead, held within the list: last 7 among 5 tracks gives 4. While such a track plays, the
  // place stays below zero and no line is marked.
  const known = trackPlace(tracks, chosen);
  // What was taken out of the playlist plays to its end.
  const place = known < 0 && !plays ? Math.min(last, tracks.length - 1) : known;
  // While playing, the row comes from the player itself, because a removed track has no place in
  // tracks.
  const row = plays ? chosen : tracks[place];
  const choose = useChooseTracks();
  const track = trackOf(row);
  const cover = useCover(track);
  // Gives undefined where there is no track to go to, and PlayerFace disables a button that has no
  // handler.
  const playAt = (next: number | undefined) => (next === undefined ? undefined : () => void playTrack(tracks, next));

  return (
    <PageScroll>
      <PlayerFace
        {...track}
        cover={cover}
        isPlaying={plays}
        onlyStops
        waits={plays && isStarting}
        onToggle={plays ? () => void stopPlayer() : playAt(place)}
        onPrevious={playAt(neighbour(tracks, place, -1))}
        onNext={playAt(neighbour(tracks, place, 1))}
      >
        <Progress position={plays ? position : 0} length={playlistEntry.read(row).length ?? 0} />
      </PlayerFace>
      <FormSection title="Playlist" add={{ label: 'Choose tracks', onPress: choose }}>
        {tracks.length === 0 && (
          <Text style={[styles.value, { padding: constants.space.m }]}>The playlist is empty.</Text>
        )}
        {tracks.map((row, index) => (
          <PlaylistLine
            // biome-ignore lint/suspicious/noArrayIndexKey: a track may stand there twice
            key={index}
            row={row}
            isCurrent={index === place}
            isPlaying={plays}
            onPlay={() => void playTrack(tracks, index)}
          />
        ))}
      </FormSection>
    </PageScroll>
  );
}

interface LineProps {
  row: Row;
  isCurrent?: boolean;
  isPlaying?: boolean;
  onPlay: () => void;
}

/** A track of this device, or a speaker's favourite, which its speaker plays. */
function PlaylistLine({ row, onPlay, ...state }: LineProps) {
  const { title, artist } = trackOf(row);
  // The speaker's id matters when isSpeakers holds for the row: a press then opens that speaker's
  // page and onPlay isn't called.
  const { length, speakerId } = playlistEntry.read(row);
  // A missing or zero length leaves just the artist. The filter drops an empty artist, so no dot
  // stands before a lone length.
  const note = length ? [artist, lengthText(length)].filter(Boolean).join(' · ') : artist;
  return (
    <TrackLine
      {...state}
      title={title}
      note={note}
      onPress={() => (isSpeakers(row) ? openMusic('Speaker', speakerId) : onPlay())}
    />
  );
}
