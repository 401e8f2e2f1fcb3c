import type { ReactNode } from 'react';
import { View } from 'react-native';

interface FormProps {
  /** Asked by what fills forms in by itself. The form's own button and return key needn't ask. */
  onSubmit: () => void;
  children: ReactNode;
}

/** Fields that belong together. Password managers on phones go by the fields alone. */
export const Form = ({ children }: FormProps) => <View>{children}</View>;
