/** Speakers, and what this device plays: for itself, or for the lamps that follow it. */
import { useEffect } from 'react';

import { componentKey, usePolledRows, usePolling } from '../../data';
import { spoken } from '../../frames/lists/spoken';
import { ToggleSwitch } from '../../frames/lists/ToggleSwitch';
import { IconMusicEqualizer } from '../../icons/life';
import { playTrack, usePlayer } from '../../music/player';
import { isSpeakers, lengthText, trackOf, trackPlace } from '../../music/playlist';
import { isPlaying, toggleSpeaker } from '../../music/speaker';
import { useSpeaker } from '../../music/useSpeaker';
import { ACCOUNT, playlistEntry, speaker } from '../../protocol';
import { navigation, openMusic } from '../../state/navigation';
import { useOlder } from '../../theme/older';
import { Cell, Line } from './Line';
import type { CardList, LineProps, ListRows, OpenedList, Way } from './list';

const power = { width: 60, isPicture: true };
const note = { width: 96 };

function SpeakerLine({ args }: LineProps) {
  const control = useSpeaker(args, { polls: false });
  const { name, speakerKey } = speaker.read(control.row);
  return (
    <Line name={name} leadsTo="what it plays" onPress={() => openMusic('Speaker', speakerKey)}>
      <Cell column={power}>
        <ToggleSwitch label={name} kind={{ isOn: isPlaying, toggle: toggleSpeaker }} control={control} />
      </Cell>
    </Line>
  );
}

const linkSpeakers: Way = {
  title: 'Link Speakers',
  open: () => navigation.navigate('LifeAdd', { topic: 'SPEAKER_LinkSonos' }),
};

export const speakers: CardList = {
  title: 'Speakers',
  query: ([uid = '']) => ['Speakers', uid],
  empty: 'No speaker has been linked.',
  Line: SpeakerLine,
  useMore: (answer) =>
    answer.rows?.length === 0 ? { ...answer, lacks: { empty: speakers.empty, ways: [linkSpeakers] } } : answer,
};

/** A track of this device plays at once; a favourite of a speaker waits there. */
function TrackLine({ args, rows, place }: LineProps) {
  const { styles } = useOlder();
  const isCurrent = usePlayer(({ does, track }) => does === 'plays' && trackPlace(rows, track) === place);
  const { title, artist } = trackOf(args);
  const { length, speakerId } = playlistEntry.read(args);
  const open = () => {
    if (isSpeakers(args)) return openMusic('Speaker', speakerId);
    void playTrack(rows, place);
    openMusic('Play');
  };
  return (
    <Line name={title} label={spoken(title, artist, isCurrent && 'playing')} onPress={open}>
      <Cell column={note}>
        {isCurrent ? <IconMusicEqualizer style={styles.icon} /> : length ? lengthText(length) : artist}
      </Cell>
    </Line>
  );
}

const chooseTracks: Way = { title: 'Choose Tracks', open: () => openMusic('Library') };

export const playlist: CardList = {
  title: 'Playlist',
  query: ([uid = '']) => ['Playlist', uid, '0', '0'],
  empty: 'Playlist not set',
  Line: TrackLine,
  isLoose: true,
  ways: [chooseTracks],
};

const chooseLights: Way = {
  title: 'Choose Lights',
  open: () => navigation.navigate('LifeCategory', { category: 'Lights' }),
};

/** What the lamps can follow, once there are some that do. */
function useWithLamps(answer: ListRows): ListRows {
  const { rows: lamps, isSilent } = usePolledRows(['MusicLights', ACCOUNT]);
  const follow = usePolling();
  useEffect(() => follow(lamps?.map(componentKey) ?? []), [follow, lamps]);
  if (lamps?.length) return answer;
  return { rows: lamps, isSilent, lacks: { empty: 'Music light not set', ways: [chooseLights] } };
}

export const musicLights: CardList = { ...playlist, title: 'Music for the lights', useMore: useWithLamps };

export const musicLinks: OpenedList = {
  title: 'Connect to',
  ways: [{ title: 'SONOS', open: () => openMusic('Connect') }],
};
