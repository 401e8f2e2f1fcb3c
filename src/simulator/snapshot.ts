import { camera, type Row } from '../protocol';
import { seedOf } from './cloud/chance';
import type { Home } from './home';
import { cameraPicture } from './pictures';

/** Takes a new picture. Its tag tells readers that there is one. */
export function takeSnapshot({ clock, rows }: Home, row: Row): void {
  const now = clock.now();
  rows.patch(row, {
    snapshot: cameraPicture(seedOf(camera.read(row).camKey), new Date(now), now % 3 === 0),
    snapshotTag: now.toString(36).slice(-9).padStart(9, '0'),
  });
}
