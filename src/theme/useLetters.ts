import { useWindowDimensions } from 'react-native';

/** Texts grow no further, whatever the system's setting: `limitedTexts` in `babel.config.js`. */
const MOST = 1.3;

/** How much larger than usual people want to read. */
export const useLetters = (): number => Math.min(useWindowDimensions().fontScale, MOST);
