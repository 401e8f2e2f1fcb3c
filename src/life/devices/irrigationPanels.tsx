/** The garden: what waters now, for how long, and what comes next. */
import { usePanel } from '../../control/panel';
import { useSettings } from '../../control/useSettings';
import { life, refresh, useControl, useIntervalWhileShown, usePolledRows, useToday } from '../../data';
import {
  gardenOf,
  heldUntil,
  isIrrigationOn,
  isTesting,
  isWatering,
  nextRainWait,
  toggleIrrigation,
  toggleManualRun,
  toggleTestRun,
  waterRatio,
} from '../../devices/irrigation';
import {
  isRunning,
  isStationUsed,
  nextRunOf,
  ON_HOLD,
  runsByHand,
  stationState,
} from '../../devices/irrigationStation';
import { ActionButton } from '../../frames/panels/ActionButton';
import { ChartsRow } from '../../frames/panels/ChartsRow';
import { FactsPanel } from '../../frames/panels/FactsPanel';
import { NameBlock } from '../../frames/panels/NameBlock';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { StateDisc } from '../../frames/panels/StateDisc';
import { StepRow } from '../../frames/panels/StepRow';
import { TilePanel } from '../../frames/panels/TilePanel';
import { IconClock, IconFlower, IconPower, IconRain, IconSprinkler } from '../../icons/life';
import { component, irrigationSystem, program, type Row, station } from '../../protocol';
import { usePlaceOf } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { toPrettyDate } from '../../values/dates';
import { clamp } from '../../values/numbers';
import { ReticRatioSlider } from '../../widgets/dials/ReticRatioSlider';

/**
 * Leaves out the middle of the three parts that toPrettyDate gives, and keeps the day and the
 * time.
 */
function whenOf(seconds: number, today: Date): string {
  const [day, , time] = toPrettyDate(seconds, today);
  return `${day} ${time}`;
}

/**
 * The programs are asked for by index, from 0 to 8.
 */
const PROGRAMS = 9;
/**
 * A count of 3 gives "0", "1" and "2"; a count of 0 gives an empty list.
 */
const indexesUpTo = (count: number) => Array.from({ length: count }, (_, index) => String(index));

/** What a garden's stations and programs are at. */
function useGarden(row: Row) {
  // Until the number of stations is known it counts as 0, and the request then names no station.
  const { uid, NoOfStations = 0 } = irrigationSystem.read(row);
  const ask = () => {
    void refresh(['ReticStations', uid, ...indexesUpTo(NoOfStations)]);
    void refresh(['ReticPrograms', uid, ...indexesUpTo(PROGRAMS)]);
  };
  // Asks twice in each regular update period. The text holds all that ask depends on, so a change
  // of garden or of its number of stations changes it too.
  useIntervalWhileShown(ask, life.updtMilliSecs / 2, `${uid} ${NoOfStations}`);
  const place = usePlaceOf(row);
  const today = useToday();
  // These are the devices of the whole place, so they are narrowed to the garden by the first part
  // of their key, and then to stations or programs by the second.
  const { rows: all = [] } = usePolledRows(['CategoryDevices', place, 'globaldevices']);
  const own = all.filter((each) => each[0] === row[0]);
  const stations = own.filter((each) => each[1] === station.group);
  // Gathers the coming runs of all usable stations and takes the earliest; it is undefined when
  // none is left.
  const next = stations
    .flatMap((each) => {
      const time = nextRunOf(each);
      // Runs that fall before the end of a hold are dropped. With a hold until 250 and runs at 200
      // and 300, the one at 300 is next.
      return time && time >= heldUntil(row, today) && isStationUsed(each)
        ? [{ name: component.read(each).name, time }]
        : [];
    })
    .sort((a, b) => a.time - b.time)[0];
  // Running stations are kept as a list, since the panel names each of them.
  return {
    today,
    running: stations.filter(isRunning),
    programs: own.filter((each) => each[1] === program.group),
    next,
  };
}

