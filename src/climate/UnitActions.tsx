import { useState } from 'react';

import { IconPower, IconSleeptimer, IconSwing } from '../icons/life';
import { ActionButton } from '../panels/ActionButton';
import type { ClimateUnit } from './climateUnit';
import { acunitSleeptimerTextMap, splitUnitSwingTextMap } from './labels';
import { ModalSleeptimer, ModalSplitSwing } from './optionPickers';

/** Makes an action tell why, where it's refused. */
export type Guard = (action: () => void) => () => void;

interface Props {
  unit: ClimateUnit;
  /** Time left until the sleep timer ends. */
  countdown?: string;
  guard: Guard;
}

/** The buttons under the panel of every air conditioner, with the cards that they open. */
export function UnitActions({ unit: { power, sleepTimer, swing }, countdown, guard }: Props) {
  const [card, setCard] = useState<'sleep' | 'swing'>();
  const close = () => setCard(undefined);
  return (
    <>
      <ActionButton
        label="Sleep timer"
        caption={countdown ?? acunitSleeptimerTextMap[sleepTimer.text] ?? sleepTimer.text}
        icon={IconSleeptimer}
        on={sleepTimer.isActive}
        loading={sleepTimer.waits}
        disabled={sleepTimer.waits}
        onPress={guard(() => setCard('sleep'))}
      />
      {swing.choices.length > 0 && (
        <ActionButton
          label="Swing"
          caption={splitUnitSwingTextMap[swing.value ?? 0] ?? 'Swing'}
          icon={({ style }) => <IconSwing style={style} swingmode={swing.value} />}
          on={power.value && !!swing.value}
          loading={swing.waits}
          disabled={swing.waits}
          onPress={guard(() => setCard('swing'))}
        />
      )}
      <ActionButton
        label="Power"
        caption={power.text}
        icon={IconPower}
        on={power.value}
        loading={power.waits}
        disabled={power.waits}
        onPress={guard(() => power.set(!power.value))}
      />
      <ModalSleeptimer
        modalVisible={card === 'sleep'}
        setVisibleFn={close}
        setACUnitSleeptimerFn={(timer) => {
          close();
          sleepTimer.set(timer);
        }}
      />
      <ModalSplitSwing
        modalVisible={card === 'swing'}
        setVisibleFn={close}
        splitUnitSwingArr={swing.choices}
        setSplitUnitSwingFn={(code) => {
          close();
          swing.set(code);
        }}
      />
    </>
  );
}
