import type { ReactNode } from 'react';
import { Modal } from 'react-native';

interface OverlayProps {
  visible: boolean;
  /** What a screen reader calls it. */
  label: string;
  /** The system's back action, and Escape in a browser. */
  onBack: () => void;
  children: ReactNode;
}

/** Fades in over the whole screen, status bar included; what lies beneath takes no touches and no focus. */
export const Overlay = ({ visible, label, onBack, children }: OverlayProps) => (
  <Modal
    visible={visible}
    transparent
    animationType="fade"
    statusBarTranslucent
    onRequestClose={onBack}
    aria-label={label}
  >
    {children}
  </Modal>
);
