import { useState } from 'react';
import { Text, View } from 'react-native';

import { type LifeTheme, useLife } from '../../theme/LifeTheme';
import { LongList, type LongListProps } from '../../widgets/LongList';
import { SearchBar } from '../../widgets/SearchBar';

/** How many lines fit on a page. */
export const linesInSight = ({ styles, constants }: LifeTheme): number =>
  Math.floor((constants.devHeight - constants.plainHeaderHeight - constants.naviBottomHeight) / styles.listRow.height);

interface Props extends Pick<LongListProps, 'isRoomy' | 'renderCell' | 'onShown'> {
  /** What has the word; "" is in all. */
  sectionsWith(word: string): LongListProps['sections'];
  /** How many entries there are in all. */
  count: number;
  /** More entries are worth a search. */
  inSight: number;
}

/** Lines under headings. A long list can be searched. */
export function SearchedSections({ sectionsWith, count, inSight, ...list }: Props) {
  const { styles, constants } = useLife();
  const [word, setWord] = useState('');
  const sections = sectionsWith(word);
  const hits = sections.flatMap(({ keys }) => keys).length;
  return (
    <View style={styles.fill}>
      {count > inSight && <SearchBar searchword={word} setSearchWord={setWord} hits={hits} />}
      {sections.length === 0 ? (
        <Text style={[styles.value, { textAlign: 'center', padding: constants.space.xl }]}>Nothing found.</Text>
      ) : (
        <LongList {...list} sections={sections} searchword={word} cellHeight={styles.listRow.height} />
      )}
    </View>
  );
}
