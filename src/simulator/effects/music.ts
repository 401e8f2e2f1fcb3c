/*
 * Answers orders for speakers, the playlist, local tracks and the radio by changing stored rows
 * and keys and emitting events to the page. The services at the end are the way in; radio orders
 * go on through a table of their own. The radio's state lives in one stored key, and a playing
 * track in one repeating clock entry, so a new track displaces the last.
 */
import { entertainmentSystem, fmRadio, playlistEntry, speaker } from '../../protocol';
import { clamp } from '../../values/numbers';
import { parseJson } from '../../values/parse';
import { CLOUD, type Home, type Service } from '../home';
import { library } from '../households/account';
import { playStateOf } from './speaker';

const LOWEST = 760;
const HIGHEST = 1080;
/**
 * Has to stay in ascending order, since seeking takes the first entry that isn't below the start.
 */
const STATIONS = [782, 891, 929, 961, 1016, 1072];

const REPORT = 300;
const PLAYER = 'local music';
/** The key of the favourite that was chosen last for a speaker. */
export const favouriteKey = (speakerKey: string) => `favourite ${speakerKey}`;
/** What the radio plays, in tenths of MHz; 0 is off. */
const FREQUENCY = 'pellar_fm';

const tellRadio = (home: Home) =>
  home.emit('onPellarFMUpdated', JSON.stringify({ Status: Number(home.keys.get(FREQUENCY) ?? 0) }));

const radioOrders: Readonly<Record<string, (home: Home, frequency: number) => void>> = {
  play: (home, frequency) => void home.keys.set(FREQUENCY, String(frequency)),
  stop: (home) => void home.keys.set(FREQUENCY, '0'),
  seek(home, from) {
    // Past the upper end the search wraps: 1081 starts again at 760 and finds 782. From 900 it
    // finds 929; from 1075, above the last station, nothing matches and the first one is taken.
    const start = from > HIGHEST ? LOWEST : from;
    home.keys.set(FREQUENCY, String(STATIONS.find((station) => station >= start) ?? STATIONS[0]));
  },
  // Only stores the favourite frequency; what is playing doesn't change.
  fav(home, frequency) {
    const row = home.rows.list(fmRadio.group).find((part) => part[fmRadio.at.Type] === fmRadio.types[0]);
    if (row) home.rows.patch(row, { FavFreq: String(frequency) });
  },
};

/** Tells place and loudness of the track while it plays. */
function playTrack(home: Home, track?: string) {
  const started = home.clock.now();
  const listens = track === 'EffectStart';
  // A track that isn't in the playlist has length 0, so its first report is also its last.
  const { length = 0 } = playlistEntry.read(
    home.rows.list('playlist').find((row) => row[playlistEntry.at.trackId] === track),
  );
  if (track === 'EffectPause') {
    // An empty callback under the player's key ends the reports of the track that was playing.
    home.clock.after(0, () => {}, PLAYER);
    return;
  }
  const stop = home.clock.every(
    REPORT,
    () => {
      const position = home.clock.now() - started;
      const second = Math.min(length, Math.round(position / 1000));
      // Listening has no end and reports -1 as its place. A track stops here but still sends this
      // last report, so the page sees the full length: 180 seconds are reached at 179.7, by
      // rounding.
      if (!listens && second === length) stop();
      // A made-up loudness that swings between 20 and 240 about every two and a half seconds.
      const level = Math.round(130 + 110 * Math.sin(position / 400));
      home.emit('onMusicPosAndDB', `${listens ? -1 : second}|${level}`);
    },
    PLAYER,
  );
}

const LOUDER = 5;

export const musicServices: Readonly<Record<string, Service>> = {
  allSpeakersAction(home, action) {
    const speakers = home.rows.list(speaker.group);
    for (const row of speakers) {
      const { volume = 0 } = speaker.read(row);
      // Zero means that the action isn't about volume; then play starts the speakers and any other
      // action pauses them.
      const change = action === 'volUp' ? LOUDER : action === 'volDown' ? -LOUDER : 0;
      const playState = playStateOf(row, action === 'play');
      home.rows.patch(row, change ? { volume: String(clamp(volume + change, 0, 100)) } : { playState });
    }
    return speakers.length > 1 ? 'SOME' : speakers.length === 1 ? 'ONE' : 'NONE';
  },
  removeSonos(home) {
    for (const row of home.rows.list(speaker.group)) home.rows.remove(row);
  },
  setLastSpkAndPl(home, key = '', list = '') {
    home.keys.set(key, list);
    const row = home.rows.find(CLOUD, entertainmentSystem.group);
    if (row) home.rows.patch(row, { lastSpkPl: list });
    const played = parseJson(list);
    // The last entry is text in parts, such as "a||b||c": b is the speaker key and c its
    // favourite. If either is missing, no favourite is stored.
    const [, speakerKey, favourite] = String(Array.isArray(played) ? played.at(-1) : '').split('||');
    if (speakerKey && favourite) home.keys.set(favouriteKey(speakerKey), favourite);
  },
  playLocalMusic: playTrack,
  setPlaylist(home, list = '') {
    const before = home.rows.list('playlist');
    const ids = parseJson(list);
    // Rows of the present playlist come last and so win over library rows with the same track.
    const known = new Map([...library, ...before].map((row) => [row[playlistEntry.at.trackId], row]));
    const chosen = (Array.isArray(ids) ? ids : []).map((id) => known.get(String(id))).filter((row) => !!row);
    for (const row of before) home.rows.remove(row);
    // Places are numbered after unknown ids have dropped out, so they run from 0 without gaps; an
    // id given twice gets two places.
    for (const [place, row] of chosen.entries()) home.rows.add(playlistEntry.write({ idx: String(place) }, row));
  },

  getPellarFmStatus: tellRadio,
  setPellarFmRadio(home, order = '', frequency = '0') {
    // An unknown order is refused before the radio's state is touched or told.
    if (!radioOrders[order]) return 'ERR';
    radioOrders[order](home, Number(frequency));
    tellRadio(home);
  },
};
