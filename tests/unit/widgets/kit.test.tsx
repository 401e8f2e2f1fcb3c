/*
 * Draws every icon, face, dial, widget and layer sample once and looks for signs of a broken
 * picture. The samples are first gathered into records from name to element; each record, or group
 * of widgets, becomes one test. A test fails with the names of its faulty members, or if anything
 * was written to console.error.
 */
import type { ComponentType, ReactNode } from 'react';
import { afterEach, expect, test, vi } from 'vitest';

import type { IconProps } from '../../../src/icons/life';
import { lifeIcons } from '../../../src/icons/life/all';
import { olderIcons } from '../../../src/icons/older/all';
import { Face, faceNames } from '../../../src/icons/older/faces';
import { dialSamples } from '../../../src/widgets/dials/samples';
import { faceStates, type IconSample, lifeIconSamples, olderIconSamples } from '../../../src/widgets/iconSamples';
import { layerSamples, widgetSamples } from '../../../src/widgets/samples';
import { show } from './show';

type Drawn = Readonly<Record<string, ReactNode>>;

const eachOf = <Value,>(record: Readonly<Record<string, Value>>, draw: (value: Value, name: string) => ReactNode) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, draw(value, name)]));

const square = { width: 30, height: 30 };

/** Without a style, with one, with several, and in all states. */
const icons = (
  set: Readonly<Record<string, ComponentType<IconProps>>>,
  samples: Readonly<Record<string, IconSample>>,
) =>
  eachOf(set, (Icon, name) => (
    <>
      <Icon />
      <Icon style={square} />
      <Icon style={[square, { color: 'red' }]} />
      {Object.entries(samples[name]?.states ?? {}).map(([state, properties]) => (
        <Icon key={state} {...properties} />
      ))}
    </>
  ));

const faces = Object.fromEntries(
  faceNames.map((name) => [
    name,
    (faceStates[name] ?? '').split(', ').map((state) => <Face key={state} name={name} state={state} side={75} />),
  ]),
);

afterEach(() => void vi.restoreAllMocks());

test.each<[string, Drawn]>([
  ['icon of the life theme', icons(lifeIcons, lifeIconSamples)],
  ['icon of the older interface', icons(olderIcons, olderIconSamples)],
  ['face of a button', faces],
  ...Object.entries(widgetSamples),
  ['dial', dialSamples],
  ['layer', eachOf(layerSamples, (layer) => layer(true, () => {}))],
])('each %s can be drawn, and lacks no picture', (_, members) => {
  // The spy keeps the calls, among them React's own warnings, and still prints them.
  const complaints = vi.spyOn(console, 'error');
  const faulty = Object.entries(members).filter(([, member]) => {
    // The base element is the whole body, so layers drawn outside the render container are
    // searched too.
    const { baseElement, unmount } = show(member);
    // A path must begin with a move, M; one without any d is caught as well.
    const isFaulty = /NaN|undefined/.test(baseElement.innerHTML) || baseElement.querySelector('path:not([d^="M"])');
    // Without this the markup would stay in the body and be held against the next member.
    unmount();
    return isFaulty;
  });
  expect(faulty.map(([name]) => name)).toEqual([]);
  expect(complaints.mock.calls).toEqual([]);
});
