/*
 * Lays out the effects of a light as a grid of buttons, led by one for the speed. Which effects
 * there are, which one runs and how fast is read from the panel's row, while presses go to the
 * speed and effect settings of the light that is passed in. Further buttons can be handed in as
 * children and are placed last.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { usePanel } from '../../control/panel';
import { effectName, effectSpeed, effectsOf, hasColour, nextSpeed, runningEffect } from '../../devices/light';
import { ActionButton } from '../../frames/panels/ActionButton';
import {
  type Icon,
  IconAccelerator,
  IconCandle,
  IconCircadian,
  IconCouch,
  IconGame,
  IconHoliday,
  IconMusic,
  IconMusicEqualizer,
  IconReading,
  IconSync,
} from '../../icons/life';
import { accelerationNameMap, lightEffects } from '../../protocol/words/lightEffects';
import { about, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { LightPage, type LightPageProps } from './lightPages';

/**
 * Effects without an entry here are drawn with the icon of rotate.
 */
const icons: Readonly<Record<number, Icon>> = {
  [lightEffects.reading]: <IconReading />,
  [lightEffects.relaxing]: <IconCouch />,
  [lightEffects.candle]: <IconCandle />,
  [lightEffects.holiday]: <IconHoliday />,
  [lightEffects.rotate]: <IconSync />,
  [lightEffects.circadian]: <IconCircadian />,
  [lightEffects.music]: <IconMusic />,
};
const COLUMNS = 3;
/**
 * The game opens with a random hardlevel of 0, 1 or 2.
 */
const LEVELS = 3;

/** What a light can play, how fast, and a game that is played on it. */
export function EffectsPage({ light, children }: PropsWithChildren<LightPageProps>) {
  const { row, inScene } = usePanel();
  const { styles } = useLife();
  const { push } = useLifeNavigation();
  const { width, margin } = styles.option;
  const effects = effectsOf(row);
  const running = runningEffect(row);
  const speed = effectSpeed(row);
  // The speed button counts as one column, so a light with a single effect gets two columns, and
  // one with five effects is held to three. With children the full three are used, since their
  // number isn't looked at.
  const columns = children ? COLUMNS : Math.min(COLUMNS, 1 + effects.length);

  // The grid's width is counted in whole buttons, each with its margin on both sides, so that the
  // row wraps after the last column.
  return (
    <LightPage>
      <View style={[styles.row, { flexWrap: 'wrap', width: columns * (width + 2 * margin) }]}>
        <ActionButton
          label="Speed"
          caption={accelerationNameMap[speed] ?? ''}
          icon={<IconAccelerator acce={speed} />}
          loading={light.speed.waits}
          onPress={() => light.speed.set(nextSpeed(row))}
        />
        {effects.map((effect) => {
          // Only the running effect can show that it loads. Music also changes its icon while it
          // runs.
          const isRunning = effect === running;
          return (
            <ActionButton
              key={effect}
              caption={effectName(row, effect)}
              icon={
                isRunning && effect === lightEffects.music ? <IconMusicEqualizer /> : (icons[effect] ?? <IconSync />)
              }
              on={isRunning}
              loading={isRunning && light.effect.waits}
              onPress={() => light.effect.toggle(effect)}
            />
          );
        })}
        {hasColour(row) && !inScene && (
          <ActionButton
            caption="Fun"
            icon={<IconGame />}
            onPress={() => push('LifeFun', { ...about(row), hardlevel: Math.floor(Math.random() * LEVELS) })}
          />
        )}
        {children}
      </View>
    </LightPage>
  );
}
