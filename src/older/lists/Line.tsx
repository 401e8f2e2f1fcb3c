/** The look that all lines under a card share: a name, and in columns beside it what is told and done. */
import type { PropsWithChildren, ReactNode } from 'react';
import { Text, View } from 'react-native';

import { useBusy } from '../../control/useBusy';
import { IconLoading, IconRight } from '../../icons/life';
import { IconPencil } from '../../icons/older';
import { useOlder } from '../../theme/older';
import { TapToName } from '../../widgets/TapToName';
import { Touch } from '../../widgets/Touch';
import type { Column } from './list';

function useWidthOf() {
  const { textfactor, zoomfactor } = useOlder().constants;
  return ({ width, isPicture }: Column) => width * (isPicture ? zoomfactor : textfactor);
}

interface HeadingProps {
  title: string;
  columns: readonly Column[];
}

export function Heading({ title, columns }: HeadingProps) {
  const { styles } = useOlder();
  const widthOf = useWidthOf();
  return (
    <View style={styles.main_hardware_listHeader}>
      <Text style={styles.main_hardware_listHeaderTitleName}>{title}</Text>
      {columns.map((column, place) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: a column is its place
          key={place}
          style={[styles.main_hardware_listHeaderTitle, { width: widthOf(column) }]}
        >
          {column.title}
        </Text>
      ))}
    </View>
  );
}

interface Props {
  name: string;
  /** Stands under it, small. */
  note?: string;
  /** Stands before the name. */
  sign?: ReactNode;
  /** What a press on the name leads to, in a word or two: "settings". */
  leadsTo?: string;
  onPress?: () => void;
  /** Makes the name a field when it's tapped; `label` is what the field is called. */
  rename?: { label: string; save: (typed: string) => void };
  /** The whole line is one button, and this is what it's called: its cells have none of their own. */
  label?: string;
}

export function Line({ name, note, sign, leadsTo, onPress, rename, label, children }: PropsWithChildren<Props>) {
  const { styles } = useOlder();
  const place = styles.main_hardware_listCellName;
  const text = (
    <>
      <Text numberOfLines={2} style={styles.text}>
        {name}
      </Text>
      {note && (
        <Text numberOfLines={1} style={styles.note}>
          {note}
        </Text>
      )}
    </>
  );
  if (label && onPress) {
    return (
      <View role="listitem">
        <Touch label={label} onPress={onPress} style={styles.main_hardware_listCell}>
          {sign}
          <View style={place}>{text}</View>
          {children}
        </Touch>
      </View>
    );
  }
  return (
    <View role="listitem" style={styles.main_hardware_listCell}>
      {sign}
      {rename ? (
        <TapToName
          label={rename.label}
          says={`Rename ${name}`}
          text={name}
          onDone={rename.save}
          style={place}
          inputStyle={styles.input}
        >
          {text}
        </TapToName>
      ) : onPress ? (
        <Touch label={leadsTo ? `${name}, ${leadsTo}` : name} onPress={onPress} style={place}>
          {text}
        </Touch>
      ) : (
        <View style={place}>{text}</View>
      )}
      {children}
    </View>
  );
}

/** Leads on from a list: to what can be added, chosen or connected. */
export function WayLine({ title, onPress }: { title: string; onPress: () => unknown }) {
  const { styles } = useOlder();
  const [isBusy, during] = useBusy();
  const Icon = isBusy ? IconLoading : IconRight;
  return (
    <Line name={title} label={title} onPress={() => isBusy || void during(Promise.resolve(onPress()))}>
      <Icon style={styles.icon} />
    </Line>
  );
}

const left = { justifyContent: 'flex-start' } as const;

interface CellProps {
  column: Column;
  /** What people call it who don't see it: "Kitchen, 65%", "Run Good Night". */
  label?: string;
  /** Stands before the picture, and stays while a change waits. */
  text?: string;
  /** A change waits for its confirmation. */
  isBusy?: boolean;
  /** Pictures with texts of different lengths stand below each other. */
  isLeft?: boolean;
  onPress?: () => void;
  children?: ReactNode;
}

/** What stands in a column: a text, pictures, or both. */
export function Cell({ column, label = '', text, isBusy, isLeft, onPress, children }: CellProps) {
  const { styles } = useOlder();
  const width = useWidthOf()(column);
  const place = [styles.main_hardware_listCellValue, column.grows ? { minWidth: width } : { width }, isLeft && left];
  const picture = isBusy ? (
    <IconLoading style={styles.icon} />
  ) : typeof children === 'string' ? (
    <Text style={[styles.text, { textAlign: 'center' }]}>{children}</Text>
  ) : (
    children
  );
  const content = (
    <>
      {text && <Text style={[styles.text, styles.fill, { textAlign: 'right' }]}>{text}</Text>}
      {picture}
    </>
  );
  if (!onPress) return <View style={place}>{content}</View>;
  return (
    <Touch label={label} aria-busy={isBusy} onPress={onPress} style={place}>
      {content}
    </Touch>
  );
}

export const pencil: Column = { width: 44, isPicture: true };

/** Leads to where something of the line is changed. */
export function Pencil({ label, onPress }: { label: string; onPress?: () => void }) {
  const side = 36 * useOlder().constants.zoomfactor;
  return (
    <Cell column={pencil} label={label} onPress={onPress}>
      <IconPencil style={{ width: side, height: side }} iconColor="white" />
    </Cell>
  );
}
