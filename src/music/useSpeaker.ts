import { type Control, life, load, useControl, useIntervalWhileShown, usePolled } from '../data';
import { type Row, speaker } from '../protocol';
import { speakerCover } from './covers';
import { saysThatItPlays, saysThatItStarts, withPlayState } from './speaker';

interface NowPlaying {
  /** The speaker has answered, or can't. */
  isHeard: boolean;
  /** Undefined until the speaker has told it. */
  plays?: boolean;
  isStarting: boolean;
  title: string;
  artist: string;
  cover: string;
}
const nothing: NowPlaying = { isHeard: false, isStarting: false, title: '', artist: '', cover: '' };

/** A title without what stands behind it: "(Live)", "[2019]". */
const bare = (title: string) => (title.split('[')[0]?.split('(')[0] ?? '').trim();

/** What a speaker says that it plays. */
function useNowPlaying(row: Row): NowPlaying {
  const [playing, setPlaying] = usePolled(nothing);
  const { address } = speaker.read(row);
  useIntervalWhileShown(
    async () => {
      const [found] = (await load(['SpeakerPlayState', address])) ?? [];
      if (!found) return setPlaying((held) => (held.isHeard ? held : { ...held, isHeard: true }));
      const [, , name = '', artist = '', , art = ''] = found;
      const title = bare(name);
      setPlaying((held) => {
        // The picture may come with one answer and be missing in the next.
        const cover = art ? speakerCover(art, address) : held.title === title ? held.cover : '';
        const next = {
          isHeard: true,
          plays: saysThatItPlays(found),
          isStarting: saysThatItStarts(found),
          title,
          artist,
          cover,
        };
        return Object.entries(next).every(([key, value]) => held[key as keyof NowPlaying] === value) ? held : next;
      });
    },
    life.updtMusicMilliSecs * 3,
    address,
  );
  return playing;
}

/** A speaker as it is now, and what it plays. Until it has told that, it can't be switched: nobody knows which way. */
export function useSpeaker(row: Row, options?: { polls: boolean }): Control & { now: NowPlaying } {
  const control = useControl(row, options);
  const now = useNowPlaying(control.reported);
  return { ...control, row: withPlayState(control.row, now.plays), loading: control.loading || !now.isHeard, now };
}
