/**
 * What the card of each kind of system offers: buttons with drawn faces, and the lists that they open. What a button shows
 * and does is asked of the kind itself, as everywhere.
 */

import { acUnitKind, hasPurifier, isACUnitOn, isOnlyFan } from '../../climate/acUnit';
import { fanChoices, modeChoices } from '../../climate/brandRules';
import { canSetCoolerFan, coolerFan } from '../../climate/coolerFan';
import { nextSleepTimer } from '../../climate/labels';
import { NOT_CONFIRMED, tell } from '../../control/infoMessage';
import { unlessRefused } from '../../control/kind';
import { agrees, ask } from '../../control/questions';
import { sendOrTell } from '../../control/sendOrTell';
import { PAUSE } from '../../control/useSettings';
import { type Control, genToggleWendex, send } from '../../data';
import { isGarageDoorAjar } from '../../devices/garageDoor';
import { isIrrigationOn, nextRainWait, toggleIrrigation } from '../../devices/irrigation';
import type { FaceName } from '../../icons/modern';
import { takeIn } from '../../installer/pairing';
import {
  acSystem,
  appCommand,
  type Call,
  device,
  deviceSystem,
  irrigationSystem,
  powerMonitor,
  type Row,
  securitySystem,
  splitSystem,
} from '../../protocol';
import type { GarageState } from '../../protocol/texts/doorSummary';
import { isCooler, isVentilation } from '../../protocol/words/acNames';
import { markEventsSeen, useHasNewEvents } from '../../security/events';
import { isArmed, toggleArmed } from '../../security/securitySystem';
import { about, navigation, openMusic } from '../../state/navigation';
import { tempToDisp1F } from '../../values/temperature';
import { sensorPairing, splitUnits, zones } from '../lists/climate';
import { devices as deviceList, garageDoors as garageList, doorStrikes as strikeList } from '../lists/devices';
import { acFavourites, deviceFavourites, programs, solarDiverters, splitFavourites } from '../lists/favourites';
import { layoutPages } from '../lists/layoutPages';
import type { OpenedList } from '../lists/list';
import { musicLights, musicLinks, playlist, speakers as speakerList } from '../lists/music';
import { airQuality, channels } from '../lists/power';
import { allGarageDoors, cameras, events, faces, securityLinks, sensors } from '../lists/security';
import { stations } from '../lists/watering';

/**
 * A button either acts through press or opens a list. The functions get the system's row at the
 * time of drawing, so one definition serves every system of its kind.
 */
export interface CardButton {
  face: FaceName;
  /** What the face shows, and the caption unless it has one. */
  state?: (row: Row) => string;
  /**
   * A function where the text depends on the row, such as a setpoint or a fan speed.
   */
  caption?: string | ((row: Row) => string);
  /** What a person calls it, where the caption only tells its state. */
  name?: string;
  /** Only some systems have it, and some things are done only in the house. */
  if?: (row: Row, isLocal: boolean) => boolean;
  /** Where the list would have one component, the button stands for that: it shows its state, and by default switches it. */
  only?: (row: Row) => Row | undefined;
  /** Opens and closes a list under the buttons. */
  list?: OpenedList;
  /** Has to be done when the list opens. */
  onOpen?: (control: Control) => unknown;
  /**
   * Gets the control of the system: the buttons here read its row and send commands through its
   * change.
   */
  press?: (control: Control) => unknown;
  /** A hook: something of it is new to people. */
  useIsNew?: (row: Row) => boolean;
  /** What the face shows, told from the rows of its list: the system's own row knows nothing of them. */
  sum?: (rows: readonly Row[]) => string;
}

export interface Card {
  title: (row: Row) => string;
  buttons: readonly CardButton[];
  /**
   * Left out where the kind has no command for it, as for Split and Entertainment.
   */
  rename?: (row: Row, name: string) => Call;
}

/**
 * The uid is the first field of a row; an empty row gives an empty string instead of undefined.
 */
const uidOf = ([uid = '']: Row) => uid;

const openPage =
  (name: 'LifeComponent' | 'LifeChart' | 'LifeDash') =>
  ({ row }: Control) =>
    navigation.navigate(name, about(row));

