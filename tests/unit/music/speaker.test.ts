/*
 * Checks how the answer of a speaker overrules the play state in its row, and how tracks of the
 * library become playlist rows.
 */
import { expect, test } from 'vitest';

import { fromLibrary, trackOf } from '../../../src/music/playlist';
import { isPlaying, saysThatItPlays, withPlayState } from '../../../src/music/speaker';
import { playlistEntry, speaker } from '../../../src/protocol';

test.each([
  ['PLAYING', '', true],
  ['PLAYING', '0', false],
  ['STOPPED', '2', true],
  ['STOPPED', 'PLAYING', true],
  ['PLAY', 'HOLD', true],
  ['PLAYING', 'PAUSED_PLAYBACK', false],
  ['HOLD', '', false],
])('a speaker whose row says "%s", and which answers "%s", plays: %s', (playState, answer, plays) => {
  const row = speaker.write({ playState });
  // An empty answer leaves the row's own state in force. HOLD counts as playing when it is the
  // answer, but not when it stands in the row.
  expect(isPlaying(withPlayState(row, saysThatItPlays([answer])))).toBe(plays);
});

test('tracks of the library stand where those of the playlist do', () => {
  const track = ['', '3001', 'Low Tide', 'Mara Quill', '', '', '242'];
  const [first, second] = [track, track].map(fromLibrary);
  expect(playlistEntry.read(first)).toMatchObject({ trackId: '3001', length: 242 });
  expect(trackOf(second).title).toBe('Low Tide');
  // Even the same track taken twice must give two different rows.
  expect(first).not.toEqual(second);
});
