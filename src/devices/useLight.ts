import { usePanel } from '../control/panel';
import { agrees, ask } from '../control/questions';
import { useShownValue } from '../control/shownValue';
import { type Setting, useSettings } from '../control/useSettings';
import { useTimeout } from '../data';
import { device } from '../protocol';
import { rowAfter } from '../protocol/outcome';
import { lightEffects } from '../protocol/words/lightEffects';
import { canFollowMusic, colourOf, dancesTo, runningEffect } from './light';
import { useMusicLights } from './musicLights';

/** While a finger looks for a colour, the lamp waits until it has come to rest. */
const REST = 1000;

/** What the panel of a lamp sets. A change that nobody would see offers to switch the lamp on. */
export function useLight() {
  const { row, change, waitsFor, inScene } = usePanel();
  const setting = useSettings(device);
  const later = useTimeout();
  const playMusic = useMusicLights(row);
  const [colour, showColour] = useShownValue(colourOf(row));
  const setColour = (packed: number) => device.command('setLightColorRGB', row, packed);
  const power = setting('toggleLightPower');
  const white = setting('setLightColorTemp');
  const effect = setting('setLightFx');

  const offerPower = async () => {
    if (power.value || inScene) return;
    if (await agrees('Light is Off', 'Would you like to turn the light on?')) power.set(true);
  };
  const visibly = <Value>({ waits, set }: Pick<Setting<Value>, 'waits' | 'set'>) => ({
    waits,
    set(value: NonNullable<Value>) {
      set(value);
      void offerPower();
    },
  });

  const chooseWhite = (percent: number) => {
    later.now('colour'); // it was chosen first, and the lamp must end in the last choice
    white.set(percent);
  };
  const chooseColour = (packed: number) => {
    const send = () => change(setColour(packed));
    showColour(packed);
    if (inScene) send();
    else later('colour', REST, send);
  };
  const chooseEffect = (chosen: number) => {
    if (!inScene && dancesTo(row, chosen)) playMusic(true);
    else if (!inScene && dancesTo(row, runningEffect(row))) playMusic(false);
    effect.set(chosen);
  };
  const toggleEffect = (tapped: number) => {
    if (dancesTo(row, tapped) && !canFollowMusic(row)) void ask('RGB Lights music effect need local Wi-Fi to work.');
    else visibly({ ...effect, set: chooseEffect }).set(tapped === runningEffect(row) ? lightEffects.none : tapped);
  };

  return {
    /** The lamp with the colour that the finger is on. */
    row: colour === colourOf(row) ? row : rowAfter(row, setColour(colour)),
    power,
    brightness: visibly(setting('setLightBrightness')),
    white: visibly({ ...white, set: chooseWhite }),
    colour: visibly({ waits: waitsFor(device.at.red), set: chooseColour }),
    effect: { waits: effect.waits, toggle: toggleEffect },
    speed: visibly(setting('setLightAcce')),
  };
}