/** All of a system, after a question: some of it may be out of sight. */
const everything = (way: 'On' | 'Off', what: string, command: (row: Row, on: boolean) => Call): CardButton => ({
  face: 'power',
  // The button stands for a command and not for a condition, so its face stays the same whatever
  // the system does.
  state: () => way,
  caption: `All ${way}`,
  async press({ row }) {
    const message = `Are you sure you want to Turn ${way} all ${what} that have 'All ${way}' enabled?`;
    // Nothing is sent unless the person agrees. The command is built after the answer, with true
    // for 'On' and false for 'Off'.
    if (await agrees(`All ${way}`, message)) await sendOrTell(command(row, way === 'On'));
  },
});

/**
 * Press is optional because a card may open a list of things to pair instead, as the air
 * conditioner does by spreading this and adding its list.
 */
const pairing = (press?: CardButton['press']): CardButton => ({
  face: 'pair',
  caption: 'Pair',
  // Pairing is offered only in the house, whichever card has the button.
  if: (_row, isLocal) => isLocal,
  press,
});

const HOW = 'How to Pair';

/** The hub takes in whatever waits. When nothing does, `help` shows what people do at the device. */
const takesIn = (command: (row: Row) => Call, help: () => void) =>
  pairing(async ({ row }) => {
    // A message means that something was taken in, and is shown with a plain OK. Without one, the
    // question below offers help.
    const message = await takeIn(command(row));
    if (message) void ask('Pair', ['OK'], { message });
    else {
      const answer = ask('Pair', ['OK', HOW], { message: 'No device paired', dismissable: true });
      // Not awaited, so the press is over as soon as the question is up. Only the button HOW calls
      // help; OK or dismissing the question does nothing.
      void answer.then((pressed) => pressed === HOW && help());
    }
  });

/** What the summary of a system knows of its only door. */
const theOnly = <Door>(doors: readonly Door[], toRow: (door: Door) => Row): Row | undefined =>
  doors[0] && doors.length === 1 ? toRow(doors[0]) : undefined;
/**
 * Builds a device row from the little that a summary tells, so that a door can be handled like one
 * read from its list. The door's own fields come last and win over the defaults.
 */
const doorAt = (row: Row, door: Parameters<typeof device.write>[0]) =>
  device.write({ uid: uidOf(row), sub: device.group, proto: '5', ...door });

/**
 * The summary comes in as a function, so the button doesn't depend on which system's row holds it.
 * It decides whether the button is there, what it shows and whether it stands for a single door.
 */
const garageDoors = (summaryOf: (row: Row) => readonly GarageState[]): CardButton => ({
  face: 'garageDoor',
  name: 'Garage Doors',
  // One open door is enough: a closed and an open one together show 'Open'.
  state: (row) => (summaryOf(row).some(({ open }) => open) ? 'Open' : 'Closed'),
  if: (row) => summaryOf(row).length > 0,
  // With exactly one door the button acts for it; with two or more this is undefined and the list
  // is needed.
  only: (row) =>
    theOnly(summaryOf(row), ({ idx, open, relay }) =>
      doorAt(row, { idx, Type: 'CGDO', name: 'Garage Door', On: relay, Reed: open ? 'Open' : 'Closed' }),
    ),
  list: garageList,
});

/**
 * Works like garageDoors, but has a fixed caption and no state: the summary is used for the relay
 * and pulse of a single strike.
 */
const doorStrikes: CardButton = {
  face: 'lock',
  caption: 'Locks',
  // Without strikes in the summary the button is left out.
  if: (row) => securitySystem.read(row).strikeSummary.length > 0,
  only: (row) =>
    theOnly(securitySystem.read(row).strikeSummary, ({ idx, relay, pulse }) =>
      doorAt(row, { idx, Type: 'CACRDS', name: 'Door', On: relay, pulse }),
    ),
  list: strikeList,
};

/** A step through what there is: of a whole run of taps only the last value is sent. */
const step =
  (command: (row: Row) => Call) =>
  ({ row, change }: Control) =>
    unlessRefused(acUnitKind, row, () => change(command(row), { pause: PAUSE }));

/**
 * Evaporative coolers share this card with refrigerated systems but differ in title, mode face and
 * fan, so those buttons ask this first.
 */
const cools = (row: Row) => isCooler(acSystem.read(row));

