/** The radio of the wall tablet that the app runs on. It tells by events what it plays. */

import { useEffect, useState } from 'react';
import { kind } from '../control/kind';

import { send, useNativeEvent } from '../data';
import { appCommand, fmRadio, type Row } from '../protocol';

/** Tenths of MHz. */
const LOWEST = 760;
const HIGHEST = 1080;
const inBand = (frequency: number) => frequency >= LOWEST && frequency <= HIGHEST;

function fmCaption(playing: number, favourite: number): string {
  const frequency = playing || favourite;
  return playing === 0 && favourite < LOWEST ? 'No Channel' : `FM ${(frequency / 10).toFixed(1)} MHz`;
}

export function useFmRadio(row: Row) {
  const [playing, setPlaying] = useState(0);
  const { FavFreq: favourite = 0 } = fmRadio.read(row);
  useNativeEvent('onPellarFMUpdated', ({ Status }) => {
    if (Status !== undefined) setPlaying(Status);
  });
  useEffect(() => void send(appCommand('getPellarFmStatus')), []);

  const set = (order: 'play' | 'seek' | 'stop' | 'fav', frequency: number) =>
    void send(appCommand('setPellarFmRadio', order, frequency));

  return {
    /** What it plays, in tenths of MHz; 0 while it's off. */
    playing,
    hasFavourite: inBand(favourite),
    caption: fmCaption(playing, favourite),
    /** Without a station it looks for the first one. */
    play: () => (playing || inBand(favourite) ? set('play', playing || favourite) : set('seek', LOWEST)),
    stop: () => set('stop', 0),
    /** From where it plays to the next station; from the top of the band it begins below again. */
    seek() {
      const from = playing ? (playing >= HIGHEST ? LOWEST : playing + 1) : inBand(favourite) ? favourite : LOWEST;
      set('seek', from);
    },
    isFavourite: playing === 0 || playing === favourite,
    /** The station that plays becomes the favourite. */
    keep: () => set('fav', playing),
  };
}

export const fmRadioKind = kind({
  types: ['PELLARFM'],
  category: 'FMRadio',
  title: 'FM Radio',
  name: (row) => fmRadio.read(row).Name || 'FM Radio',
});
