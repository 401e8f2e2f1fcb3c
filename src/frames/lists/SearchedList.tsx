import { type ReactElement, useState } from 'react';
import { Text, View } from 'react-native';

import { rowKey } from '../../data';
import { IconNoDeviceAndPlus } from '../../icons/life';
import type { Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage, type EmptyPageProps } from '../../widgets/EmptyPage';
import { LongList, type LongListProps } from '../../widgets/LongList';
import { SearchBar } from '../../widgets/SearchBar';
import { buildSections, countRows, type Grouping } from './sections';

const noDevice: EmptyPageProps = { icon: IconNoDeviceAndPlus, text: 'No device has been added.' };

const nobodyFollows = () => {};

interface Props extends Pick<LongListProps, 'isRoomy'> {
  rows: readonly Row[];
  grouping: Grouping;
  /** More rows are worth a search. */
  inSight: number;
  empty?: EmptyPageProps;
  /** Leads from the empty page to the first row. */
  wayOn?: ReactElement;
  /** Gets the keys of the visible rows. */
  onShown?: (keys: readonly string[]) => void;
  renderRow: (row: Row) => ReactElement;
}

/** Rows under headings. A long list can be searched. */
export function SearchedList(props: Props) {
  const { rows, grouping, inSight, empty = noDevice, wayOn, isRoomy, onShown = nobodyFollows, renderRow } = props;
  const { styles, constants } = useLife();
  const [word, setWord] = useState('');
  const sections = buildSections(rows, grouping, word);
  if (sections.length === 0 && word === '') return <EmptyPage {...empty}>{wayOn}</EmptyPage>;

  const byKey = new Map(rows.map((row) => [rowKey(row), row]));
  return (
    <View style={styles.fill}>
      {rows.length > inSight && <SearchBar searchword={word} setSearchWord={setWord} hits={countRows(sections)} />}
      {sections.length === 0 ? (
        <Text style={[styles.value, { textAlign: 'center', padding: constants.space.xl }]}>Nothing found.</Text>
      ) : (
        <LongList
          sections={sections}
          isRoomy={isRoomy}
          searchword={word}
          cellHeight={styles.listRow.height}
          onShown={onShown}
          renderCell={(key) => renderRow(byKey.get(key) ?? [])}
        />
      )}
    </View>
  );
}
