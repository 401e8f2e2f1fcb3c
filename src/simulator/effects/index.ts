/** What commands do that the vocabulary doesn't say: by the group code of the address, then by name. */
import type { Effect, Home, Service } from '../home';
import { deviceEffects } from './device';

export const effects: Readonly<Record<string, Readonly<Record<string, Effect>>>> = {
  '4': deviceEffects,
};

/** Commands to no single component ("X"), but for those of the account. */
export const services: Readonly<Record<string, Service>> = {};

/** Takes up what rows say is under way (a bath that fills), and lets readings live. */
export function resume(_home: Home): void {}
