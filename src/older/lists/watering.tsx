/** The stations of a garden: what runs them, which a press changes, and whether they soak in between. */
import { useControl } from '../../data';
import { toggleManualRun } from '../../devices/irrigation';
import { isStationUsed, nextRunOf, nextRunText, runsByHand, weeklyText } from '../../devices/irrigationStation';
import { spoken } from '../../frames/lists/spoken';
import { IconSprinkler } from '../../icons/older';
import { systemLists } from '../../kinds/systemLists';
import { useWayTo } from '../../looks';
import { isMobile } from '../../platform/device';
import { component, type Row, station } from '../../protocol';
import { chartLabels } from '../../values/chartLabels';
import { RichSwitch } from '../../widgets/RichSwitch';
import { Cell, Line } from './Line';
import type { CardList, LineProps } from './list';

const mode = { title: 'Mode', width: 92 };
const soak = { title: 'Soak', width: 60 };
/** The column of the week, where there is room for it. */
const week = { title: 'Week', width: 64 };
const next = { title: 'Next', width: 44 };

/** The word for what a station does, and its picture. */
function modeOf(row: Row): readonly [word: string, picture: string] {
  const { State, Error: fault } = station.read(row);
  if (fault) return ['Fault', 'fault'];
  if (!isStationUsed(row)) return ['Pause', 'pause'];
  const isByHand = runsByHand(row);
  if (State === 1) return ['Soak', isByHand ? 'manualsoak' : 'autosoak'];
  if (isByHand) return ['Man', 'manualrun'];
  return ['Auto', State === 2 ? 'autorun' : 'autoidle'];
}

function nextDay(row: Row): string {
  const time = nextRunOf(row);
  return (time && chartLabels.weekdayAbbrs3[new Date(time * 1000).getDay()]) || '';
}

function StationLine({ args }: LineProps) {
  const details = useWayTo()(args, true);
  const control = useControl(args, { polls: false });
  const { row, waitsFor, change } = control;
  const { name } = component.read(row);
  const { Soak } = station.read(row);
  const [word, picture] = modeOf(row);
  const order = runsByHand(row) ? 'Stop' : 'Run';
  return (
    <Line name={name} leadsTo="details" onPress={details}>
      <Cell
        column={mode}
        label={spoken(`${order} ${name}`, word)}
        text={word}
        isBusy={waitsFor(station.at.Mode)}
        onPress={() => void toggleManualRun(control)}
      >
        <IconSprinkler dispicon={picture} style={{ width: 36, height: 36 }} />
      </Cell>
      <Cell column={soak}>
        <RichSwitch
          label={`${name}, soak`}
          value={Soak}
          loading={waitsFor(station.at.Soak)}
          disabled={!isStationUsed(row)}
          onChange={() => change(station.command('setReticStationSoak', row, !Soak))}
        />
      </Cell>
      {!isMobile() && (
        <>
          <Cell column={week} label={`${name}, ${weeklyText(row)} a week`} onPress={details}>
            {weeklyText(row)}
          </Cell>
          <Cell column={next} label={`${name}, next run ${nextRunText(row)}`} onPress={details}>
            {nextDay(row)}
          </Cell>
        </>
      )}
    </Line>
  );
}

export const stations: CardList = {
  ...systemLists.stations,
  Line: StationLine,
  columns: () => (isMobile() ? [mode, soak] : [mode, soak, week, next]),
};
