import { life, load, useIntervalWhileShown, usePolled } from '../data';
import { type Row, speaker } from '../protocol';
import { speakerCover } from './covers';

const nothing = { isStarting: false, title: '', artist: '', cover: '' };
type NowPlaying = typeof nothing;

const STARTING = '1';

/** Without what stands behind a title: "(Live)", "[2019]". */
const bare = (title: string) => (title.split('[')[0]?.split('(')[0] ?? '').trim();

/** What a speaker says that it plays. */
export function useNowPlaying(row: Row): NowPlaying {
  const [playing, setPlaying] = usePolled(nothing);
  const { address } = speaker.read(row);
  useIntervalWhileShown(
    async () => {
      const [found] = (await load(['SpeakerPlayState', address])) ?? [];
      if (!found) return;
      const [state, , name = '', artist = '', , art = ''] = found;
      const title = bare(name);
      setPlaying((held) => {
        // The picture may come with one answer and be missing in the next.
        const cover = art ? speakerCover(art, address) : held.title === title ? held.cover : '';
        const next = { isStarting: state === STARTING, title, artist, cover };
        return Object.entries(next).every(([key, value]) => held[key as keyof NowPlaying] === value) ? held : next;
      });
    },
    life.updtMusicMilliSecs * 3,
    address,
  );
  return playing;
}
