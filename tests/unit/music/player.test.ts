/*
 * Drives the player with fake timers and a mocked library event. A test starts a track or listens,
 * which subscribes the player and so fills tell; after that, tell passes in reports of the form
 * position|level. The outcome is read from usePlayer and from the commands that the fake home has
 * recorded.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { holdPlayer, listen, playTrack, stopPlayer, usePlayer } from '../../../src/music/player';
import { library } from '../../../src/native';
import { device, entertainmentSystem, playlistEntry } from '../../../src/protocol';
import { fakeHome } from '../data/fakeHome';

/**
 * Places 1 and 3 hold the tracks of this device. After place 1 the player has to skip the Sonos
 * entry at place 2.
 */
const tracks = ['Sonos||1', '3001', 'Sonos||2', '3002'].map((trackId, place) =>
  playlistEntry.write({ trackId, length: 10 }, ['999999999', '18', String(place), '0']),
);
const lamp = (uid: string, idx: string, linkCode = '12') =>
  device.write({ Type: 'CL5', linkCode }, [uid, device.group, idx, '5']);

let tell: (report: string) => void;
let home: ReturnType<typeof fakeHome>;

beforeEach(() => {
  vi.useFakeTimers();
  home = fakeHome();
  home.lists = {
    EntertainmentSys: [entertainmentSystem.write({ lastSpkPl: ['hub||key||1', '0'] })],
    Playlist: tracks,
    MusicLights: [lamp('hub1', '1'), lamp('hub1', '2'), lamp('hub2', '1'), lamp('away', '1', '1')],
  };
  vi.spyOn(library, 'on').mockImplementation((_, listener) => {
    tell = listener;
    // After unsubscribing, tell does nothing, so a late report can't reach a listener that has
    // gone.
    return () => {
      tell = () => {};
    };
  });
});
afterEach(async () => {
  // A test may leave a hub that refuses, so it answers OK again before the player is stopped.
  home.reply = () => 'OK';
  await stopPlayer();
  vi.restoreAllMocks();
});

/** The account is asked what was played before, which takes a moment. */
async function play(place: number) {
  const played = playTrack(tracks, place);
  await vi.advanceTimersByTimeAsync(500);
  return played;
}

const sent = (name: string) => home.commands.filter((command) => command[0] === name);

test('a track is followed by the next one of this device, and the last one by silence', async () => {
  await play(1);
  expect(sent('setLastSpkAndPl')).toEqual([['setLastSpkAndPl', 'X', 'lastspkpl', '["hub||key||1","1"]', '']]);
  // Position 120 is far beyond the length of 10 and would end the track, but a report this soon
  // after the start must not count.
  tell('120|150'); // of the track before
  await vi.advanceTimersByTimeAsync(4000);
  tell('4|150');
  expect(usePlayer.getState()).toMatchObject({ does: 'plays', track: tracks[1], position: 4 });
  // Position 10 reaches the length of 10, so 3002 follows at position 0. The same report straight
  // afterwards is ignored; 4 seconds later it ends 3002 as well.
  tell('10|150');
  await vi.advanceTimersByTimeAsync(0);
  expect(usePlayer.getState()).toMatchObject({ does: 'plays', track: tracks[3], position: 0 });
  tell('10|150');
  expect(usePlayer.getState()).toMatchObject({ does: 'plays', track: tracks[3], position: 0 });
  await vi.advanceTimersByTimeAsync(4000);
  tell('10|150');
  await vi.advanceTimersByTimeAsync(0);
  expect(usePlayer.getState().does).toBeUndefined();
  expect(sent('playLocalMusic').map((command) => command[2])).toEqual(['3001', '3002']);
});

test('lamps in reach dance, each hub told once; quiet passages of the room count for nothing', async () => {
  listen();
  await vi.advanceTimersByTimeAsync(0);
  for (const level of [120, 100, 150, 90]) {
    tell(`-1|${level}`);
    await vi.advanceTimersByTimeAsync(0);
  }
  const colour = ['1', '50', '100', '72', '150', '90'];
  // Four reports lead to one command per hub, though hub1 has two lamps. The lamp of 'away', with
  // link code 1 instead of 12, gets none.
  expect(sent('playMusicLights')).toEqual(
    ['hub1', 'hub2'].map((uid) => ['playMusicLights', uid, '3', '0', '5', ...colour]),
  );
});

test('a track is silent during a call, and begins anew after it unless another was chosen', async () => {
  await play(1);
  const goOn = holdPlayer();
  await vi.advanceTimersByTimeAsync(0);
  expect(usePlayer.getState().does).toBeUndefined();
  goOn();
  await vi.advanceTimersByTimeAsync(0);
  expect(usePlayer.getState()).toMatchObject({ does: 'plays', track: tracks[1] });

  // Another track is chosen between holding and going on, so goOnLate must not bring 3001 back.
  const goOnLate = holdPlayer();
  await play(3);
  goOnLate();
  await vi.advanceTimersByTimeAsync(0);
  expect(usePlayer.getState().track).toBe(tracks[3]);
});

test('what is refused doesn’t play, and a late refusal ends nothing newer', async () => {
  // setTimeout hands its third argument to resolve, so 3001 is refused with ERR after 2 seconds,
  // when 3002 already plays.
  home.reply = ([name, , track]) =>
    name === 'playLocalMusic' && track === '3001' ? new Promise((resolve) => setTimeout(resolve, 2000, 'ERR')) : 'OK';
  const first = playTrack(tracks, 1);
  await play(3);
  await vi.advanceTimersByTimeAsync(3000);
  await first;
  expect(usePlayer.getState()).toMatchObject({ does: 'plays', track: tracks[3] });

  home.reply = () => 'ERR';
  await play(1);
  expect(usePlayer.getState().does).toBeUndefined();
});
