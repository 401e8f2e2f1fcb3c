/** What runs several components at once: favourites, watering programs, and what solar diverters switch. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { type Message, takeBack, tell } from '../../control/infoMessage';
import { type Control, useControl, useTimeout } from '../../data';
import { spoken } from '../../frames/lists/spoken';
import { Picture } from '../../icons/drawing/Picture';
import { IconCircleTick, IconPlay, IconStop } from '../../icons/life';
import { IconScheduleAlarm, vectorImages } from '../../icons/older';
import { type Call, component, irrigationSystem, solarDiverter, splitFavourite, splitSystem } from '../../protocol';
import { lastDevice } from '../../protocol/memberQueries';
import { expectationOf } from '../../protocol/outcome';
import { familyOfScene, freeNameOf, type SceneFamily } from '../../scenes/families';
import { timesWords } from '../../scenes/scheduleWords';
import { isEmptySlot } from '../../scenes/slots';
import { useSceneRun } from '../../scenes/useSceneRun';
import { about, useLifeNavigation } from '../../state/navigation';
import { useOlder } from '../../theme/older';
import { readableRepeatInt } from '../../values/days';
import { Cell, Line, Pencil, pencil } from './Line';
import type { CardList, LineProps } from './list';

const touch = { width: 44, isPicture: true };
const square = (side: number) => ({ width: side, height: side });
/** The width of a button and the pencil beside it. */
const two = touch.width + pencil.width;

const Two = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', alignSelf: 'stretch' }}>{children}</View>
);

/** Whether a place is free its own row tells. */
const NOTHING_KNOWN = new Map();

const star = (fill: string) => ({ d: { fill, stroke: 'white', strokeWidth: 1.5 } });

interface PartProps {
  name: string;
  family: SceneFamily;
  control: Control;
}

const waitsFor = (control: Control, command: Call) => control.waitsFor(expectationOf(command)?.field ?? -1);

/** Does it now. What goes on for a while stops with another press. */
function RunCell({ name, family: { run, lasts }, control, said = 'Favorite' }: PartProps & { said?: string }) {
  const activated: Message = `info|${said} Activated`;
  const { styles, constants } = useOlder();
  const { row, reported, change } = control;
  const { isBusy, hasRun, run: runOnce } = useSceneRun(row, { polls: false });
  const later = useTimeout();
  const isOn = lasts?.isRunning(reported) ?? false;

  const press = () => {
    const start = run(row);
    if (lasts && start) {
      const [command, value] = lasts.isRunning(row) ? [lasts.stop(row), '0'] : [start, '1'];
      return change(command, { field: lasts.startedField, value });
    }
    runOnce(() => {
      tell(activated);
      later('told', 4000, () => takeBack(activated));
    });
  };
  return (
    <Cell
      column={touch}
      label={`${isOn ? 'Stop' : 'Run'} ${name}`}
      isBusy={isBusy || (!!lasts && control.waitsFor(lasts.startedField))}
      onPress={press}
    >
      <View style={{ alignItems: 'center' }}>
        {hasRun ? (
          <IconCircleTick style={styles.icon} success />
        ) : isOn ? (
          <IconStop style={styles.icon} />
        ) : (
          <IconPlay style={styles.icon} />
        )}
        <Text style={[styles.note, { lineHeight: 16 * constants.zoomfactor }]}>{isOn ? 'Stop' : 'Run'}</Text>
      </View>
    </Cell>
  );
}

/** A favourite's schedule: a press switches it. Without a time there is nothing to switch on: it leads to the times. */
function ScheduleCell({ name, family, control, onOpen }: PartProps & { onOpen: () => void }) {
  const { styles, constants } = useOlder();
  const side = 28 * constants.zoomfactor;
  const { row, change } = control;
  const { enabled, times, days } = family.schedule(row);
  const hasTimes = !!times.start || !!times.stop;
  const command = family.enableSchedule(row, !enabled);
  return (
    <Cell
      column={touch}
      label={spoken(
        `${name}, schedule ${enabled ? 'on' : 'off'}`,
        timesWords(times),
        hasTimes && readableRepeatInt(days),
      )}
      isBusy={waitsFor(control, command)}
      onPress={() => (hasTimes || enabled ? change(command) : onOpen())}
    >
      <View style={{ alignItems: 'center' }}>
        <View style={{ backgroundColor: 'white', borderRadius: side / 2 }}>
          <IconScheduleAlarm style={square(side)} enabled={enabled} />
        </View>
        <Text style={[styles.note, { lineHeight: 16 * constants.zoomfactor }]}>{enabled ? 'On' : 'Off'}</Text>
      </View>
    </Cell>
  );
}

