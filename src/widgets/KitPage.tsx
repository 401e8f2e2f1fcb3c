/** All widgets and icons on one page, to look at in every size and colour scheme. Only development builds have it. */
import { type ComponentType, type ReactElement, type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { brand } from '../brand/brand';
import { type IconProps, lifeIcons } from '../icons/life';
import { modernIcons } from '../icons/modern';
import { useLife } from '../theme/LifeTheme';
import { dialSamples } from './dials/samples';
import { ListHeading } from './ListHeading';
import { LeftNaviPanel, NaviPanel } from './NaviPanel';
import { PlainHeader } from './PlainHeader';
import { layerSamples, lifeIconSamples, modernIconSamples, questions, widgetSamples } from './samples';
import { Button } from './Touch';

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
            title="Icons of the modern theme"
            icons={modernIcons}
            samples={modernIconSamples}
            color="white"
            ground={brand.brandColorModern}
          />
        </ScrollView>
        <NaviPanel />
      </View>
    </View>
  );
}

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

/** Their widgets take the width they get. */
const wideSections = new Set(['Headers', 'Fields', 'Backgrounds', 'Tips']);

function Labelled({ name, isWide, children }: { name: string; isWide: boolean; children: ReactElement }) {
  const { styles, constants } = useLife();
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

interface IconsProps {
  title: string;
  icons: Record<string, ComponentType<IconProps & { iconColor?: string }>>;
  samples: typeof lifeIconSamples;
  color?: string;
  ground?: string;
}

function Icons({ title, icons, samples, color, ground }: IconsProps) {
  const { styles, constants } = useLife();
  return (
    <Section title={title}>
      {Object.entries(icons).map(([name, Icon]) => {
        const { ground: ownGround = ground, style, ...state } = samples[name] ?? {};
        const look = [styles.icon_large, !!color && { color }, style];
        return (
          <View key={name} style={{ minWidth: 100, alignItems: 'center', gap: constants.space.xs }}>
            <View style={[styles.centred, box, { minWidth: constants.touch, backgroundColor: ownGround }]}>
              <Icon style={StyleSheet.flatten(look)} iconColor={color} {...state} />
            </View>
            <Text numberOfLines={1} style={[styles.note, { fontSize: 9 }]}>
              {name}
            </Text>
          </View>
        );
      })}
    </Section>
  );
}

const box = { minHeight: 44, padding: 6, borderRadius: 8 };
