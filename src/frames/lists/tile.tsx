/** One square button of the home and of a room. A kind of component says in a record what it shows and what a tap does. */
import type { ComponentType, ReactElement } from 'react';
import { Text, View } from 'react-native';

import { type Contact, useContact, useIsLostAlone } from '../../control/contact';
import { asItIs, type Kind, nameOf } from '../../control/kind';
import { unlessRefused } from '../../control/unlessRefused';
import { useControl } from '../../data';
import { type Icon, IconLoading, type IconStyle, type RowIconProps, styled } from '../../icons/life';
import type { Row } from '../../protocol';
import { useWayTo } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';
import { type RoomNames, roomOf } from './roomOf';
import { contactWords, spoken, unsaidKind } from './spoken';

export interface TileProps extends RoomNames {
  /** The component's row, as the screen has it. */
  data: Row;
  /** The screen itself names the room. */
  hideRoomName?: boolean;
  /** In place of the name that the row tells. */
  name?: string;
}

/** What a tile shows besides what is known of its kind. It may say otherwise than the kind. */
export interface TileLook extends Partial<Kind> {
  icon?: ComponentType<RowIconProps>;
  /** Only where the screen names the room. */
  wordInRoomOnly?: boolean;
  /** Under the name; by default the room. */
  line?(row: Row, style: IconStyle): string | ReactElement;
  opensSettings?: boolean;
}

interface FrameProps {
  name: string;
  /** What it is, where the name doesn't tell. */
  is?: string;
  icon: Icon;
  line?: string | ReactElement;
  says?: string;
  contact: Contact;
  /** Undefined for what isn't switched. */
  isOn?: boolean;
  loading?: boolean;
  /** Without both it only shows something. */
  onPress?: () => void;
  onLongPress?: () => void;
}

export function useTileStyle(contact: Contact, isOn?: boolean) {
  const { styles, constants } = useLife();
  const quiet = { backgroundColor: constants.btnBgColor, borderColor: 'transparent' };
  const active = { backgroundColor: constants.btnActiveBgColor15, borderColor: constants.btnActiveBgColor };
  const colors = {
    good: isOn ? active : quiet,
    trouble: { ...quiet, borderColor: constants.btnErrColor },
    lost: [quiet, styles.stale],
  };
  return [styles.main_body_devices_btn, { borderWidth: 1 }, colors[contact]];
}

/** The look that all tiles share. Kinds that need more than a record draw themselves with it. */
export function TileFrame({ name, is, icon, line, says, contact, isOn, loading, onPress, onLongPress }: FrameProps) {
  const style = useTileStyle(contact, isOn);
  return (
    <Touch
      label={spoken(name, is, contactWords[contact], line, says)}
      aria-pressed={contact === 'lost' ? undefined : isOn}
      aria-busy={loading}
      disabled={!onPress && !onLongPress}
      onPress={onPress}
      onLongPress={onLongPress}
      longPressName="Open"
      style={style}
    >
      <TileFace name={name} icon={icon} line={line} loading={loading} contact={contact} />
    </Touch>
  );
}

type FaceProps = Pick<FrameProps, 'name' | 'icon' | 'line' | 'loading' | 'contact'>;

/** What stands on a tile. */
export function TileFace({ name, icon, line, loading, contact }: FaceProps) {
  const { styles } = useLife();
  const second = useIsLostAlone(contact) ? 'No contact' : line;
  return (
    <>
      {styled(loading ? <IconLoading /> : icon, styles.main_body_devices_btn_icon)}
      <Text
        numberOfLines={2}
        allowFontScaling={false}
        style={[styles.main_body_devices_btn_text, { marginTop: 'auto' }]}
      >
        {name}
      </Text>
      <View style={styles.main_body_devices_btn_line}>
        {typeof second === 'string' ? (
          <Text numberOfLines={1} allowFontScaling={false} style={styles.main_body_devices_btn_note}>
            {second}
          </Text>
        ) : (
          second
        )}
      </View>
    </>
  );
}

/** What a tile says of its component: the name, or a word where that only repeats the room's, and the second line. */
export function useTileTexts({ word, wordInRoomOnly, line, name }: TileLook, row: Row, props: TileProps) {
  const { styles, constants } = useLife();
  const room = roomOf(row, props);
  const own = props.name ?? nameOf(row, { name });
  const repeatsRoom = own === room && (!wordInRoomOnly || props.hideRoomName);
  const shown = repeatsRoom && word ? word : own;
  const small = { width: constants.icon.small, height: constants.icon.small, color: styles.note.color };
  return {
    name: shown,
    is: unsaidKind(row, shown),
    line: line ? line(row, small) : props.hideRoomName ? '' : room,
  };
}

type Tile = TileLook & Required<Pick<TileLook, 'icon'>>;

function RecordTile({ kind, ...props }: TileProps & { kind: Tile }) {
  const { constants } = useLife();
  const wayTo = useWayTo();
  const control = useControl(props.data);
  const { useShown = asItIs } = kind;
  const row = useShown(control.row);
  const isOn = kind.isOn?.(row);
  const contact = useContact(row, kind);
  const iconStyle = isOn && contact !== 'lost' && { color: constants.activeTextColor };
  const openIt = wayTo(row, kind.opensSettings);
  return (
    <TileFrame
      {...useTileTexts(kind, row, props)}
      icon={<kind.icon row={row} style={iconStyle} />}
      says={kind.motion?.(control).state ?? kind.says?.(row)}
      contact={contact}
      isOn={isOn}
      loading={control.loading}
      onPress={kind.toggle ? () => unlessRefused(kind, row, () => kind.toggle?.(control)) : openIt}
      onLongPress={openIt}
    />
  );
}

/** The tile of a kind that a record describes. */
export const homeTile = (kind: Tile) => (props: TileProps) => <RecordTile kind={kind} {...props} />;
