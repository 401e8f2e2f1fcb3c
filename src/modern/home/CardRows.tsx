import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';

import { rowKey, usePolling } from '../../data';
import type { Row } from '../../protocol';
import { useModern } from '../../theme/modern';
import { Heading, WayLine } from '../lists/Line';
import { type CardList, type OpenedList, useListRows, type Way } from '../lists/list';

/** Fills a phone's screen. */
const BATCH = 12;
/** Milliseconds between two batches: whatever else the page does comes in between. */
const PACE = 60;

/** How many of a list's rows are drawn so far: a long list opens at once, and the rest follows. */
function useDrawn(length: number): number {
  const [drawn, setDrawn] = useState(BATCH);
  useEffect(() => {
    if (drawn >= length) return;
    const timer = setTimeout(() => startTransition(() => setDrawn(drawn + BATCH)), PACE);
    return () => clearTimeout(timer);
  }, [drawn, length]);
  return drawn;
}

interface Props<List> {
  list: List;
  row: Row;
  onRead: () => void;
}

/** What belongs to a system, each as a line that shows and switches it, and what leads on from there. */
export function CardRows({ list, ...props }: Props<OpenedList>) {
  const { styles } = useModern();
  return (
    <View role="list" aria-label={list.title} style={styles.main_hardware_list}>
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

function Rows({ list, row, onRead }: Props<CardList>) {
  const { styles } = useModern();
  const { Line, columns, isLoose } = list;
  const { rows, isSilent, lacks } = useListRows(list, row);
  const { empty, ways = [] } = lacks ?? list;
  useTellRead(rows !== undefined, onRead);
  const drawn = useDrawn(rows?.length ?? 0);
  const poll = usePolling();
  const keys = isLoose ? '' : (rows ?? []).map(rowKey).join(' ');
  useEffect(() => poll(keys === '' ? [] : keys.split(' ')), [keys, poll]);

  return (
    <>
      {isSilent && <Text style={[styles.note, { padding: 12 }]}>This list can't be read at the moment.</Text>}
      {rows?.length === 0 && <Text style={[styles.note, { padding: 12 }]}>{empty}</Text>}
      {rows && ways.map((way) => <WayLine key={way.title} title={way.title} onPress={() => way.open(row)} />)}
      {columns && !!rows?.length && (
        <Heading title={list.heading ?? list.title} columns={typeof columns === 'function' ? columns(row) : columns} />
      )}
      {rows?.slice(0, drawn).map((each, place) => (
        <Line key={rowKey(each)} args={each} rows={rows} place={place} system={row} />
      ))}
    </>
  );
}
