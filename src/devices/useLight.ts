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
  const toShineIn = (colour: boolean) => {
    const hasBoth = deviceKind(device.read(row).Type) === 'colourLight';
    return hasBoth && shinesInColour(row) !== colour ? [device.command('setRGBLightMode', row, colour)] : [];
  };
  const chooseColour = (packed: number) =>
    change(device.command('setLightColorRGB', row, packed), { after: toShineIn(true), pause: REST });
  const chooseWhite = (warmth: number) =>
    change(device.command('setLightColorTemp', row, warmth), { after: toShineIn(false) });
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
    white: visibly({ waits: waitsFor(device.at.colourTemp), set: chooseWhite }),
    colour: visibly({ waits: waitsFor(device.at.red), set: chooseColour }),
    effect: { waits: effect.waits, toggle: toggleEffect },
    speed: visibly(setting('setLightAcce')),
  };
}
