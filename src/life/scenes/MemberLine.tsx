import { Text, View } from 'react-native';

import { nameOf } from '../../control/kind';
import { IconNeedConfigured, IconWarning } from '../../icons/life';
import { kindOf } from '../../kinds';
import type { Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { BinRow } from '../../widgets/BinRow';
import { lookOf } from '../kinds';
import { CellFrame } from '../lists/cell';

interface Props {
  /** As it will be; undefined: the component is gone, and what was set of it stays. */
  row: Row | undefined;
  /** What is set: "40 %, warm". */
  says: string;
  /** Nothing is set yet. */
  isOpen?: boolean;
  /** Stands beside it. */
  warning?: string;
  onOpen?: () => void;
  onRemove?: () => void;
}

/** A component that belongs to something: a tap opens it, and drawn to the left it can be taken out. */
export function MemberLine({ row, says, isOpen, warning, onOpen, onRemove }: Props) {
  const { styles, constants } = useLife();
  const name = row ? nameOf(row, kindOf(row)) : 'Device that is gone';
  const Picture = lookOf(row)?.icon ?? IconWarning;
  const color = !!row && kindOf(row)?.isOn?.(row) && { color: constants.activeTextColor };
  const mark = isOpen ? <IconNeedConfigured style={styles.icon} /> : undefined;
  return (
    <BinRow label={`Remove ${name}`} onRemove={onRemove} isOnlyToRemove={!row}>
      {(bin, hide) => (
        <View>
          <CellFrame
            icon={<Picture row={row ?? []} style={[styles.main_categorylist_row_icon, color]} />}
            name={name}
            note={isOpen ? 'Tap to set' : says}
            control={bin ?? mark}
            asis={!onOpen}
            onPress={bin ? hide : onOpen}
          />
          {warning && (
            <Text style={[styles.note, { color: constants.dangerColor, paddingHorizontal: constants.space.m }]}>
              {warning}
            </Text>
          )}
        </View>
      )}
    </BinRow>
  );
}
