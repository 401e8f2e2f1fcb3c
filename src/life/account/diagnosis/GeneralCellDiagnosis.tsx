import { useState } from 'react';
import { Text, View } from 'react-native';
import { LETTER } from '../../../account/diagnosis/diagnose';
import type { Result } from '../../../account/diagnosis/step';
import { TROUBLE } from '../../../control/contact';
import { useIntervalFaster } from '../../../data';
import { IconInfo, IconLoading, IconRight, IconTick, IconWarning } from '../../../icons/life';
import { useLife } from '../../../theme/LifeTheme';
import { Touch } from '../../../widgets/Touch';

interface Props {
  title: string;
  /** Missing while the check runs. */
  result?: Result;
  /** What people wait for, meanwhile. */
  meanwhile?: string;
  /** Shows the text of a check that has passed, too, without being asked. */
  defaultShowResult?: boolean;
  /** It has passed, and there is something to know. */
  isNotice?: boolean;
}

/** One check of a diagnosis: its title is written while it begins, and what has come of it unfolds beneath. */
export function GeneralCellDiagnosis({ title, result, meanwhile, defaultShowResult, isNotice }: Props) {
  const { styles, constants } = useLife();
  const [chosen, setChosen] = useState<boolean>();
  const line = [styles.tallRow, { paddingVertical: constants.space.s }];

  if (!result) {
    return (
      <View role="status" aria-label={`${title}, checking`} style={line}>
        <View style={styles.fill}>
          <Typed title={title} />
          {!!meanwhile && <Text style={styles.note}>{meanwhile}</Text>}
        </View>
        <IconLoading style={styles.icon} />
        <View style={styles.icon_small} />
      </View>
    );
  }
  const [outcome, text] = result;
  const hasPassed = outcome === 'passed';
  const isOpen = text !== '' && (chosen ?? (!hasPassed || !!defaultShowResult));
  const content = (
    <>
      <View style={styles.fill}>
        <Text style={styles.strong}>{title}</Text>
        {isOpen && <Text style={[styles.value, { marginTop: constants.space.xs }]}>{text}</Text>}
      </View>
      {!hasPassed && <IconWarning style={styles.icon} />}
      {hasPassed && isNotice && <IconInfo style={[styles.icon, { color: constants.btnWarningColor }]} />}
      {hasPassed && !isNotice && <IconTick style={[styles.icon, { color: constants.btnEnabledColor }]} />}
    </>
  );
  const label = [title, hasPassed ? 'passed' : TROUBLE, isOpen && text].filter(Boolean).join(', ');
  if (text === '') {
    return (
      <View role="group" aria-label={label} style={line}>
        {content}
        <View style={styles.icon_small} />
      </View>
    );
  }
  return (
    <Touch label={label} aria-expanded={isOpen} onPress={() => setChosen(!isOpen)} style={line}>
      {content}
      <IconRight style={[styles.icon_small, isOpen && { transform: [{ rotate: '90deg' }] }]} />
    </Touch>
  );
}

function Typed({ title }: { title: string }) {
  const { styles } = useLife();
  const [length, setLength] = useState(0);
  useIntervalFaster(() => setLength((now) => now + 1), length < title.length ? LETTER : undefined);
  // Else it would be heard letter by letter.
  return (
    <Text aria-hidden style={styles.strong}>
      {title.slice(0, length)}
    </Text>
  );
}
