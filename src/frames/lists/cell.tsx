/** One line of a device list. A kind of component says in a record what its line shows and what the switch does. */
import type { ComponentType, ReactElement } from 'react';
import { Text, View } from 'react-native';

import { type Contact, useContact, useIsLostAlone } from '../../control/contact';
import { asItIs, type Kind, nameOf } from '../../control/kind';
import { type Control, useControl } from '../../data';
import {
  type Icon,
  IconLoading,
  IconRight,
  type IconStyle,
  IconWarning,
  type RowIconProps,
  styled,
} from '../../icons/life';
import type { Row } from '../../protocol';
import { useWayTo } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { Touch, type TouchProps } from '../../widgets/Touch';
import type { RoomNames } from './roomOf';
import { StepPill, type Steps, useStepPillWidth } from './StepPill';
import { contactWords, spoken, unsaidKind } from './spoken';
import { type SwitchLook, ToggleSwitch } from './ToggleSwitch';

export interface CellProps extends RoomNames {
  /** The component's row, as the list has it. */
  args: Row;
  /** The heading above already names the system. */
  isGrouped?: boolean;
  /** The line has the whole width of a large screen: what is set most is set there. */
  isRoomy?: boolean;
  /** It was pressed last of all wall switches of its hub. */
  lastpressed?: boolean;
}

/** What a line shows besides what is known of its kind. It may say otherwise than the kind. */
export interface CellLook extends Partial<Kind> {
  icon?: ComponentType<RowIconProps>;
  /** A second line under the name; by default how what opens and closes is. */
  note?(row: Row, props: CellProps): string;
  /** Stands between name and reading. */
  aside?(row: Row, style: IconStyle): ReactElement | false | undefined;
  reading?(row: Row): string | ReactElement;
  /** Where the reading is a setpoint: sets it in a roomy line. Undefined while there is nothing to set. */
  setpoint?(control: Control): Steps | undefined;
  switchLook?: SwitchLook;
  /** Some of the kind can't be switched. */
  hasSwitch?(row: Row): boolean;
  /** Its picture has the active colour; by default while it is on. */
  isLit?(row: Row): boolean;
  /** The spinner turns on the switch only. */
  keepsIcon?: boolean;
  /** Leads to the settings in place of the control panel. */
  opensSettings?(row: Row): boolean;
  /** Leads to a page of another sort. */
  open?(row: Row): void;
}

interface FrameProps {
  icon: Icon;
  name: string;
  /** What it is or whose, where the name doesn't tell. */
  is?: string;
  note?: string;
  aside?: ReactElement | false;
  reading?: string | ReactElement;
  /** Keeps readings of several lines below each other. */
  readingWidth?: number;
  says?: string;
  /** At the right end: a switch, or nothing for a chevron. */
  control?: ReactElement;
  asis?: boolean;
  contact?: Contact;
  onPress?: () => void;
  /** What else screen readers offer. */
  actions?: Partial<TouchProps>;
  /** It grows with its note. */
  isTall?: boolean;
}

/** The look that all lines share. Kinds that need more than a record draw themselves with it. */
export function CellFrame({
  icon,
  name,
  is,
  note,
  aside,
  reading,
  readingWidth,
  says,
  control,
  asis,
  isTall,
  contact = 'good',
  onPress,
  actions,
}: FrameProps) {
  const { styles, constants } = useLife();
  const hasTrouble = contact === 'trouble';
  const mark = {
    width: '100%' as const, // a browser's buttons are only as wide as what they hold
    borderLeftWidth: constants.space.xs,
    borderLeftColor: hasTrouble ? constants.btnErrColor : 'transparent',
  };
  const row = [isTall ? styles.tallRow : styles.listRow, mark, contact === 'lost' && styles.stale];
  const { isNarrow } = constants;
  const column = readingWidth !== undefined && { width: readingWidth, textAlign: 'center' as const };
  const readings = (
    <>
      {aside}
      {typeof reading === 'string' ? (
        <Text style={isNarrow ? styles.value : [styles.main_categorylist_row_read, column]}>{reading}</Text>
      ) : (
        reading
      )}
    </>
  );
  const areBelow = isNarrow && !!(aside || reading);
  const shownNote = useIsLostAlone(contact) ? 'No contact' : note;
  const hasSecondLine = !!shownNote || areBelow;
  const title = (
    <Text numberOfLines={areBelow ? 1 : 2} style={hasSecondLine ? styles.strong : styles.main_categorylist_row_devname}>
      {name}
    </Text>
  );
  const line = (
    <Touch
      label={spoken(name, is, contactWords[contact], note, reading, says)}
      disabled={!onPress}
      onPress={onPress}
      {...actions}
      style={control ? [styles.row, styles.fill, { alignSelf: 'stretch', gap: constants.space.s }] : row}
    >
      {styled(hasTrouble ? <IconWarning /> : icon, styles.main_categorylist_row_icon)}
      {hasSecondLine ? (
        <View style={styles.main_category_sensor_row}>
          {title}
          <View style={[styles.row, { gap: constants.space.s, overflow: 'hidden' }]}>
            {!!shownNote && (
              <Text numberOfLines={isTall ? 3 : 1} style={[styles.note, { flexShrink: 1 }]}>
                {shownNote}
              </Text>
            )}
            {isNarrow && readings}
          </View>
        </View>
      ) : (
        title
      )}
      {!isNarrow && <View style={[styles.row, { gap: constants.space.s }]}>{readings}</View>}
      {!control && !asis && onPress && <IconRight style={styles.icon} />}
    </Touch>
  );
  if (!control) return line;
  return (
    <View style={row}>
      {line}
      {control}
    </View>
  );
}

