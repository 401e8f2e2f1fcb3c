/** The radio of the wall tablet that the app runs on. It tells by events what it plays. */

import { useEffect, useState } from 'react';

import { kind } from '../control/kind';
import { type Control, send, TAKEN, useNativeEvent } from '../data';
import { appCommand, fmRadio } from '../protocol';

/** Tenths of MHz. */
const LOWEST = 760;
const HIGHEST = 1080;
const inBand = (frequency: number) => frequency >= LOWEST && frequency <= HIGHEST;

function fmCaption(playing: number, favourite: number): string {
  const frequency = playing || favourite;
  return playing === 0 && favourite < LOWEST ? 'No Channel' : `FM ${(frequency / 10).toFixed(1)} MHz`;
}

type Order = 'play' | 'seek' | 'stop' | 'fav';

export function useFmRadio({ reported, waitsFor, change }: Pick<Control, 'reported' | 'waitsFor' | 'change'>) {
  const [playing, setPlaying] = useState(0);
  const [asked, setAsked] = useState<Order>();
  const { FavFreq: favourite = 0 } = fmRadio.read(reported);
  useNativeEvent('onPellarFMUpdated', ({ Status }) => {
    if (Status !== undefined) setPlaying(Status);
  });
  useEffect(() => void send(appCommand('getPellarFmStatus')), []);

  const set = (order: Order, frequency: number) => {
    setAsked(order);
    // The row has the favourite only; of all else the radio tells when it has taken the order.
    const shows = order === 'fav' && { field: fmRadio.at.FavFreq, value: frequency };
    change(appCommand('setPellarFmRadio', order, frequency), shows || TAKEN);
  };
  const isAsked = waitsFor(TAKEN.field);

  return {
    /** What it plays, in tenths of MHz; 0 while it's off. */
    playing,
    hasFavourite: inBand(favourite),
    /** What has been asked for and isn't confirmed yet. */
    waits: {
      power: isAsked && asked !== 'seek',
      seek: isAsked && asked === 'seek',
      keep: waitsFor(fmRadio.at.FavFreq),
    },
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
