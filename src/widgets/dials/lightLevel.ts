interface Level {
  name: string;
  say: (percent: number) => string;
}

const brightness: Level = { name: 'Brightness', say: (percent) => `${percent}%` };
const speed: Level = { name: 'Speed', say: (percent) => (percent > 50 ? 'Slow' : 'Fast') };

/** What a light's slider sets: "5" is an effect that has a speed in place of a brightness. */
export const lightLevel = (fx: string | undefined): Level => (fx === '5' ? speed : brightness);

export interface LightLevelProps {
  /** Percent. */
  value: number;
  setValue: (percent: number) => void;
  /** The lowest brightness that the light allows; 100 or no number at all leaves nothing to choose. */
  brigLimit: number;
  /** The light's running effect. */
  fx?: string;
}
