import { useState } from 'react';
import { Text, View } from 'react-native';

import { usePanel } from '../../control/panel';
import { sendOrTell } from '../../control/sendOrTell';
import { rowKey, useLoadWhenShown } from '../../data';
import { IconPencil } from '../../icons/life';
import { device, deviceSystem } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { validatorName15 } from '../../values/validators';
import { ControlsScroll } from '../../widgets/ControlsScroll';
import { TapToName } from '../../widgets/TapToName';
import { DeviceBtn } from '../lists/DeviceBtn';

/** The devices of a hub on the pages on which somebody has arranged them. */
export function LayoutPage() {
  const { styles, constants } = useLife();
  const { reported } = usePanel();
  const { uid, LiLast = 255, pageNames } = deviceSystem.read(reported);
  const [rows, isLoaded] = useLoadWhenShown(['DevicesAll', uid, String(LiLast)]);
  const [renamed, setRenamed] = useState<Readonly<Record<number, string>>>({});
  const pages = pageNames.flatMap((name, page) => {
    const own = rows.filter((row) => device.read(row).layoutPage === page);
    return own.length > 0 ? [{ page, name: renamed[page] ?? name, own }] : [];
  });

  const rename = async (page: number, typed: string) => {
    const name = validatorName15(typed.replaceAll('|', ' '), `Page ${page + 1}`);
    setRenamed((held) => ({ ...held, [page]: name }));
    const isTaken = await sendOrTell(deviceSystem.command('changePageName', reported, page, name));
    if (!isTaken) setRenamed(({ [page]: _, ...others }) => others);
  };
  return (
    <ControlsScroll showsVerticalScrollIndicator={false} contentContainerStyle={{ padding: constants.space.m }}>
      {isLoaded && pages.length === 0 && (
        <Text style={[styles.value, { textAlign: 'center' }]}>No device has been put on a page.</Text>
      )}
      {pages.map(({ page, name, own }) => (
        <View key={page}>
          <TapToName
            label="Page Name"
            says={`Rename ${name}`}
            text={name}
            onDone={(typed) => void rename(page, typed)}
            style={[styles.row, { minHeight: constants.touch, gap: constants.space.s }]}
            inputStyle={[styles.heading, { minHeight: constants.touch }]}
          >
            <Text style={styles.heading}>{name}</Text>
            <IconPencil style={styles.icon_small} />
          </TapToName>
          <View style={[styles.row, { flexWrap: 'wrap', gap: constants.space.m, marginBottom: constants.space.l }]}>
            {own.map((row) => (
              <DeviceBtn key={rowKey(row)} data={row} />
            ))}
          </View>
        </View>
      ))}
    </ControlsScroll>
  );
}
