/**
 * The look and the manners of all editors: what a location, a room, a scene, a diverter or a recipe is made of stands in
 * sections, and one button saves it.
 *
 *   const leave = useLeaveGuard(isChanged, page && (() => setPage(undefined)));
 *   <FormPage title="Scene" save={{ title: 'Save Scene', isOffered: isChanged, isSaving, run }} over={page}>
 *     <FormName value={name} onChange={setName} placeholder="New Scene Name" suggestions={names} />
 *     <FormSection title="Devices" add={{ label: 'Add devices', onPress: () => setPage('devices') }}>…</FormSection>
 *     <LineFrame title="Pin to" says={place} onPress={choosePlace}><ValueText text={place} /></LineFrame>
 *   </FormPage>
 */
import { Fragment, type PropsWithChildren, type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import { Text, View } from 'react-native';

import { forgetMessage } from '../../control/infoMessage';
import { IconLoading, IconPlus } from '../../icons/life';
import { goTo, offer, placeNow } from '../../platform/focus';
import { Inert } from '../../platform/Inert';
import { useLife } from '../../theme/LifeTheme';
import { ListHeading } from '../../widgets/ListHeading';
import { PageButton, Touch } from '../../widgets/Touch';
import { PageScroll } from '../PageScroll';
import { ScreenFrame } from '../ScreenFrame';

interface Save {
  title: string;
  /** There is something to save. */
  isOffered: boolean;
  isSaving: boolean;
  run: () => unknown;
}

interface Over {
  title: string;
  subtitle?: string;
  onClose: () => void;
  children: ReactNode;
}

interface Props {
  title: string;
  subtitle?: string;
  save?: Save;
  /** A page in place of the form for as long as something is chosen there. */
  over?: Over;
}

/** Takes the focus as pages do, and gives it back to what has led there. */
function OverPage({ title, children }: PropsWithChildren<{ title: string }>) {
  const { styles } = useLife();
  const page = useRef<View>(null);
  useEffect(() => {
    const before = placeNow();
    goTo(page.current);
    return () => goTo(before);
  }, []);
  // Another one has taken its place, and with it what was pressed.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the title stands for the page
  useEffect(() => offer(page.current), [title]);
  return (
    <View ref={page} role="region" aria-label={title} tabIndex={-1} style={[styles.fill, { outlineWidth: 0 }]}>
      {children}
    </View>
  );
}

export function FormPage({ title, subtitle, save, over, children }: PropsWithChildren<Props>) {
  const { constants } = useLife();
  const pressSave = () => {
    forgetMessage(); // why it has failed before
    save?.run();
  };
  return (
    <ScreenFrame
      title={over ? over.title : title}
      subtitle={over ? over.subtitle : subtitle}
      {...(over && { onBack: over.onClose, action: { icon: 'done', onPress: over.onClose } })}
    >
      {over && <OverPage title={over.title}>{over.children}</OverPage>}
      <View style={{ flex: 1, display: over ? 'none' : 'flex' }}>
        <PageScroll contentContainerStyle={{ paddingBottom: constants.space.xl }}>
          {/* What is changed now wouldn't be saved. */}
          <Inert isInert={!!save?.isSaving}>{children}</Inert>
        </PageScroll>
        {save && (save.isOffered || save.isSaving) && (
          <PageButton title={save.title} loading={save.isSaving} onPress={pressSave} />
        )}
      </View>
    </ScreenFrame>
  );
}

interface SectionProps {
  title: string;
  /** At the right end of the title. */
  add?: { label: string; onPress: () => void };
  /** Beneath the title, where nothing explains itself. */
  note?: string;
}

export function FormSection({ title, add, note, children }: PropsWithChildren<SectionProps>) {
  const { styles, constants } = useLife();
  return (
    <View>
      <View style={[styles.row, { justifyContent: 'space-between', paddingRight: constants.space.s }]}>
        <ListHeading title={title} />
        {add && (
          // As much lower as the title is in its line.
          <Touch
            label={add.label}
            onPress={add.onPress}
            style={[styles.touch, { paddingTop: constants.space.l - constants.space.s }]}
          >
            <IconPlus style={[styles.icon, { color: constants.activeInkColor }]} />
          </Touch>
        )}
      </View>
      {!!note && (
        <Text style={[styles.note, { paddingHorizontal: constants.space.m, paddingBottom: constants.space.s }]}>
          {note}
        </Text>
      )}
      {children}
    </View>
  );
}

interface SectionsProps {
  /** By name, in their usual order. */
  sections: Readonly<Record<string, ReactElement>>;
  /** What people have come for: it stands first. */
  first?: string;
}

export function FormSections({ sections, first = '' }: SectionsProps) {
  const { [first]: wanted, ...others } = sections;
  const inOrder = Object.entries(wanted ? { [first]: wanted, ...others } : others);
  return inOrder.map(([name, section]) => <Fragment key={name}>{section}</Fragment>);
}

/** What can't be undone, at the end of the page. */
export function FormDelete({ title, isGoing, onPress }: { title: string; isGoing: boolean; onPress: () => void }) {
  const { styles, constants } = useLife();
  return (
    <Touch
      label={title}
      aria-busy={isGoing}
      disabled={isGoing}
      onPress={onPress}
      style={[styles.centred, { minHeight: constants.touch, marginTop: constants.space.xl }]}
    >
      {isGoing ? (
        <IconLoading style={styles.icon} />
      ) : (
        <Text style={[styles.strong, { color: constants.dangerColor }]}>{title}</Text>
      )}
    </Touch>
  );
}
