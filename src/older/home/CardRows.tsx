import { useEffect, useEffectEvent } from 'react';
import { Text, View } from 'react-native';

import { isLost } from '../../control/contact';
import { componentKey, usePolling, useToday } from '../../data';
import { IconLoading } from '../../icons/life';
import type { Row } from '../../protocol';
import { useApp } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import { useOlder } from '../../theme/older';
import { LongList } from '../../widgets/LongList';
import { Heading, WayLine } from '../lists/Line';
import { type CardList, type LineProps, type OpenedList, useListRows, type Way } from '../lists/list';

const nobodyFollows = () => {};

interface Props<List> extends Pick<LineProps, 'isOldLink'> {
  list: List;
  row: Row;
  onRead: () => void;
}

/** What belongs to a system, each as a line that shows and switches it, and what leads on from there. */
export function CardRows({ list, ...props }: Props<OpenedList>) {
  const { styles } = useOlder();
  const { styles: life } = useLife();
  const isStale = useApp(isLost(props.row));
  return (
    <View role="list" aria-label={list.title} style={[styles.main_hardware_list, isStale && life.stale]}>
      {list.query ? <Rows list={list} {...props} /> : <Ways ways={list.ways} {...props} />}
    </View>
  );
}

/** Tells it once. */
function useTellRead(isRead: boolean, onRead: () => void) {
  const tell = useEffectEvent(onRead);
  useEffect(() => {
    if (isRead) tell();
  }, [isRead]);
}

function Ways({ ways, row, onRead }: Omit<Props<never>, 'list'> & { ways: readonly Way[] }) {
  useTellRead(true, onRead);
  return ways.map((way) => <WayLine key={way.title} title={way.title} onPress={() => way.open(row)} />);
}

interface Run {
  title?: string;
  keys: string[];
}

/** What is no component may stand in a list more than once. */
function keysOf(rows: readonly Row[]): readonly string[] {
  const keys = new Set<string>();
  for (const [place, row] of rows.entries())
    keys.add(keys.has(componentKey(row)) ? `${componentKey(row)} ${place}` : componentKey(row));
  return [...keys];
}

function runsOf(
  rows: readonly Row[],
  keys: readonly string[],
  today: Date,
  headingOf?: CardList['headingOf'],
): readonly Run[] {
  const runs: Run[] = [];
  for (const [place, row] of rows.entries()) {
    const title = headingOf?.(row, today);
    if (!runs.length || runs.at(-1)?.title !== title) runs.push({ title, keys: [] });
    runs.at(-1)?.keys.push(keys[place] ?? '');
  }
  return runs;
}

function Rows({ list, row, isOldLink, onRead }: Props<CardList>) {
  const { styles } = useOlder();
  const { Line, columns, isLoose, headingOf } = list;
  const { rows, isSilent, lacks } = useListRows(list, row);
  const today = useToday();
  const { empty, ways = [] } = lacks ?? list;
  useTellRead(rows !== undefined, onRead);
  const poll = usePolling();
  const keys = keysOf(rows ?? []);

  return (
    <>
      {!rows && !isSilent && <IconLoading style={[styles.icon, { margin: 12 }]} />}
      {isSilent && <Text style={[styles.note, { padding: 12 }]}>This list can't be read at the moment.</Text>}
      {rows?.length === 0 && <Text style={[styles.note, { padding: 12 }]}>{empty}</Text>}
      {rows && ways.map((way) => <WayLine key={way.title} title={way.title} onPress={() => way.open(row)} />)}
      {columns && !!rows?.length && (
        <Heading title={list.heading ?? list.title} columns={typeof columns === 'function' ? columns(row) : columns} />
      )}
      {!!rows?.length && (
        <LongList
          isInner
          sections={runsOf(rows, keys, today, headingOf)}
          cellHeight={styles.main_hardware_listCell.minHeight}
          onShown={isLoose ? nobodyFollows : poll}
          renderCell={(key) => {
            const place = keys.indexOf(key);
            return <Line args={rows[place] ?? []} rows={rows} place={place} system={row} isOldLink={isOldLink} />;
          }}
        />
      )}
    </>
  );
}
