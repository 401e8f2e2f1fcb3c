import { roomOptions } from '../devices/choices';
import { type Row, roomIdOf } from '../protocol';
import type { Choice } from '../state/selection';

/** Pinned to no place. */
export const NOWHERE = '0';

/** Where a scene of a location can be pinned: nowhere, to its home (the location's id), or to a room (the room's id). */
export const pinPlace = (siteid: string, rooms: readonly Row[]): Choice<string> => ({
  intro: 'Pin scene to homepage, a room or nowhere.',
  options: [
    { value: NOWHERE, label: 'Nowhere' },
    { value: siteid, label: 'Homepage' },
    ...roomOptions(rooms).map(({ value, label }) => ({ value: roomIdOf(siteid, value), label })),
  ],
  start: NOWHERE,
});
