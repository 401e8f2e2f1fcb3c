/** Speakers, stored keys and what is known of the hubs' software and connection. */
import { entertainmentSystem, speaker } from '../../protocol';
import { favouriteKey } from '../effects/music';
import { CLOUD } from '../home';
import { firmwareOf, hubWithAddress } from './hubs';
import { faceImage } from './pictures';
import { only, type Query, type Source } from './query';

/**
 * An empty id and the cloud's id both stand for no particular hub, so the list isn't narrowed
 * then.
 */
const speakersOf: Query = ({ rows }, uid) => rows.list(speaker.group, uid && uid !== CLOUD ? uid : undefined);

/** What carries their signal through the house answers with them, and plays nothing. */
const speakersAndOthers: Query = (home, uid) => {
  const speakers = speakersOf(home, uid);
  const [first] = speakers;
  // The added row is written over the first eight fields of the first speaker, so a house without
  // speakers has nothing to base it on and answers with no rows.
  return first
    ? [...speakers, speaker.write({ Type: 'BOOST', name: 'Hallway', speakerKey: 'RINCON0199' }, first.slice(0, 8))]
    : [];
};

interface Track {
  title: string;
  artist: string;
  album: string;
  seconds: number;
}
/** What speakers play, over and over. */
const tracks: readonly [Track, ...Track[]] = [
  { title: 'Porch Swing', artist: 'The Lamplighters', album: 'Evenings at Home', seconds: 214 },
  { title: 'Salt and Sand', artist: 'Mara Quill', album: 'Shoreline', seconds: 187 },
  { title: 'Slow Train Home', artist: 'Eastern Line', album: 'Timetables', seconds: 263 },
  { title: 'Blue Kettle', artist: 'The Lamplighters', album: 'Evenings at Home', seconds: 171 },
];

function playing(now: number): Track & { position: number } {
  // The tracks last 835 seconds together and the clock alone picks the place in that loop, so
  // nothing needs storing. At 500 seconds, 214 and 187 are taken off and the third track is at
  // second 99.
  let position = Math.floor(now / 1000) % tracks.reduce((sum, { seconds }) => sum + seconds, 0);
  for (const track of tracks) {
    if (position < track.seconds) return { ...track, position };
    position -= track.seconds;
  }
  // The remainder stays below the sum of the lengths, so the loop finds a track for a valid time;
  // this satisfies the return type.
  return { ...tracks[0], position: 0 };
}

/** Speakers serve the covers of their albums themselves. */
const coverOf = (album: string) => `/getaa?album=${encodeURIComponent(album)}`;

/** State, volume, title, artist, album, album art and position of a speaker. */
const playState: Query = (home, which = '') => {
  const speakers = speakersOf(home);
  // The argument may equal any field of the row. An empty one is ruled out because it would match
  // the first row with an empty field; what matches nothing gets the first speaker.
  const row = speakers.find((one) => which !== '' && one.includes(which)) ?? speakers[0];
  if (!row) return [];
  const { playState: state, volume = 0, speakerKey, favourites } = speaker.read(row);
  if (state === 'STOPPED') return [[state, String(volume), '', '', '', '', '0']];
  // Without a stored choice the index is -1, which finds no favourite, and the track from the loop
  // stays as it is.
  const favourite = favourites[Number(home.keys.get(favouriteKey(speakerKey)) ?? -1)];
  const track = playing(home.clock.now());
  // A favourite's fields replace those of the track, and its title serves as the album too, so the
  // cover follows it. The later spread wins, hence this order.
  const { title, artist, album, position } = { ...track, ...(favourite && { ...favourite, album: favourite.title }) };
  return [[state, String(volume), title, artist, album, coverOf(album), String(position)]];
};

/** What a key holds while nobody has written it. */
const firstValues: Readonly<Record<string, string>> = { synctime: 'Never', autologin: '1' };
/**
 * Only a missing key falls back to its first value; an empty text that was stored is kept.
 */
const storedValue = ({ keys }: Source, key: string) => keys.get(key) ?? firstValues[key] ?? '';

const requestCounts: Query = (home, address) => {
  const uid = hubWithAddress(home, address);
  return uid ? [[home.requests(uid).join(',')]] : [];
};

export const records: Readonly<Record<string, Query>> = {
  Speakers: speakersAndOthers,
  // Wrapped so that the arguments are dropped: this answers with the speakers of all hubs and
  // without the added row.
  SonosSpeakers: (home) => speakersOf(home),
  SpeakerPlayState: playState,
  EntertainmentSys: ({ rows }) => only(rows.find(CLOUD, entertainmentSystem.group)),

  GetMMKV: (home, key = '') => [[storedValue(home, key)]],
  // One row for each key asked, in that order, even for a key that holds nothing.
  AppConfigs: (home, ...keys) => keys.map((key) => [key, storedValue(home, key)]),
  FaceImg: faceImage,
  // The inner object is encoded as a text within the outer one, so a reader has to parse twice.
  DevicesFws: (home, uid = '') => [[uid, JSON.stringify({ FW: JSON.stringify(firmwareOf(home, uid)) })]],
  GetHostReqCounter: requestCounts,
};
