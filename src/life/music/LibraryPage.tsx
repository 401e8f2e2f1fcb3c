/*
 * Lets people tick tracks of the device and saves the ticked ones as the playlist. LibraryPage
 * polls the library and the present playlist, and draws the list once both have rows. Library then
 * keeps a draft of ids, which the ticks and the words above the list change, while the search and
 * Show Selected narrow only what is seen. Save sends the whole draft in one command, and the leave
 * guard is on for as long as the draft differs from the playlist.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { sendOrTell } from '../../control/sendOrTell';
import { useLeaveGuard } from '../../control/useLeaveGuard';
import { componentKey, usePolledRows } from '../../data';
import { buildSections } from '../../frames/lists/sections';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconLoading, IconMusic, IconWarning } from '../../icons/life';
import { OptionLine } from '../../looks/OptionLine';
import { fromLibrary, idOf, lengthText, trackOf } from '../../music/playlist';
import { ACCOUNT, appCommand, playlistEntry, type Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { toggled } from '../../values/lists';
import { EmptyPage } from '../../widgets/EmptyPage';
import { LongList } from '../../widgets/LongList';
import { SearchBar } from '../../widgets/SearchBar';
import { PageButton, Touch } from '../../widgets/Touch';

/** A library seldom grows while somebody looks at it, and may be long. */
const SELDOM = 300_000;

/** The tracks on this device, of which people make the playlist. */
export function LibraryPage() {
  const library = usePolledRows(['MusicLibrary'], SELDOM);
  const playlist = usePolledRows(['Playlist', ACCOUNT, '0', '0'], SELDOM);
  // False while the rows are undefined, so a library that is still loading falls through to the
  // loading page and isn't called empty.
  const text = library.rows?.length === 0 && 'There is no music on this device.';
  return (
    <ScreenFrame title="Library">
      {library.isSilent || playlist.isSilent ? (
        <EmptyPage icon={<IconWarning />} text="The music on this device can't be read at the moment." />
      ) : text ? (
        <EmptyPage icon={<IconMusic />} text={text} />
      ) : library.rows && playlist.rows ? (
        <Library tracks={library.rows.map(fromLibrary)} before={playlist.rows.map(idOf)} />
      ) : (
        <EmptyPage icon={<IconLoading />} text="Looking for music…" />
      )}
    </ScreenFrame>
  );
}

/** By artist; tracks without one stand at the end. */
const byArtist = {
  groupOf: (row: Row) => trackOf(row).artist,
  titleOf: (artist: string) => artist || 'Other Tracks',
  // Compares nothing but whether the name is empty. The sort is stable, so the other artists keep
  // the order they came in: ['', 'B', 'A'] becomes ['B', 'A', '']. The copy leaves the given array
  // as it was.
  arrange: (artists: string[]) => [...artists].sort((a, b) => Number(a === '') - Number(b === '')),
  // The line break keeps the end of one value from running into the start of the next, where a
  // search could match across both.
  searched: (row: Row) => Object.values(trackOf(row)).join('\n'),
};

const nothing = () => {};

function Library({ tracks, before }: { tracks: readonly Row[]; before: readonly string[] }) {
  const { styles } = useLife();
  // Taken from the playlist on the first render; later polls change what the draft is compared
  // with, not the draft. It may hold ids that the library lacks, and nothing here drops them
  // except Clear All. Select All puts the draft first in a Set, so its order stays and doubles
  // fall away: ['b', 'b'] with tracks a and b gives ['b', 'a'].
  const [chosen, setChosen] = useState(before);
  const [showsChosen, setShowsChosen] = useState(false);
  const [word, setWord] = useState('');
  const [isSaving, setSaving] = useState(false);
  // Order counts too: 'a,b' and 'b,a' differ, though the same tracks are ticked.
  const isChanged = chosen.join() !== before.join();
  const leave = useLeaveGuard(isChanged);

  const isChosen = (row: Row) => chosen.includes(idOf(row));
  const toggle = (row: Row) => setChosen(toggled(chosen, idOf(row)));
  const save = async () => {
    // Stays true after a success, when the page is left, and is taken back only after a failure,
    // so that people can try again. Meanwhile the lines ignore presses.
    setSaving(true);
    if (await sendOrTell(appCommand('setPlaylist', chosen))) leave();
    else setSaving(false);
  };

  const shown = tracks.filter((row) => !showsChosen || isChosen(row));
  const sections = buildSections(shown, byArtist, word);
  // The list hands back just a key when it draws a cell, so the row is looked up here.
  const byKey = new Map(tracks.map((row) => [componentKey(row), row]));
  return (
    <View style={styles.fill}>
      <SearchBar searchword={word} setSearchWord={setWord} placeholder="Filter by keyword" />
      {tracks.length > 1 && (
        <View style={[styles.row, styles.column, { justifyContent: 'space-evenly' }]}>
          <Word title={showsChosen ? 'Show All' : 'Show Selected'} onPress={() => setShowsChosen(!showsChosen)} />
          <Word title="Select All" onPress={() => setChosen([...new Set([...chosen, ...tracks.map(idOf)])])} />
          <Word title="Clear All" onPress={() => setChosen([])} />
        </View>
      )}
      {sections.length === 0 && <Text style={[styles.value, { textAlign: 'center' }]}>Nothing found.</Text>}
      <LongList
        sections={sections}
        searchword={word}
        cellHeight={styles.listRow.height}
        onShown={nothing}
        renderCell={(key) => {
          // A key without a track gives an empty row, which reads as length 0, rather than an
          // error.
          const row = byKey.get(key) ?? [];
          const { length = 0 } = playlistEntry.read(row);
          return (
            <OptionLine
              role="checkbox"
              option={{ value: key, label: trackOf(row).title, hint: lengthText(length) }}
              isTicked={isChosen(row)}
              onPress={() => !isSaving && toggle(row)}
            />
          );
        }}
      />
      {isChanged && <PageButton title="Save" loading={isSaving} onPress={() => void save()} />}
    </View>
  );
}

function Word({ title, onPress }: { title: string; onPress: () => void }) {
  const { styles, constants } = useLife();
  return (
    <Touch label={title} onPress={onPress} style={[styles.centred, { minHeight: constants.touch }]}>
      <Text
        numberOfLines={1}
        style={[styles.button_text, { fontSize: constants.font.text, color: constants.activeInkColor }]}
      >
        {title}
      </Text>
    </Touch>
  );
}
