/** What the maker's log tells about an AC system, as cards. They send nothing: their owner does. */
import { Text, View } from 'react-native';
import type { Advice } from '../../climate/advice';
import { type Performance, performanceVerdicts } from '../../climate/performance';
import { useLastOf } from '../../control/shownValue';
import { IconACMode, IconRight, IconWendex } from '../../icons/life';
import { darkModeColorMap, modeColorMap } from '../../looks/modeColors';
import { useLife } from '../../theme/LifeTheme';
import { GemCard } from '../../widgets/GemCard';
import type { CardProps } from '../../widgets/layers';
import { GraphSetpointSaving } from './AdviceGraphs';

/**
 * Takes tenths and keeps one decimal even for whole numbers: 235 gives "23.5" and 240 gives
 * "24.0".
 */
const oneDecimal = (tenths: number) => (tenths / 10).toFixed(1);

/**
 * The keys are the kinds exactly as the advice spells them. The Record type demands a title for
 * each kind, so a new kind doesn't compile until it has one here.
 */
export const adviceTitles: Readonly<Record<Advice['kind'], string>> = {
  OutIsCoolerEnableWendex: 'Enable Wendex',
  AjudtSetpointToSave: 'Save Energy',
  MajorityMode: 'Change Mode',
};

/**
 * Has no default case on purpose of the types: with strict checks, a kind that isn't handled fails
 * to compile, since the function must return a string.
 */
function adviceText(advice: Advice): string {
  switch (advice.kind) {
    case 'OutIsCoolerEnableWendex':
      return `Current outdoor temperature in your area is ${oneDecimal(advice.outdoor)}°C, cooler than your setpoint. Turning on Wendex can save you 90% of your energy bill.\n\nWould you like to turn on Wendex?`;
    // The share is in tenths of a percent here, so 624 reads "62.4%". The share of the setpoint
    // advice below is printed as it comes.
    case 'MajorityMode': {
      const weather = advice.mode === 'Cool' ? 'the heat intensifies' : 'the chill deepens';
      return `${oneDecimal(advice.share)}% of your neighbours are already running their aircons in ${advice.mode} mode as ${weather}.\n\nWould you like to switch your aircon to ${advice.mode} mode?`;
    }
    case 'AjudtSetpointToSave': {
      const { to, mode, saving, share } = advice;
      // The setpoint comes in tenths of a degree, the same number that a "yes" later turns into
      // degrees.
      const setpoint = oneDecimal(advice.setpoint);
      // Heating saves with a lower setpoint, anything else with a higher one. A setpoint of 210 in
      // Heat reads "down to 21.0°C".
      const way = mode === 'Heat' ? 'down' : 'up';
      return to === 'OutMajority'
        ? `${share}% of your neighbours are running their aircons at setpoint ${setpoint}°C or beyond. You can save ${saving}% of your current energy usage if match your setpoint ${way} to ${setpoint}°C.\n\nWould you like to set to ${setpoint}°C ?`
        : `You can save ${saving}% of your current energy usage by only turning setpoint ${way} 1 degree(to ${setpoint}°C). That's ${share}% of your neighbours' choice.\n\nWould you like to set to ${setpoint}°C ?`;
    }
  }
}

/**
 * Has one picture for each kind, as adviceText has one text. A change of mode is drawn as an arrow
 * from the present mode to the advised one.
 */
function AdvicePicture({ advice }: { advice: Advice }) {
  const { styles, constants } = useLife();
  const side = styles.icon_large.height * 2;
  const icon = { width: side, height: side, color: constants.primaryTextColor };
  switch (advice.kind) {
    case 'OutIsCoolerEnableWendex':
      return <IconWendex style={icon} aircolor="lightskyblue" />;
    case 'MajorityMode':
      return (
        <View style={[styles.row, { gap: constants.space.m }]}>
          <IconACMode style={icon} mode={advice.present} forceColor={modeColorMap[advice.present]} />
          <IconRight style={styles.icon} />
          <IconACMode style={icon} mode={advice.mode} forceColor={darkModeColorMap[advice.mode]} />
        </View>
      );
    // The graph keeps the icon's width but is 1.6 times as high: a side of 100 gives 100 by 160.
    // Its direction follows the same rule as the word in the text.
    case 'AjudtSetpointToSave':
      return (
        <GraphSetpointSaving
          style={{ ...icon, height: side * 1.6 }}
          upordown={advice.mode === 'Heat' ? 'down' : 'up'}
          percentage={advice.saving}
        />
      );
  }
}

interface SuggestionProps extends CardProps {
  wizardGem?: Advice;
  enableWendex: () => void;
  switchMode: (mode: 'Cool' | 'Heat') => void;
  /** Degrees. */
  adjustSetpoint: (setpoint: number) => void;
}

export function ModalGemSuggestion({ wizardGem, ...props }: SuggestionProps) {
  // Takes the three callbacks out, so that only what belongs to the card itself is passed on to
  // GemCard.
  const { enableWendex, switchMode, adjustSetpoint, ...card } = props;
  const { styles } = useLife();
  // Title, picture, text and the action on "yes" all use this one value, so what is carried out is
  // what the card says. It may be undefined, which leaves the card without title or content.
  const advice = useLastOf(wizardGem);
  // Calls at most one callback, as an advice has a single kind, and none without advice.
  const follow = () => {
    if (advice?.kind === 'OutIsCoolerEnableWendex') enableWendex();
    if (advice?.kind === 'MajorityMode') switchMode(advice.mode);
    // The callback takes degrees and the advice holds tenths: 235 is passed on as 23.5.
    if (advice?.kind === 'AjudtSetpointToSave') adjustSetpoint(advice.setpoint / 10);
  };
  return (
    <GemCard {...card} title={advice ? adviceTitles[advice.kind] : ''} onYes={follow}>
      {advice && (
        <>
          <AdvicePicture advice={advice} />
          <Text style={[styles.text, { alignSelf: 'stretch' }]}>{adviceText(advice)}</Text>
        </>
      )}
    </GemCard>
  );
}

interface SavingProps extends CardProps {
  /**
   * The saving is ready-made text, shown without conversion.
   */
  wizardGem?: { summary: string; name: string; saving: string };
}

export function ModalGemSaving({ wizardGem, ...card }: SavingProps) {
  const { styles } = useLife();
  // Without a gem the empty object lets each of the three texts fall back to an empty one.
  const { summary = '', name = '', saving = '' } = useLastOf(wizardGem) ?? {};
  return (
    <GemCard {...card} title="Estimate Cost Saving">
      <Text style={[styles.note, { textAlign: 'center' }]}>{summary}</Text>
      <Text style={styles.text}>{name}</Text>
      <Text style={styles.reading}>{saving}</Text>
    </GemCard>
  );
}

export function ModalGemPerf({ wizardGem, ...card }: CardProps & { wizardGem?: Performance }) {
  const { styles } = useLife();
  const performance = useLastOf(wizardGem);
  // Each verdict is its own React key, so the verdicts of one performance have to differ from each
  // other.
  return (
    <GemCard {...card} title="Performance">
      {performance &&
        performanceVerdicts(performance).map((verdict) => (
          <Text key={verdict} style={[styles.text, { alignSelf: 'stretch' }]}>
            {verdict}
          </Text>
        ))}
    </GemCard>
  );
}
