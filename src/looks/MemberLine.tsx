import type { ReactElement } from 'react';
import { View } from 'react-native';

import { nameOf } from '../control/kind';
import { CellFrame } from '../frames/lists/cell';
import { IconCircleTick, IconNeedConfigured, IconWarning } from '../icons/life';
import { kindOf } from '../kinds';
import type { Row } from '../protocol';
import { useLife } from '../theme/LifeTheme';
import { BinRow } from '../widgets/BinRow';
import { Touch } from '../widgets/Touch';
import { lookOf } from '.';

interface Tick {
  isTicked: boolean;
  toggle: () => void;
}

interface Props {
  /** The component as the scene will have it; undefined: it is gone, and what was set of it stays. */
  row: Row | undefined;
  /** What is set: "40 %, warm". */
  says: string;
  /** Nothing is set yet. */
  isOpen?: boolean;
  /** Takes the place of the bin in a list that also has what doesn't belong to it. */
  tick?: Tick;
  /** At the right end, in place of a chevron. */
  control?: ReactElement;
  onOpen?: () => void;
  onRemove?: () => void;
}

function TickBox({ name, tick: { isTicked, toggle } }: { name: string; tick: Tick }) {
  const { styles, constants } = useLife();
  return (
    <Touch role="checkbox" label={name} aria-checked={isTicked} onPress={toggle} style={styles.touch}>
      {isTicked ? (
        <IconCircleTick style={[styles.icon, { color: constants.activeInkColor }]} success />
      ) : (
        <View
          style={{
            width: constants.icon.normal - 4,
            height: constants.icon.normal - 4,
            borderRadius: constants.icon.normal,
            borderWidth: 2,
            borderColor: constants.secondaryTextColor,
          }}
        />
      )}
    </Touch>
  );
}

/** A component that belongs to something: a tap opens it, and drawn to the left it can be taken out. */
export function MemberLine({ row, says, isOpen, tick, control, onOpen, onRemove }: Props) {
  const { styles, constants } = useLife();
  const name = row ? nameOf(row, kindOf(row)) : 'Device that is gone';
  const isMember = tick?.isTicked ?? true;
  const Picture = lookOf(row)?.icon ?? IconWarning;
  const color = !!row && isMember && kindOf(row)?.isOn?.(row) && { color: constants.activeTextColor };
  const mark = isOpen ? <IconNeedConfigured style={styles.icon} /> : control;
  const press = isMember ? onOpen : tick?.toggle;
  return (
    <BinRow label={`Remove ${name}`} onRemove={tick ? undefined : onRemove} isOnlyToRemove={!row}>
      {(bin, hide, actions) => (
        <View style={styles.row}>
          {tick && <TickBox name={name} tick={tick} />}
          <View style={[styles.fill, !isMember && { opacity: 0.75 }]}>
            <CellFrame
              icon={<Picture row={row ?? []} style={color} />}
              name={name}
              note={isOpen ? 'Tap to set' : says}
              control={bin ?? mark}
              asis={!onOpen}
              isTall
              onPress={bin ? hide : press}
              actions={actions}
            />
          </View>
        </View>
      )}
    </BinRow>
  );
}
