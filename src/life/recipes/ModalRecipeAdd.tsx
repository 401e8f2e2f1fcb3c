/*
 * Shows the first step of adding a trigger or an action: a card with the sources that fit the side
 * it was opened for. It decides nothing itself. The parent opens and closes it through `side`, and
 * a press only reports the entry's source through `onChoose`. The entries are two fixed lists,
 * narrowed by what the recipe has as its event already.
 */
import { useState } from 'react';

import { CellFrame } from '../../frames/lists/cell';
import { IsWallController } from '../../platform/device';
import type { Rule } from '../../protocol/texts/rule';
import { type Side, triggerSide } from '../../recipes/sides';
import { type Badge, type Category, placeOfMember } from '../../rules/members';
import { useLife } from '../../theme/LifeTheme';
import { ModalCard } from '../../widgets/layers';
import { RecipeBadge } from './RuleIcon';

/** A service, or what else has to be chosen first. */
export type Source = Category | 'device' | 'scene';

interface Entry {
  source: Source;
  title: string;
  badge: Badge;
  isOffered?(event: Rule | undefined): boolean;
}

const triggers: readonly Entry[] = [
  {
    source: 'Time',
    title: 'Time of day',
    badge: 'Time',
    // A recipe whose event is a time already isn't offered a second one; with a weather or device
    // event the entry stays.
    isOffered: (event) => !event || placeOfMember(event.key)?.category !== 'Time',
  },
  { source: 'Duror', title: 'Geolocation', badge: 'Duror', isOffered: (event) => !event && !IsWallController },
  { source: 'Weather', title: 'Weather', badge: 'Weather' },
  { source: 'device', title: 'Device', badge: 'Device' },
];
const actions: readonly Entry[] = [
  { source: 'device', title: 'Device', badge: 'Device' },
  { source: 'Farreach', title: 'Notification', badge: 'Notification' },
  { source: 'scene', title: 'Scene', badge: 'Scene' },
];

/**
 * Only the sources whose picture goes by another category are listed. 'Weather' isn't, so it's
 * passed on under its own name.
 */
const blockOf: Readonly<Partial<Record<Source, string>>> = { device: 'Device', scene: 'Schedule' };

interface Props {
  /** Undefined: closed. */
  side: Side | undefined;
  event: Rule | undefined;
  onChoose: (source: Source) => void;
  onClose: () => void;
}

/** What a new trigger or action is about. */
export function ModalRecipeAdd({ side, event, onChoose, onClose }: Props) {
  const { styles } = useLife();
  /** What it was opened for, until it has faded away. */
  const [shown, setShown] = useState(side);
  // Set while rendering, so the new side's entries are there from the first frame. An undefined
  // `side` is passed over, which keeps title and entries in place during the fade, and the
  // comparison ends the rerendering.
  if (side && side !== shown) setShown(side);
  const isTrigger = shown === triggerSide;
  // An entry without a test gives undefined here, which counts as offered; only a plain false
  // removes one.
  const entries = (isTrigger ? triggers : actions).filter(({ isOffered }) => isOffered?.(event) ?? true);
  return (
    <ModalCard
      visible={!!side}
      title={isTrigger ? 'Add Trigger' : 'Add Action'}
      subtitle={
        isTrigger
          ? 'Select type of trigger you wish to initiate the recipe'
          : 'Select type of action you wish the recipe to react'
      }
      onBack={onClose}
      onPressOutside={onClose}
    >
      {entries.map(({ source, title, badge }) => (
        <CellFrame
          key={source}
          icon={<RecipeBadge badge={badge} category={blockOf[source] ?? source} style={styles.touch} />}
          name={title}
          onPress={() => onChoose(source)}
        />
      ))}
    </ModalCard>
  );
}