/**
 * One card for three sorts of system. Buttons built with step ask acUnitKind whether the change is
 * refused, then wait out the pause, so quick taps end in one command.
 */
const aircon: Card = {
  title: (row) => {
    // The cooler is tested first, so its title wins over 'Ventilation'.
    if (cools(row)) return 'Evap';
    return isVentilation(acSystem.read(row)) ? 'Ventilation' : 'Aircon';
  },
  rename: (row, name) => acSystem.command('renameAirconSys', row, name),
  buttons: [
    {
      face: 'power',
      name: 'Power',
      state: (row) => (isACUnitOn(row) ? 'On' : 'Off'),
      // Goes through the kind's own toggle, after the same refusal test that step makes, but
      // without the pause.
      press: (control) => unlessRefused(acUnitKind, control.row, () => acUnitKind.toggle?.(control)),
    },
    {
      face: 'mode',
      name: 'Mode',
      // A cooler has one face for all its modes; the caption below still tells which mode is on.
      state: (row) => (cools(row) ? 'Evap' : (acSystem.read(row).mode ?? '')),
      caption: (row) => acSystem.read(row).mode ?? '',
      press: step((row) => acSystem.command('toggleAirconMode', row, modeChoices(acSystem.read(row)).next)),
    },
    {
      face: 'zones',
      caption: 'Zones',
      // Only a count of exactly 0 hides the button: a system that doesn't report its zones keeps
      // it.
      if: (row) => acSystem.read(row).NoOfZones !== 0,
      list: zones,
    },
    {
      face: 'fanspeed',
      name: 'Fan',
      // A cooler shows a percentage, with an unknown speed as 0%; other systems show the word from
      // their row.
      caption: (row) => (cools(row) ? `${coolerFan(row).percent ?? 0}%` : (acSystem.read(row).fanSpeed ?? '')),
      // Other systems always have the button, a cooler only if its fan can be set.
      if: (row) => !cools(row) || canSetCoolerFan(row),
      press: step((row) => {
        const cooler = coolerFan(row);
        // A cooler has its own command for the fan. It has to return here, before the general one
        // is built from the fan choices.
        if (cools(row)) return cooler.set(cooler.next);
        return acSystem.command('toggleAirconFanspeed', row, fanChoices(acSystem.read(row)).next);
      }),
    },
    {
      face: 'setpoint',
      name: 'Setpoint',
      // A missing setpoint is converted as 0, so the caption is a number in any case.
      caption: (row) => `${tempToDisp1F(acSystem.read(row).setpoint ?? 0)}°C`,
      // A system that only moves air has no temperature to set.
      if: (row) => !isOnlyFan(row),
      press: openPage('LifeComponent'),
    },
    {
      face: 'sleepTimer',
      name: 'Sleep Timer',
      // The fallback is the caption too, so a system without a timer still has a readable button.
      state: (row) => acSystem.read(row).sleepTimer ?? 'Sleep',
      press: step((row) =>
        acSystem.command('toggleAirconSleepTimer', row, nextSleepTimer(acSystem.read(row).sleepTimer)),
      ),
    },
    {
      face: 'favourite',
      caption: 'Favourite',
      list: acFavourites,
    },
    {
      face: 'economy',
      name: 'Wendex',
      state: (row) => acSystem.read(row).wendex ?? '',
      // Any other word, or none, means that the system has no such switch, and the button is left
      // out.
      if: (row) => ['WendexOn', 'WendexOff'].includes(acSystem.read(row).wendex ?? ''),
      press: step(genToggleWendex),
    },
    {
      face: 'purifier',
      // Faces are chosen by text: true becomes '1' and false '0'.
      state: (row) => String(Number(acSystem.read(row).airPurifier)),
      caption: (row) => `Purifier ${acSystem.read(row).airPurifier ? 'On' : 'Off'}`,
      if: hasPurifier,
      press({ row, change }) {
        // Sends the opposite of what the row says now. It passes no pause, unlike the steps.
        change(acSystem.command('toggleAirPureOn', row, !acSystem.read(row).airPurifier));
      },
    },
    { face: 'report', caption: 'Report', press: openPage('LifeDash') },
    { ...pairing(), list: sensorPairing },
  ],
};

/**
 * Has no power button of its own: the units are switched together after a question, or one by one
 * in the list.
 */