function FavouriteLine({ args, isOldLink }: LineProps) {
  const { constants } = useOlder();
  const { push } = useLifeNavigation();
  // Lists of programs have another layout than the rows of programs.
  const control = useControl(args.slice(0, 8));
  const { row, isRead } = control;
  const family = familyOfScene(row);
  const name = component.read(row).name || freeNameOf(row);
  const isDiverter = row[1] === solarDiverter.group;
  const open = (entrypage: 'Members' | 'Schedule') => () =>
    push(isDiverter ? 'LifeDiverter' : 'LifeScene', { entrypage, ...about(row) });
  const setUp = open('Members');
  const plan = open('Schedule');
  const color = constants.favouriteColors[Number(row[2])] ?? 'white';
  const mayChange = (!isOldLink || row[1] === splitFavourite.group) && (family?.mayChange?.(row) ?? true);
  const isFree = isRead && isEmptySlot(row, { house: NOTHING_KNOWN });

  return (
    <Line
      name={name}
      note={isFree ? 'Empty' : undefined}
      sign={<Picture style={square(20 * constants.zoomfactor)} image={vectorImages.star} paint={star(color)} />}
      leadsTo="settings"
      onPress={isDiverter ? () => push('LifeDiverter', { entrypage: 'Values', ...about(row) }) : undefined}
    >
      {family && isRead && (
        <>
          <Two>
            {!isFree && <RunCell name={name} family={family} control={control} />}
            {mayChange ? <Pencil label={`${name}, what it does`} onPress={setUp} /> : <Cell column={pencil} />}
          </Two>
          <Two>
            {isFree ? (
              <Cell column={touch} />
            ) : (
              <ScheduleCell name={name} family={family} control={control} onOpen={plan} />
            )}
            {mayChange ? <Pencil label={`${name}, when it runs`} onPress={plan} /> : <Cell column={pencil} />}
          </Two>
        </>
      )}
    </Line>
  );
}

/** A scene of the home, with all that it sets anywhere. */
export function SceneLine({ args }: LineProps) {
  const { push } = useLifeNavigation();
  const control = useControl(args.slice(0, 8), { polls: false });
  const family = familyOfScene(control.row);
  const name = component.read(control.row).name || freeNameOf(control.row);
  return (
    <Line name={name} leadsTo="settings" onPress={() => push('LifeScene', about(control.row))}>
      {family && <RunCell name={name} family={family} control={control} said="Scene" />}
    </Line>
  );
}

const ofScenes = (title: string, does: string, list: Pick<CardList, 'query' | 'empty' | 'isLoose'>): CardList => ({
  title,
  heading: 'Name',
  columns: [
    { title: does, width: two, isPicture: true },
    { title: 'Schedule', width: two, isPicture: true },
  ],
  Line: FavouriteLine,
  ...list,
});
const favourites = (query: CardList['query']) =>
  ofScenes('Favourites', 'Favourite', { query, empty: 'No favourite has been set up.' });

export const acFavourites = favourites(([uid = '']) => ['AirconSchedules', uid]);
export const splitFavourites = favourites((row) => {
  const { uid, MaxFavs = 9 } = splitSystem.read(row);
  return ['SplitFave', uid, String(MaxFavs)];
});
export const deviceFavourites = favourites((row) => ['DevicesFavs', row[0] ?? '', lastDevice(row)]);

export const programs = ofScenes('Programs', 'Program', {
  query(row) {
    const { uid, NoOfStations = 0 } = irrigationSystem.read(row);
    return ['ReticPrograms', uid, String(NoOfStations)];
  },
  empty: 'No program has been set up.',
  isLoose: true,
});

export const solarDiverters = ofScenes('Solar Diverters', 'Loads', {
  query: ([uid = '']) => ['PowerSolarDiverters', uid],
  empty: 'No diverter has been set up.',
});
