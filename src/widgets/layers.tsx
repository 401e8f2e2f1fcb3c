/** The frames of everything that lies over a screen: the layer itself, a card in its middle, a line to choose in a card. */
import { type ReactNode, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, type StyleProp, Text, View, type ViewStyle } from 'react-native';

import { useWhileShown } from '../data';
import { IconClose, IconLoading } from '../icons/life';
import { Overlay } from '../platform/Overlay';
import { useLife, useScreenInsets } from '../theme/LifeTheme';
import { TapArea } from './TapArea';
import { Touch } from './Touch';

interface LayerProps {
  visible: boolean;
  /** What a screen reader calls the layer. */
  label: string;
  /** The system's back action, and Escape in a browser. */
  onBack: () => void;
  /** A press on anything that has no use of its own. */
  onPressOutside?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Covers the whole screen, status bar included; the screen beneath takes no touches and no focus, nor does a layer that goes.
 * While another screen covers its own, as a call does, it waits.
 */
export function Layer({ visible, label, onBack, onPressOutside, style, children }: LayerProps) {
  const { styles } = useLife();
  const [isCovered, setCovered] = useState(false);
  useWhileShown(
    () => {
      setCovered(false);
      return () => setCovered(true);
    },
    undefined,
    { goesOn: true },
  );
  const isOpen = visible && !isCovered;
  return (
    <Overlay visible={isOpen} label={label} onBack={() => isOpen && onBack()}>
      <TapArea onTap={isOpen ? onPressOutside : undefined} style={[styles.fill, style]}>
        {children}
      </TapArea>
    </Overlay>
  );
}

/** What a card takes that its owner opens and closes. */
export interface CardProps {
  visible: boolean;
  setVisible: (visible: boolean) => void;
}

interface ModalCardProps extends Omit<LayerProps, 'label' | 'style'> {
  /** Where the card has no title. */
  label?: string;
  title?: string;
  subtitle?: string;
  /** It has a button of its own that leads back. */
  canClose?: boolean;
}

/** A card in the middle of what the keyboard leaves of the screen; what doesn't fit scrolls. */
export function ModalCard({ title, subtitle, label, canClose, children, ...layer }: ModalCardProps) {
  const { styles, constants } = useLife();
  const { top, right, bottom, left } = useScreenInsets();
  const said = label ?? [title, subtitle].filter(Boolean).join('. ');
  const free = { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left };
  return (
    <Layer label={said} style={[free, { backgroundColor: constants.shadeColor }]} {...layer}>
      <KeyboardAvoidingView behavior="padding" style={styles.main_centered}>
        <View style={styles.modal_sites}>
          <ScrollView nestedScrollEnabled bounces={false} keyboardShouldPersistTaps="handled">
            {canClose && (
              <Touch label="Close" onPress={layer.onBack} style={[styles.touch, { alignSelf: 'flex-end' }]}>
                <IconClose style={styles.icon} />
              </Touch>
            )}
            {!!title && (
              <Text role="heading" style={[styles.modal_title, canClose && { marginTop: 0 }]}>
                {title}
              </Text>
            )}
            {!!subtitle && <Text style={styles.modal_subtitle}>{subtitle}</Text>}
            {children}
          </ScrollView>
        </View>
      </KeyboardAvoidingView>
    </Layer>
  );
}

interface ModalOptionProps {
  title: string;
  onPress: () => void;
  /** The text's; by default the active colour. */
  color?: string;
  disabled?: boolean;
  /** What it has set off is under way: a spinner turns in place of its text. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One of a card's choices, under a line. */
export function ModalOption({ title, onPress, color, disabled, loading, style }: ModalOptionProps) {
  const { styles } = useLife();
  return (
    <View style={style}>
      <View style={styles.modal_line} />
      <Touch
        label={title}
        aria-busy={loading}
        disabled={disabled || loading}
        onPress={onPress}
        style={[styles.modal_option, disabled && !loading && { opacity: 0.5 }]}
      >
        {loading ? (
          <IconLoading style={styles.icon} />
        ) : (
          <Text style={[styles.modal_button, !!color && { color }]}>{title}</Text>
        )}
      </Touch>
    </View>
  );
}
