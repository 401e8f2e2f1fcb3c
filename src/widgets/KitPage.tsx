/** All widgets and icons on one page, to look at in every size and colour scheme. Only development builds have it. */
import { type ComponentType, type ReactElement, type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { brand } from '../brand/brand';
import type { IconProps } from '../icons/life';
import { lifeIcons } from '../icons/life/all';
import { olderIcons } from '../icons/older/all';
import { Face, faceNames } from '../icons/older/faces';
import { useLife } from '../theme/LifeTheme';
import { dialSamples } from './dials/samples';
import { faceStates, type IconSample, lifeIconSamples, olderIconSamples } from './iconSamples';
import { ListHeading } from './ListHeading';
import { LeftNaviPanel, NaviPanel } from './NaviPanel';
import { PlainHeader } from './PlainHeader';
import { layerSamples, questions, widgetSamples } from './samples';
import { Button } from './Touch';

/**
 * The dials join the widget samples as one more section, so a widget section called "Dials" would
 * be replaced by them. A section's title also decides its layout: it must be spelled as in
 * `wideSections` for its samples to get the full width.
 */
export function KitPage() {
  const { styles } = useLife();
  return (
    <View style={[styles.main, { flexDirection: 'row' }]}>
      <LeftNaviPanel />
      <View style={styles.fill}>
        <PlainHeader title="Widgets and icons" />
        <ScrollView>
          <Layers />
          {Object.entries({ ...widgetSamples, Dials: dialSamples }).map(([title, samples]) => (
            <Section key={title} title={title}>
              {Object.entries(samples).map(([name, sample]) => (
                <Labelled key={name} name={name} isWide={wideSections.has(title)}>
                  {sample}
                </Labelled>
              ))}
            </Section>
          ))}
          <Icons title="Icons of the life theme" icons={lifeIcons} samples={lifeIconSamples} />
          <Icons
            title="Icons of the older interface"
            icons={olderIcons}
            samples={olderIconSamples}
            color="white"
            ground={brand.brandColorModern}
          />
          <Faces />
        </ScrollView>
        <NaviPanel />
      </View>
    </View>
  );
}

/**
 * The common frame of the page: `Layers`, `Faces` and `Icons` build on it too. Its children flow
 * from left to right and wrap, so each child has to bring a width of its own.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  const { styles, constants } = useLife();
  return (
    <View>
      <ListHeading title={title} />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: constants.space.l, padding: constants.space.m }}>
        {children}
      </View>
      <View style={styles.line} />
    </View>
  );
}

/** The sections whose widgets take the width they get. */
const wideSections = new Set(['Headers', 'Fields', 'Choices', 'Backgrounds', 'Tips']);

/**
 * The name is also the `testID`, by which a test can find the sample. A wide sample lies directly
 * in the column and can stretch to its width; another one gets a row around it.
 */
function Labelled({ name, isWide, children }: { name: string; isWide: boolean; children: ReactElement }) {
  const { styles, constants } = useLife();
  // Twice 48% leaves 4% of the line for the gap between two samples; with 50% each, the gap would
  // push the second one onto the next line.
  const width = constants.isLandscape ? '48%' : '100%';
  return (
    <View testID={name} style={isWide ? { width } : { minWidth: 150 }}>
      <Text style={[styles.note, { marginBottom: constants.space.s }]}>{name}</Text>
      {isWide ? children : <View style={styles.row}>{children}</View>}
    </View>
  );
}

/** A button for each layer, and for each question. */
function Layers() {
  // The name of the open layer, or empty for none. One state serves all layers, so opening one
  // closes the other. Each layer is called on every render, open or not, and gets a setter that
  // turns its true or false into this name.
  const [open, setOpen] = useState('');
  return (
    <Section title="Over the screen">
      {Object.entries(layerSamples).map(([name, layer]) => (
        <View key={name}>
          <Button title={name} onPress={() => setOpen(name)} />
          {layer(open === name, (visible) => setOpen(visible ? name : ''))}
        </View>
      ))}
      {Object.entries(questions).map(([name, question]) => (
        <Button key={name} title={name} onPress={() => void question()} />
      ))}
    </Section>
  );
}

/** What stands on the buttons of the older interface's home. */
function Faces() {
  // The states of a face come as one string, split at a comma with a blank: "on, off" gives two. A
  // face without an entry falls back to an empty string, which splits into one empty state, so it
  // is still drawn once, without a caption.
  return (
    <Section title="Faces of the older interface">
      {faceNames.map((name) => (
        <Stated key={name} name={name} states={(faceStates[name] ?? '').split(', ')}>
          {(state) => <Face name={name} state={state} side={75} />}
        </Stated>
      ))}
    </Section>
  );
}

interface StatedProps {
  name: string;
  /**
   * They serve as React keys, so they must differ. An empty one is drawn without a caption.
   */
  states: readonly string[];
  /**
   * Called once for each state to draw it.
   */
  children: (state: string) => ReactElement;
}

const COLUMN = 160;
/** The width of most states, with the gap behind it. */
const STATE = 54;

/** Something in all its states, each with its name: over one column or two, or on a row of its own. */
function Stated({ name, states, children }: StatedProps) {
  const { styles, constants } = useLife();
  const gap = constants.space.l;
  // An estimate of the columns needed: 2 states take 108 / 160, so 1 column; 3 take 162 / 160, so
  // 2; 6 take 324 / 160, so 3, which means a whole row.
  const columns = Math.ceil((states.length * STATE) / COLUMN);
  // Two columns also cover the gap between them, 320 + `gap`, so that the block lines up with two
  // single ones and their gap.
  const width = columns > 2 ? ({ width: '100%' } as const) : { minWidth: columns * (COLUMN + gap) - gap };
  return (
    <View testID={name} style={[width, { maxWidth: '100%', gap: constants.space.xs }]}>
      <Text style={[styles.note, { fontSize: 11 }]}>{name}</Text>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: constants.space.s }}>
        {states.map((state) => (
          <View key={state} style={{ alignItems: 'center' }}>
            {children(state)}
            {!!state && <Text style={[styles.note, { fontSize: 9 }]}>{state}</Text>}
          </View>
        ))}
      </View>
    </View>
  );
}

