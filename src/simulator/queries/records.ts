/** Speakers, stored keys and what is known of the hubs' software and connection. */
import { type Row, speaker } from '../../protocol';
import { CLOUD } from '../home';
import { firmwareOf, hubWithAddress } from './hubs';
import { faceImage } from './pictures';
import { only, type Query, type Source } from './query';

const speakersOf: Query = ({ rows }, uid) => rows.list(speaker.group, uid && uid !== CLOUD ? uid : undefined);

const TRACK_SECONDS = 214;
const playCodes: Readonly<Record<string, string>> = { PLAYING: '2' };

/** State, volume, title, artist, album, album art and position of a speaker; it plays its first favourite. */
const playState: Query = (home, which = '') => {
  const speakers = speakersOf(home);
  const row = speakers.find((one) => which !== '' && one.includes(which)) ?? speakers[0];
  if (!row) return [];
  const { playState: state = '', volume = 0, favourites } = speaker.read(row);
  const { title = '', artist = '' } = favourites[0] ?? {};
  const position = state === 'PLAYING' ? Math.floor(home.clock.now() / 1000) % TRACK_SECONDS : 0;
  return [[playCodes[state] ?? '0', String(volume), title, artist, '', '', String(position)]];
};

/** What a key holds while nobody has written it. */
const firstValues: Readonly<Record<string, string>> = { synctime: 'Never', autologin: '1' };
const storedValue = ({ keys }: Source, key: string) => keys.get(key) ?? firstValues[key] ?? '';

const requestCounts: Query = (home, address) => {
  const uid = hubWithAddress(home, address);
  return uid ? [[home.requests(uid).join(',')]] : [];
};

export const records: Readonly<Record<string, Query>> = {
  Speakers: speakersOf,
  SonosSpeakers: (home) => speakersOf(home),
  SpeakerPlayState: playState,
  EntertainmentSys: ({ rows, keys }) => {
    const row = rows.find(CLOUD, '18');
    const last = keys.get('lastspkpl');
    return only(row && last !== undefined ? ([...row.slice(0, 5), last, ...row.slice(6)] satisfies Row) : row);
  },
  EntertainmentConns: () => [],

  GetMMKV: (home, key = '') => [[storedValue(home, key)]],
  AppConfigs: (home, ...keys) => keys.map((key) => [key, storedValue(home, key)]),
  FaceImg: faceImage,
  DevicesFws: (home, uid = '') => [[uid, JSON.stringify({ FW: JSON.stringify(firmwareOf(home, uid)) })]],
  GetHostReqCounter: requestCounts,
};
