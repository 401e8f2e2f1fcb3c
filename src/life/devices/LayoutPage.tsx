/*
 * Shows the devices that are assigned to one page of a hub as a wrapping set of tiles. LayoutPage
 * reads all devices of the hub and keeps those whose layoutPage matches the panel's entrypage;
 * each LayoutTile then follows its own device through useControl.
 */
import { Text, View } from 'react-native';

import { useContact } from '../../control/contact';
import { nameOf } from '../../control/kind';
import { usePanel } from '../../control/panel';
import { componentKey, useControl, useRows } from '../../data';
import { TileFrame } from '../../frames/lists/tile';
import { useOwnPicture } from '../../frames/panels/ownPanels';
import { IconWarning } from '../../icons/life';
import { kindOf } from '../../kinds';
import { lookOf } from '../../looks';
import { device, deviceSystem, type Row } from '../../protocol';
import { deviceKind } from '../../protocol/words/deviceKinds';
import { useWayTo } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { ControlsScroll } from '../../widgets/ControlsScroll';

/**
 * Pages count from 0, so page "2" without a name becomes "Page 3". An empty name is treated like a
 * missing one.
 */
export const layoutPageName = (row: Row, page = '0'): string =>
  deviceSystem.read(row).pageNames[Number(page)] || `Page ${Number(page) + 1}`;

/** Shows how a device is, and opens it. */
function LayoutTile(props: { row: Row }) {
  const wayTo = useWayTo();
  const control = useControl(props.row);
  const { row, loading } = control;
  const kind = kindOf(row);
  const picture = deviceKind(device.read(row).Type);
  // A picture from useOwnPicture is used only if the device type also has a known kind. Otherwise
  // the icon of its look is drawn, or a warning icon if it has no look.
  const Picture = useOwnPicture('device');
  const Icon = lookOf(row)?.icon ?? IconWarning;
  const isOn = kind?.isOn?.(row) ?? false;
  // A state given by the kind's motion goes before "On" and "Off". A kind that can't tell whether
  // it is on counts as off.
  const state = kind?.motion?.(control).state ?? (isOn ? 'On' : 'Off');
  return (
    <TileFrame
      name={nameOf(row, kind)}
      icon={Picture && picture ? <Picture kind={picture} isOn={isOn} /> : <Icon row={row} />}
      line={state}
      contact={useContact(row, kind)}
      loading={loading}
      onPress={wayTo(row)}
    />
  );
}

/** The devices of a hub that somebody has put on one of its pages. */
export function LayoutPage() {
  const { styles, constants } = useLife();
  const { reported, entrypage = '0' } = usePanel();
  const { uid, LiLast } = deviceSystem.read(reported);
  const { rows = [], isRead: isLoaded } = useRows(['DevicesAll', uid, LiLast?.toString()]);
  // The entrypage is text, hence the conversion before comparing; without one, page 0 is shown.
  const own = rows.filter((row) => device.read(row).layoutPage === Number(entrypage));
  // The note about an empty page waits until the devices have been read, so it doesn't show during
  // loading.
  return (
    <ControlsScroll showsVerticalScrollIndicator={false} contentContainerStyle={{ padding: constants.space.m }}>
      {isLoaded && own.length === 0 && (
        <Text style={[styles.value, { textAlign: 'center' }]}>No device has been put on this page.</Text>
      )}
      <View style={[styles.row, { flexWrap: 'wrap', gap: constants.space.m }]}>
        {own.map((row) => (
          <LayoutTile key={componentKey(row)} row={row} />
        ))}
      </View>
    </ControlsScroll>
  );
}
