import type { PropsWithChildren } from 'react';
import { Text, View } from 'react-native';
import { TROUBLE } from '../../control/contact';

import { IconLoading, IconRight, IconWarning } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

interface Props {
  title: string;
  isDetail?: boolean;
  warns?: boolean;
  /** What stands there in words, for people who don't see it. */
  says?: string;
  /** Leads on, or unfolds what follows. */
  onPress?: () => void;
  /** Whether the lines that it unfolds are there. */
  isOpen?: boolean;
}

/** A line of a settings page: what it is about at the left, its value or control at the right. */
export function LineFrame({ title, isDetail, warns, says, onPress, isOpen, children }: PropsWithChildren<Props>) {
  const { styles, constants } = useLife();
  const line = [styles.tallRow, { width: '100%' as const }];
  const content = (
    <>
      <Text
        numberOfLines={2}
        style={[
          isDetail ? styles.text : styles.strong,
          { flexGrow: 1, flexShrink: 1 },
          isDetail && { marginLeft: constants.space.m },
        ]}
      >
        {title}
      </Text>
      {children}
      {warns && <IconWarning style={styles.icon} />}
    </>
  );
  if (!onPress) return <View style={line}>{content}</View>;
  return (
    <Touch
      label={[title, says, warns && TROUBLE].filter(Boolean).join(', ')}
      aria-expanded={isOpen}
      onPress={onPress}
      style={line}
    >
      {content}
      <IconRight style={[styles.icon, isOpen && { transform: [{ rotate: '90deg' }] }]} />
    </Touch>
  );
}

interface ValueProps {
  text: string;
  waits?: boolean;
}

/** A long value makes room for the title, up to half of the line. The title gives up nothing before: a hair less would wrap it. */
const long = { flexShrink: 9999, minWidth: '45%' } as const;
/** A few letters keep to one line, and leave the title all they don't need. */
const short = { flexShrink: 0 };
const FEW = 12;

/** What is set; while a change waits, a spinner turns beside it. */
export function ValueText({ text, waits }: ValueProps) {
  const { styles } = useLife();
  return (
    <>
      {waits && <IconLoading style={styles.icon} />}
      {text !== '' && (
        <Text style={[styles.value, { textAlign: 'right' }, text.length <= FEW ? short : long]}>{text}</Text>
      )}
    </>
  );
}