const split: Card = {
  title: () => 'Split',
  buttons: [
    everything('On', 'split units', (row, on) => splitSystem.command('splitAllOnOff', row, on)),
    everything('Off', 'split units', (row, on) => splitSystem.command('splitAllOnOff', row, on)),
    {
      face: 'split',
      caption: 'Splits',
      list: splitUnits,
    },
    {
      face: 'favourite',
      caption: 'Favourite',
      list: splitFavourites,
    },
    takesIn(
      (row) => splitSystem.command('rfpair', row),
      () => navigation.navigate('LifeAdd', { topic: 'AIRCON_PairSplit' }),
    ),
  ],
};

/**
 * Garage doors appear here from the summary in the system's row, so the button needs no list to
 * know whether one is open.
 */
const devices: Card = {
  title: () => 'Devices',
  rename: (row, name) => deviceSystem.command('renameLightingSys', row, name),
  buttons: [
    everything('On', 'devices', (row, on) => deviceSystem.command('executeAllOnOff', row, on)),
    everything('Off', 'devices', (row, on) => deviceSystem.command('executeAllOnOff', row, on)),
    {
      face: 'summary',
      caption: 'Summary',
      list: deviceList,
    },
    {
      face: 'favourite',
      caption: 'Favourite',
      list: deviceFavourites,
    },
    { face: 'layout', caption: 'Layout', list: layoutPages },
    garageDoors((row) => deviceSystem.read(row).garageSummary),
    takesIn(
      (row) => deviceSystem.command('pair', row),
      () => navigation.navigate('LifeAdds'),
    ),
  ],
};

/**
 * Test and rain send their changes from the card, while the water ratio opens a page of its own.
 */
const irrigation: Card = {
  title: () => 'Irrigation',
  rename: (row, name) => irrigationSystem.command('renameReticSys', row, name),
  buttons: [
    { face: 'power', name: 'Watering', state: (row) => (isIrrigationOn(row) ? 'On' : 'Off'), press: toggleIrrigation },
    {
      face: 'test',
      state: (row) => irrigationSystem.read(row).TestMode ?? 'Test',
      press({ row, change }) {
        // Anything but 'Testing' counts as not testing, so a row without TestMode starts the test.
        const isTesting = irrigationSystem.read(row).TestMode === 'Testing';
        change(irrigationSystem.command('toggleReticSysTest', row, isTesting ? 'Test' : 'Testing'));
      },
    },
    {
      face: 'ratio',
      name: 'Water Ratio',
      caption: (row) => {
        const { Ratio = 0 } = irrigationSystem.read(row);
        // Only the plus has to be added, as a negative number brings its own sign: 20 gives +20%,
        // -10 gives -10% and 0 gives 0%.
        return `${Ratio > 0 ? '+' : ''}${Ratio}%`;
      },
      press: ({ row }) => navigation.navigate('LifeComponentExtra', { ...about(row), extra: 'WaterRatio' }),
    },
    {
      face: 'rainWait',
      name: 'Rain',
      state: (row) => irrigationSystem.read(row).RainWait ?? 'Fine',
      // Only the caption is shortened: 'Wait 2 Days' would read '2 Days', and 'Fine' stays as it
      // is. The face gets the full word.
      caption: (row) => (irrigationSystem.read(row).RainWait ?? 'Fine').replace('Wait ', ''),
      // Each tap moves one choice on, and the pause lets a run of taps send only the last.
      press: ({ row, change }) =>
        change(irrigationSystem.command('toggleReticRainwait', row, nextRainWait(row, 1)), { pause: PAUSE }),
    },
    {
      face: 'stations',
      caption: 'Stations',
      list: stations,
    },
    {
      face: 'favourite',
      caption: 'Program',
      list: programs,
    },
    takesIn(
      (row) => irrigationSystem.command('pair', row),
      () => navigation.navigate('LifeAdds', { category: 'Irrigation' }),
    ),
  ],
};

/**
 * Graph, chart and load are one route, LifeChart; entrypage picks the page that it opens on.
 */
