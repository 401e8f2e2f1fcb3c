/*
 * Frames any content in a titled modal card and picks its buttons: Yes and No if `onYes` is given,
 * otherwise a single OK. Back, No and OK only call `setVisible(false)`; the card goes when the
 * caller passes `visible` as false.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useLife } from '../theme/LifeTheme';
import { type CardProps, ModalCard, ModalOption } from './layers';

interface GemCardProps extends CardProps {
  title: string;
  /** Beside it the buttons are "Yes" and "No". */
  onYes?: () => void;
  children?: ReactNode;
}

/** What the maker's log has to say about an air conditioner. */
export function GemCard({ visible, setVisible, title, onYes, children }: GemCardProps) {
  const { styles, constants } = useLife();
  const close = () => setVisible(false);
  return (
    <ModalCard visible={visible} title={title} canClose onBack={close}>
      <View style={{ alignItems: 'center', gap: constants.space.m, padding: constants.space.l, paddingTop: 0 }}>
        {children}
      </View>
      {onYes ? (
        <View style={styles.row}>
          <ModalOption
            title="Yes"
            style={styles.fill}
            onPress={() => {
              // The answer goes out before the card closes: if `onYes` throws, `close` is not
              // reached. A promise from it is not awaited.
              onYes();
              close();
            }}
          />
          <ModalOption title="No" style={styles.fill} onPress={close} />
        </View>
      ) : (
        <ModalOption title="OK" onPress={close} />
      )}
    </ModalCard>
  );
}
