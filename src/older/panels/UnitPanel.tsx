import { Text, View } from 'react-native';

import { acUnitFault } from '../../climate/acUnitFault';
import { indoorLevel } from '../../climate/airReadings';
import { type ClimateUnit, stepOn } from '../../climate/climateUnit';
import { splitUnitSwingTextMap } from '../../climate/labels';
import { usePanel } from '../../control/panel';
import { usePolledRows } from '../../data';
import { useFreshAir } from '../../frames/lists/AirLine';
import type { UnitPanelProps } from '../../frames/panels/ownPanels';
import { banners } from '../../icons/older';
import { degrees } from '../../looks/readings';
import { acSystem } from '../../protocol';
import { getACUnitModeNameWithUnitBrand } from '../../protocol/words/acNames';
import { about, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { BannerButton, BannerPanel, BannerRow, useIsLow } from './BannerPanel';

/** What is chosen of a unit, and where the next press leads. */
function choicesOf({ mode, fanSpeed, sleepTimer, swing, isEvaporative }: ClimateUnit) {
  const modeName = getACUnitModeNameWithUnitBrand(mode.text, mode.unitBrand);
  const timer = sleepTimer.text && sleepTimer.text !== 'Sleep' ? sleepTimer.text : 'Off';
  const swingName = splitUnitSwingTextMap[swing.value ?? 0] ?? '';
  const hasSpeeds = !isEvaporative && !fanSpeed.isFixed && fanSpeed.choices.length > 1;
  return [
    mode.choices.length > 1 && {
      name: 'Mode',
      text: modeName,
      look: (isEvaporative ? banners.coolerMode : banners.mode)(modeName),
      waits: mode.waits,
      next: () => stepOn(mode),
    },
    hasSpeeds && {
      name: 'Fan',
      text: fanSpeed.text,
      look: banners.fanSpeed(fanSpeed.text),
      waits: fanSpeed.waits,
      next: () => stepOn(fanSpeed),
    },
    {
      name: 'Sleep',
      text: timer,
      look: banners.sleepTimer(timer),
      waits: sleepTimer.waits,
      next: () => stepOn(sleepTimer),
    },
    swing.choices.length > 0 && {
      name: 'Swing',
      text: swingName,
      look: banners.swing(swing.value ?? 0, swingName),
      waits: swing.waits,
      next: () => stepOn(swing),
    },
  ].filter((choice) => choice !== false);
}

/** What whole systems tell besides: how good the air is, where that is measured, and how the unit is. */
function SystemBanners() {
  const { reported } = usePanel();
  const { push } = useLifeNavigation();
  const { uid, status = '', Extra } = acSystem.read(reported);
  const { rows: [air] = [] } = usePolledRows(['AirQuality', uid]);
  useFreshAir(reported);
  const level = indoorLevel(air);
  const says = Extra.State || status.trim();
  // On the smallest phones the power button needs the room: of a fault the note below tells.
  const isLeftOut = useIsLow() && (says === 'OK' || !!acUnitFault(reported));
  return (
    <>
      {air && level && (
        <BannerButton
          look={banners.airQuality(level)}
          label={`Indoor air quality, ${level}`}
          onPress={() => push('LifeAirQuality', about(air))}
        />
      )}
      {says && !isLeftOut && <BannerButton look={banners.status(says)} label={`Status, ${says}`} />}
    </>
  );
}

/** Split units, AC systems and all else that heats and cools. */
export function UnitPanel({ unit, tabs, offTitle, countdown, guard, note, ...frame }: UnitPanelProps) {
  const { styles, constants } = useLife();
  const isLow = useIsLow();
  const { power, temperature } = unit;
  const { row, inScene } = usePanel();
  const amounts = tabs
    .filter(({ isNumber }) => isNumber)
    .map(({ onStep, ...tab }) => ({
      ...tab,
      value: tab.isFixed ? '-- °C' : tab.value,
      onStep: onStep && ((direction: 1 | -1) => guard(() => onStep(direction))()),
    }));
  /** On low screens the notes stand beside the reading: the power button needs the room. */
  const besideNotes = {
    ...styles.row,
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: constants.space.s,
  } as const;
  return (
    <BannerPanel {...frame} amounts={amounts} note={!isLow && note}>
      <BannerRow>
        {choicesOf(unit).map(({ name, text, look, waits, next }) => (
          <BannerButton
            key={name}
            look={look}
            label={`${name}, ${text}`}
            caption={(name === 'Sleep' && countdown) || name}
            waits={waits}
            onPress={guard(next)}
          />
        ))}
        {row[1] === acSystem.group && !inScene && <SystemBanners />}
      </BannerRow>
      <View style={isLow && besideNotes}>
        <View style={isLow ? [styles.row, { gap: 8 }] : { alignItems: 'center' }}>
          <Text style={styles.title}>{degrees(temperature, '-')}</Text>
          <Text style={styles.value}>Actual Temp</Text>
          {!power.value && !!offTitle && <Text style={styles.note}>{offTitle}</Text>}
        </View>
        {isLow && note}
      </View>
    </BannerPanel>
  );
}