/** By how much all stations run longer or shorter than their programs say. */
function RunTime({ step }: { step: number }) {
  // Both the buttons and the slider work on this one setting: the buttons through step, the slider
  // through set.
  const { value, waits, ...ratio } = useSettings(irrigationSystem)('setReticSysRatio');
  // Ends at 100 either way: from 95 a step of 10 up gives 100, not 105. From 20 a step of 5 down
  // gives 15.
  const stepFrom = (percent: number) => (way: 1 | -1) => ratio.step(clamp(percent + step * way, -100, 100));
  // While the value is unknown there is nothing to step from, so the buttons get no handler and
  // the slider gets NaN.
  return (
    <StepRow name="run time" waits={waits} onStep={value === undefined ? undefined : stepFrom(value)}>
      <ReticRatioSlider value={value ?? Number.NaN} step={step} loading={waits} setValue={ratio.set} />
    </StepRow>
  );
}

/** The water ratio in finer steps, on a page of its own. */
export const WaterRatioPage = () => (
  <PanelFrame hasPin={false}>
    <NameBlock name="Adjust Run Time For All Stations" lines={[]} />
    <RunTime step={5} />
  </PanelFrame>
);

/**
 * Shows a whole garden: what waters now or comes next, the run time of all stations, and the wait
 * after rain. Stations and programs come from the polling hook, while the three settings each
 * bring their own value and wait.
 */
export function ControlPanelIrrigation() {
  const { constants } = useLife();
  const panel = usePanel();
  const { row, reported, waitsFor } = panel;
  // Given the reported row, so that stations are matched and the hold is judged by what has been
  // reported, while the power button and its caption go by the other row.
  const { today, running, programs, next } = useGarden(reported);
  const setting = useSettings(irrigationSystem);
  const power = setting('toggleReticSysEnabled');
  const ratio = setting('setReticSysRatio');
  const rain = setting('toggleReticRainwait');
  // Falls back to 9, one past the last program index that is asked for.
  const { CurrentProgram = 9 } = irrigationSystem.read(reported);
  const isOn = isIrrigationOn(row);

  // Off goes before a hold: a garden that is switched off reads "Off" even if it is also on hold.
  const rests = !isOn ? 'Off' : heldUntil(reported) > 0 ? 'On Hold' : 'Waiting';
  // Running stations go before all of these, so water that flows is shown even when the garden is
  // off.
  const now = running.length > 0 ? 'Watering' : rests;
  // The third part of a program's key is its index as text, hence the conversion before comparing.
  const current = programs.find((each) => Number(each[2]) === CurrentProgram);
  // The program's name is the title while the garden waters; if it has none, the plain word is
  // used. At other times the title repeats the tile's value.
  const title = isWatering(reported) ? component.read(current).name || 'Watering' : now;
  // Empty when nothing runs; the note then falls back to the next run, but only if the garden is
  // on.
  const names = running.map((each) => component.read(each).name).join(', ');
  // "Fine" stands for no hold, also while the value is unknown. For a hold, the tile drops the
  // word "Wait " to save room, and the page keeps the full text.
  const waits = rain.value ?? 'Fine';
  return (
    <TilePanel
      tabs={[
        {
          name: 'Now',
          value: now,
          icon: <IconFlower />,
          page: (
            <StateDisc
              icon={running.length > 0 ? <IconSprinkler status={2} /> : <IconFlower />}
              color={running.length > 0 ? constants.activeInkColor : undefined}
              title={title}
              note={names || (isOn && next ? `${next.name}\n${whenOf(next.time, today)}` : undefined)}
            />
          ),
        },
        {
          name: 'Run Time',
          value: waterRatio(row),
          icon: <IconClock />,
          waits: ratio.waits,
          page: <RunTime step={10} />,
        },
        {
          name: 'Rain',
          value: waits === 'Fine' ? 'No Hold' : waits.replace('Wait ', ''),
          icon: <IconRain />,
          waits: rain.waits,
          page: (
            <StepRow
              name="days without watering"
              waits={rain.waits}
              onStep={(way) => rain.step(nextRainWait(row, way))}
            >
              <StateDisc icon={<IconRain />} title={waits === 'Fine' ? 'No Hold' : waits} note="after rain" />
            </StepRow>
          ),
        },
      ]}
      actions={
        <>
          <ActionButton
            caption={isTesting(row) ? 'Testing' : 'Test'}
            icon={<IconSprinkler status={2} />}
            on={isTesting(row)}
            loading={waitsFor(irrigationSystem.at.TestMode)}
            onPress={() => toggleTestRun(panel)}
          />
          <ActionButton
            caption={isOn ? 'On' : 'Off'}
            label="Power"
            icon={<IconPower />}
            on={isOn}
            loading={power.waits}
            onPress={() => toggleIrrigation(panel)}
          />
        </>
      }
    />
  );
}

