import { TextInput, type TextInputProps, View } from 'react-native';

import { IconSearch } from '../icons/life';
import { useLife } from '../theme/LifeTheme';

interface SearchBarProps extends TextInputProps {
  searchword: string;
  setSearchWordFn: (word: string) => void;
}

/** The search field above a long list. Its owner holds the word and filters by it. */
export function SearchBar({ searchword, setSearchWordFn, ...field }: SearchBarProps) {
  const { styles, constants } = useLife();
  return (
    <View style={styles.main_category_search_block}>
      <TextInput
        role="searchbox"
        aria-label="Search"
        value={searchword}
        onChangeText={setSearchWordFn}
        placeholder="Search"
        placeholderTextColor="silver"
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={30}
        returnKeyType="done"
        selectionColor={constants.secondaryTextColorDim}
        underlineColorAndroid="transparent"
        style={[styles.main_settings_value, styles.fill, { marginLeft: 15, height: '100%' }]}
        {...field}
      />
      <IconSearch style={styles.main_category_search_right_icon} />
    </View>
  );
}
