import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';

import { keepRows, rowKey, usePolledRows, usePolling } from '../../data';
import type { Row } from '../../protocol';
import { useModern } from '../../theme/modern';
import { Heading } from '../lists/Line';
import type { CardList } from '../lists/list';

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

interface Props {
  list: CardList;
  row: Row;
  onRead: () => void;
}

/** What belongs to a system, each as a line that shows and switches it. */
export function CardRows({ list, row, onRead }: Props) {
  const { styles } = useModern();
  const { Line, columns, isLoose } = list;
  const { rows, isSilent } = usePolledRows(list.query(row), isLoose ? undefined : keepRows);
  const isRead = rows !== undefined;
  const tellRead = useEffectEvent(onRead);
  useEffect(() => {
    if (isRead) tellRead();
  }, [isRead]);
  const drawn = useDrawn(rows?.length ?? 0);
  const poll = usePolling();
  const keys = isLoose ? '' : (rows ?? []).map(rowKey).join(' ');
  useEffect(() => poll(keys === '' ? [] : keys.split(' ')), [keys, poll]);

  return (
    <View role="list" aria-label={list.title} style={styles.main_hardware_list}>
      {isSilent && <Text style={[styles.note, { padding: 12 }]}>This list can't be read at the moment.</Text>}
      {rows?.length === 0 && <Text style={[styles.note, { padding: 12 }]}>{list.empty}</Text>}
      {columns && !!rows?.length && (
        <Heading title={list.title} columns={typeof columns === 'function' ? columns(row) : columns} />
      )}
      {rows?.slice(0, drawn).map((each, place) => (
        <Line key={rowKey(each)} args={each} rows={rows} place={place} system={row} />
      ))}
    </View>
  );
}
