import { Fragment, type PropsWithChildren, type ReactNode, useState } from 'react';
import { Text } from 'react-native';

import { usePanel } from '../../control/panel';
import { DELETE, removeComponent } from '../../control/removal';
import type { SettingsPage as Page, Removal, Section, SettingsLine } from '../../control/settings';
import { type OpenPage, useRefusal, useSettingsPage } from '../../control/useSettingsPage';
import { TAKEN } from '../../data';
import { FormDelete } from '../../frames/form/FormPage';
import { LineFrame } from '../../frames/form/LineFrame';
import { PageScroll } from '../../frames/PageScroll';
import { HubGuard } from '../../frames/panels/ownPanels';
import { mayChangeAll, useApp } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import { ListHeading } from '../../widgets/ListHeading';
import { SettingLine } from './lines';
import { PlaceLines } from './PlaceLines';

interface Props {
  page: Page;
  /** Stands before its lines. */
  above?: ReactNode;
}

/** All that can be set of the panel's component. What else belongs there stands beneath. */
export function SettingsPage({ page, above, children }: PropsWithChildren<Props>) {
  const { head, hasPlace, canBePinned, sections = [], remove } = page;
  const { constants } = useLife();
  const { row } = usePanel();
  const open = useSettingsPage(page);
  return (
    <PageScroll contentContainerStyle={{ paddingBottom: constants.space.xl }}>
      {above}
      <Lines lines={head} page={open} />
      {hasPlace && <PlaceLines canBePinned={canBePinned?.(row) ?? true} />}
      {sections.map((section, index) => (
        <SectionLines key={section.title ?? index} section={section} page={open} />
      ))}
      {children}
      {remove && <RemoveLine removal={remove} page={open} />}
    </PageScroll>
  );
}

/** The lines that the component has. */
function Lines({ lines, page }: { lines: readonly SettingsLine[]; page: OpenPage }) {
  const { row } = usePanel();
  const there = lines.filter((line) => line.if?.(row, page.facts) ?? true);
  return there.map((line, index) => (
    <Fragment key={line.title}>
      {line.heading && line.heading !== there[index - 1]?.heading && <ListHeading title={line.heading} />}
      <SettingLine line={line} page={page} />
    </Fragment>
  ));
}

interface SectionProps {
  section: Section<SettingsLine>;
  page: OpenPage;
}

function SectionLines({ section, page }: SectionProps) {
  const { styles, constants } = useLife();
  const { row } = usePanel();
  const { title, note, lines } = section;
  if (section.if && !section.if(row, page.facts)) return null;
  if (section.folds || section.changedBy) return <FoldedLines section={section} page={page} />;
  return (
    <>
      {title && <ListHeading title={title} />}
      {note && (
        <Text
          style={[
            styles.note,
            {
              paddingHorizontal: constants.space.m,
              paddingTop: title ? 0 : constants.space.l,
              paddingBottom: constants.space.s,
            },
          ]}
        >
          {note}
        </Text>
      )}
      <Lines lines={lines} page={page} />
    </>
  );
}

/** Installers find them open. */
function FoldedLines({ section: { title = 'Installer Settings', lines }, page }: SectionProps) {
  const { row } = usePanel();
  const [isOpen, setOpen] = useState(useApp(mayChangeAll(row)));
  const warns = lines.some((line) => (line.if?.(row, page.facts) ?? true) && line.warns?.(row, page.facts));
  return (
    <>
      <LineFrame title={title} isOpen={isOpen} warns={!isOpen && warns} onPress={() => setOpen(!isOpen)} />
      {isOpen && <Lines lines={lines} page={page} />}
    </>
  );
}

function RemoveLine({ removal, page }: { removal: Removal; page: OpenPage }) {
  const panel = usePanel();
  const isRefused = useRefusal({}, page);
  const { title = DELETE } = removal;
  return (
    <HubGuard row={panel.row} isForGuests={removal.isForGuests}>
      {(guard, isBusy) => (
        <FormDelete
          title={title}
          isGoing={isBusy || panel.waitsFor(TAKEN.field)}
          onPress={guard(() => isRefused() || void removeComponent(panel, removal, page.facts))}
        />
      )}
    </HubGuard>
  );
}
