/*
 * Shows the action buttons of an air conditioner and owns the two cards that some of them open.
 * Power and quiet switch at once, while the sleep timer and swing buttons only open a card, whose
 * choice is then sent. Each button's press goes through the guard, so a refused action neither
 * sends nor opens anything. A button is disabled and shown as loading while its own setting waits.
 */
import { useState } from 'react';
import type { ClimateUnit } from '../../climate/climateUnit';
import { acunitSleeptimerTextMap, splitUnitSwingTextMap } from '../../climate/labels';
import { ActionButton } from '../../frames/panels/ActionButton';
import { IconMoon, IconPower, IconSleeptimer, IconSwing } from '../../icons/life';
import { ModalSleeptimer, ModalSplitSwing } from './optionPickers';

interface Guarded {
  /** Makes an action tell why, where it's refused. */
  guard: (action: () => void) => () => void;
}

interface Props extends Guarded {
  unit: ClimateUnit;
  /** Time left until the sleep timer ends. */
  countdown?: string;
}

/**
 * Sends the opposite of the value shown, so it's disabled while a change waits: a second press
 * would start from a value that isn't settled.
 */
export const UnitPower = ({ power, guard }: Guarded & Pick<ClimateUnit, 'power'>) => (
  <ActionButton
    label="Power"
    caption={power.text}
    icon={<IconPower />}
    on={power.value}
    loading={power.waits}
    disabled={power.waits}
    onPress={guard(() => power.set(!power.value))}
  />
);

/**
 * A unit may have no quiet setting, but this button requires one. Whoever uses it has to check
 * first, as UnitActions does.
 */
export const QuietButton = ({ quiet, guard }: Guarded & Required<Pick<ClimateUnit, 'quiet'>>) => (
  <ActionButton
    label="Quiet"
    caption={quiet.value ? 'Quiet On' : 'Quiet Off'}
    icon={<IconMoon />}
    on={quiet.value}
    loading={quiet.waits}
    disabled={quiet.waits}
    onPress={guard(() => quiet.set(!quiet.value))}
  />
);

/** The buttons under the panel of every air conditioner, with the cards that they open. */
export function UnitActions({ unit: { power, sleepTimer, swing, quiet }, countdown, guard }: Props) {
  // One state for both cards, so that at most one is open; undefined means none.
  const [card, setCard] = useState<'sleep' | 'swing'>();
  const close = () => setCard(undefined);
  // The sleep caption is the first of these that exists: the countdown, the label for the timer's
  // text, the text itself. An empty text is looked up as 'Sleep'. Swing appears only where there
  // are choices, and counts as on only while the unit has power.
  return (
    <>
      {quiet && <QuietButton quiet={quiet} guard={guard} />}
      <ActionButton
        label="Sleep timer"
        caption={countdown ?? acunitSleeptimerTextMap[sleepTimer.text || 'Sleep'] ?? sleepTimer.text}
        icon={<IconSleeptimer />}
        on={sleepTimer.isActive}
        loading={sleepTimer.waits}
        disabled={sleepTimer.waits}
        onPress={guard(() => setCard('sleep'))}
      />
      {swing.choices.length > 0 && (
        <ActionButton
          label="Swing"
          caption={splitUnitSwingTextMap[swing.value ?? 0] ?? 'Swing'}
          icon={<IconSwing swingmode={swing.value} />}
          on={power.value && !!swing.value}
          loading={swing.waits}
          disabled={swing.waits}
          onPress={guard(() => setCard('swing'))}
        />
      )}
      <UnitPower power={power} guard={guard} />
      <ModalSleeptimer
        visible={card === 'sleep'}
        setVisible={close}
        setACUnitSleeptimer={(timer) => {
          // The card closes without waiting for the unit; from then on the button shows the wait.
          close();
          sleepTimer.set(timer);
        }}
      />
      <ModalSplitSwing
        visible={card === 'swing'}
        setVisible={close}
        splitUnitSwingArr={swing.choices}
        setSplitUnitSwing={(code) => {
          close();
          swing.set(code);
        }}
      />
    </>
  );
}
