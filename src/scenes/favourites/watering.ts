import { program, station } from '../../protocol';
import { addressIn, isInGroup, keyAt } from '../house';
import { changed, differences, type Favourite } from './favourite';

/** A program waters its stations one after the other. */
export const wateringProgram: Favourite = {
  takes: (key) => isInGroup(key, station),
  fitting: (settings) => changed(settings, ({ minutes }) => (minutes ? { minutes } : undefined)),

  read(row) {
    const found = program
      .read(row)
      .runtimes.flatMap((minutes, idx) => (minutes ? [[keyAt(row[0] ?? '', station.group, idx), { minutes }]] : []));
    return Object.fromEntries(found);
  },

  write(row, settings, house) {
    return differences(this.read(row, house), settings).map((key) =>
      program.command('setReticProgStnRuntimes', row, Number(addressIn(key)[2]), settings[key]?.minutes ?? 0),
    );
  },
};
