import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import { TilePanel } from './TilePanel';

interface Props {
  /** Above what is in the middle, or beside it where the screen is wide: usually a `NameBlock`. */
  facts: ReactNode;
  /** What else it tells, and what leads on. */
  more?: ReactNode;
  /** `ActionButton`s. */
  actions?: ReactNode;
  hasPin?: boolean;
  /** Stands in the middle, as large as a dial. */
  children: ReactNode;
}

/** A control panel that has more to tell than to set. */
export function FactsPanel({ facts, more, actions, hasPin, children }: Props) {
  const { styles, constants } = useLife();
  const { isWide, space } = constants;
  return (
    <TilePanel
      tabs={[]}
      hasTiles={false}
      hasPin={hasPin}
      idle={
        <View style={[styles.centred, { gap: space.s }]}>
          {!isWide && facts}
          {children}
        </View>
      }
      note={
        isWide ? (
          <>
            {facts}
            {more}
          </>
        ) : (
          actions && more
        )
      }
      actions={actions ?? (!isWide && more)}
    />
  );
}
