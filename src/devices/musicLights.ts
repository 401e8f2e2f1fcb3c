/** Music on the phone drives the lamps whose effect is "music". */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { send, useNativeEvent } from '../data';
import { appCommand, deviceSystem, type Row } from '../protocol';
import { lightEffects } from '../protocol/words/lightEffects';
import { runningEffect } from './light';

/** Lamps stay as they are in a room's quieter moments. */
export const isLoud = (level: number): boolean => level > 100;

/** Stands in place of the position in a track: the device listens to the room. */
export const LEVEL_ONLY = -1;

/** The order of the three values in red, green and blue turns with the level. */
const orders = [
  [0, 1, 2],
  [1, 2, 0],
  [1, 0, 2],
  [2, 1, 0],
] as const;

type Colour = [red: number, green: number, blue: number];

/** Level, change and what both make together, in this order of red, green and blue; undefined where they make no colour. */
function colourOf(level: number, change: number, order: readonly [number, number, number]): Colour | undefined {
  const steps = Math.abs(Math.trunc(change * 100));
  const third = level > steps ? 20_000 / (level + steps) : 10_000 / (level - steps);
  const values = [Math.abs(level), steps, Math.abs(Math.floor(third))].map((value) => Math.min(255, value));
  const channel = (place: number) => values[place] ?? 0;
  return values.some(Number.isNaN) ? undefined : [channel(order[0]), channel(order[1]), channel(order[2])];
}

/** The colour for a loud level that comes after another one; undefined when the lamps stay as they are. */
export function musicColour(level: number, before: number): Colour | undefined {
  const both = Math.log(level + before + 2);
  const change = (Math.log(level + 1) - both) / (Math.log(before + 1) - both);
  return colourOf(level, change, orders[(level % 4) as 0 | 1 | 2 | 3] ?? orders[0]);
}

/** The colour for a track that this device plays: its quiet passages have colours too. */
export const trackColour = (level: number, before: number): Colour | undefined =>
  colourOf(level, Math.log((level + 1) / (before + 1)), orders[0]);

/**
 * `play(true)` has the phone's music drive the lamps. It ends with the lamp's effect, or with the panel that started it,
 * which then ends the effect.
 */
export function useMusicLights(row: Row, endEffect: () => void) {
  const [isPlaying, setPlaying] = useState(false);
  const before = useRef<number>(undefined);

  const play = (starts: boolean) => {
    setPlaying(starts);
    void send(appCommand('playLocalMusic', starts ? 'EffectStart' : 'EffectPause'));
  };

  useNativeEvent('onMusicPosAndDB', ({ position, level }) => {
    if (!isPlaying || position !== LEVEL_ONLY || level === undefined) return;
    if (runningEffect(row) !== lightEffects.music) return play(false); // refused, or ended elsewhere
    const last = before.current;
    before.current = level;
    const colour = last !== undefined && isLoud(level) && musicColour(level, last);
    if (colour) void send(deviceSystem.command('playMusicLights', row, ...colour));
  });

  const end = useEffectEvent(() => {
    if (!isPlaying) return;
    play(false);
    endEffect();
  });
  useEffect(() => () => end(), []);

  return play;
}
