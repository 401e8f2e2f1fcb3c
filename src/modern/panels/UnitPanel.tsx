/*
 * Draws a unit that heats or cools as a panel of banners above its temperature. Tabs that move on
 * to a next choice become buttons, and those that step up and down, or have no banner, go to the
 * frame as amounts. Sleep timer and swing come from the unit itself. Every press passes through
 * guard, which the caller provides.
 */
import { Text, View } from 'react-native';
import { stepOn } from '../../climate/climateUnit';
import { splitUnitSwingTextMap } from '../../climate/labels';
import { banners } from '../../icons/modern';
import type { UnitPanelProps } from '../../life/panels/ownPanels';
import { useLife } from '../../theme/LifeTheme';
import { tempToDisp1F } from '../../values/temperature';
import { BannerButton, BannerPanel, BannerRow } from './BannerPanel';

/** Split units, AC systems and all others that heat and cool: each press of a banner leads on to the next choice. */
export function UnitPanel({ unit, tabs, offTitle, countdown, guard, ...frame }: UnitPanelProps) {
  const { styles } = useLife();
  const { isEvaporative, power, sleepTimer, swing, temperature } = unit;
  // The keys are names of tabs. A tab with onNext needs an entry here, as its button calls the
  // look without testing for one.
  const looks = { Mode: isEvaporative ? banners.coolerMode : banners.mode, 'Fan Speed': banners.fanSpeed };
  // The filter makes a new array and toReversed another, so the caller's tabs keep their order.
  const choices = tabs.filter(({ onNext }) => onNext).toReversed(); // the mode first
  // An empty text counts as no timer too, which ?? would let through.
  const timer = sleepTimer.text || 'Sleep';
  // An unset swing is looked up as 0, and a value without a name gives an empty text.
  const swingName = splitUnitSwingTextMap[swing.value ?? 0] ?? '';
  // In the amounts, guard returns a handler that is called at once, since onStep has to pass its
  // direction on.
  return (
    <BannerPanel
      {...frame}
      amounts={tabs
        .filter((tab) => tab.onStep || !(tab.name in looks))
        .map((tab) => ({ ...tab, onStep: tab.onStep && ((direction) => guard(() => tab.onStep?.(direction))()) }))}
    >
      <BannerRow>
        {choices.map(({ name, value, waits, onNext }) => (
          <BannerButton
            key={name}
            look={looks[name as keyof typeof looks](value)}
            label={`${name}, ${value}`}
            caption={name}
            waits={waits}
            onPress={guard(() => onNext?.())}
          />
        ))}
        <BannerButton
          look={banners.sleepTimer(timer)}
          label={`Sleep timer, ${countdown ?? timer}`}
          caption={countdown ?? 'Sleep'}
          waits={sleepTimer.waits}
          onPress={guard(() => stepOn(sleepTimer))}
        />
        {swing.choices.length > 0 && (
          <BannerButton
            look={banners.swing(swing.value ?? 0, swingName)}
            label={`Swing, ${swingName}`}
            caption="Swing"
            waits={swing.waits}
            onPress={guard(() => stepOn(swing))}
          />
        )}
      </BannerRow>
      <View style={{ alignItems: 'center' }}>
        <Text style={styles.title}>{temperature ? `${tempToDisp1F(temperature)}°C` : '-'}</Text>
        <Text style={styles.value}>Actual Temp</Text>
        {!power.value && !!offTitle && <Text style={styles.note}>{offTitle}</Text>}
      </View>
    </BannerPanel>
  );
}
