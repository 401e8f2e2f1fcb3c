import { Text } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import { useDialSize } from './useDialSize';

interface DialTextProps {
  titles: readonly string[];
  value: string;
  /** The value's, on a small phone. */
  fontSize?: number;
}

/** What a dial is for and where it stands, in the middle of its disc. */
export function DialText({ titles, value, fontSize = 32 }: DialTextProps) {
  const { constants } = useLife();
  const { typeZoom } = useDialSize();
  return (
    <>
      {titles.map((title) => (
        <Text key={title} style={{ fontSize: 14 * typeZoom, color: constants.secondaryTextColor }}>
          {title}
        </Text>
      ))}
      <Text
        style={{
          marginTop: 4 * typeZoom,
          fontSize: fontSize * typeZoom,
          fontWeight: '500',
          fontVariant: ['tabular-nums'],
          color: constants.primaryTextColor,
        }}
      >
        {value}
      </Text>
    </>
  );
}
