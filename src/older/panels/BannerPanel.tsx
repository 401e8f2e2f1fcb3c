/** The look that this interface's panels of air conditioners share: numbers to step, and banners for all that is chosen. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { usePanel } from '../../control/panel';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import type { Tab } from '../../frames/panels/SelectTile';
import { IconLoading } from '../../icons/life';
import { Banner, type BannerLook, banners } from '../../icons/older';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

/** Whether the page is low: on the smallest phones all of it still has to stand there. */
export function useIsLow(): boolean {
  const { devHeight, zoomfactor } = useLife().constants;
  return devHeight < 600 * zoomfactor;
}

/** Two stand side by side, and up to five on a phone on its side. On a tablet they needn't fill the page. */
function useBannerSize() {
  const { devWidth, zoomfactor, space } = useLife().constants;
  const isLow = useIsLow();
  const fitting = Math.floor((devWidth - space.m) / (140 * zoomfactor + space.m));
  const columns = isLow ? Math.min(Math.max(fitting, 2), 5) : 2;
  const width = Math.floor(Math.min((devWidth - space.m) / columns - space.m, 204 * zoomfactor));
  return { columns, width, height: Math.round((isLow ? 44 : 50) * zoomfactor) };
}

interface ButtonProps {
  look: BannerLook;
  /** What people call it who don't see it. */
  label: string;
  /** Stands under it. */
  caption?: string;
  /** A change of it waits for its confirmation. */
  waits?: boolean;
  /** Without it the banner only tells something. */
  onPress?: () => void;
}

export function BannerButton({ look, label, caption, waits, onPress }: ButtonProps) {
  const { styles, constants } = useLife();
  const { width, height } = useBannerSize();
  const chosen = look.isChosen && { boxShadow: `0 0 0 3px ${constants.activeInkColor}` };
  if (!onPress) {
    return (
      <View role="img" aria-label={label} style={{ width, height }}>
        <Banner look={look} width={width} height={height} />
      </View>
    );
  }
  const spinner = { position: 'absolute', right: height * 0.25, top: height * 0.25, color: 'slategrey' } as const;
  return (
    <View style={{ width }}>
      <Touch
        label={label}
        aria-pressed={look.isChosen}
        aria-busy={waits}
        onPress={onPress}
        style={[{ height, borderRadius: 5 }, chosen]}
      >
        <Banner look={waits ? { ...look, symbol: undefined } : look} width={width} height={height} />
        {waits && <IconLoading style={[styles.icon, spinner]} />}
      </Touch>
      {caption && <Text style={[styles.value, { textAlign: 'center', marginTop: constants.space.xs }]}>{caption}</Text>}
    </View>
  );
}

export function BannerRow({ children }: { children: ReactNode }) {
  const { space } = useLife().constants;
  const { columns, width } = useBannerSize();
  const maxWidth = columns * (width + space.m) - space.m;
  const look = { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.m, maxWidth } as const;
  return <View style={look}>{children}</View>;
}

/** A number with the buttons that step it, or without them where it is only told. */
function Amount({ tab }: { tab: Tab }) {
  const { styles, constants } = useLife();
  const { space, font } = constants;
  const isLow = useIsLow();
  const { name, value, waits, ask, onStep } = tab;
  const step = (direction: 1 | -1) => () => (ask ? void ask() : onStep?.(direction));
  return (
    <View
      role="group"
      aria-label={`${name} ${value}`}
      aria-busy={waits}
      style={{ alignItems: 'center', gap: space.xs }}
    >
      <Text style={styles.value}>{name.toUpperCase()}</Text>
      <View style={styles.centred}>
        <Text style={[styles.reading, { fontSize: font.reading * (isLow ? 1 : 1.5) }, waits && { opacity: 0.6 }]}>
          {value}
        </Text>
        {waits && <IconLoading style={[styles.icon, { position: 'absolute', left: '100%', marginLeft: space.s }]} />}
      </View>
      {onStep && (
        <BannerRow>
          <BannerButton look={banners.increase} label={`Increase ${name.toLowerCase()}`} onPress={step(1)} />
          <BannerButton look={banners.decrease} label={`Decrease ${name.toLowerCase()}`} onPress={step(-1)} />
        </BannerRow>
      )}
    </View>
  );
}

interface Props {
  /** The numbers. The one that the page was opened for stands first. */
  amounts: readonly Tab[];
  head?: ReactNode;
  note?: ReactNode;
  /** `ActionButton`s. */
  actions?: ReactNode;
  hasPin?: boolean;
  /** `BannerRow`s, and what else is told. */
  children: ReactNode;
}

export function BannerPanel({ amounts, note, children, ...frame }: Props) {
  const { entrypage } = usePanel();
  const inOrder = [...amounts].sort((a, b) => Number(b.name === entrypage) - Number(a.name === entrypage));
  return (
    <PanelFrame {...frame}>
      {inOrder.map((tab) => (
        <Amount key={tab.name} tab={tab} />
      ))}
      {children}
      {note}
    </PanelFrame>
  );
}