type ListCell = CellLook & Required<Pick<CellLook, 'icon'>>;

type RecordProps = CellProps & { kind: ListCell };

function RecordCell({ kind, steps, ...props }: RecordProps & { steps?: Steps }) {
  const { args, isGrouped, isRoomy } = props;
  const { styles, constants } = useLife();
  const wayTo = useWayTo();
  const control = useControl(args, { polls: false });
  const { reported, ordered, loading } = control;
  const { useShown = asItIs } = kind;
  const row = useShown(control.row);
  const own = nameOf(row, kind);
  const name = kind.isSystem && isGrouped ? 'System' : own;
  const is = name !== own ? own : isGrouped ? '' : unsaidKind(row, own);
  const isOn = kind.isOn?.(row) ?? false;
  const contact = useContact(row, kind);
  const isLit = contact !== 'lost' && (kind.isLit?.(row) ?? isOn);
  const iconStyle = isLit && { color: constants.activeTextColor };
  const { open = wayTo(row, kind.opensSettings?.(row)) } = kind;
  const label = spoken(name, name !== own && own);
  const reading = kind.reading?.(row);
  const pillWidth = useStepPillWidth();
  const isSwitched = kind.toggle && (kind.hasSwitch?.(row) ?? true);
  // Who has just set its value can still switch it.
  const isSwitching = steps ? kind.isOn?.(ordered) !== kind.isOn?.(reported) : loading;
  const lever = isSwitched ? (
    <ToggleSwitch label={label} kind={kind} control={{ ...control, loading: isSwitching }} look={kind.switchLook} />
  ) : undefined;

  return (
    <CellFrame
      icon={loading && !kind.keepsIcon ? <IconLoading style={iconStyle} /> : <kind.icon row={row} style={iconStyle} />}
      name={name}
      is={is}
      note={kind.note?.(row, props) ?? kind.motion?.(control).state}
      aside={kind.aside?.(row, [styles.icon, { width: constants.icon.normal * 3.5 * constants.letters }])}
      reading={steps ? undefined : reading}
      readingWidth={isRoomy && kind.setpoint ? pillWidth : undefined}
      says={steps ? spoken(String(reading), kind.says?.(row)) : kind.says?.(row)}
      control={
        steps ? (
          <>
            <StepPill label={`${own} setpoint`} value={String(reading)} {...steps} />
            {lever}
          </>
        ) : (
          lever
        )
      }
      contact={contact}
      onPress={open && (() => open(row))}
    />
  );
}

/** A line in which something is set: nobody is offered what can't be done. */
function SteppedCell({ kind, ...props }: RecordProps) {
  const control = useControl(props.args, { polls: false });
  const { row } = control;
  const { row: system } = useControl(kind.system?.(row) ?? row, { polls: false });
  const isFree = !kind.refusal?.(row, system) && (kind.answers?.(row) ?? true);
  return <RecordCell kind={kind} steps={isFree ? kind.setpoint?.(control) : undefined} {...props} />;
}

/** The cell of a kind that a record describes. */
export const listCell = (kind: ListCell) => (props: CellProps) =>
  props.isRoomy && kind.setpoint ? <SteppedCell kind={kind} {...props} /> : <RecordCell kind={kind} {...props} />;
