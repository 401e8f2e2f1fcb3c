import { fmRadio, speaker } from '../../protocol';
import { clamp } from '../../values/numbers';
import type { Home, Service } from '../home';

const LOWEST = 760;
const HIGHEST = 1080;
const STATIONS = [782, 891, 929, 961, 1016, 1072];

const REPORT = 300;
const TRACK = 214_000;
const PLAYER = 'local music';
/** What the radio plays, in tenths of MHz; 0 is off. */
const FREQUENCY = 'pellar_fm';

const tellRadio = (home: Home) =>
  home.emit('onPellarFMUpdated', JSON.stringify({ Status: Number(home.keys.get(FREQUENCY) ?? 0) }));

const radioOrders: Readonly<Record<string, (home: Home, frequency: number) => void>> = {
  play: (home, frequency) => void home.keys.set(FREQUENCY, String(frequency)),
  stop: (home) => void home.keys.set(FREQUENCY, '0'),
  seek(home, from) {
    const start = from > HIGHEST ? LOWEST : from;
    home.keys.set(FREQUENCY, String(STATIONS.find((station) => station >= start) ?? STATIONS[0]));
  },
  fav(home, frequency) {
    const row = home.rows.list(fmRadio.group).find((part) => part[fmRadio.at.Type] === fmRadio.types[0]);
    if (row) home.rows.patch(row, { FavFreq: String(frequency) });
  },
};

/** Tells place and loudness of the track while it plays. */
function playTrack(home: Home, track?: string) {
  const started = home.clock.now();
  if (track === 'EffectPause') {
    home.clock.after(0, () => {}, PLAYER);
    return;
  }
  const stop = home.clock.every(
    REPORT,
    () => {
      const position = home.clock.now() - started;
      if (position > TRACK) stop();
      const level = Math.round(130 + 110 * Math.sin(position / 400));
      home.emit('onMusicPosAndDB', `${track === 'EffectStart' ? -1 : Math.round(position / 1000)}|${level}`);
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
      const change = action === 'volUp' ? LOUDER : action === 'volDown' ? -LOUDER : 0;
      const playState = action === 'play' ? 'PLAYING' : 'PAUSED';
      home.rows.patch(row, change ? { volume: String(clamp(volume + change, 0, 100)) } : { playState });
    }
    return speakers.length > 1 ? 'SOME' : speakers.length === 1 ? 'ONE' : 'NONE';
  },
  removeSonos(home) {
    for (const row of home.rows.list(speaker.group)) home.rows.remove(row);
  },
  setLastSpkAndPl: (home, key = '', list = '') => void home.keys.set(key, list),
  playLocalMusic: playTrack,

  getPellarFmStatus: tellRadio,
  setPellarFmRadio(home, order = '', frequency = '0') {
    if (!radioOrders[order]) return 'ERR';
    radioOrders[order](home, Number(frequency));
    tellRadio(home);
  },
};
