/*
 * Shows a controlled search field and tells people who use a screen reader how many entries match.
 * The owner passes the word in and gets each edit back, so the text changes only when the owner
 * takes it over. The component itself holds just the focus, which draws a ring around the whole
 * bar. Props it doesn't name go to the input last and so win over the defaults: an `onFocus` or
 * `onBlur` from outside replaces the one that switches the ring.
 */
import { useEffect, useState } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';

import { IconSearch } from '../icons/life';
import { announce } from '../platform/announce';
import { type LifeTheme, useLife } from '../theme/LifeTheme';
import { useOwnStyles } from '../theme/useOwnStyles';

interface SearchBarProps extends TextInputProps {
  searchword: string;
  setSearchWord: (word: string) => void;
  /** How many entries have the word. */
  hits?: number;
}

/** Who types on needn't hear of it. */
const PAUSE = 700;

const parts = ({ styles, constants }: LifeTheme) =>
  ({
    bar: {
      ...styles.row,
      height: constants.touch,
      marginHorizontal: constants.space.m,
      marginVertical: constants.space.s,
      paddingRight: constants.space.m,
      borderRadius: constants.touch / 2,
      backgroundColor: constants.cardBgColor,
    },
  }) as const;

/** The search field above a long list. Its owner holds the word and filters by it. */
export function SearchBar({ searchword, setSearchWord, hits, ...field }: SearchBarProps) {
  const { styles, constants } = useLife();
  const own = useOwnStyles(parts);
  const [isFocused, setFocused] = useState(false);
  useEffect(() => {
    // No hits at all is still news: 0 passes this test and is announced as "0 found".
    if (!searchword || hits === undefined) return;
    const timer = setTimeout(() => announce(`${hits} found`), PAUSE);
    // A new word or count within the 700 ms drops the waiting announcement, as does unmounting, so
    // only the last count is heard.
    return () => clearTimeout(timer);
  }, [searchword, hits]);
  // A shadow takes no room in the layout, so the bar keeps its size when the focus comes.
  const focusMark = { boxShadow: `0 0 0 2px ${constants.activeInkColor}` };
  return (
    <View style={styles.column}>
      <View style={[own.bar, isFocused && focusMark]}>
        <TextInput
          role="searchbox"
          aria-label="Search"
          value={searchword}
          onChangeText={setSearchWord}
          placeholder="Search"
          placeholderTextColor="silver"
          autoCapitalize="none"
          autoCorrect={false}
          maxLength={30}
          returnKeyType="done"
          selectionColor={constants.secondaryTextColorDim}
          underlineColorAndroid="transparent"
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={[styles.value, styles.fill, { marginLeft: 15, height: '100%', outlineWidth: 0 }]}
          {...field}
        />
        <IconSearch style={styles.icon} />
      </View>
    </View>
  );
}