const power: Card = {
  title: () => 'Power Monitor',
  rename: (row, name) => powerMonitor.command('renamePowerSys', row, name),
  buttons: [
    {
      face: 'channels',
      caption: 'Channel',
      list: channels,
    },
    {
      face: 'graph',
      caption: 'Graph',
      press: ({ row }) => navigation.navigate('LifeChart', { ...about(row), entrypage: 'minutes' }),
    },
    {
      face: 'chart',
      caption: 'Chart',
      press: ({ row }) => navigation.navigate('LifeChart', { ...about(row), entrypage: 'shares' }),
    },
    {
      face: 'load',
      caption: 'Load',
      press: ({ row }) => navigation.navigate('LifeChart', { ...about(row), entrypage: 'loads' }),
    },
    { face: 'diverter', caption: 'Use Solar', list: solarDiverters },
    {
      face: 'airQuality',
      caption: 'Air Quality',
      list: airQuality,
    },
    takesIn(
      (row) => powerMonitor.command('pair', row),
      () => navigation.navigate('LifeAdds', { category: 'Power' }),
    ),
  ],
};

/**
 * Pairing opens a list of links here instead of asking the hub to take something in, and is still
 * limited to the house.
 */
const security: Card = {
  title: () => 'Security',
  rename: (row, name) => securitySystem.command('renameSecuritySys', row, name),
  buttons: [
    { face: 'homeAway', name: 'Alarm', state: (row) => (isArmed(row) ? 'Armed' : 'Home'), press: toggleArmed },
    {
      face: 'camera',
      caption: 'Camera',
      list: cameras,
    },
    {
      face: 'garageDoor',
      name: 'Garage Doors',
      list: allGarageDoors,
      // Told from the rows of allGarageDoors, as this system's row doesn't hold them. One door
      // ajar gives 'Open'; no rows give 'Closed'.
      sum: (rows) => (rows.some(isGarageDoorAjar) ? 'Open' : 'Closed'),
      press: openPage('LifeComponent'),
    },
    doorStrikes,
    {
      face: 'events',
      caption: 'Event',
      useIsNew: useHasNewEvents,
      list: events,
      onOpen: markEventsSeen,
    },
    {
      face: 'windoor',
      caption: 'Sensors',
      list: sensors,
    },
    {
      face: 'faces',
      caption: 'Faces',
      list: faces,
    },
    { face: 'pair', caption: 'Pair', if: (_row, isLocal) => isLocal, list: securityLinks },
  ],
};

/**
 * Acts on all speakers at once and keeps no state: the face shows the name of the action.
 */
const speakers = (name: string, action: 'play' | 'pause' | 'volUp' | 'volDown'): CardButton => ({
  face: 'media',
  state: () => name,
  async press() {
    const reply = await send(appCommand('allSpeakersAction', action));
    // Undefined for all other replies, so the chain below can test it together with the action.
    const plays = { ONE: 'Speaker about to play', SOME: 'Speakers about to play' }[reply];
    // 'NONE' is told for every action, but the replies 'ONE' and 'SOME' only after 'play': a
    // volume step that worked stays silent. 'ERR' is told as not confirmed.
    if (reply === 'NONE') void ask('No speaker is available');
    else if (plays && action === 'play') void ask(plays);
    else if (reply === 'ERR') tell(NOT_CONFIRMED);
  },
});

/**
 * Only the speakers, the playlist, the lights and the links have lists; the effects open a page of
 * the music instead.
 */
const entertainment: Card = {
  title: () => 'Entertainment',
  buttons: [
    {
      face: 'speakers',
      caption: 'Speakers',
      list: speakerList,
    },
    speakers('Play', 'play'),
    speakers('Pause', 'pause'),
    speakers('Vol Up', 'volUp'),
    speakers('Vol Down', 'volDown'),
    {
      face: 'music',
      caption: 'Playlist',
      list: playlist,
    },
    {
      face: 'musicLights',
      caption: 'Lights',
      list: musicLights,
    },
    { face: 'soundLights', caption: 'Effects', press: () => openMusic('Effects') },
    { face: 'pair', caption: 'Connect', list: musicLinks },
  ],
};

/** By the kind word of the main list. */
export const cards: Readonly<Record<string, Card>> = {
  Aircon: aircon,
  Split: split,
  Devices: devices,
  Irrigation: irrigation,
  Monitor: power,
  Security: security,
  Entertainment: entertainment,
};
