import { useState } from 'react';
import { Text, View } from 'react-native';

import { nameOf } from '../../control/kind';
import { rowKey, useLoadWhenShown } from '../../data';
import { IconNoDeviceAndPlus } from '../../icons/life';
import { kindOf } from '../../kinds';
import type { Row } from '../../protocol';
import { useApp } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage, type EmptyPageProps } from '../../widgets/EmptyPage';
import { LongList } from '../../widgets/LongList';
import { SearchBar } from '../../widgets/SearchBar';
import { byRoom } from '../lists/byRoom';
import { buildSections, countRows } from '../lists/sections';
import { OptionLine } from '../selections/OptionLine';

interface Props {
  /** What is offered. */
  rows: readonly Row[];
  /** Several may be chosen: the keys of those that are. Without it a tap is the answer. */
  chosen?: readonly string[];
  onChoose: (row: Row) => void;
  /** Under the name. */
  says?: (row: Row) => string | undefined;
  empty?: EmptyPageProps;
  /** Over what is in no room. */
  elsewhere?: string;
}

/** More are worth a search. */
const IN_SIGHT = 10;
const noDevice: EmptyPageProps = { icon: IconNoDeviceAndPlus, text: 'No device has been added.' };
const nothing = () => {};

/**
 * Components, or scenes, to choose by room, with a search. Stands in place of a form for as long as something is chosen:
 * `<FormPage over={{ title: 'Devices', onClose, children: <DeviceChooser rows={rows} onChoose={choose} /> }}>`
 */
export function DeviceChooser({ rows, chosen, onChoose, says, empty = noDevice, elsewhere }: Props) {
  const { styles, constants } = useLife();
  const siteid = useApp((app) => app.selectedsiteid);
  const [rooms] = useLoadWhenShown(['PinnedRooms', siteid]);
  const [word, setWord] = useState('');
  if (rows.length === 0) return <EmptyPage {...empty} />;

  const byKey = new Map(rows.map((row) => [rowKey(row), row]));
  const sections = buildSections(
    rows,
    { ...byRoom(rooms, elsewhere), searched: (row) => nameOf(row, kindOf(row)) },
    word,
  );
  return (
    <View style={styles.fill}>
      {rows.length > IN_SIGHT && <SearchBar searchword={word} setSearchWordFn={setWord} hits={countRows(sections)} />}
      {sections.length === 0 && (
        <Text style={[styles.value, { textAlign: 'center', padding: constants.space.xl }]}>Nothing found.</Text>
      )}
      <LongList
        sections={sections}
        searchword={word}
        cellHeight={styles.listRow.height}
        onShown={nothing}
        renderCell={(key) => {
          const row = byKey.get(key) ?? [];
          return (
            <OptionLine
              role={chosen ? 'checkbox' : 'button'}
              option={{ value: key, label: nameOf(row, kindOf(row)), hint: says?.(row), row }}
              isTicked={chosen?.includes(key) ?? false}
              onPress={() => onChoose(row)}
            />
          );
        }}
      />
    </View>
  );
}
