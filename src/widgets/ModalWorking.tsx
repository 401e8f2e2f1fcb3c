import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { useLife } from '../theme/LifeTheme';
import { ModalCard, ModalOption } from './layers';

interface ModalWorkingProps {
  modalVisible: boolean;
  /** Called by the system's back action only: the card goes when its owner hides it. */
  setVisibleFn: (visible: boolean) => void;
  icontitle: string;
  icon?: ReactNode;
  title: string;
  subtitle?: string;
  actiontitle: string;
  actionfn: () => void;
}

/** A card that stays up while its owner works on something, with one button. */
export function ModalWorking({
  modalVisible,
  setVisibleFn,
  icontitle,
  icon,
  title,
  subtitle,
  actiontitle,
  actionfn,
}: ModalWorkingProps) {
  const { styles, constants } = useLife();
  return (
    <ModalCard visible={modalVisible} label={title} onBack={() => setVisibleFn(false)}>
      <View style={[styles.row, { justifyContent: 'center', gap: constants.space.s, paddingTop: constants.space.l }]}>
        <Text style={styles.value}>{icontitle}</Text>
        {icon}
      </View>
      <Text role="heading" style={[styles.modal_title, { marginTop: 0 }]}>
        {title}
      </Text>
      <Text style={styles.modal_subtitle}>{subtitle}</Text>
      <ModalOption title={actiontitle} onPress={actionfn} />
    </ModalCard>
  );
}
