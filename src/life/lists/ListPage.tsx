import { useState } from 'react';
import { Text, View } from 'react-native';

import { rowKey, usePolling } from '../../data';
import { IconNoDeviceAndPlus } from '../../icons/life';
import type { Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage, type EmptyPageProps } from '../../widgets/EmptyPage';
import { LongList } from '../../widgets/LongList';
import { SearchBar } from '../../widgets/SearchBar';
import { CategoryCell } from './CategoryCell';
import type { CellProps } from './cell';
import { buildSections, countRows, type Grouping } from './sections';

const noDevice: EmptyPageProps = { icon: IconNoDeviceAndPlus, text: 'No device has been added.' };

interface Props {
  /** Undefined until they have been read. */
  rows: readonly Row[] | undefined;
  grouping: Grouping;
  empty?: EmptyPageProps;
  /** What the cells get besides their rows. */
  cellProps?: (row: Row) => Omit<CellProps, 'args'>;
}

/** Components under headings, as live cells: the visible ones are kept fresh. A long list can be searched. */
export function ListPage({ rows, grouping, empty = noDevice, cellProps }: Props) {
  const { styles, constants } = useLife();
  const [word, setWord] = useState('');
  const poll = usePolling();
  if (!rows) return null;

  const sections = buildSections(rows, grouping, word);
  if (sections.length === 0 && word === '') return <EmptyPage {...empty} />;

  const { devHeight, plainHeaderHeight, naviBottomHeight } = constants;
  const cellHeight = styles.listRow.height;
  const isLong = rows.length > Math.floor((devHeight - plainHeaderHeight - naviBottomHeight) / cellHeight);
  const byKey = new Map(rows.map((row) => [rowKey(row), row]));
  return (
    <View style={styles.fill}>
      {isLong && <SearchBar searchword={word} setSearchWordFn={setWord} hits={countRows(sections)} />}
      {sections.length === 0 ? (
        <Text style={[styles.value, { textAlign: 'center', padding: constants.space.xl }]}>Nothing found.</Text>
      ) : (
        <LongList
          sections={sections}
          searchword={word}
          cellHeight={cellHeight}
          onShown={poll}
          renderCell={(key) => {
            const row = byKey.get(key) ?? [];
            return <CategoryCell args={row} {...cellProps?.(row)} />;
          }}
        />
      )}
    </View>
  );
}
