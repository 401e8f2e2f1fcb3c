/*
 * Offers two cards, for the sleep timer and for the swing, that differ only in their words and
 * choices. Both pass pairs of title and value to ModalChoice, and the chosen value goes to the
 * owner's callback.
 */
import { splitUnitSwingTextMap } from '../../climate/labels';
import type { AcSleepTimer } from '../../protocol/words/acNames';
import { ModalChoice } from '../../widgets/choices';
import type { CardProps } from '../../widgets/layers';

/**
 * The first of each pair is for people, the second for the unit: "After 30 Minutes" stands for
 * '0.5 h'. Turning the timer off is a choice like the others, with the value 'Sleep'.
 */
const sleepTimers: readonly (readonly [title: string, timer: AcSleepTimer])[] = [
  ['After 30 Minutes', '0.5 h'],
  ['After 1 Hour', '1 h'],
  ['After 2 Hours', '2 h'],
  ['After 4 Hours', '4 h'],
  ['After 6 Hours', '6 h'],
  ['After 8 Hours', '8 h'],
  ['After 12 Hours', '12 h'],
  ['Sleep Timer Off', 'Sleep'],
];

interface SleeptimerProps extends CardProps {
  setACUnitSleeptimer: (timer: AcSleepTimer) => void;
}

export const ModalSleeptimer = ({ setACUnitSleeptimer, ...card }: SleeptimerProps) => (
  <ModalChoice
    {...card}
    title="Sleep Timer"
    subtitle="Set AC Unit to switch off"
    choices={sleepTimers}
    onChoose={setACUnitSleeptimer}
  />
);

interface SplitSwingProps extends CardProps {
  /** Codes, in the order of display. */
  splitUnitSwingArr: readonly number[];
  setSplitUnitSwing: (code: number) => void;
}

/**
 * A code without a label is shown as its number, so it can still be chosen.
 */
export const ModalSplitSwing = ({ splitUnitSwingArr, setSplitUnitSwing, ...card }: SplitSwingProps) => (
  <ModalChoice
    {...card}
    title="Swing"
    subtitle="Set Aircon swing to"
    choices={splitUnitSwingArr.map((code) => [splitUnitSwingTextMap[code] ?? String(code), code] as const)}
    onChoose={setSplitUnitSwing}
  />
);
