import { type ReactNode, useEffect, useState } from 'react';
import { Modal } from 'react-native';

import { useEscape } from './escape';
import { offer, placeNow } from './focus';
import { Inert } from './Inert';

interface OverlayProps {
  visible: boolean;
  /** What a screen reader calls it. */
  label: string;
  /** The system's back action, and Escape in a browser. */
  onBack: () => void;
  children: ReactNode;
}

/** Fades in over the whole screen, status bar included; what lies beneath takes no touches and no focus. */
export function Overlay({ visible, label, onBack, children }: OverlayProps) {
  useEscape(visible, onBack);
  // A button that waits hasn't got the focus when its answer is told here. It gets it afterwards.
  useEffect(() => {
    if (!visible) return;
    const before = placeNow();
    return () => offer(before);
  }, [visible]);
  // Browsers lay these over each other in the order in which they were made: each opening makes a new one.
  const [opening, setOpening] = useState({ visible, count: 0 });
  if (opening.visible !== visible) setOpening({ visible, count: opening.count + Number(visible) });
  return (
    <Modal
      key={opening.count}
      visible={visible}
      transparent
      animationType="fade"
      statusBarTranslucent
      onRequestClose={onBack}
      aria-label={label}
    >
      <Inert isInert={!visible}>{children}</Inert>
    </Modal>
  );
}