/**
 * Shows one station: its state on the disc, its next run and its last week above, and buttons for
 * soaking and for running by hand. Whether it is on hold isn't known to the station itself, so its
 * garden is looked up as well.
 */
export function ControlPanelStation() {
  const { constants } = useLife();
  const panel = usePanel();
  const { row, reported, waitsFor } = panel;
  // The second line depends on daysSinceRun being exactly 7. With 2 days and 45 minutes it reads
  // "45 MINUTES IN THE LAST WEEK"; with 7 days the minutes give way to the words about a week or
  // more.
  const { weeklyMinutes = 0, daysSinceRun } = station.read(reported);
  const today = useToday();
  const next = nextRunOf(reported);
  // One wait serves two places: the manual button shows as loading, and the disc says that the hub
  // is being asked in place of the state.
  const waits = waitsFor(station.at.Mode);
  const soak = useSettings(station)('setReticStationSoak');
  // Running by hand is looked at first for the caption, so a station that is otherwise unused
  // still reads "Manual" while it runs by hand.
  const isByHand = runsByHand(row);
  const runs = isRunning(reported);
  // The hold belongs to the garden and not to the station, so the garden's own row has to be read.
  const { row: garden } = useControl(gardenOf(row));
  // The hold is passed in as a plain yes or no, and the resulting state picks the icon, the title
  // and the note together.
  const state = stationState(reported, heldUntil(garden) > 0);
  const isOnHold = state === ON_HOLD;
  const lines = [
    next ? `NEXT ${whenOf(next, today).toUpperCase()}` : 'NOTHING PLANNED',
    daysSinceRun === 7 ? 'NOT RUN FOR A WEEK OR MORE' : `${weeklyMinutes} MINUTES IN THE LAST WEEK`,
  ];
  return (
    <FactsPanel
      facts={<NameBlock name={component.read(reported).name} lines={lines} />}
      more={<ChartsRow />}
      actions={
        <>
          <ActionButton
            caption="Soak"
            icon={<IconRain />}
            on={soak.value}
            loading={soak.waits}
            onPress={() => soak.set(!soak.value)}
          />
          <ActionButton
            caption={isByHand ? 'Manual' : isStationUsed(row) ? 'Auto' : 'Disabled'}
            label="Run by hand"
            icon={<IconSprinkler status={2} />}
            on={isByHand}
            loading={waits}
            onPress={() => void toggleManualRun(panel)}
          />
        </>
      }
    >
      <StateDisc
        icon={isOnHold ? <IconRain /> : <IconSprinkler status={station.read(reported).State} />}
        color={runs ? constants.activeInkColor : undefined}
        title={waits ? 'Asking the hub' : state === 'Soak' ? 'Soaking' : state}
        note={isOnHold ? 'after rain' : undefined}
      />
    </FactsPanel>
  );
}
