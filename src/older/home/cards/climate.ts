/*
 * Describes two climate cards: one for an air conditioning system, one for a system of split
 * units. Titles, faces, captions and conditions are told from the row each time they are asked, so
 * nothing is kept here. Where a press goes through `step`, the next value is worked out from the
 * control's row and handed to `change` as a command; other presses lead to a page, and some
 * buttons open a list. The split card's two switches for all units share one description,
 * `allUnits`.
 */
import { hasPurifier, isACUnitOn, isOnlyFan, toggleACUnit } from '../../../climate/acUnit';
import { fanChoices, modeChoices } from '../../../climate/brandRules';
import { useFollowingSystem } from '../../../climate/controlZone';
import { canSetCoolerFan, coolerFan } from '../../../climate/coolerFan';
import { nextSleepTimer } from '../../../climate/labels';
import { TAP_PAUSE } from '../../../control/useSettings';
import { type Control, genToggleWendex } from '../../../data';
import { systemLists } from '../../../kinds/systemLists';
import { degrees } from '../../../looks/readings';
import { acSystem, type Call, type Row, splitSystem, splitUnit } from '../../../protocol';
import { zoneCount } from '../../../protocol/memberQueries';
import { isCooler, isVentilation } from '../../../protocol/words/acNames';
import { about, navigation } from '../../../state/navigation';
import { sensorPairing, splitUnits, zones } from '../../lists/climate';
import { acFavourites, splitFavourites } from '../../lists/favourites';
import { everything, openPage, pair, type Together, takesIn } from './buttons';
import type { Card } from './card';

/** A step through what there is: of a whole run of taps only the last value is sent. */
const step =
  (command: (row: Row) => Call) =>
  ({ row, change }: Control) =>
    change(command(row), { pause: TAP_PAUSE });

/**
 * Evaporative coolers are read through the same `acSystem` as the others, so the title, the mode
 * face and the fan ask this first.
 */
const cools = (row: Row) => isCooler(acSystem.read(row));

export const aircon: Card = {
  title: (row) => {
    if (cools(row)) return 'Evap';
    return isVentilation(acSystem.read(row)) ? 'Ventilation' : 'Aircon';
  },
  rename: (row, name) => acSystem.command('renameAirconSys', row, name),
  buttons: [
    {
      face: 'power',
      name: 'Power',
      state: (row) => (isACUnitOn(row) ? 'On' : 'Off'),
      press: toggleACUnit,
    },
    {
      face: 'mode',
      name: 'Mode',
      // A cooler's face shows Evap whatever its mode is; the caption below still tells the mode
      // itself.
      state: (row) => (cools(row) ? 'Evap' : (acSystem.read(row).mode ?? '')),
      caption: (row) => acSystem.read(row).mode ?? '',
      press: step((row) => acSystem.command('toggleAirconMode', row, modeChoices(acSystem.read(row)).next)),
    },
    {
      face: 'zones',
      caption: 'Zones',
      // A system without zones gets no button, as its list would be empty.
      if: (row) => zoneCount(row) > 0,
      list: zones,
    },
    {
      face: 'fanspeed',
      name: 'Fan',
      // A cooler's fan is told in percent, and an unknown one as 0%; all others tell their speed
      // as a word.
      caption: (row) => (cools(row) ? `${coolerFan(row).percent ?? 0}%` : (acSystem.read(row).fanSpeed ?? '')),
      // With a single fan choice there is nothing to step to, so more than one is needed.
      if: (row) => (cools(row) ? canSetCoolerFan(row) : fanChoices(acSystem.read(row)).choices.length > 1),
      press: step((row) => {
        // Its `set` gives back a command, as `step` needs one; nothing is sent until `change` gets
        // it.
        const cooler = coolerFan(row);
        if (cools(row)) return cooler.set(cooler.next);
        return acSystem.command('toggleAirconFanspeed', row, fanChoices(acSystem.read(row)).next);
      }),
    },
    {
      face: 'setpoint',
      name: 'Setpoint',
      useShown: useFollowingSystem,
      caption: (row) => degrees(acSystem.read(row).setpoint, '–'),
      if: (row) => !isOnlyFan(row),
      press: openPage('LifeComponent'),
    },
    {
      face: 'sleepTimer',
      name: 'Sleep Timer',
      // Without a timer value the face falls back to Sleep.
      state: (row) => acSystem.read(row).sleepTimer ?? 'Sleep',
      press: step((row) =>
        acSystem.command('toggleAirconSleepTimer', row, nextSleepTimer(acSystem.read(row).sleepTimer)),
      ),
    },
    { face: 'favourite', caption: 'Favourite', list: acFavourites },
    {
      face: 'economy',
      name: 'Wendex',
      state: (row) => acSystem.read(row).wendex ?? '',
      // Whatever isn't WendexOn reads as Off. That holds because the condition below lets only the
      // two known values through.
      caption: (row) => `Wendex ${acSystem.read(row).wendex === 'WendexOn' ? 'On' : 'Off'}`,
      // A system that doesn't tell of it gives '', which isn't in the list, so it has no button.
      if: (row) => ['WendexOn', 'WendexOff'].includes(acSystem.read(row).wendex ?? ''),
      press: step(genToggleWendex),
    },
    {
      face: 'purifier',
      // The face takes its state as a text: true becomes '1' and false '0'.
      state: (row) => String(Number(acSystem.read(row).airPurifier)),
      caption: (row) => `Purifier ${acSystem.read(row).airPurifier ? 'On' : 'Off'}`,
      if: hasPurifier,
      press: step((row) => acSystem.command('toggleAirPureOn', row, !acSystem.read(row).airPurifier)),
    },
    { face: 'report', caption: 'Report', press: openPage('LifeDash') },
    { ...pair, list: sensorPairing },
  ],
};

const allUnits: Together = {
  what: 'split units',
  command: (row, on) => splitSystem.command('splitAllOnOff', row, on),
  list: systemLists.splitUnits,
  // A unit has one flag for each direction, so it can go along with All On and still be left out
  // of All Off.
  follows: (row, on) => splitUnit.read(row)[on ? 'AlOn' : 'AlOf'],
};

export const split: Card = {
  title: () => 'Split',
  buttons: [
    everything('On', allUnits),
    everything('Off', allUnits),
    { face: 'split', caption: 'Splits', list: splitUnits },
    { face: 'favourite', caption: 'Favourite', list: splitFavourites },
    takesIn(
      (row) => splitSystem.command('rfpair', row),
      (system) => navigation.navigate('LifeAdd', { topic: 'AIRCON_PairSplit', ...about(system) }),
    ),
  ],
};