interface IconsProps {
  title: string;
  icons: Record<string, ComponentType<IconProps & { iconColor?: string }>>;
  samples: Readonly<Record<string, IconSample>>;
  /**
   * Reaches the icon twice, within its style and as `iconColor`.
   */
  color?: string;
  /**
   * Lies behind the icons whose sample names no ground of its own.
   */
  ground?: string;
}

const sides = [24, 32, 72];

/** Each icon in all its states, as large as one chooses. */
function Icons({ title, icons, samples, color, ground }: IconsProps) {
  const { styles, constants } = useLife();
  // Has to be one of `sides`, or no button would show as pressed at first.
  const [side, setSide] = useState(32);
  return (
    <Section title={title}>
      <View style={[styles.row, { width: '100%', flexWrap: 'wrap', gap: constants.space.s }]}>
        {sides.map((points) => (
          <Button
            key={points}
            title={`${points} points`}
            aria-pressed={points === side}
            style={points !== side && { opacity: 0.5 }}
            onPress={() => setSide(points)}
          />
        ))}
      </View>
      {Object.entries(icons).map(([name, Icon]) => {
        // An icon without a sample still appears: once, in a single unnamed state without extra
        // props, on the ground of its section.
        const { ground: ownGround = ground, style, states = { '': {} } } = samples[name] ?? {};
        // A sample may give one ground for all states or an object with a ground for each; a state
        // that the object lacks gets no background.
        const groundOf = (state: string) => (typeof ownGround === 'object' ? ownGround[state] : ownGround);
        // Later entries win: the chosen side overrides the size in `styles.icon`, and the sample's
        // own style overrides both side and colour. An icon whose sample sets a width therefore
        // keeps it whichever button is pressed.
        const look = StyleSheet.flatten([styles.icon, !!color && { color }, { width: side, height: side }, style]);
        return (
          <Stated key={name} name={name} states={Object.keys(states)}>
            {(state) => (
              <View style={[styles.centred, box, { backgroundColor: groundOf(state) }]}>
                <Icon style={look} iconColor={color} {...states[state]} />
              </View>
            )}
          </Stated>
        );
      })}
    </Section>
  );
}

/**
 * With the padding on both sides, icons of 24 points would take 36 and are widened to 44; those of
 * 32 take just 44, and those of 72 take 84.
 */
const box = { minWidth: 44, minHeight: 44, padding: 6, borderRadius: 8 };
