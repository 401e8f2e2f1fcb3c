import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { useLife } from '../theme/LifeTheme';
import { type CardProps, ModalCard, ModalOption } from './layers';

/** Only the system's back action calls `setVisible`: the card goes when its owner hides it. */
interface Props extends CardProps {
  /** Stands before the icon. */
  caption: string;
  icon?: ReactNode;
  title: string;
  subtitle?: string;
  action: string;
  onAction: () => void;
}

/** A card that stays up while its owner works on something. */
export function ModalWorking({ visible, setVisible, caption, icon, title, subtitle, action, onAction }: Props) {
  const { styles, constants } = useLife();
  return (
    <ModalCard visible={visible} label={title} onBack={() => setVisible(false)}>
      <View style={[styles.row, { justifyContent: 'center', gap: constants.space.s, paddingTop: constants.space.l }]}>
        <Text style={styles.value}>{caption}</Text>
        {icon}
      </View>
      <Text role="heading" style={[styles.modal_title, { marginTop: 0 }]}>
        {title}
      </Text>
      <Text style={styles.modal_subtitle}>{subtitle}</Text>
      <ModalOption title={action} onPress={onAction} />
    </ModalCard>
  );
}
