import { LONGEST_RUN } from '../../devices/irrigationStation';
import { program, station } from '../../protocol';
import { addressIn, isInGroup, keyAt } from '../house';
import { changed, differences, type Favourite } from './favourite';

/** A program waters its stations one after the other. */
export const wateringProgram: Favourite = {
  takes: (key) => isInGroup(key, station),
  fitting: (settings) => changed(settings, ({ minutes }) => (minutes ? { minutes } : undefined)),

  read(row) {
    const { runtimes } = program.read(row);
    const waters = (minutes = 0) => minutes > 0 && minutes <= LONGEST_RUN;
    return Object.fromEntries(
      runtimes.flatMap((minutes, idx) =>
        waters(minutes) ? [[keyAt(row[0] ?? '', station.group, idx), { minutes }]] : [],
      ),
    );
  },

  write(row, settings, house) {
    return differences(this.read(row, house), settings).map((key) =>
      program.command('setReticProgStnRuntimes', row, Number(addressIn(key)[2]), settings[key]?.minutes ?? 0),
    );
  },
};
