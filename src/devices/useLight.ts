import { usePanel } from '../control/panel';
import { agrees, ask } from '../control/questions';
import { type Setting, useSettings } from '../control/useSettings';
import { device } from '../protocol';
import { deviceKind } from '../protocol/words/deviceKinds';
import { lightEffects } from '../protocol/words/lightEffects';
import { canFollowMusic, dancesTo, lampWord, runningEffect, shinesInColour } from './light';
import { useMusicLights } from './musicLights';

/** While a finger looks for a colour, the lamp waits until it has come to rest. */
const REST = 1000;

/** What the panel of a lamp sets. A change that nobody would see offers to switch the lamp on. */
export function useLight() {
  const { row, change, waitsFor, inScene } = usePanel();
  const setting = useSettings(device);
  const power = setting('toggleLightPower');
  const effect = setting('setLightFx');
  const playMusic = useMusicLights(row, () => effect.set(lightEffects.none));

  const offerPower = async () => {
    if (power.value || inScene) return;
    const word = lampWord(row);
    if (await agrees(`${word} is Off`, `Would you like to turn the ${word.toLowerCase()} on?`)) power.set(true);
  };
  const visibly = <Value>({ waits, set }: Pick<Setting<Value>, 'waits' | 'set'>) => ({
    waits,
    set(value: NonNullable<Value>) {
      set(value);
      void offerPower();
    },
  });

  /** Lamps hear first whether it is a colour or a white that comes. */
  const shineIn = (colour: boolean) => {
    if (!inScene && deviceKind(row[device.at.Type] ?? '') === 'colourLight' && shinesInColour(row) !== colour)
      change(device.command('setRGBLightMode', row, colour));
  };
  const chooseColour = (packed: number) => {
    shineIn(true);
    change(device.command('setLightColorRGB', row, packed), { pause: REST });
  };
  const white = setting('setLightColorTemp');
  const chooseWhite = (warmth: number) => {
    shineIn(false);
    white.set(warmth);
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
    row,
    power,
    brightness: visibly(setting('setLightBrightness')),
    white: visibly({ ...white, set: chooseWhite }),
    colour: visibly({ waits: waitsFor(device.at.red), set: chooseColour }),
    effect: { waits: effect.waits, toggle: toggleEffect },
    speed: visibly(setting('setLightAcce')),
  };
}
