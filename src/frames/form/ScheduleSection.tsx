/*
 * Shows a schedule as a switch and, once a time is set, as lines that open the card for one
 * setting each. The schedule belongs to the parent: changes go out whole through onChange, from
 * the switch as well as from the card. Only which card is open is kept here.
 */
import { useState } from 'react';

import type { SceneSchedule } from '../../protocol/texts/sceneSchedule';
import { clockWords, timesWords } from '../../scenes/scheduleWords';
import { readableRepeatInt } from '../../values/days';
import { RichSwitch } from '../../widgets/RichSwitch';
import { FormSection } from './FormPage';
import { LineFrame, ValueText } from './LineFrame';
import { ModalSceneScheduleSet, type ScheduleSetting } from './ModalSceneScheduleSet';

interface Props {
  schedule: SceneSchedule;
  onChange: (schedule: SceneSchedule) => void;
  /** It ends by itself. */
  hasNoStop?: boolean;
  /** What happens then. */
  label?: string;
}

/** The times at which something runs by itself. */
export function ScheduleSection({ schedule, onChange, hasNoStop, label = 'Runs by itself' }: Props) {
  const [setting, setSetting] = useState<ScheduleSetting>();
  const { times, days, enabled } = schedule;
  const isSet = !!times.start || !!times.stop;
  // The titles are also the names of the settings: a pressed line hands its title to setSetting,
  // so a title can't be reworded on its own.
  const lines = [
    ['Start Time', clockWords(times.start)],
    ...(hasNoStop ? [] : [['Stop Time', clockWords(times.stop)] as const]),
    ['Repeat', readableRepeatInt(days)],
  ] as const;
  return (
    <FormSection title="Schedule">
      <LineFrame title={isSet ? timesWords(times) : label}>
        <RichSwitch
          label={label}
          value={enabled}
          reset={schedule}
          onChange={(undo) => {
            // Switching off always goes through, switching on only with a time and at least one
            // day. With a start at 7:00 and days at 0, onChange isn't called; the "Repeat" card
            // opens instead. Without a time, the card for the start does.
            if (enabled || (isSet && days > 0)) return onChange({ ...schedule, enabled: !enabled });
            undo();
            setSetting(isSet ? 'Repeat' : 'Start Time');
          }}
        />
      </LineFrame>
      {isSet &&
        lines.map(([title, value]) => (
          <LineFrame key={title} title={title} says={value} onPress={() => setSetting(title as ScheduleSetting)}>
            <ValueText text={value} />
          </LineFrame>
        ))}
      <ModalSceneScheduleSet
        setting={setting}
        schedule={schedule}
        onApply={onChange}
        onClose={() => setSetting(undefined)}
      />
    </FormSection>
  );
}
