/*
 * Derives the icon of a plug from words in its name. An ordered list of patterns is searched and
 * the first match decides, with IconPlug as the fallback. "Lamp fan" gets the pendant, as lamps
 * come before fans.
 */
import type { ComponentType } from 'react';

import {
  IconACMode,
  IconCoffee,
  IconPendant,
  IconPlug,
  IconPump,
  IconXmasTree,
  type LifeIconProps,
} from '../icons/life';

const Fan = ({ style }: LifeIconProps) => <IconACMode style={style} mode="Auto" />;

/** What hangs on a plug shows in its name. The first match counts. */
const plugIcons: readonly (readonly [RegExp, ComponentType<LifeIconProps>])[] = [
  [/\b(xmas|christmas)\d*\b/i, IconXmasTree],
  [/\b(light|pendant|lamp)[\ds]*\b/i, IconPendant],
  [/\b(fan|exhaust)[\ds]*\b/i, Fan],
  [/\bcoffee\d*\b/i, IconCoffee],
  [/\bpump[\ds]*\b/i, IconPump],
];

/**
 * Digits may follow a word, but other letters end the match: "Pump2" gets the pump, "Pumphouse"
 * the plain plug.
 */
export const plugIcon = (name: string) => plugIcons.find(([words]) => words.test(name))?.[1] ?? IconPlug;
